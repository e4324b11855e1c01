/*
 * Updates the stage's own win-loss streak after a match and grants a prize that depends on its
 * length. The update comes first, so the prize reflects the match just played.
 */
namespace Brindlex.Match;

/// <summary>Keeps the streak of the win-streak room and draws the prize of every win.</summary>
public sealed class WinStreakEventWinStreakUpdater(Stage stage) : DefaultModelSubscriber
{
    public Reward? GrantedReward { get; private set; }

    public override void EndGame(Logic model)
    {
        var stats = stage.Stats;
        stats.UpdateWinLossStreakAndSave(model.PlayerWon());
        // Below 1 there is no run of wins, so nothing is drawn and GrantedReward stays null.
        if (stats.WinLossStreak < 1)
            return;

        var prize = WinStreakEventRewards.ApplyMultipliers(
            new WinStreakEventRewards().RawGenerateForStreak(stats.WinLossStreak)
        );
        GrantedReward = new Reward(
            "generated_win_streak_event_reward",
            Reward.Model.Item,
            prize.Reference,
            prize.Quantity
        );
        GrantedReward.Grant(1, model.User);
    }
}
