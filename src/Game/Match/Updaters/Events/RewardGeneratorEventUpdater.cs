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
    public RewardGeneratorGranter.Result? GrantedRewardGenerators { get; private set; }

    public override void EndGame(Logic model)
    {
        Dictionary<RewardSource, float> bonuses = [];
        foreach (var boost in boostRetriever.All().Filter(boost => boost.RewardGeneratorMultiplier > 0))
            bonuses[boost.Source] = bonuses.GetValueOrDefault(boost.Source) + boost.RewardGeneratorMultiplier;

        var granted = RewardGeneratorGranter.PotentiallyGrantForEndGame(
            stage,
            user,
            collectionParameters,
            bet,
            eventReference,
            bonuses
        );
        GrantedRewardGenerators = granted;
        BrindlexLogger.RewardGeneratorsGranted(granted.Flatten(), model, bet.TierIndex, logger.LoggingContextData());
    }
}
