namespace Brindlex.Events;

/// <summary>A player's row on any board but the league's.</summary>
public class LeaderboardEntryView : PlayerLeaderboardRow
{
    /// <param name="index">The row's place in its list; -1 for the copy that sticks to the edge.</param>
    /// <param name="active">Whether the board is the current one.</param>
    public void InitializeWithEntryModel(
        LeaderboardContext context,
        int index,
        User user,
        LeaderboardEntry entry,
        bool enable = true,
        bool active = true
    )
    {
        Populate(context, index, entry.Rank, enable, active);
        ShowClub(entry.ClubName, entry.ClubIcon);
        SetDollarCount(context.LeaderboardType, entry.Score);
        ShowPlayer(user, entry.EntryId, entry.FacebookId, entry.Name, entry.EquippedDecorations);
        // The board knows the player as they were at their last score.
        Level = You ? user.Level : entry.Level;
        SetRankChangedBy(entry.RankChange);
    }

    /// <summary>For the player who is not on the board.</summary>
    public void InitializeWithUser(LeaderboardContext context, int index, User user) =>
        InitializeWithEntryModel(context, index, user, LeaderboardEntryFactory.OffTheBoard(user));

    public void SetDollarCount(string leaderboardType, long score)
    {
        if (leaderboardType == LeaderboardType.TOURNAMENT_HIGHEST_SCORE)
            ShowScore(null, score, TextFormatter.PointsFormattedWithCommas(score));
        else
            ShowCash(Context.ScoreIcon, score);
    }
}
