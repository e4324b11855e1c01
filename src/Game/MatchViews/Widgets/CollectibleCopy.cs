namespace Brindlex.MatchViews;

/// <summary>One more of a clue's collectible: it pops out of the power-up and flies to the others.</summary>
public sealed class CollectibleCopy : Picture
{
    const float FadeTime = .5f,
        MaxScale = 1.5f,
        FlyTime = .5f;

    public void Initialize(string? sprite, Node spawnPoint)
    {
        Path = sprite;
        Alpha = 0;
        Offset = LocalPositionOf(spawnPoint);
        TweenHelper.PopAndFadeInImage(this, MaxScale, FadeTime);
    }

    public void FlyToParent(float delay)
    {
        var lift = Lift(SortingLayer.Default, 1, touchable: false);
        this.ShiftTo(0, FlyTime, Ease.OutQuad).After(delay + FadeTime).Then(lift.End);
    }
}
