namespace Brindlex.Ui;

/// <summary>What an <see cref="ItemAnimator"/> flies, and where. What is not given stays as it is.</summary>
public sealed record ItemAnimatorData
{
    public Node? TweenTo { get; init; }
    public bool ShouldTween { get; init; } = true;
    public string? StaticSprite { get; init; }
    public bool? ShowStaticSprite { get; init; }
    public string? AnimatedSprite { get; init; }
    public Vec2? AnimatedSpriteSize { get; init; }
    public bool? ShowAnimatedSprite { get; init; }
}
