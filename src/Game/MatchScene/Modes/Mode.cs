/*
 * Supplies the default answers about a match: its settings, opponents, power-ups, prices and
 * subscribers. Many properties compute their answer at each read, often with a new object, so a
 * mode that must remember something keeps it in a field. AddSubscribers ties a mode to the running
 * Logic by calling its CreateSubscribers and adding the logger last. The protected helpers build
 * updaters and result entries from the mode's own overrides, which is how a change to Rewards or
 * Charger reaches them.
 */
namespace Brindlex.MatchScene;

/// <summary>The answers that most modes share. Each mode overrides those in which it differs.</summary>
public abstract class Mode(User user, Stage stage) : IMode
{
    public Stage Stage => stage;
    protected User User => user;

    public virtual GameplaySettings GameplaySettings => GameplaySettingsFactory.Get(stage, false);
    public abstract Rewards? Rewards { get; }
    public virtual InGameQuestData? QuestData => null;
    public virtual IGameCategoryFetcher CategoryFetcher => new VariedCategoryFetcher(stage);
    public virtual IGamePlayerSorter PlayerSorter => new PlayerSorter(true);
    public abstract IGameCharger Charger { get; }
    /// <summary>
    /// Passes the mode's own settings to the factory. Since PowerUps goes through this property,
    /// overriding it changes both.
    /// </summary>
    public virtual IPowerUpFetcher PowerUpFetcher => PowerUpFetcherFactory.Get(user, null, GameplaySettings);
    public List<PowerUp> PowerUps => PowerUpFetcher.GetRegularPowerups();
    public abstract ILogger Logger { get; }
    public virtual IResultsMessageMaker ResultsMessageMaker => new RankfulMessageMaker();
    public virtual IWinStreakLogic WinStreaks => new NoWinStreakLogic();
    public virtual IForfeitConsequences ForfeitConsequences => new DefaultForfeitConsequences();
    public virtual EventPoints? EventPoints => null;
    public virtual List<Event> PointGrantingEvents => [];

    /// <summary>
    /// Shuffling is on if the setting names no known stage. Otherwise this stage must open at the
    /// same level or later: with a threshold of 10, a stage of level 10 has it and one of level 9
    /// does not.
    /// </summary>
    public virtual bool ShuffleActive =>
        StageStore.Get(SettingStore.GetString("category_shuffle_unlock_stage")) is not { } first
        || stage.UnlockLevel >= first.UnlockLevel;

    public virtual bool Replayable => false;
    public virtual bool PowerupPurchaseActive => user.PowerUpPurchaseUnlocked;
    public virtual bool SendChallengeOnGameEnd => false;
    public virtual bool SwitchToTopBarChallengeEnergyMode => false;
    public virtual int MinLevelToShowAds => AdManager.GetMinLevelToShowInterstitialAdsForCertainModes(GameplaySettings);
    public virtual bool UseChallengeReplayButtons => false;
    public virtual bool CanRecommendNextStage => false;
    public virtual bool MultiplePowerUpsAllowed => true;
    public virtual bool IsDailyDoubleRetryAvailable => true;
    public virtual bool IsFinalBrindlexRetryAvailable => true;
    public virtual bool DailyDoublePowerUpsAllowed => true;
    public virtual bool FinalBrindlexPowerUpsAllowed => true;
    public virtual bool PremiumWageringAllowed => true;
    public bool DailyDoubleFinderActive => DailyDoubleFinderHelper.IsUnlocked(user.Level);
    public bool IsPreGameDailyDoubleFinderActive => true;
    public virtual bool IsPreGameEventPointMultiplierActive => false;
    public virtual bool IsPreGamePremiumShuffleActive => false;
    public virtual bool IsPremiumShuffleActive => false;

    public virtual string GetResultsSoundEvent(bool playerWon) => playerWon ? "resultsWin" : "resultsLose";

    /// <summary>
    /// RobotCreator and GameplaySettings are read through their overrides, so a mode can change its
    /// opponents without replacing this method.
    /// </summary>
    public virtual IAIStrategy GetAIStrategy(List<GamePlayer> players) =>
        new SafeAIStrategy(stage, user, players, RobotCreator, GameplaySettings);

    public virtual IGameTheme CreateTheme() => new BasicGameTheme(stage, Rewards);

