/*
 * Plays a tournament entry with no opponents to answer. The participation is shared by the reward
 * amounts, the charger, the logger and the leaderboard updater, so they all concern the same
 * entry. Rewards and Charger are made once with the mode, while the settings and permissions are
 * looked up at each read. Event points and win streaks keep the base answers, which means that
 * there are none.
 */
namespace Brindlex.MatchScene;

/// <summary>A match played alone, whose score enters a tournament. Settings decide which aids are fair.</summary>
public sealed class TournamentMode(
    User user,
    Stage stage,
    Tournament tournament,
    PlayerTournamentParticipation participation,
    IBoostRetriever boostRetriever
) : Mode(user, stage)
{
    TournamentLogger? logger;

    public override Rewards Rewards { get; } =
        new(user, stage, new TournamentRewardAmounts(participation), boostRetriever);
    public override IGameCharger Charger { get; } = new TournamentGameCharger(tournament, participation);
    /// <summary>
    /// Made late because it needs Stage and Rewards from the finished object, which a property
    /// initialiser can't reach.
    /// </summary>
    public override ILogger Logger => logger ??= new TournamentLogger(tournament, Stage, Rewards, participation);
    public override GameplaySettings GameplaySettings => SettingsWithFinalRound();
    public override IGameCategoryFetcher CategoryFetcher => new GlobalCategoryFetcher();
    public override IPowerUpFetcher PowerUpFetcher => PowerUpFetcherFactory.Get(User, null, null);
    public override IResultsMessageMaker ResultsMessageMaker => new RanklessMessageMaker();

    public override bool ShuffleActive => true;
    public override int MinLevelToShowAds => 0;
    /// <summary>
    /// This and the permissions below are not fixed when the match starts: a setting that changes
    /// during play changes the answer at the next read.
    /// </summary>
    public override bool PowerupPurchaseActive => SettingStore.GetBool("impulse_powerups_in_tournaments");
    public override bool MultiplePowerUpsAllowed => SettingStore.GetBool("multiple_powerups_per_clue_in_tournament");
    public override bool DailyDoublePowerUpsAllowed => SettingStore.GetBool("daily_double_powerups_in_tournaments");
    public override bool FinalBrindlexPowerUpsAllowed => SettingStore.GetBool("final_brx_powerups_in_tournaments");
    public override bool PremiumWageringAllowed => SettingStore.GetBool("premium_wager.allow_in_tournament");
    public override bool IsDailyDoubleRetryAvailable => Feature.Enabled(Feature.DailyDoubleRetryOnTournaments);
    public override bool IsFinalBrindlexRetryAvailable => Feature.Enabled(Feature.FinalBrindlexRetryOnTournaments);

    /// <summary>
    /// Replaces the whole strategy, so the RobotCreator of the base class is not consulted.
    /// </summary>
    public override IAIStrategy GetAIStrategy(List<GamePlayer> players) => new BlankAIStrategy();

    public override void BackToLobbyFromFinalResults() => LobbyPopUps.Queue(ActionType.ShowTournamentModal, tournament);

    public override FinalResultsDataBuilder AugmentFinalResultsData(FinalResultsDataBuilder builder) =>
        AddXpAndCollectibles(builder);

    /// <summary>
    /// No last unlocked stage is passed to this mode, so ClubProgress gets the one that applies
    /// when the list is built. Goals have an updater of their own here in place of the shared Goals
    /// helper.
    /// </summary>
    protected override List<IModelSubscriber?> CreateSubscribers(Logic model, ICurrencySpender currencySpender) =>
        [
            new RewardGranter(Rewards),
            new TournamentLeaderboardUpdater(participation),
            TieredAchievements(),
            StageStats(currencySpender),
            GoalsExist ? new TournamentCurrentGoalUpdater(User, Rewards) : null,
            ClubProgress(CurrentLastUnlockedStage, ClubProgressType.ActivityPointsEarned),
            new LeagueLeaderboardUpdater(Rewards),
        ];
}
