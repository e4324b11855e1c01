/*
 * Sets up two or three board pages and reopens them on the page last chosen. Each opening needs
 * Initialize and then OnOpen: the first pair builds the tabs and selects the first, a later one
 * only takes the new close action and shows the selected page again. Selecting a tab also runs
 * InitializeInfoButton, which fits the header's info button to the board.
 */
namespace Brindlex.Events;

/// <summary>The league or the daily board, the friends' board and the all-time board. Its tabs are set up once.</summary>
public sealed class LeaderboardsModal : Node, IModal
{
    public sealed record Actions
    {
        public required AuthenticationModalActions AuthModalActions { get; init; }
        public required Action<string> TransitionToScene { get; init; }
        public required Action<LeaderboardStoreHelper> ShowRewardsModal { get; init; }
        public required Action<int> ShowTiersModal { get; init; }
        public required Action ShowLeagueInfo { get; init; }
    }

    readonly ScreenHeader header;
    readonly Tabs tabs;
    readonly Node pages;
    readonly AllTimeFacebookLeaderboard facebook = new();
    Action leagueInfoButtonAction = null!;
    IModalCloseAction closeAction = null!;
    bool initialized;

    public LeaderboardsModal() =>
        Children = [
            new Backdrop
            {
                Touchable = true,
                Glow = (240, 380),
                BeamStrength = .7f,
            },
            pages = new Node { Place = Fill(top: 168, bottom: 16) },
            header = new ScreenHeader(TranslationStore.GetTranslation("leaderboards.title")),
            tabs = new Tabs { Place = Across(96, 56, 20) },
        ];

    public ModalDismissability Dismissability => ModalDismissability.Dismissable;
    public bool HideWhenOtherModalShowsOnTop => false;
    public string OpeningSound => "answerPopIn";
    public ModalCover Cover => ModalCover.Panels;

    public void Initialize(Actions actions, IModalCloseAction closeAction)
    {
        this.closeAction = closeAction;
        // The flag is set in OnOpen, after the first tab has been selected, so the tabs are not
        // added again on later openings.
        if (initialized)
            return;
        facebook.Initialize(actions.AuthModalActions, actions.TransitionToScene);
        // FirstTab may give null, which OfType drops; the friends' board is then the first tab.
        foreach (
            var page in (
                (LeaderboardTab?[])[FirstTab(actions), facebook, new AllTimeLeaderboard()]
            ).OfType<LeaderboardTab>()
        )
            tabs.Add((ITabContent)pages.Add(page));
        leagueInfoButtonAction = actions.ShowLeagueInfo;
        // Must be in place before OnOpen selects the first tab, or the info button would not be
        // set for it.
        tabs.AddOnSelectHandler(InitializeInfoButton);
    }

    public void OnOpen()
    {
        if (!initialized)
            tabs.SelectFirstTab();
        else
            tabs.Selected!.Content.Show();
        initialized = true;
        // Authorization may have changed while the modal was closed.
        facebook.CheckForAuthorization();
        header.Back.SetAction(closeAction.Invoke);
        pages.Enter();
    }

    public void OnClose() { }

    public void OnDismiss() { }

    /// <summary>
    /// Picks the league if its feature is on, else the daily board, or null when there is no daily
    /// store.
    /// </summary>
    static LeaderboardTab? FirstTab(Actions actions)
    {
        var user = Vesker.User;
        if (Feature.Enabled(Feature.League))
        {
            var league = new LeagueLeaderboard();
            league.Initialize(LeaderboardStoreHelper.LeagueLeaderboardHelper($"{user.Id}"), actions.ShowTiersModal);
            return league;
        }

        LeaderboardHelper.BucketUserForDailyLeaderboard(user.Level);
        if (LeaderboardHelper.GetDailyLeaderboardStoreHelper() is not { } daily)
            return null;
        var rewarding = new RewardingLeaderboard();
        rewarding.Initialize(daily, actions.ShowRewardsModal);
        return rewarding;
    }

    void InitializeInfoButton(Tab tab)
    {
        var isLeague = tab.Content.Type == LeaderboardType.LEAGUE_LEADERBOARD;
        header.Info.Active = isLeague;
        header.Info.SetAction(isLeague ? leagueInfoButtonAction : null);
        // The league's explanation opens by itself the first time its tab is selected; the
        // completed achievement keeps it from doing so again.
        if (!isLeague || PlayerAchievementStore.HasCompleted(AchievementType.LeagueInfoModalFtue))
            return;
        leagueInfoButtonAction();
        PlayerAchievementStore.Get(AchievementType.LeagueInfoModalFtue)?.MarkComplete(true);
    }
}
