namespace Brindlex.Match;

/// <summary>Orders by total score, queued results included.</summary>
public sealed class PlayerSorter(bool playerWinsWhenTied) : IGamePlayerSorter
{
    public List<GamePlayer> Sort(List<GamePlayer> players)
    {
        var sorted = new List<GamePlayer>(players);
        sorted.Sort((a, b) => Place(a).CompareTo(Place(b)));
        return sorted;
    }

    // The player's number keeps tied opponents from sharing a rank or swapping places between two calls.
    (int, bool, int) Place(GamePlayer player) =>
        (-player.TotalWinnings, player.AI == playerWinsWhenTied, player.PlayerNumber);
}
