namespace Brindlex.RefData;

/// <summary>The factors of one bet tier on one kind of stage.</summary>
public sealed class BetScale : ReferenceRecord
{
    /// <summary>HUS is the player's highest unlocked stage, NHUS a journey stage below it.</summary>
    public enum StageTypes
    {
        None,
        JourneyHUS,
        JourneyNHUS,
        ThemedEvent,
        TurboZ,
        Jackpot,
    }

    public int BetTier { get; init; }
    public StageTypes StageType { get; init; }

    /// <summary>A tier with 0 or less does not exist.</summary>
    public float StageCostMultiplier { get; init; }

    public float RewardMultiplier { get; init; }
    public float SoftCurrencyMultiplier { get; init; }
    public float CollectibleMultiplier { get; init; }
    public float XpMultiplier { get; init; }
    public float EventPointsMultiplier { get; init; }
    public int ThemedCategoriesTotal { get; init; }
    public float RewardGeneratorMultiplier { get; init; }
}
