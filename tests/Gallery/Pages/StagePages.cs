using Brindlex.App;
using Brindlex.Lobby;
using Brindlex.RefData;

namespace Brindlex.Gallery;

sealed class StagePages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["home"] = () => Home(14);
        views["home-new"] = () => Home(2);
        views["stages"] = () => Home(14, (home, _) => home.ShowStageList());
        views["stages-first"] = () => Home(2, (home, _) => home.ShowStageList());
        views["stages-older"] = () => Home(14, (home, _) => home.FocusOnStage("paris", animate: false));
        views["stages-locked"] = () => Home(14, (home, _) => home.FocusOnStage("sea", animate: false));
        views["stages-last"] = () => Home(14, (home, _) => home.FocusOnStage("future", animate: false));
        views["stage-unlock"] = () => Home(13, (home, _) =>
        {
            Egypt.RecentlyUnlocked = true;
            home.FocusOnStage("paris", animate: false);
            home.ShowRecentlyUnlockedStage("egypt", () => home.ShowRecentlyUnlockedStageContent(null));
        });
        views["stage-fact"] = () => Home(13, (_, modals) => modals.ShowStageFactModal(Egypt, null));
        views["stage-reward"] = () => Home(13, (_, modals) => modals.ShowStageUnlockRewardModal(Egypt, null, null));
        views["stage-mastery"] = () => Home(14, (home, modals) => modals.ShowStageMasteryInfoModal(home, Egypt));
        views["stage-mastery-pieces"] = () => Home(14, (home, modals) =>
        {
            var panel = modals.Add(new MasteryItemPanel());
            panel.InitializeForModal(Egypt, null);
            panel.SelectTier(Egypt, 2);
        });
        views["events"] = () => Home(14, (home, _) => home.FindAbove<PanelView>()!.SelectPanelByName(LobbyPanelName.Events));
    }

    static Stage Egypt => StageStore.Get("egypt")!;

    /// <summary>The lobby's panels for a player of a level, with nothing behind their buttons but the modals.</summary>
    static Node Home(int level, Action<HomePanel, LobbyModals>? then = null)
    {
        var user = Vesker.User;
        while (user.Level < level) user.GrantXp(user.XpRemainingToLevel);
        if (level > Egypt.UnlockLevel) Egypt.Stats.UpdateCorrectlyAnsweredClues(80);
        var (navBar, home, events, modals) = (new NavBar(), new HomePanel(), new EventsPanel(), new LobbyModals());
        var panels = new PanelView(navBar) { Children = [home, events] };
        var screen = World.Add(new Node { Children = [new Backdrop(), panels, navBar, new TopBarPro(), modals] });

        panels.Initialize();
        navBar.AddLockedCells((_, at) => Locked(at));
        events.Initialize(_ => { }, _ => { }, () => panels.SelectPanelByName(LobbyPanelName.Home));
        home.InitializeUserProfileButton(() => { });
        home.InitializeStageListSubView(StageHelper.JourneyCarouselStages(user, StageStore.AllPlusLimitedTimeStages()),
            (_, _) => { }, unlockingStage: false, _ => { }, modals.ShowStageMasteryInfoModal, home.UpdateEventRibbons);
        home.InitializeMailboxButton(() => { });
        home.InitializeLeaderboardsButton(null, Locked);
        home.InitializeGoalsButton(null, Locked);
        home.InitializeDailySpinnerButton(null, Locked);
        home.InitializeRewardedAdButton(modals);
        home.InitializeMoneyPot(() => { });
        home.Initialize((name, done) => panels.SelectPanelByName(name, done), modals.ShowFeatureLockedModal);
        panels.SelectPanelByName(LobbyPanelName.Home);
        TopBarPro.ShowBar();
        TopBarPro.UpdateContents();
        screen.Schedule(.1, () => then?.Invoke(home, modals));
        return screen;

        void Locked(int at) => modals.ShowFeatureLockedModal(UnlockableFeature.Goals, at);
    }
}
