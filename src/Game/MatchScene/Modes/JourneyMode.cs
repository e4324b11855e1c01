/*
 * Plays a journey stage, with up to two events running beside it: one that collects points and one
 * that grants reward generators. The constructor decides whether they take part and builds their
 * updaters, so that choice is fixed before play. CreateSubscribers then notes the win streak and
 * builds the remaining updaters, some of which are kept in fields. AugmentFinalResultsData reads
 * those fields, so it belongs after the match; before CreateSubscribers has run, the noted streak
 * is 0 and the updaters made there are null.
 */
namespace Brindlex.MatchScene;

/// <summary>A match on an ordinary stage of the journey.</summary>
public sealed class JourneyMode : Mode
{
    readonly Stage lastUnlockedStage;
    readonly Parameters.LaunchLocations launchLocation;
    readonly IBetTier bet;
    /// <summary>
    /// Null when the event was not given or failed the constructor's checks. A value here doesn't
    /// yet mean that the player's level suffices; Unlocked tests that separately.
    /// </summary>
    readonly Event? collectionEvent,
        rewardGenerationEvent;
    readonly CollectionEventPointUpdater? collectionEventPointUpdater;
    readonly RewardGeneratorEventUpdater? rewardGeneratorEventUpdater;
    JourneyLogger? logger;
    /// <summary>
    /// The streak as it stood when the subscribers were made. It is kept because the player's own
    /// value may change during the match, while the results also show the previous one.
    /// </summary>
    int initialWinStreak;
    WinStreakUpdater? winStreakUpdater;
    StageMasteryUpdater? stageMasteryUpdater;
    LimitedTimeStageParameterUpdater? ltsParameterUpdater;

    public JourneyMode(
        User user,
        Stage stage,
        Stage lastUnlockedStage,
        Parameters.LaunchLocations launchLocation,
        Event? regularCollectionEvent,
        Event? rewardGeneratorEvent,
        IBetTier? bet,
        IBoostRetriever boostRetriever
    )
        : base(user, stage)
    {
        this.lastUnlockedStage = lastUnlockedStage;
        this.launchLocation = launchLocation;
        this.bet = bet ?? new NoMultiplierBetTier();
        Rewards = new Rewards(user, stage, new JourneyRewardAmounts(stage, this.bet), boostRetriever);
        // Both event fields must be filled before Logger is first read below. The logger takes its
        // event references when it is built and is then cached, so an event assigned later would
        // be missing from it.
        if (regularCollectionEvent?.JourneyCollection?.ActiveEvent != null)
            collectionEvent = regularCollectionEvent;
        if (rewardGeneratorEvent is { Active: true, JourneyCollection: not null })
            rewardGenerationEvent = rewardGeneratorEvent;

        // Unlocked compares the level with a nullable unlock level, and such a comparison is false
        // for null, so a missing event needs no check of its own. With an unlock level of 5, a
        // player at 5 passes and one at 4 does not.
        if (Unlocked(collectionEvent) is { JourneyCollection: { } collection } pointsEvent)
        {
            // An unlocked event has to pass both tests. Otherwise the else branch clears the
            // field, which also takes the event out of PointGrantingEvents, the logger and the
            // final results.
            if (collection is { IsInstantRewardEvent: true, GrantsPointsInJourneyMode: true })
            {
                EventPoints = new EventPoints(pointsEvent.Reference, this.bet, null, boostRetriever);
                collectionEventPointUpdater = CollectionEventPointUpdater.JourneyCollectionEventPointUpdater(
                    stage,
                    lastUnlockedStage,
                    collection,
                    new EventPointUpdater(user, Logger, EventPoints),
                    bonusPointsPerClue: 0
                );
            }
            else
                collectionEvent = null;
        }
        // Stays null without an unlocked event. AddSubscribers then skips it, and the results add
        // no generator rewards.
        if (Unlocked(rewardGenerationEvent) is { JourneyCollection: { } generators } generatorEvent)
            rewardGeneratorEventUpdater = new(
                stage,
                user,
                generators,
                this.bet,
                generatorEvent.Reference,
                Logger,
                boostRetriever
            );
        QuestData = CreateQuest();
    }

