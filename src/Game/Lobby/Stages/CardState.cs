namespace Brindlex.Lobby;

/// <summary>Where a card of the stage carousel is.</summary>
public enum CardState
{
    OffscreenAbove,
    Above,
    Middle,
    Below,
    OffscreenBelow,
}
