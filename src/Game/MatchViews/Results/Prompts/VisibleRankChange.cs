namespace Brindlex.MatchViews;

/// <summary>The player's neighbours on a leaderboard before and after a match, as they are shown.</summary>
public sealed record VisibleRankChange(
    Leaderboard Leaderboard,
    LeaderboardEntry[]? SurroundingBefore,
    LeaderboardEntry[]? SurroundingAfter,
    string StageName
)
{
    public static bool EntriesContainsUser(LeaderboardEntry[]? entries, int userId) => EntryOf(entries, userId) != null;

    public bool InvalidRankChange(int userId) =>
        SurroundingAfter is not { Length: >= 2 }
        || !EntriesContainsUser(SurroundingAfter, userId)
        || SurroundingBefore is { Length: > 0 } && !EntriesContainsUser(SurroundingBefore, userId);

    public int GetNewPlayerRank(int userId) => EntryOf(SurroundingAfter, userId)?.Rank ?? -1;

    /// <summary>A first entry, or a better rank.</summary>
    public bool IsInterestingRankChange(int userId) =>
        !InvalidRankChange(userId)
        && (EntryOf(SurroundingBefore, userId) is not { } before || GetNewPlayerRank(userId) < before.Rank);

    public static LeaderboardEntry? EntryOf(LeaderboardEntry[]? entries, int userId) =>
        Array.Find(entries ?? [], entry => entry.EntryId == userId);
}
