/*
 * Fills a player's row from league data, from the rank and the player to the score and the prize.
 * Initialize sets every one of these anew, so a row can be used again for other data.
 */
namespace Brindlex.Events;

/// <summary>A player's row with the prize of its rank, as the league shows it.</summary>
public sealed class LeaderboardEntryPro : PlayerLeaderboardRow
{
    public void Initialize(LeaderboardEntryProData data, User user)
    {
        // The index counts from 0, so rank 1 has index 0.
        Populate(new(data.LeaderboardType, data.StageReference), data.Rank - 1, data.Rank, enable: true, active: true);
        SetRankChangedBy(data.RankChange);
        ShowPlayer(user, data.UserId, data.FacebookId, data.UserName, data.EquippedDecorations);
        // The player's own level comes from the live user rather than from the board's data.
        Level =
            data.HideLevel ? null
            : You ? user.Level
            : data.UserLevel;
        ShowClub(data.ClubName, data.ClubIconReference);
        ShowScore(Context.ScoreIcon, data.Score, TextFormatter.Cash(data.Score));
        // Hidden prizes leave the column empty, while a rank without a prize shows a dash and no
        // icon.
        Prize =
            data.HideReward ? null
            : data.Reward is { } reward
                ? (ItemIcons.For(reward.RewardReference), TextFormatter.Cash(reward.RewardQuantity))
            : (null, "-");
    }
}
