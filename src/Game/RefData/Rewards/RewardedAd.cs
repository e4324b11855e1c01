namespace Brindlex.RefData;

/// <summary>The caps and the reward of advertisements at one place in the game. The reference is the placement in snake case.</summary>
public sealed class RewardedAd : ReferenceRecord
{
    public enum AdPlacement
    {
        None,
        Regular,
        CurrencyPot,
        DailyDoubleFinder,
        FinalBrindlex,
        PowerupRespin,
        CollectionEvent,
        QuestionRetry,
        AdTheatre,
    }

    public AdPlacement Placement { get; init; }
    public int MinutesPerPeriod { get; init; }
    public int MaxAdsPerPeriod { get; init; }
    public int MaxAdsPerGame { get; init; }

    /// <summary>A player who has spent this much in the shop is offered none.</summary>
    public int SpendLimit { get; init; }

    public int LevelRequirement { get; init; }
    public int AdOverrideLevelRequirement { get; init; }
    public float RewardMultiplier { get; init; }
    public bool Disabled { get; init; }
}
