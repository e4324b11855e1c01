namespace Brindlex.MatchViews;

/// <summary>Climbs that were left out after a match full of prizes. They wait on this device, and join the next ones.</summary>
public static class PutOffRankChanges
{
    static string Key => $"put_off_rank_changes_user_{Vesker.User.Id}";

    public static void Keep(List<VisibleRankChange> changes) => ZPlayerPrefs.SetString(Key, Json.Write(changes));

    public static void Forget() => ZPlayerPrefs.DeleteKey(Key);

    /// <summary>Two climbs on one board become a single one. A board that has closed meanwhile is no news any more.</summary>
    public static List<VisibleRankChange> JoinTo(List<VisibleRankChange> latest)
    {
        var text = ZPlayerPrefs.GetString(Key);
        if (text == "")
            return latest;
        var earlier = Json.Read<List<VisibleRankChange>>(text) ?? [];
        return
        [
            .. earlier.Where(change =>
                !(change.Leaderboard.EndDate < SystemTime.Now) && !latest.Exists(other => SameBoard(change, other))
            ),
            .. latest.Select(change =>
                earlier.Find(other => SameBoard(change, other)) is { } start ? Join(start, change) : change
            ),
        ];
    }

    // Others may have overtaken the player in between: from the first climb's start to the last one's end is a fall then.
    static VisibleRankChange Join(VisibleRankChange first, VisibleRankChange last)
    {
        var whole = last with { SurroundingBefore = first.SurroundingBefore };
        return whole.IsInterestingRankChange(Vesker.User.Id) ? whole : last;
    }

    static bool SameBoard(VisibleRankChange a, VisibleRankChange b) =>
        (a.Leaderboard.LeaderboardType, a.Leaderboard.Reference, a.Leaderboard.StartDate)
        == (b.Leaderboard.LeaderboardType, b.Leaderboard.Reference, b.Leaderboard.StartDate);
}