    public override Rewards Rewards { get; }
    public override InGameQuestData? QuestData { get; }
    public override EventPoints? EventPoints { get; }
    /// <summary>
    /// The reward event is listed only if its updater exists and grants something on this stage;
    /// RemoveNull drops the gaps.
    /// </summary>
    public override List<Event> PointGrantingEvents =>
        new[]
        {
            collectionEvent,
            rewardGeneratorEventUpdater is { GrantsForStage: true } ? rewardGenerationEvent : null,
        }.RemoveNull();
    public override IGameCharger Charger => new JourneyGameCharger(Stage, User, bet);
    /// <summary>
    /// Built anew at each read from the streak noted in CreateSubscribers. Read earlier, it works
    /// with a streak of 0.
    /// </summary>
    public override IWinStreakLogic WinStreaks =>
        new JourneyWinStreakLogic(User, Stage, lastUnlockedStage, initialWinStreak);
    public override bool Replayable => JourneyReplay.Allowed(User, lastUnlockedStage);
    public override bool CanRecommendNextStage => bet.HasBaseMultipliers;
    public override bool IsPreGameEventPointMultiplierActive => true;
    public override bool IsPreGamePremiumShuffleActive => true;

    public override bool IsPremiumShuffleActive =>
        Feature.Enabled(Feature.PremiumShuffler) && User.Level >= SettingStore.GetInt("premium_shuffler_unlock_level");

    public override IForfeitConsequences ForfeitConsequences =>
        WinStreaks.Enabled ? new WinStreakForfeitConsequences(User) : new DefaultForfeitConsequences();

    /// <summary>
    /// Returns the concrete type, not ILogger, because CreateSubscribers sets StageMasteryUpdater
    /// on it and asks it for LoggingContextData.
    /// </summary>
    public override JourneyLogger Logger =>
        logger ??= new JourneyLogger(
            User,
            Stage,
            Rewards,
            bet,
            new NormalLoggingRankGetter(),
            launchLocation,
            Unlocked(collectionEvent)?.ClassLoggingReference(),
            Unlocked(collectionEvent)?.LoggingReference(),
            Unlocked(rewardGenerationEvent)?.LoggingReference()
        );

    public override IGameCategoryFetcher CategoryFetcher
    {
        get
        {
            // The curated list depends on how many journey games the player has completed. It is
            // used only if it can fill the whole board; one category short, and the usual fetcher
            // serves alone.
            var curated = CuratedContentHelper.GetCategories(User.NumberOfJourneyModeGamesCompleted);
            return curated.Count >= Categories.TotalCategoriesRequired
                ? new FirstTimeCategoryFetcher(curated, base.CategoryFetcher)
                : base.CategoryFetcher;
        }
    }

    /// <summary>
    /// Applies to the player's first journey match only, as the count of completed games must still
    /// be 0. The base GetAIStrategy reads this property, so overriding it is enough to change the
    /// opponents.
    /// </summary>
    protected override IRobotCreator RobotCreator =>
        Feature.Enabled(Feature.ForcePositiveScoreInFTUE) && User.NumberOfJourneyModeGamesCompleted == 0
            ? new FTUERobotCreator()
            : base.RobotCreator;

    public override IGameTheme CreateTheme() => new BasicGameTheme(Stage, Rewards, collectionEventPointUpdater);

    public override void BackToLobbyFromFinalResults()
    {
        if (launchLocation == Parameters.LaunchLocations.ChallengeMode)
            LobbyPopUps.Queue(ActionType.GoToPanel, LobbyPanelName.SocialChallenges);
    }

