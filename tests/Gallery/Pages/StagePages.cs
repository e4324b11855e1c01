/*
 * Fills the gallery's view table with scenes of the home panel, the stage list, stage modals and
 * events. Home does the main work: it raises the shared user to a level, wires the lobby panels
 * together and runs a callback shortly afterwards to open or focus something. Busy, WithRooms and
 * WithPieces wrap a scene function; each fills static stores or flags first and calls the function
 * last, so they can be nested and the outermost runs first. The callbacks such as ShowCollections
 * rely on data that these wrappers have added.
 */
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
        views["home-full"] = () => Busy(() => Home(14, ShowCollections));
        // The flag is set inside the function given to Busy, so it is in place before Home builds
        // the panel. This view and home-ornaments each set it explicitly, to opposite values, and
        // so do not depend on its default.
        views["home-more"] = () =>
            Busy(() =>
            {
                Flags.Set(Feature.OrnamentLobbyPanel, false);
                return Home(30, OpenEveryButton);
            });
        views["home-ornaments"] = () =>
            Busy(() =>
            {
                Flags.Set(Feature.OrnamentLobbyPanel, true);
                return Home(14, ShowCollections);
            });
        views["stages-full"] = () => Busy(() => Home(14, (home, _) => home.ShowStageList()));
        views["stages"] = () => Home(14, (home, _) => home.ShowStageList());
        views["stages-first"] = () => Home(2, (home, _) => home.ShowStageList());
        views["stages-older"] = () => Home(14, (home, _) => home.FocusOnStage("paris", animate: false));
        views["stages-locked"] = () => Home(14, (home, _) => home.FocusOnStage("sea", animate: false));
        views["stages-last"] = () => Home(14, (home, _) => home.FocusOnStage("future", animate: false));
        // The stage is marked as recently unlocked before the panel is asked to show it. The list
        // is first put on Paris without animation, so the unlock starts from a known position, and
        // the stage's content is shown from the callback.
        views["stage-unlock"] = () =>
            Home(
                13,
                (home, _) =>
                {
                    Egypt.RecentlyUnlocked = true;
                    home.FocusOnStage("paris", animate: false);
                    home.ShowRecentlyUnlockedStage("egypt", () => home.ShowRecentlyUnlockedStageContent(null));
                }
            );
        // The level and stage name in the description are fixed text arguments, not worked out
        // from the level 13 player, so they have to be changed by hand if the stages move. The
        // arrow and the highlighted object both refer to the static level bar of TopBarPro, which
        // Home has created by then.
        views["stage-locked"] = () =>
            Home(
                13,
                (_, modals) =>
                    modals.ShowStageLockedModal(
                        new()
                        {
                            Title = new("lobby.stage_locked_interpolated", "Stage"),
                            Description = new("game.level_up_next_stage", 15, "Deep Sea"),
                            ObjectsToShow = [TopBarPro.LevelBar],
                            ArrowData = new(TopBarPro.LevelBar.Slider, FTUEArrowData.StageLocked),
                        }
                    )
            );
        views["stage-fact"] = () => Home(13, (_, modals) => modals.ShowStageFactModal(Egypt, null));
        views["stage-reward"] = () => Home(13, (_, modals) => modals.ShowStageUnlockRewardModal([Egypt], null, null));
        views["stage-mastery"] = () => Home(14, (home, modals) => modals.ShowStageMasteryInfoModal(home, Egypt));
        // Same modal as stage-mastery, but with the Egypt pieces granted before the panel is
        // built.
        views["stage-mastery-pieces"] = () =>
            WithPieces(() => Home(14, (home, modals) => modals.ShowStageMasteryInfoModal(home, Egypt)));
        views["stages-pointers"] = () => WithRooms(() => Home(16, (home, _) => home.ShowStageList()));
        // Home sets the server time too, but only after UnlockJackpot has run, so it is set here
        // first. The unlock and the asset bundle also come before Home, whose callback focuses on
        // the jackpot stage.
        views["stages-jackpot"] = () =>
        {
            SystemTime.SetServerTime(SystemTime.Now);
            Rooms.UnlockJackpot();
            AssetBundleManager.LoadLocalAssetBundle(StageStore.JACKPOT);
            return WithRooms(() => Home(16, (home, _) => home.FocusOnStage(StageStore.JACKPOT, animate: false)));
        };
        views["home-open"] = () => Busy(() => Home(30, OpenEveryButton));
        // The wrappers run from the outside in: pieces are granted, then the events are started,
        // then EventWidgets builds the screen.
        views["event-widgets"] = () => WithPieces(() => Busy(EventWidgets));
        views["events"] = () => Busy(() => Home(12, ShowEvents));
        // Leaves out Busy on purpose of the empty state: both stores are cleared, and Home adds no
        // events of its own.
        views["events-none"] = () =>
        {
            EventStore.RemoveAll();
            TournamentStore.RemoveAll();
            return Home(14, ShowEvents);
        };
    }

    /// <summary>
    /// Climbs from the home panel to the PanelView that holds it, which works because Home makes
    /// the panel its child. The modals parameter is unused but needed to match the callback type of
    /// Home.
    /// </summary>
    static void ShowEvents(HomePanel home, LobbyModals modals) =>
        home.FindAbove<PanelView>()!.SelectPanelByName(LobbyPanelName.Events);

    /// <summary>
    /// Needs an instant reward event that is already running, or the first lookup gives null and
    /// the method throws. Busy supplies it as "jazz", so the views that use this callback are
    /// wrapped in Busy. The 120 points are added before the banner and buttons are initialized; the
    /// jazz_1 reward has its threshold at 300.
    /// </summary>
    static void ShowCollections(HomePanel home, LobbyModals modals)
    {
        var jazz = JourneyCollectionStore.CurrentInstantRewardEvent()!;
        var logic = CollectionEventButtonLogicFactory.Get();
        jazz.GetPlayerParticipation().AddPointsEarned(120);
        home.InitializeCollectionEventBanner(
            new() { TimedFeature = jazz, EventName = new(jazz.JourneyCollection!.LangKey) },
            (_, _) => { }
        );
        home.InitializeJourneyCollectionEventButton(logic, (_, _) => { }, _ => { });
        home.InitializeOrnamentsEventsGridButton(logic, (_, _) => { }, _ => { });
    }

    /// <summary>An evening on which every kind of event is running.</summary>
    static Node Busy(Func<Node> make)
    {
        // Stored before make runs, so the level limit is already 1 when the panel is built. The
        // Home calls under Busy use levels 12, 14 and 30, all above it.
        SettingStore.Set(GridTournamentsAndEventsButton.MinimumLevelToUnlockKey, "1");
        // Comes before the two collections are added, so it can only act on one that was there
        // earlier.
        Fixtures.Rooms.RemoveFirstCollection();
        TranslationStore.Add("journey_collection.jazz", "Jazz Week");
        TranslationStore.Add("journey_collection.sweets", "Sweet Shop");
        TranslationStore.Add("journey_collection.sweets.info_title", "Sweet Shop");
        // The reference "jazz" ties several records together: the translation key, the reward's
        // EventReference and the event started by Run. Rename it in all of them or in none. The
        // InstantRewardTier type is what sets it apart from "sweets", and ShowCollections looks up
        // an instant reward event.
        JourneyCollectionStore.Add(
            new()
            {
                Reference = "jazz",
                CollectionType = JourneyCollection.JourneyCollectionType.InstantRewardTier,
                MinPoints = 1,
                MaxPoints = 4,
                PointChances = [1],
                PointsHus = 1,
            }
        );
        JourneyCollectionStore.Add(
            new() { Reference = "sweets", CollectionType = JourneyCollection.JourneyCollectionType.RewardGenerator }
        );
        JourneyMultiplierStore.Add(
            new()
            {
                Reference = "xp",
                BonusType = JourneyMultiplier.BonusTypes.XpMultiplier,
                BonusValue = 1.5f,
            }
        );
        EventRewardStore.Add(
            new()
            {
                Reference = "jazz_1",
                EventReference = "jazz",
                BucketNumber = 1,
                PointThreshold = 300,
                RewardsReferenceReference = "goal_easy",
            }
        );
        // Belongs to the "sweets" collection through EventReference, which must match that
        // collection's reference. The interval is in seconds, so 3600 is one hour.
        RewardGeneratorStore.Add(
            new()
            {
                Reference = "cupcake",
                EventReference = "sweets",
                SecondsBetweenRewards = 3600,
                RewardGeneratorLevels = [new() { Level = 0 }, new() { Level = 1, CumulativeGenerators = 6 }],
            }
        );
        // The events come after the records they point to, and make comes after the events, so the
        // scene is built with everything in place.
        Run(Event.JOURNEY_COLLECTION_MODEL, "jazz");
        Run(Event.JOURNEY_COLLECTION_MODEL, "sweets");
        Run(Event.JOURNEY_MULTIPLIER_MODEL, "xp");
        Run(Event.STAGE_MODEL, StageStore.TURBO_Z);
        Run(Event.STAGE_MODEL, StageStore.WIN_STREAK);
        return make();
    }

    /// <summary>
    /// Adds a special stage with a name and a running event, then builds the scene. The stage
    /// unlocks at level 4 and both callers use a level 16 player, so it is within reach.
    /// </summary>
    static Node WithRooms(Func<Node> make)
    {
        Flags.Set(Feature.ThemedRoomCarouselIcon, true);
        StageStore.Add(
            new()
            {
                Reference = "gala",
                Special = true,
                UnlockLevel = 4,
            }
        );
        TranslationStore.Add("stage.gala", "Gala Night");
        Run(Event.STAGE_MODEL, "gala");
        return make();
    }

    /// <summary>
    /// Passes each piece's own index to Grant, so a piece with index 3 gets Grant(3) and pieces
    /// with different indexes are not treated alike.
    /// </summary>
    static Node WithPieces(Func<Node> make)
    {
        Flags.Set(Feature.StageMasteryV3, true);
        foreach (var piece in MasteryItemStore.GetMasteryItems("egypt"))
            piece.Grant(piece.Index);
        return make();
    }

    /// <summary>
    /// Uses target both as the event's own reference and as the reference of the record it points
    /// to. The window is set around the present, from one hour ago to 14 hours ahead, so the event
    /// is already under way whenever the view is opened.
    /// </summary>
    static void Run(string model, string target) =>
        EventStore.Add(
            new()
            {
                Reference = target,
                TargetModel = model,
                TargetReference = target,
                EventType = Event.EventTypes.Active,
                Start = SystemTime.Now.AddHours(-1),
                Finish = SystemTime.Now.AddHours(14),
            }
        );

    /// <summary>
    /// Has to run inside Busy, because ShowCollections needs the jazz event. Home has already
    /// initialized three of these buttons with the locked modal as their callback; here they are
    /// initialized again with callbacks that do nothing, after the spinner's level limit is set to
    /// 1. The menu is toggled last, once its buttons have been set up.
    /// </summary>
    static void OpenEveryButton(HomePanel home, LobbyModals modals)
    {
        SettingStore.Set("daily_spinner.min_level", "1");
        SetLtoStore.Add(new() { Reference = "set" });
        Run(Event.SET_LTO_MODEL, "set");
        ShowCollections(home, modals);
        home.InitializeLeaderboardsButton(() => { }, _ => { });
        home.InitializeGoalsButton(() => { }, _ => { });
        home.InitializeDailySpinnerButton(() => { }, _ => { });
        home.InitializeSetLtoButton(() => { });
        home.Find<PulloutBar>()!.ToggleMenu();
    }

    /// <summary>
    /// Shows the widgets without a lobby. They join the World before they are filled, and the piece
    /// animation starts .3 seconds after the results are set. The results cover two cases: piece 1
    /// is granted twice with nothing turned into XP, while piece 3 is also granted twice but has
    /// one rewarded as XP, at 5 per item.
    /// </summary>
    static Node EventWidgets()
    {
        var badge = new CollectionEventBadge { Place = TopCentre(118, 72, 72) };
        var pieces = new MasteryItemPanel { Place = TopCentre(520, 520, 440) };
        var screen = World.Add(new Node { Children = [new Backdrop(), new TopBarPro(), badge, pieces] });

        badge.Refresh("saxophone");
        pieces.InitializeForResults(
            Egypt,
            0,
            new()
            {
                [MasteryItemStore.Get("egypt_piece_1")!] = new() { Granted = 2 },
                [MasteryItemStore.Get("egypt_piece_3")!] = new(XpPerItem: 5) { Granted = 2, RewardedAsXp = 1 },
            },
            clampItemCountByTierRequirement: true
        );
        screen.Schedule(.3, pieces.AnimateItemProgress);
        return screen;
    }

    /// <summary>
    /// Looked up on each use, so the stage store is read when a view runs and not when the class
    /// loads. The stage must exist, since callers use the result without a check.
    /// </summary>
    static Stage Egypt => StageStore.Get("egypt")!;

    /// <summary>The lobby's panels for a player of a level, with nothing behind their buttons but the modals.</summary>
    static Node Home(int level, Action<HomePanel, LobbyModals>? then = null)
    {
        var user = Vesker.User;
        // Set before anything below reads the time or grants XP.
        SystemTime.SetServerTime(SystemTime.Now);
        // Only players below Egypt's unlock level get a claim 40 minutes old, and only those above
        // it get answered clues further down. A player exactly at that level gets neither.
        if (level < Egypt.UnlockLevel)
            CurrencyPotStore.LastCurrencyClaim = SystemTime.Now.AddMinutes(-40);
        // Grants just the XP left in the current level, so the user climbs step by step; going
        // from level 12 to 14 takes two grants. The loop can only raise the shared user: one
        // already at or above the level is left as it is.
        while (user.Level < level)
            user.GrantXp(user.XpRemainingToLevel);
        if (level > Egypt.UnlockLevel)
            Egypt.Stats.UpdateCorrectlyAnsweredClues(80);
        // The parts are created first and joined afterwards, because the callbacks below refer to
        // one another's panels and to the modals.
        var navBar = new NavBar();
        var home = new HomePanel();
        var events = new EventsPanel();
        var modals = new LobbyModals();
        var panels = new PanelView(navBar) { Children = [home, events] };
        var screen = World.Add(new Node { Children = [new Backdrop(), panels, navBar, new TopBarPro(), modals] });

        panels.Initialize();
        events.Initialize(_ => { }, _ => { }, () => panels.SelectPanelByName(LobbyPanelName.Home));
        home.InitializeUserProfileButton(() => { });
        home.InitializeStageListSubView(
            StageHelper.JourneyCarouselStages(user, StageStore.AllPlusLimitedTimeStages()),
            (_, _) => { },
            unlockingStage: false,
            _ => { },
            modals.ShowStageMasteryInfoModal,
            home.UpdateEventRibbons
        );
        home.InitializeMailboxButton(() => { });
        home.InitializeLeaderboardsButton(() => { }, Locked);
        home.InitializeGoalsButton(() => { }, Locked);
        home.InitializeDailySpinnerButton(() => { }, Locked);
        home.InitializeRewardedAdButton(modals);
        home.InitializeMoneyPot(() => { });
        home.Initialize((name, done) => panels.SelectPanelByName(name, done), modals.ShowFeatureLockedModal);
        panels.SelectPanelByName(LobbyPanelName.Home);
        TopBarPro.ShowBar();
        TopBarPro.UpdateContents();
        // Runs after the panel, the selection and the top bar are set up, so a callback may
        // initialize a button again and replace what was done above. With no callback the timer
        // does nothing.
        screen.Schedule(.1, () => then?.Invoke(home, modals));
        return screen;

        // Gives the three buttons above the callback they take, which receives only a level, and
        // opens the locked modal through the modals captured from this Home call.
        void Locked(int at) => modals.ShowFeatureLockedModal(UnlockableFeature.Goals, at);
    }
}
