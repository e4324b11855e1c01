namespace Brindlex.Match;

/// <summary>
/// The rules in which matches differ.
/// Settings, fetchers, charger, power-ups and win streaks may be made anew at each read: read once and keep.
/// </summary>
public interface IModeRules
{
    /// <summary>The stage played.</summary>
    Stage Stage { get; }
    GameplaySettings GameplaySettings { get; }
    Rewards? Rewards { get; }
    InGameQuestData? QuestData { get; }
    IGameCategoryFetcher CategoryFetcher { get; }
    IGamePlayerSorter PlayerSorter { get; }
    IGameCharger Charger { get; }
    IPowerUpFetcher PowerUpFetcher { get; }
    ILogger Logger { get; }
    IResultsMessageMaker ResultsMessageMaker { get; }

    /// <summary>Knows the streak at the start of the match only when read after <see cref="AddSubscribers"/>.</summary>
    IWinStreakLogic WinStreaks { get; }
    IForfeitConsequences ForfeitConsequences { get; }
    EventPoints? EventPoints { get; }
    List<Event> PointGrantingEvents { get; }

    /// <summary>A fresh draw at every read.</summary>
    List<PowerUp> PowerUps { get; }

    bool Replayable { get; }
    bool ShuffleActive { get; }
    bool PowerupPurchaseActive { get; }
    bool SendChallengeOnGameEnd { get; }
    bool SwitchToTopBarChallengeEnergyMode { get; }

    /// <summary>0 sets no level condition.</summary>
    int MinLevelToShowAds { get; }
    bool UseChallengeReplayButtons { get; }
    bool CanRecommendNextStage { get; }
    bool MultiplePowerUpsAllowed { get; }
    bool IsDailyDoubleRetryAvailable { get; }
    bool IsFinalBrindlexRetryAvailable { get; }
    bool DailyDoublePowerUpsAllowed { get; }
    bool FinalBrindlexPowerUpsAllowed { get; }
    bool PremiumWageringAllowed { get; }
    bool DailyDoubleFinderActive { get; }
    bool IsPreGameDailyDoubleFinderActive { get; }
    bool IsPreGameEventPointMultiplierActive { get; }
    bool IsPreGamePremiumShuffleActive { get; }
    bool IsPremiumShuffleActive { get; }

    string GetResultsSoundEvent(bool playerWon);
    IAIStrategy GetAIStrategy(List<GamePlayer> players);
    FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder);

    /// <summary>The order of the subscribers is the order of the match's effects; the logger comes last.</summary>
    void AddSubscribers(Logic model, ICurrencySpender currencySpender);
}
