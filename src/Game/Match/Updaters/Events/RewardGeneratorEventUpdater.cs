/*
 * Grants reward generators at the end of a match and logs the outcome. Whether the stage qualifies
 * is settled at construction, so create the updater before play starts. GrantedRewardGenerators is
 * null until EndGame has run.
 */
namespace Brindlex.Match;

public sealed class RewardGeneratorEventUpdater(
    Stage stage,
    User user,
    JourneyCollection collectionParameters,
    IBetTier bet,
    string eventReference,
    ILogger logger,
    IBoostRetriever boostRetriever
) : DefaultModelSubscriber
{
    /// <summary>As the match began: by its end the player may have reached the level that opens the next stage.</summary>
    public bool GrantsForStage { get; } = collectionParameters.GrantsRewardGeneratorsForStage(stage, user);

    public RewardGeneratorGranter.Result? GrantedRewardGenerators { get; private set; }

    public override void EndGame(Logic model)
    {
        Dictionary<RewardSource, float> bonuses = [];
        // Boosts from the same source add up, starting at 0: 0.5 and 0.25 give 0.75. A source
        // without a positive multiplier gets no entry.
        foreach (var boost in boostRetriever.All().Filter(boost => boost.RewardGeneratorMultiplier > 0))
            bonuses[boost.Source] = bonuses.GetValueOrDefault(boost.Source) + boost.RewardGeneratorMultiplier;

        // A stage that does not qualify yields a fresh result instead of null, so the logging
        // below still runs.
        var granted = GrantsForStage
            ? RewardGeneratorGranter.PotentiallyGrantForEndGame(collectionParameters, bet, eventReference, bonuses)
            : new();
        GrantedRewardGenerators = granted;
        BrindlexLogger.RewardGeneratorsGranted(granted.Flatten(), model, bet.TierIndex, logger.LoggingContextData());
    }
}
