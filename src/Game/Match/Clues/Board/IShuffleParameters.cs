namespace Brindlex.Match;

/// <summary>What sets the three shufflers apart. An empty achievement text stands for none.</summary>
public interface IShuffleParameters
{
    int BaseCost { get; }

    /// <summary>Until this achievement is completed, a shuffle is free.</summary>
    string FtueAchievementType { get; }

    string FtueTutorialAchievementType { get; }
    string AchievementAction { get; }
    bool SubscriptionFreeUseAvailable { get; }
    JourneyMultiplier.BonusTypes DiscountType { get; }
    CurrencySpendReason SpendReason { get; }
}
