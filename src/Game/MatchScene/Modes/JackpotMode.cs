/*
 * Plays the jackpot stage for one player. The constructor settles the bet, tiers, rewards and
 * event points, notes the player's standing in the event, and only then pauses the jackpot. The
 * same JackpotTiers object serves the reward amounts, the logger's rank getter and the final
 * results, so that they judge the score alike. CreateSubscribers builds the objects that follow
 * the match, and AugmentFinalResultsData reads afterwards what they recorded.
 */
namespace Brindlex.MatchScene;

/// <summary>A match played alone for the tier that its score reaches. Entering stops the jackpot's growth; no boosts apply.</summary>
public sealed class JackpotMode : Mode
{
    readonly Stage lastUnlockedStage;
    readonly IBetTier bet;
    readonly JackpotTiers tiers;
    readonly Parameters.LaunchLocations launchLocation;
    readonly int previousTotalEventPoints,
        previousLastTierClaimed;
    JourneyLogger? logger;
    LimitedTimeStageParameterUpdater? ltsParameterUpdater;

    /// <summary>
    /// Building this mode already has an effect outside it, since the last step pauses the jackpot.
    /// Construct it only for a match that is really being entered.
    /// </summary>
    public JackpotMode(User user, Stage lastUnlockedStage, Parameters.LaunchLocations launchLocation, IBetTier? bet)
        : base(user, StageStore.GetJackpotStage()!)
    {
        this.lastUnlockedStage = lastUnlockedStage;
        this.launchLocation = launchLocation;
        this.bet = bet ?? new NoMultiplierBetTier();
        // Needed before Rewards, whose amounts are worked out from the tiers. From here on the
        // field is used instead of the parameter, because the parameter may be null.
        tiers = new JackpotTiers(LimitedTimeStageHelper.GetHus(StageStore.JACKPOT), this.bet);
        Rewards = new Rewards(user, Stage, new JackpotRewardAmounts(Stage, tiers, lastUnlockedStage, this.bet), null);
        EventPoints = new EventPoints(
            LimitedTimeStageHelper.RewardEventReference(Stage.Reference),
            this.bet,
            null,
            new BoostRetriever()
        );
        // Copied before the match can add points, as EventPointUpdater is later given this same
        // EventPoints object. If a match lifts the total from 40 to 55, the results need the 40 as
        // well.
        previousTotalEventPoints = EventPoints.TotalPointsWon;
        previousLastTierClaimed = EventPoints.LastTierClaimed;
        JackpotHelper.PauseJackpotIncrease();
    }

    public override Rewards Rewards { get; }
    public override EventPoints EventPoints { get; }
    public override GameplaySettings GameplaySettings => SettingsWithFinalRound();
    public override IGameCharger Charger => new JackpotGameCharger(bet);
    public override IPowerUpFetcher PowerUpFetcher => PowerUpFetcherFactory.Get(User, null, null);
    public override List<Event> PointGrantingEvents =>
        EventStore.Get(EventPoints.EventReference) is { } evt ? [evt] : [];
    public override bool ShuffleActive => true;

    // Nobody else plays, so there is no first place to speak of.
    public override IResultsMessageMaker ResultsMessageMaker => new RanklessMessageMaker();
    public override bool PremiumWageringAllowed => false;

    public override bool Replayable =>
        LimitedTimeStageHelper.GetAllUnlockedLimitedTimeStages(User).Contains(Stage) && !bet.HasBaseMultipliers;

    /// <summary>
    /// Made on first use and then kept, so the subscribers that take a logger and the one that
    /// AddSubscribers adds are the same object.
    /// </summary>
    public override ILogger Logger =>
        logger ??= new JourneyLogger(User, Stage, Rewards, bet, new JackpotLoggingRankGetter(tiers), launchLocation);

    protected override IRobotCreator RobotCreator => new DefaultRobotCreator();

    public override void BackToLobbyFromFinalResults() => LobbyPopUps.Queue(ActionType.FocusOnStageIfVisible, Stage);

    public override FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder) =>
        AddXpAndCollectibles(builder)
            .WinRewardCurrencyType(Stage.RewardCurrencyType)
            .WinRewardCurrencyAmount(Rewards.TotalCurrencyGranted(Stage.RewardCurrencyType))
            .NewUnlockedLimitedTimeStage(ltsParameterUpdater?.NewUnlockedLimitedTimeStage)
            .Bet(bet)
            .JackpotTiers(tiers)
            .EventPointsReward(
                new EventPointsReward(EventPoints, LimitedTimeStageHelper.RewardIcon(StageStore.JACKPOT))
            )
            .EventReference(EventPoints.EventReference)
            .EventPreviousTotalPoints(previousTotalEventPoints)
            .EventPreviousLastTierClaimed(previousLastTierClaimed)
            .EventRewardsGranted(EventPoints.RewardsGranted);

    /// <summary>
    /// The last element is also stored in its field while the list is built. Until then the field
    /// is null, and the results would report no newly unlocked stage.
    /// </summary>
    protected override List<IModelSubscriber?> CreateSubscribers(Logic model, ICurrencySpender currencySpender) =>
        [
            new EventPointUpdater(User, Logger, EventPoints),
            new RewardGranter(Rewards),
            new SubjectStatsUpdater(),
            TieredAchievements(),
            ClubProgress(lastUnlockedStage, ClubProgressType.ActivityPointsEarned, ClubProgressType.AnsweredClues),
            new LeagueLeaderboardUpdater(Rewards),
            new DefaultLeaderboardUpdater(Rewards, User),
            StageStats(currencySpender),
            Goals(),
            ltsParameterUpdater = new LimitedTimeStageParameterUpdater(User, Stage, Rewards),
        ];
}
