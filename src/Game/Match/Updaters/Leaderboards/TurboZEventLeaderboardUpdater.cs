/*
 * Reports the soft currency won to the platform, the stage's cumulative board and the winnings
 * boards, without asking who won.
 */
namespace Brindlex.Match;

public sealed class TurboZEventLeaderboardUpdater(Stage stage, Rewards rewards, User user)
    : WinningsLeaderboardUpdater(rewards, user)
{
    public override void EndGame(Logic model)
    {
        ReportToPlatform();
        Send([new StageCumulativeLeaderboardAdjustScoreParams(stage.Reference, SoftCurrencyWon), .. WinningsReports()]);
    }
}
