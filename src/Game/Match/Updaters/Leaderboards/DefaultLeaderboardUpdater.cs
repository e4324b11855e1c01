/*
 * Reports the soft currency won to the leaderboards and the platform, but only after a win.
 */
namespace Brindlex.Match;

public sealed class DefaultLeaderboardUpdater(Rewards rewards, User user) : WinningsLeaderboardUpdater(rewards, user)
{
    public override void EndGame(Logic model)
    {
        if (!model.PlayerWon())
            return;
        Send(WinningsReports());
        ReportToPlatform();
    }
}
