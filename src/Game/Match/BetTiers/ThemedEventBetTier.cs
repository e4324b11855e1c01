namespace Brindlex.Match;

/// <summary>A stake in a themed room. One factor serves for fee, payout and collectibles, so they rise together.</summary>
public sealed class ThemedEventBetTier : IBetTier
{
    readonly float rewardMultiplier = 1;

    /// <summary>A tier that the reference data lacks is reported and plays as the base stake.</summary>
    public ThemedEventBetTier(int index)
    {
        if (index < 1)
            Log.Exception("Index out of range", "Invalid index passed into ThemedEventBetTier.");
        if (BetTierFactory.FindScale(BetScale.StageTypes.ThemedEvent, index) is not { } scale)
        {
            HasBaseMultipliers = true;
            return;
        }
        TierIndex = index;
        rewardMultiplier = scale.RewardMultiplier;
        XpMultiplier = scale.XpMultiplier;
        EventPointsMultiplier = scale.EventPointsMultiplier;
        ThemedCategoriesTotal = scale.ThemedCategoriesTotal;
    }

    public static bool FinalBrindlexCountsInThemedCategoriesTotal => false;

    public bool HasBaseMultipliers { get; }
    public int TierIndex { get; }
    public int NumberOfTiers => SettingStore.GetInt("event.bet_tier_number");
    public float SoftCurrencyMultiplier => rewardMultiplier;
    public float CollectibleMultiplier => rewardMultiplier;
    public float CostMultiplier => rewardMultiplier;
    public float EventPointsMultiplier { get; } = 1;
    public float XpMultiplier { get; } = 1;
    public float RewardGeneratorMultiplier => 0;

    /// <summary>How many themed categories the board holds at this tier.</summary>
    public int ThemedCategoriesTotal { get; }
}
