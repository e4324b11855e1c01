/*
 * Assembles what a match in this room runs on: rewards, logger, charger, robots, theme and the
 * subscribers that follow the play. CreateSubscribers has to run before WinStreaks or
 * AugmentFinalResultsData is used, because it fills in the streak that both read. The one
 * winStreakUpdater listens to the match as a subscriber and later supplies the reward for the
 * results.
 */
namespace Brindlex.MatchScene;

/// <summary>A match in the win-streak room, whose prize grows with the wins in a row there. No boosts apply.</summary>
public sealed class WinStreakEventMode(
    User user,
    Stage stage,
    Stage lastUnlockedStage,
    Parameters.LaunchLocations launchLocation
) : Mode(user, stage)
{
    readonly WinStreakEventWinStreakUpdater winStreakUpdater = new(stage);
    JourneyLogger? logger;
    /// <summary>
    /// Zero until CreateSubscribers copies it from the stage's stats. Being a copy, it stays at 3
    /// for a player who came in with 3 wins, whatever the stats say afterwards.
    /// </summary>
    int initialWinStreak;

    public override Rewards Rewards { get; } =
        new(user, stage, new WinStreakEventRewardAmounts(lastUnlockedStage, stage), null);
    public override GameplaySettings GameplaySettings => SettingsWithFinalRound();
    public override IGameCharger Charger => new WinStreakEventGameCharger();
    public override IWinStreakLogic WinStreaks => new WinStreakEventWinStreakLogic(initialWinStreak);
    public override IForfeitConsequences ForfeitConsequences => new WinStreakEventForfeitConsequences(Stage.Stats);

    /// <summary>
    /// Built on first use and then kept, so later reads share one logger.
    /// </summary>
    public override ILogger Logger =>
        logger ??= new JourneyLogger(
            User,
            Stage,
            Rewards,
            new NoMultiplierBetTier(),
            new NormalLoggingRankGetter(),
            launchLocation
        );

    protected override IRobotCreator RobotCreator => new DefaultRobotCreator();

    public override IGameTheme CreateTheme() => new BasicGameTheme(lastUnlockedStage, Rewards);

    public override void BackToLobbyFromFinalResults()
    {
        // If a further stage was unlocked since this mode was made, the two stages differ and the
        // room's pop-up is not queued.
        if (CurrentLastUnlockedStage.Equals(lastUnlockedStage) && Stage.IsActiveEventStage)
            LobbyPopUps.Queue(ActionType.ShowWinStreakEventRoomModal, Stage);
    }

    public override FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder) =>
        AddXpAndCollectibles(builder)
            .WinStreakReward(winStreakUpdater.GrantedReward)
            .PreviousWinStreak(initialWinStreak);

    protected override List<IModelSubscriber?> CreateSubscribers(Logic model, ICurrencySpender currencySpender)
    {
        // Taken before the subscribers are handed over, so it is the streak from before this
        // match.
        initialWinStreak = Stage.Stats.WinLossStreak;
        return
        [
            winStreakUpdater,
            new RewardGranter(Rewards),
            new SubjectStatsUpdater(),
            TieredAchievements(),
            ClubProgress(lastUnlockedStage, ClubProgressType.ActivityPointsEarned),
            new LeagueLeaderboardUpdater(Rewards),
            Goals(),
        ];
    }
}
