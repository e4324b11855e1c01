namespace Brindlex.Lobby;

/// <summary>How far a card's top edge is above its resting place in each slot of the carousel.</summary>
public readonly record struct CarouselCardStatePositions(float Above, float Middle, float Below)
{
    public float OffscreenAbove => 2 * Above;
    public float OffscreenBelow => 2 * Below;
}