    public override FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder)
    {
        AddCollectionPoints(builder, collectionEvent);
        // An updater that granted nothing fails the pattern, so the builder gets no empty reward
        // entry.
        if (rewardGeneratorEventUpdater?.GrantedRewardGenerators is { SomeGranted: true } granted)
            builder.RewardGeneratorEventRewards(
                RewardGeneratorEventRewards.ForFinalResults(
                    granted.Flatten(),
                    granted.UnboostedAmount,
                    granted.BoostAmount,
                    rewardGenerationEvent
                )
            );
        if (stageMasteryUpdater is { } mastery)
            builder
                .UpdatedMasteryTier(mastery.TierObtainedThisMatch)
                .RewardedMasteryItems(mastery.RewardedMasteryItems);

        return AddXpAndCollectibles(builder)
            .InGameQuestData(QuestData)
            .WinStreakReward(winStreakUpdater?.GrantedReward)
            .PreviousWinStreak(initialWinStreak)
            .WinRewardCurrencyType(Stage.RewardCurrencyType)
            .WinRewardCurrencyAmount(Rewards.TotalCurrencyGranted(Stage.RewardCurrencyType))
            .SoftCurrencyFromClubBoosts(Rewards.TotalSoftCurrencyGrantedFromClubBoosts)
            .NewUnlockedLimitedTimeStage(ltsParameterUpdater?.NewUnlockedLimitedTimeStage)
            .JourneyMultiplierBoost(Rewards.JourneyMultiplierBoost);
    }

    protected override List<IModelSubscriber?> CreateSubscribers(Logic model, ICurrencySpender currencySpender)
    {
        // The order matters: the stored streak is brought up to date first and copied second. The
        // other way round, the match would start from a stale number.
        User.UpdateWinStreakInfoIfRequired();
        initialWinStreak = User.WinStreak;
        // For a stage that is mastered or not eligible the field stays null, and the results leave
        // mastery out. Otherwise the logger, the subscriber list and the results share this one
        // updater.
        if (Stage is { IsEligibleForStageMastery: true, IsMastered: false })
            Logger.StageMasteryUpdater = stageMasteryUpdater = new StageMasteryUpdater(Stage, User);
        // False both when the achievement is completed and when there is none for this stage,
        // since a null result fails the pattern.
        var countsClues =
            PlayerAchievementStore.Get(AchievementType.StageCluesCorrect(Stage.Reference)) is { Completed: false };

        // Null elements are allowed, as AddSubscribers passes over them. The assignments inside
        // the list keep the two updaters whose outcome the final results report.
        return
        [
            stageMasteryUpdater,
            winStreakUpdater = new WinStreakUpdater(Stage, lastUnlockedStage),
            new JourneyModeGameCountUpdater(),
            new RewardGranter(Rewards),
            collectionEventPointUpdater,
            rewardGeneratorEventUpdater,
            countsClues ? new StageCluesCorrectUpdater(Stage.Reference) : null,
            new SubjectStatsUpdater(),
            TieredAchievements(),
            new DefaultLeaderboardUpdater(Rewards, User),
            StageStats(currencySpender),
            ClubProgress(lastUnlockedStage, Enum.GetValues<ClubProgressType>()),
            new LeagueLeaderboardUpdater(Rewards),
            GoalsExist ? new JourneyCurrentGoalUpdater(User, Stage, Rewards) : null,
            ltsParameterUpdater = new LimitedTimeStageParameterUpdater(User, Stage, Rewards),
            QuestData != null ? new InGameQuestUpdater(QuestData, Logger.LoggingContextData(), User, Rewards) : null,
        ];
    }

    /// <summary>The event, if the player's level lets them take part.</summary>
    Event? Unlocked(Event? evt) => User.Level >= evt?.JourneyCollection?.UnlockLevel ? evt : null;

    /// <summary>
    /// Gives null in two cases: no quest is found for this stage, level and number of games, or the
    /// factory makes no tracker for the one found. Without quest data CreateSubscribers adds no
    /// quest updater.
    /// </summary>
    InGameQuestData? CreateQuest()
    {
        if (
            InGameQuestHelper.FetchPlayerQuestForGame(Stage, User.Level, User.NumberOfJourneyModeGamesCompleted)
            is not { } quest
        )
            return null;
        // The tracker is made from the power-ups and the game maximum that this mode's own
        // settings lead to, so changes to either property also reach the quests.
        var tracker = PlayerInGameQuestTrackerFactory.GetPlayerInGameQuest(
            quest,
            Stage,
            PowerUpFetcher.GetAllAvailablePowerups(),
            GameMaxCalculatorFactory.Get(GameplaySettings)
        );
        return tracker == null ? null : new InGameQuestData(tracker, User.Level);
    }
}