    public abstract FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder);

    public abstract void BackToLobbyFromFinalResults();

    /// <summary>
    /// Call it once for a model: another call would build a second set of subscribers, and the
    /// modes that keep updaters in fields would then report on the newer set.
    /// </summary>
    public void AddSubscribers(Logic model, ICurrencySpender currencySpender)
    {
        foreach (var subscriber in CreateSubscribers(model, currencySpender))
            if (subscriber != null)
                model.AddSubscriber(subscriber);
        model.AddSubscriber(Logger);
    }

    /// <summary>In the order of their effects, without the logger; null stands for one that this match does without.</summary>
    protected abstract List<IModelSubscriber?> CreateSubscribers(Logic model, ICurrencySpender currencySpender);

    protected virtual IRobotCreator RobotCreator =>
        SpeedBrindlexHelper.IsSpeedBrindlex(GameplaySettings)
            ? new SpeedBrindlexRobotCreator()
            : new DefaultRobotCreator();

    protected static bool GoalsExist =>
        PlayerGoalStore.DailyGoals.Goals.Count > 0 || PlayerGoalStore.WeeklyGoals.Goals.Count > 0;

    /// <summary>As of now: a level gained in the match may have opened another.</summary>
    protected Stage CurrentLastUnlockedStage => StageStore.LastUnlockedStage(user.Level, false);

    /// <summary>
    /// Switches the final round on after the factory has answered, so the mode has one whatever the
    /// stage's settings say.
    /// </summary>
    protected GameplaySettings SettingsWithFinalRound()
    {
        var settings = GameplaySettingsFactory.Get(stage, false);
        settings.EnableFinalBrindlex();
        return settings;
    }

    /// <summary>
    /// Null when the feature is off, which AddSubscribers accepts.
    /// </summary>
    protected TieredAchievementUpdater? TieredAchievements() =>
        Feature.Enabled(Feature.TieredAchievements)
            ? new TieredAchievementUpdater(user, stage, Rewards, SendChallengeOnGameEnd)
            : null;

    protected CurrentGoalUpdater? Goals() => GoalsExist ? new CurrentGoalUpdater(user, Rewards) : null;

    /// <summary>
    /// Charger is read here, when the subscribers are made, so what the match costs must be settled
    /// by then.
    /// </summary>
    protected StageStatsUpdater StageStats(ICurrencySpender currencySpender) =>
        new(stage, currencySpender, Rewards, Charger.NonZeroCost);

    /// <summary>
    /// Takes both the price of this match and the price of the given last unlocked stage, and only
    /// the listed kinds of progress are handed on.
    /// </summary>
    protected ClubProgressUpdater ClubProgress(Stage lastUnlockedStage, params ClubProgressType[] kinds) =>
        new(kinds, user, Charger.Cost, lastUnlockedStage.Cost(1, null).Amount, Rewards, Logger);

    /// <summary>
    /// A stage may name UseHighestUnlockedStage in place of a currency. That marker is no currency
    /// itself, so the type is then taken from the last unlocked stage.
    /// </summary>
    protected string RewardCurrency(Stage lastUnlockedStage) =>
        (stage.RewardCurrencyType == Stage.UseHighestUnlockedStage ? lastUnlockedStage : stage).RewardCurrencyType;

    /// <summary>
    /// A mode without rewards gets its builder back unchanged, so calls can be chained either way.
    /// </summary>
    protected FinalResultsDataBuilder AddXpAndCollectibles(FinalResultsDataBuilder builder) =>
        Rewards is { } rewards
            ? builder
                .XPWon(rewards.XPForGame)
                .TotalCollectiblesGranted(rewards.CollectiblesGranted.GetQuantityByCollectible())
            : builder;

    protected void AddCollectionPoints(FinalResultsDataBuilder builder, Event? collectionEvent)
    {
        // Adds nothing without event points, without a collection, or if this stage can give no
        // points per clue. A null maximum fails the comparison just as 0 does.
        if (
            EventPoints is { } points
            && collectionEvent?.JourneyCollection?.MaxPossiblePointsPerClue(stage, user.HighestUnlockedStage) > 0
        )
            builder
                .EventPointsReward(new EventPointsReward(points, collectionEvent.Icon()))
                .EligibleForCollectionEventAd(true);
    }
}
