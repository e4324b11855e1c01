namespace Brindlex.Data;

/// <summary>What a view of a leaderboard must do next.</summary>
public enum LeaderboardAction
{
    Offline,
    Wait,
    Done,
    PopulateEntries,
    FailedToLoad,
}
