/*
 * Keeps the icons given to BeforeExplosion until AfterExplosion sends them to the target, and
 * calls onComplete once the animations are over.
 */
namespace Brindlex.Services;

/// <summary>Sends event points to their line of the results, which counts up when the first arrives.</summary>
public sealed class EventPointsAdExplosionAnimationHooks(
    int originalEventPoints,
    int amount,
    string? sprite,
    Node target,
    Label pointsText,
    Action onComplete
) : IAdExplosionAnimationHooks
{
    const float TextTweenDuration = .5f;

    IReadOnlyList<ItemAnimator> animators = [];

    public int Amount => amount;

    public string? GetSprite() => sprite;

    public Node GetTargetTransform() => target;

    public void BeforeExplosion(IReadOnlyList<ItemAnimator> icons) => animators = icons;

    public void MidExplosion() { }

    public void AfterExplosion()
    {
        foreach (var icon in animators)
        {
            icon.Initialize();
            icon.SetToOriginalPosition();
            // Just the first icon starts the count, so the text isn't tweened again by later
            // arrivals. With 120 points and an amount of 30 it runs from 120 to 150.
            icon.SendUp(target, onHitTarget: icon == animators[0] ? CountUp : null);
        }
    }

    public void AfterAnimationsFullyComplete() => onComplete();

    void CountUp() =>
        TweenHelper.TweenCash(pointsText, originalEventPoints, originalEventPoints + amount, TextTweenDuration, true);
}
