namespace Brindlex.Match;

/// <summary>A raised stake on a stage of the journey, in the speed room or for the jackpot.</summary>
public sealed class JourneyBetTier(
    int tierIndex,
    float softCurrencyMultiplier,
    float xpMultiplier,
    float collectibleMultiplier,
    float costMultiplier,
    float eventPointsMultiplier,
    float rewardGeneratorMultiplier
) : IBetTier
{
    /// <summary>A tier that the reference data lacks is reported and plays as the base stake.</summary>
    /// <param name="betScalingInHus">The stage is the highest that the player has unlocked.</param>
    public JourneyBetTier(int tierIndex, bool betScalingInHus)
        : this(tierIndex, 1, 1, 1, 1, 1, 1)
    {
        if (tierIndex < 1)
            Log.Exception("Index out of range", "Invalid index passed into JourneyBetTier.");
        var stageType = betScalingInHus ? BetScale.StageTypes.JourneyHUS : BetScale.StageTypes.JourneyNHUS;
        if (BetTierFactory.FindScale(stageType, tierIndex) is not { } scale)
        {
            HasBaseMultipliers = true;
            TierIndex = 0;
            return;
        }
        SoftCurrencyMultiplier = scale.SoftCurrencyMultiplier;
        EventPointsMultiplier = scale.EventPointsMultiplier;
        XpMultiplier = scale.XpMultiplier;
        CollectibleMultiplier = scale.CollectibleMultiplier;
        CostMultiplier = scale.StageCostMultiplier;
        RewardGeneratorMultiplier = scale.RewardGeneratorMultiplier;
    }

    public bool HasBaseMultipliers { get; }
    public int TierIndex { get; } = tierIndex;
    public int NumberOfTiers => SettingStore.GetInt("bet_scale_number_of_journey_bet_tiers");
    public float SoftCurrencyMultiplier { get; } = softCurrencyMultiplier;
    public float EventPointsMultiplier { get; } = eventPointsMultiplier;
    public float XpMultiplier { get; } = xpMultiplier;
    public float CollectibleMultiplier { get; } = collectibleMultiplier;
    public float CostMultiplier { get; } = costMultiplier;
    public float RewardGeneratorMultiplier { get; } = rewardGeneratorMultiplier;
}
