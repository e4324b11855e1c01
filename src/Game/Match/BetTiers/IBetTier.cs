namespace Brindlex.Match;

/// <summary>The factors of the stake that the player chose: a higher tier costs more and pays more.</summary>
public interface IBetTier
{
    /// <summary>Only true for the base choice, whose factors are all 1.</summary>
    bool HasBaseMultipliers { get; }

    /// <summary>1 is the first raised tier, 0 the base choice.</summary>
    int TierIndex { get; }

    int NumberOfTiers { get; }
    float SoftCurrencyMultiplier { get; }
    float EventPointsMultiplier { get; }
    float XpMultiplier { get; }
    float CollectibleMultiplier { get; }
    float CostMultiplier { get; }
    float RewardGeneratorMultiplier { get; }
}
