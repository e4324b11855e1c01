/*
 * Registers views of the lobby's event rooms, their information overlays and the widgets they use.
 * Most go through InLobby, which prepares player progress and art bundles, builds a scene with
 * LobbyModals and then lets a callback open a modal. Running supplies the event behind a stage and
 * starts one only when none is active. Events, rewards, streaks and leaderboards live in shared
 * stores, so they must be set before the modal that reads them is opened.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Events;
using Brindlex.Lobby;
using Brindlex.Match;
using Brindlex.Progression;
using Brindlex.RefData;
using Brindlex.Services;

namespace Brindlex.Gallery;

sealed class RoomPages : IGalleryArea
{
    static User User => Vesker.User;

    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["themed-room"] = InLobby(modals => Themed(modals, "jazz_week"));
        views["themed-room-info"] = InLobby(modals =>
        {
            var room = Themed(modals, "safari");
            // Themed returns the room it has opened, and the overlay is given that room's own
            // objects to show. Running is asked for the same stage again and gets the active
            // event.
            modals.Show<EventRoomInfoOverlayModal>(
                (info, close) => info.Initialize(close(), Running("safari")),
                room.ObjectsToShowInInfoOverlay
            );
        });
        views["themed-categories"] = InLobby(modals => Themed(modals, "movie_night"));
        views["category-purchase"] = InLobby(modals =>
            modals.Show<CategoryPurchaseModal>(
                (modal, close) => modal.Initialize(close(), _ => { }, Running("movie_night").Reference, null)
            )
        );
        views["speed-room"] = InLobby(modals =>
            modals.Show<TurboZRoomModal>(
                (room, close) =>
                    room.Initialize(new(User, Running(StageStore.TURBO_Z).Stage!, null), Actions(modals, close()))
            )
        );
        views["themed-room-empty-board"] = () =>
        {
            // The other view is looked up when this one opens, and its scene is built first. The
            // blank leaderboard is registered afterwards, under a key that must name the same
            // stage as that view, here jazz_week.
            var scene = views["themed-room"]();
            LeaderboardStore.RegisterData(LeaderboardStore.Key("stage_cumulative_earned", "jazz_week"), new());
            return scene;
        };
        views["speed-room-empty-board"] = () =>
        {
            // Works as the themed version does, so the stage in the key must stay the one that
            // speed-room opens.
            var scene = views["speed-room"]();
            LeaderboardStore.RegisterData(LeaderboardStore.Key("stage_cumulative_earned", StageStore.TURBO_Z), new());
            return scene;
        };
        views["speed-room-info"] = InLobby(modals =>
            modals.Show<TurboZInfoOverlayModal>(
                (info, close) => info.Initialize(close(), Running(StageStore.TURBO_Z), null)
            )
        );
        views["jackpot-room"] = InLobby(modals =>
            modals.Show<JackpotRoomModal>((room, close) => room.Initialize(_ => { }, close(), () => { }))
        );
        views["jackpot-room-info"] = InLobby(modals =>
            modals.Show<JackpotRoomInfoModal>((info, close) => info.Initialize(close()))
        );
        views["jackpot-unlocked"] = InLobby(modals =>
            modals.Show<JackpotRoomUnlockedModal>((modal, close) => modal.Initialize(close(), close(), () => { }, null))
        );
        views["streak-room"] = InLobby(modals =>
        {
            // The streak is restored before the room opens, so that the room is initialized with
            // three wins already in the stage's statistics.
            OnAStreakOf(3);
            modals.Show<WinStreakEventModal>((room, close) => room.Initialize(() => { }, ShowStreakInfo, close()));

            // The room calls this with its win count and the objects to lift; it opens the
            // information modal through the same LobbyModals.
            void ShowStreakInfo(int wins, List<ShowableObject> lifted) =>
                modals.Show<WinStreakEventInfoModal>((info, close) => info.Initialize(wins, close()), lifted);
        });
        views["streak-info"] = InLobby(modals =>
        {
            OnAStreakOf(3);
            modals.Show<WinStreakEventInfoModal>((info, close) => info.Initialize(3, close()));
        });
        views["streak-won"] = InLobby(modals =>
        {
            OnAStreakOf(4);
            var prize = new Reward("prize", Reward.Model.Item, Item.HARD_CURRENCY, 45);
            modals.Show<WinStreakEventModal>((room, close) => room.InitializeForFinalResults(3, prize, close()));
        });
        views["streak-event-saver"] = InLobby(modals =>
            modals.Show<SaveWinStreakModal>(
                (saver, close) =>
                {
                    // Initialize comes first, and the event's decoration is then applied to the
                    // modal it has set up.
                    saver.Initialize(4, new SimpleCost(40, 40), () => { }, () => { }, close());
                    saver.DecorateForWinStreakEvent();
                }
            )
        );
        views["promotion-break"] = () =>
        {
            // There is no lobby scene here, so the shared preparation is called directly. The
            // promotion's event is started before the view is created and shown.
            Prepare();
            Rooms.RunEventOn("moonbeam", Event.PROMOTION_MODEL);
            var view = World.Add(new InterstitialAdView());
            view.Show(User.Level);
            view.PlayAd("gallery", () => { }, () => { }, () => { });
            // After the intro, and before it fades for the advertisement.
            World.Schedule(.8, view.StopRoutines);
            return view;
        };
        views["room-widgets"] = Widgets;
    }

    /// <summary>
    /// Puts the player at level 18 past the tutorial, then loads every listed bundle from local
    /// files. The metadata has to be loaded first, since the loop walks its entries.
    /// </summary>
    static void Prepare()
    {
        StagedResults.SkipTheTutorial(level: 18);
        AssetBundleMetadataStore.Load();
        foreach (var bundle in AssetBundleMetadataStore.All())
            AssetBundleManager.LoadLocalAssetBundle(bundle.Name);
    }

    /// <summary>
    /// Order matters: preparation comes before any node is built, the bar is in the world before it
    /// is moved to the modals layer, and show runs last, on a scene that is already attached.
    /// </summary>
    static Func<Node> InLobby(Action<LobbyModals> show) =>
        () =>
        {
            Prepare();
            var modals = new LobbyModals();
            var scene = World.Add(new Node { Children = [new Backdrop(), new TopBarPro(), modals] });
            TopBarPro.PutOnModalsLayer();
            show(modals);
            return scene;
        };

    /// <summary>
    /// Safe to ask repeatedly for one stage: an active event is returned as it is, and a new one is
    /// started only when there is none. The stage must exist in the store.
    /// </summary>
    static Event Running(string stage) =>
        StageStore.Get(stage)!.ActiveEvent ?? Rooms.RunEventOn(StageStore.Get(stage)!);

    /// <summary>
    /// Opens the event room for a stage with five reward tiers and some progress, and returns the
    /// open modal so that a caller can use its objects.
    /// </summary>
    static EventRoomModal Themed(LobbyModals modals, string stage)
    {
        var timed = Running(stage);
        string[] prizes = ["room_coins_300", "room_gems_10", "room_music_12", "room_gems_25", "room_coins_1500"];
        // Thresholds are 250 * (i + 1), giving 250, 500, 750, 1000 and 1250. Each tier carries the
        // event's reference, which ties it to this event and no other.
        for (var i = 0; i < prizes.Length; i++)
            EventRewardStore.Add(
                new()
                {
                    Reference = $"tier_{i}",
                    EventReference = timed.Reference,
                    PointThreshold = 250 * (i + 1),
                    RewardsReferenceReference = prizes[i],
                }
            );
        // Counted from zero, 640 points pass the tiers at 250 and 500 and stop short of 750,
        // leaving the third partly filled.
        timed.GetPlayerParticipation().AddPointsEarned(640);
        // The value is a threshold, not an index: 500 belongs to tier_1, so both tiers already
        // reached count as claimed.
        timed.GetPlayerParticipation().SetLastTierClaimed(500);
        modals.Show<EventRoomModal>(
            (room, close) => room.Initialize(new(User, timed.Stage!), Actions(modals, close()), modals, _ => { })
        );
        // Valid only after the Show above, which creates the modal being fetched.
        return modals.Modal<EventRoomModal>();
    }

    /// <summary>
    /// Play and ShowInfo do nothing, so a room can be tried without leaving it; closing and signing
    /// in use the real actions.
    /// </summary>
    static BettingRoomActions Actions(LobbyModals modals, IModalCloseAction close) =>
        new()
        {
            Close = close,
            Play = _ => { },
            ShowInfo = () => { },
            AuthModalActions = modals.AuthModalActions,
        };

    /// <summary>
    /// Goes through Running so that the stage has an event before its streak is restored.
    /// </summary>
    static void OnAStreakOf(int wins) => Running(StageStore.WIN_STREAK).Stage!.Stats.RestorePlayerWinLossStreak(wins);

    static Node Widgets()
    {
        Prepare();
        // Steps of 116 with a width of 96 leave 20 between neighbours, and five elements end at
        // 600.
        var prizes = Node.Make(5, i => new EventRewardElement { Place = At(40 + i * 116, 80, 96, 96) });
        var bets = Node.Make(3, i => new BettingButton { Place = At(50 + i * 190, 240, 160, 64) });
        var icon = new EventIcon { Place = TopCentre(360, 84, 84) };
        var spinner = new ArtView
        {
            Template = PromotionStore.Get("moonbeam").SpinnerTemplate(),
            Place = TopCentre(540, 600, 130),
        };
        spinner.AddComponent(new TemplateUpdater { TemplatePath = "moonbeam/spinner_template" });
        var banner = new CollectionEventBanner { Place = TopCentre(880, 600, 78) };
        var sheet = World.Add(new Node { Children = [new Backdrop(), .. prizes, .. bets, icon, spinner, banner] });
        // The event's tier is stored before the banner is initialized with that same event.
        EventRewardStore.Add(
            new()
            {
                Reference = "tier",
                EventReference = Running("safari").Reference,
                PointThreshold = 30,
                RewardsReferenceReference = "room_gems_10",
            }
        );
        banner.Initialize(
            new()
            {
                TimedFeature = Running("safari"),
                EventName = new(StageStore.Get("safari")!.LangKey),
                OnInstantiate = art => art.Alpha = .8f,
                OnShow = () => banner.RiseIn(),
                ShouldShowSubscriptionFlag = () => true,
                IsUnlimited = true,
            }
        );
        // The first two prizes are claimed. Shifting doubles the amount each time: 500, 1000,
        // 2000, 4000, 8000.
        for (var i = 0; i < prizes.Length; i++)
            prizes[i].Initialize(claimed: i < 2, i * 3, 500 << i, Item.SOFT_CURRENCY);
        // Each button gets its own index to pass back to Choose, with bets of 500, 1000 and 2000.
        for (var i = 0; i < bets.Length; i++)
            bets[i].Initialize(Choose, i, 500 << i, "coin");
        // Runs after all the buttons are initialized, so the view starts with the middle one
        // enlarged.
        Choose(1);
        bets[2].AddComponent(new DesaturateButton()).SetInteractability(false);
        icon.AddComponent(new SimpleAnimator(icon)).Play();
        sheet.Add(new Picture()).SetPositionedSprite(new("events/stage/default_icon", (64, 64), (-140, -440)));
        sheet
            .Add(new Picture())
            .SetPositionedSprite(new("events/journey_collection/default_icon", (64, 64), (140, -440)));
        // The callback pops the third prize, which ties the icon to a visible effect elsewhere on
        // the sheet.
        icon.Initialize(StageStore.Get("safari")!, Running("safari"), () => prizes[2].Pop(null));
        return sheet;

        // Shrinks every button, the chosen one too, before growing one, so no earlier choice stays
        // enlarged. The index must be 0 to 2.
        void Choose(int index)
        {
            foreach (var bet in bets)
                bet.TriggerShrink();
            bets[index].TriggerGrowth();
        }
    }
}
