namespace Brindlex.Events;

/// <summary>A player's row on a room's board among friends.</summary>
public class EventLeaderboardEntry : PlayerLeaderboardRow
{
    protected virtual string RankIconType => LeaderboardType.ALL_TIME_FACEBOOK;

    /// <param name="index">The row's place in its list.</param>
    public void Initialize(LeaderboardEntry entry, int index, string? pointsIcon, User localUser)
    {
        Populate(new(RankIconType, null), index, entry.Rank, enable: true, active: true);
        var name = TextFormatter.ReplaceIfEmpty(entry.Name, TranslationStore.GetTranslation("leaderboard_no_name"));
        ShowPlayer(localUser, entry.EntryId, entry.FacebookId, name, entry.EquippedDecorations);
        ShowScore(pointsIcon, entry.Score, TextFormatter.Cash(entry.Score));
    }
}
