/*
 * Reports the player's winnings to their tournament bucket after a win with a score above zero. It
 * passes null where the winnings updaters pass a callback that adds friends to the reports.
 */
namespace Brindlex.Match;

public sealed class TournamentLeaderboardUpdater(PlayerTournamentParticipation participation) : DefaultModelSubscriber
{
    public override void EndGame(Logic model)
    {
        var score = model.CurrentPlayer.Winnings;
        if (!model.PlayerWon() || score <= 0)
            return;
        var report = new TournamentLeaderboardAdjustScoreParams(
            participation.TournamentReference,
            participation.TournamentBucketReference,
            score,
            participation.TournamentBucketNumber
        );
        LeaderboardStore.AdjustScores([report], null);
    }
}
