/*
 * Turns a leaderboard entry into the data that one row shows. A player without an entry gets a
 * substitute row from OffTheBoard, so the rest of the code handles a single case.
 */
namespace Brindlex.Data;

public static class LeaderboardEntryFactory
{
    /// <param name="entry">Null for the row of a player who is not on the board.</param>
    public static LeaderboardEntryProData GetLeaderboardEntryProData(
        PlayerEntriesProData list,
        string? stageReference,
        bool enabled,
        User user,
        LeaderboardEntry? entry
    )
    {
        var shown = entry ?? OffTheBoard(user);
        // Only the player's own ranked row shows a change; other rows, and a rank of −1, get 0.
        var lastViewed = shown.EntryId == user.Id && shown.Rank >= 1 ? list.Store.GetLastPlayerRankViewed() : 0;
        // A smaller rank is better, so last viewed 8 and now 5 gives +3, while 5 and then 8 gives
        // −3. Without an earlier view the change is 0.
        return new(list.Store.LeaderboardType, stageReference, enabled, list.HideLevel, list.HideReward)
        {
            Rank = shown.Rank,
            RankChange = lastViewed >= 1 ? lastViewed - shown.Rank : 0,
            UserId = shown.EntryId,
            FacebookId = shown.FacebookId,
            UserName = shown.Name,
            UserLevel = shown.Level,
            Score = shown.Score,
            Reward = shown.Reward,
            EquippedDecorations = shown.EquippedDecorations,
            ClubName = shown.ClubName,
            ClubIconReference = shown.ClubIcon,
        };
    }

    /// <summary>
    /// Rank −1 marks the player as unranked, with score 0 and no reward.
    /// </summary>
    public static LeaderboardEntry OffTheBoard(User user) =>
        new(user.Id, -1, user.Level, user.Name, user.FacebookId, 0, PlayerDecorationHelper.GetActiveDecorations(), null)
        {
            ClubName = user.ClubName,
            ClubIcon = user.ClubIcon,
        };
}
