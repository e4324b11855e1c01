/*
 * Sets up a match played for an event's points, with rewards only if a bet tier was chosen. The
 * constructor builds the rewards, points, charger and logger once, and the subscribers, theme and
 * results share them for the whole match. It also records the event totals and the last unlocked
 * stage, against which the results and the way back to the lobby measure what has changed.
 */
namespace Brindlex.MatchScene;

/// <summary>A match in a themed room, for the points of the room's event. Without a bet tier it pays nothing else.</summary>
public sealed class EventMode : Mode
{
    readonly Event evt;
    readonly Stage lastUnlockedStage;
    readonly IBetTier? betTier;
    /// <summary>
    /// The event's standing when the mode was built, from which the results show the progress made.
    /// </summary>
    readonly int previousTotalEventPoints,
        previousLastTierClaimed;

    public EventMode(
        Event evt,
        User user,
        Stage stage,
        Stage lastUnlockedStage,
        IBetTier? betTier,
        IBoostRetriever boostRetriever,
        Parameters.LaunchLocations launchLocation
    )
        : base(user, stage)
    {
        this.evt = evt;
        this.lastUnlockedStage = lastUnlockedStage;
        this.betTier = betTier;
        // Without a tier Rewards stays null, which its readers have to allow for. It has to be set
        // before the logger below, which is given it.
        if (betTier != null)
            Rewards = new Rewards(
                user,
                stage,
                new EventRewardAmounts(betTier, stage, lastUnlockedStage),
                boostRetriever
            );
        EventPoints = new EventPoints(evt.Reference, betTier, stage.PackReference, boostRetriever);
        // Read here, before play can add points, because EventPoints itself is the live object
        // that the match updates.
        previousTotalEventPoints = EventPoints.TotalPointsWon;
        previousLastTierClaimed = EventPoints.LastTierClaimed;
        Charger = new EventGameCharger(stage, betTier, user.Level);
        Logger = new EventLogger(evt, stage, Rewards, betTier, evt, launchLocation);
    }

    public override Rewards? Rewards { get; }
    public override EventPoints EventPoints { get; }
    public override IGameCharger Charger { get; }
    public override ILogger Logger { get; }
    public override List<Event> PointGrantingEvents => [evt];
    public override bool ShuffleActive => Feature.Enabled(Feature.ThemedEventShuffler);
    public override bool IsPreGameEventPointMultiplierActive => true;

    public override IGameTheme CreateTheme() =>
        new EventGameTheme(
            Stage,
            Rewards,
            themed => EventPoints.AnswerCorrectly(null, saveResults: false, ignoreCategoryTheme: themed)
        );

    public override void BackToLobbyFromFinalResults()
    {
        // A stage unlocked since the mode was built takes precedence, and the event room is
        // offered only when there is none. At most one of the two is queued.
        if (!CurrentLastUnlockedStage.Equals(lastUnlockedStage))
            LobbyPopUps.Queue(ActionType.FocusOnStageIfVisible, CurrentLastUnlockedStage);
        else if (Stage.IsActiveEventStage)
            LobbyPopUps.Queue(ActionType.ShowEventRoomModal, Stage);
    }

    public override FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder)
    {
        // Based on the stage recorded at the start, so a stage unlocked by this very match does
        // not change the currency shown.
        var currency = RewardCurrency(lastUnlockedStage);
        // The result of the chain is dropped and builder is returned below, which relies on the
        // calls changing the builder in place.
        AddXpAndCollectibles(builder)
            .EventReference(EventPoints.EventReference)
            .EventPreviousTotalPoints(previousTotalEventPoints)
            .EventPointsReward(new EventPointsReward(EventPoints, evt.Icon()))
            .EventPreviousLastTierClaimed(previousLastTierClaimed)
            .EventRewardsGranted(EventPoints.RewardsGranted)
            .WinRewardCurrencyType(currency)
            .SoftCurrencyFromClubBoosts(Rewards?.TotalSoftCurrencyGrantedFromClubBoosts ?? 0);
        // When there is no tier, or the stage can pay nothing, the amount is left unset rather
        // than given as 0.
        if (Rewards != null && Stage.MaxCurrencyRewarded(User, GameplaySettings, betTier) > 0)
            builder.WinRewardCurrencyAmount(Rewards.TotalCurrencyGranted(currency));
        return builder;
    }

    /// <summary>
    /// EventPoints is the same object in the updater and the leaderboard, so both work on one
    /// total. The club is credited with activity points only, not with wins or answered clues.
    /// </summary>
    protected override List<IModelSubscriber?> CreateSubscribers(Logic model, ICurrencySpender currencySpender) =>
        [
            new EventPointUpdater(User, Logger, EventPoints),
            new SubjectStatsUpdater(),
            new PackOverrideCompleter(Stage),
            new RewardGranter(Rewards),
            TieredAchievements(),
            new EventLeaderboardUpdater(Stage, Rewards, EventPoints, User),
            StageStats(currencySpender),
            ClubProgress(lastUnlockedStage, ClubProgressType.ActivityPointsEarned),
            new LeagueLeaderboardUpdater(Rewards),
            Goals(),
        ];
}
