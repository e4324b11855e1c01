/*
 * Holds the rules shared by matches between friends and leaves to derived modes how the result is
 * sent. CreateSubscribers puts the sender from CreateSender among those that follow the match,
 * next to achievements, subject statistics and goals.
 */
namespace Brindlex.MatchScene;

/// <summary>A match between friends: it costs challenge energy and pays nothing.</summary>
public abstract class ChallengeMode(User user, Stage stage, Parameters.LaunchLocations launchLocation)
    : Mode(user, stage)
{
    public override Rewards? Rewards => null;
    public override GameplaySettings GameplaySettings => GameplaySettingsFactory.Get(Stage, true);
    public override IGameCharger Charger => new ChallengeEnergyCharger();
    public override IPowerUpFetcher PowerUpFetcher => PowerUpFetcherFactory.FetcherExcludingRewardingTypes(User);
    /// <summary>
    /// Created once and kept, unlike the charger, fetcher and message maker, which are built anew
    /// on each read.
    /// </summary>
    public override ILogger Logger { get; } = new SocialChallengeLogger(launchLocation);
    public override IResultsMessageMaker ResultsMessageMaker => new RanklessMessageMaker();
    /// <summary>
    /// At 0, no player's level is too low for ads.
    /// </summary>
    public override int MinLevelToShowAds => 0;
    public override bool UseChallengeReplayButtons => true;
    public override bool SwitchToTopBarChallengeEnergyMode => true;

    public override void BackToLobbyFromFinalResults() =>
        LobbyPopUps.Queue(ActionType.GoToPanel, LobbyPanelName.SocialChallenges);

    /// <summary>
    /// The goal updater's entry is null when no goals exist, so whoever reads the list has to allow
    /// for null.
    /// </summary>
    protected override List<IModelSubscriber?> CreateSubscribers(Logic model, ICurrencySpender currencySpender) =>
        [
            TieredAchievements(),
            CreateSender(model),
            new SubjectStatsUpdater(),
            GoalsExist ? new ChallengeCurrentGoalUpdater(User) : null,
        ];

    /// <summary>The subscriber that tells the friend how the match went.</summary>
    protected abstract IModelSubscriber CreateSender(Logic model);
}
