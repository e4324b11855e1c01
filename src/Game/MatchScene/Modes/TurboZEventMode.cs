/*
 * Plays a TurboZ event stage, taking its price and reward amounts from the last unlocked journey
 * stage. The constructor builds rewards, then the logger, then the optional collection updater,
 * since each later object uses the earlier ones. If no instant reward event is running, the match
 * goes on without event points, and the theme, subscribers and results cope with the null.
 */
namespace Brindlex.MatchScene;

/// <summary>A short match in the speed room, priced like the player's highest stage of the journey.</summary>
public sealed class TurboZEventMode : Mode
{
    readonly Stage lastUnlockedStage;
    readonly IBetTier betTier;
    /// <summary>
    /// Looked up before the constructor body runs, so the logger made there can already use it.
    /// </summary>
    readonly Event? collectionEvent = JourneyCollectionStore.CurrentInstantRewardEvent();
    readonly CollectionEventPointUpdater? collectionEventPointUpdater;

    public TurboZEventMode(
        User user,
        Stage stage,
        Stage lastUnlockedStage,
        Event evt,
        IBetTier? bet,
        IBoostRetriever boostRetriever
    )
        : base(user, stage)
    {
        this.lastUnlockedStage = lastUnlockedStage;
        betTier = bet ?? new NoMultiplierBetTier();
        Rewards = new Rewards(user, stage, new TurboZEventRewardAmounts(betTier, lastUnlockedStage), boostRetriever);
        Logger = new EventLogger(evt, stage, Rewards, betTier, collectionEvent, Parameters.LaunchLocations.Unspecified);
        // Leaving here keeps EventPoints and the updater null. Rewards and Logger are already set
        // by then, so put anything that the mode can't do without above this line.
        if (collectionEvent?.JourneyCollection is not { } collection)
            return;

        EventPoints = new EventPoints(collectionEvent.Reference, betTier, null, boostRetriever);
        collectionEventPointUpdater = CollectionEventPointUpdater.JourneyCollectionEventPointUpdater(
            stage,
            lastUnlockedStage,
            collection,
            new EventPointUpdater(user, Logger, EventPoints),
            TurboZHelper.GetBonusForEventCollectionPoints()
        );
    }

    public override Rewards Rewards { get; }
    public override EventPoints? EventPoints { get; }
    public override ILogger Logger { get; }
    public override IGameCharger Charger => new EventGameCharger(lastUnlockedStage, betTier, User.Level);
    public override List<Event> PointGrantingEvents => collectionEvent == null ? [] : [collectionEvent];

    protected override IRobotCreator RobotCreator => new SpeedBrindlexRobotCreator();

    public override IGameTheme CreateTheme() => new BasicGameTheme(Stage, Rewards, collectionEventPointUpdater);

    public override void BackToLobbyFromFinalResults()
    {
        // The stage is looked up again and compared with the one from the start. If a level gained
        // in the match opened a new stage, the two differ and the event's window isn't queued; nor
        // is it once the event stage is no longer active.
        if (CurrentLastUnlockedStage.Equals(lastUnlockedStage) && Stage.IsActiveEventStage)
            LobbyPopUps.Queue(ActionType.ShowTurboZModal, Stage);
    }

    public override FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder)
    {
        AddCollectionPoints(builder, collectionEvent);
        // Resolved once, so that the type and the amount in the results refer to the same
        // currency.
        var currency = RewardCurrency(lastUnlockedStage);
        return AddXpAndCollectibles(builder)
            .WinRewardCurrencyType(currency)
            .WinRewardCurrencyAmount(Rewards.TotalCurrencyGranted(currency))
            .SoftCurrencyFromClubBoosts(Rewards.TotalSoftCurrencyGrantedFromClubBoosts);
    }

    protected override List<IModelSubscriber?> CreateSubscribers(Logic model, ICurrencySpender currencySpender) =>
        [
            new RewardGranter(Rewards),
            collectionEventPointUpdater,
            new SubjectStatsUpdater(),
            TieredAchievements(),
            new TurboZEventLeaderboardUpdater(Stage, Rewards, User),
            new LeagueLeaderboardUpdater(Rewards),
            StageStats(currencySpender),
            Goals(),
        ];
}
