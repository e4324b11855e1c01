namespace Brindlex.Lobby;

/// <summary>A card's next place when the carousel moves. Of those off the screen only the nearest comes in.</summary>
public static class CardStateHelper
{
    public static CardState MoveStateUp(CardState state, int cardIndex, int currentMiddleIndex) =>
        state switch
        {
            CardState.OffscreenAbove => state,
            CardState.OffscreenBelow when currentMiddleIndex != cardIndex + 2 => state,
            _ => state - 1,
        };

    public static CardState MoveStateDown(CardState state, int cardIndex, int currentMiddleIndex) =>
        state switch
        {
            CardState.OffscreenBelow => state,
            CardState.OffscreenAbove when cardIndex != currentMiddleIndex + 2 => state,
            _ => state + 1,
        };
}
