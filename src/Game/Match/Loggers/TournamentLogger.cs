/*
 * Logs a tournament match under the tournament's reference instead of the stage's. Construct it
 * before the match grants collectibles, because the highest complete tier is read at that moment
 * and handed over in EndGame.
 */
namespace Brindlex.Match;

public sealed class TournamentLogger(
    Tournament tournament,
    Stage stage,
    Rewards rewards,
    PlayerTournamentParticipation participation
) : BaseLoggerSubscriber
{
    readonly int oldHighestCollectibleTier = PlayerCollectibleStore.HighestCompleteTier;

    public override MatchContextData LoggingContextData() => new(tournament.LoggingReference());

    public override void ChargeForGame(GameCost cost) => BrindlexLogger.TournamentGameCostCharged(cost, LoggedStage);

    public override void StartGame(Logic model) =>
        BrindlexLogger.StartGame(
            model,
            stage.Stats,
            LeaderboardStoreHelper.TournamentHelper("tournament_highest_score_leaderboard", participation, true),
            LoggingContextData()
        );

    public override void EndGame(Logic model)
    {
        BrindlexLogger.CollectibleTierImprovement(oldHighestCollectibleTier);
        BrindlexLogger.EndGame(model, stage.Stats, LoggingContextData());
        // This mode is given no bet tier, so -1 goes where other modes pass bet.TierIndex.
        LogRewards(model, rewards, betTierIndex: -1, new NormalLoggingRankGetter());
    }
}
