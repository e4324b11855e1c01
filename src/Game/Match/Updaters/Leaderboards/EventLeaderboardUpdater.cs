/*
 * Sends the multiplied event points to the stage's cumulative board at the end of a match. A win
 * adds the winnings reports to the same list, so one Send carries them all, and reports to the
 * platform.
 */
namespace Brindlex.Match;

/// <summary>The room's board counts event points, whoever won.</summary>
public sealed class EventLeaderboardUpdater(Stage stage, Rewards? rewards, EventPoints eventPoints, User user)
    : WinningsLeaderboardUpdater(rewards, user)
{
    public override void EndGame(Logic model)
    {
        List<LeaderboardAdjustScoreParams?> reports =
        [
            new StageCumulativeLeaderboardAdjustScoreParams(stage.Reference, eventPoints.MultipliedPoints),
        ];
        if (model.PlayerWon())
        {
            reports.AddRange(WinningsReports());
            ReportToPlatform();
        }
        Send(reports);
    }
}
