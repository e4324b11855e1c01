namespace Brindlex.Services;

/// <summary>How the reward of an advertisement bursts out of the television and reaches its counter. Called in this order.</summary>
public interface IAdExplosionAnimationHooks
{
    int Amount { get; }
    string? GetSprite();
    Node? GetTargetTransform();
    void BeforeExplosion(IReadOnlyList<ItemAnimator> icons);
    void MidExplosion();
    void AfterExplosion();
    void AfterAnimationsFullyComplete();
}
