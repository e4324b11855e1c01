/*
 * Lays two pictures over each other, one that stays and one that travels. Initialize applies the
 * settings, and SendUp lifts the travelling one above the modals, flies it to the target, fades it
 * and puts it back. The start position and the lift are kept between these steps, so that the same
 * picture can fly again.
 */
namespace Brindlex.Ui;

/// <summary>A picture that pops in its place while a copy of it flies to a target.</summary>
public sealed class ItemAnimator : Node
{
    ItemAnimatorData data = new();
    /// <summary>
    /// Set by the first SendUp unless SetOriginalPosition came before it, and not cleared
    /// afterwards. If the travelling picture is given another place later, SetOriginalPosition must
    /// be called again.
    /// </summary>
    Vec2? originalPosition;
    Lift? flying;

    public ItemAnimator(string? picture = null) =>
        Children = [StaticIcon = new Picture(picture), TweenableIcon = new Picture(picture) { Alpha = 0 }];

    public Picture StaticIcon { get; }
    public Picture TweenableIcon { get; }
    public float TweenTime { get; init; } = .4f;
    public float PopScale { get; init; } = 1.2f;
    public float PopTime { get; init; } = .5f;
    public float FastPopTime { get; init; } = .38f;

    public void Initialize(ItemAnimatorData? settings = null)
    {
        data = settings ?? new();
        TweenableIcon.Alpha = 0;
        TweenableIcon.Path = data.AnimatedSprite ?? TweenableIcon.Path;
        if (data.AnimatedSpriteSize is { } size)
            TweenableIcon.Size = size;
        TweenableIcon.Active = data.ShowAnimatedSprite ?? TweenableIcon.Active;
        StaticIcon.Path = data.StaticSprite ?? StaticIcon.Path;
        StaticIcon.Active = data.ShowStaticSprite ?? StaticIcon.Active;
    }

    /// <summary>
    /// Makes a changed copy of the record, so the settings object that the caller passed in keeps
    /// its value.
    /// </summary>
    public void OverrideShouldTween(bool value) => data = data with { ShouldTween = value };

    public void SetSprites(string? sprite) => StaticIcon.Path = TweenableIcon.Path = sprite;

    /// <param name="target">In place of the data's. With neither there is no flight.</param>
    public void SendUp(Node? target = null, Action? onComplete = null, Action? onHitTarget = null)
    {
        target ??= data.TweenTo;
        if (!data.ShouldTween || target == null)
        {
            // Without a flight onHitTarget is not called, and neither Active nor the pictures
            // change.
            onComplete?.Invoke();
            return;
        }
        Active = true;
        TweenableIcon.Alpha = 1;
        originalPosition ??= TweenableIcon.Position;
        // Kept until SetToOriginalPosition ends it; a SendUp that comes before then uses the same
        // lift.
        flying ??= TweenableIcon.Lift(SortingLayer.Modals, 2, touchable: false);
        // The flight below waits for half of FastPopTime, .19 by default, so the copy leaves when
        // the pop is at its largest.
        StaticIcon.ScaleTo(PopScale, FastPopTime / 2, Ease.InOutQuad).PingPong(1);
        TweenableIcon
            .FlyTo(target, TweenTime)
            .After(FastPopTime / 2)
            .Then(onHitTarget)
            .Then(() => ScaleAndFade(onComplete));
    }

    public void ScaleAndFade(Action? onComplete = null) =>
        TweenHelper.ScaleUpAndFadeImage(TweenableIcon, .2f).Then(SetToOriginalPosition).Then(onComplete);

    public void PopAndFadeIn(Action? onComplete = null)
    {
        Active = true;
        TweenHelper.PopAndFadeInImage(TweenableIcon, PopScale, .3f).AddOnComplete(onComplete);
    }

    public void PopIn(Action? onComplete = null)
    {
        Active = true;
        TweenHelper.PopIn(this, PopScale, PopTime).AddOnComplete(onComplete);
    }

    public void SetOriginalPosition() => originalPosition = TweenableIcon.Position;

    public void SetToOriginalPosition()
    {
        TweenableIcon.Position = originalPosition ?? TweenableIcon.Position;
        flying?.End();
        flying = null;
    }
}
