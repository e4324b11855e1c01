namespace Brindlex.Match;

public static class LogicExtensions
{
    /// <summary>All who share the highest score, queued results included, in the order in which they play.</summary>
    public static List<GamePlayer> GetTopPlayers(this Logic model)
    {
        var highest = model.Players.Max(player => player.TotalWinnings);
        return model.Players.FindAll(player => player.TotalWinnings == highest);
    }
}
