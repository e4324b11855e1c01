/*
 * Fills the leaderboard, tournament and league screens with made-up data and opens them. List
 * shows a leaderboard tab on a backdrop, Open shows a modal over a small scene, and Room opens a
 * tournament through the lobby's modals. Boards are stored under a key made from type and
 * reference, so Stock must be given the same pair that the screen reads. List and the prize views
 * stock before they show anything, while Room has to do it afterwards. The stores are static, so
 * their data outlives a view.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Events;
using Brindlex.Lobby;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;

namespace Brindlex.Gallery;

sealed class RankPages : IGalleryArea
{
    /// <summary>
    /// The tournament that supplies the stage and prizes for the copies. Copy looks it up without a
    /// null check, so it has to be in the stage store.
    /// </summary>
    const string Nightly = "daily_tournament";

    /// <summary>
    /// Picked by rank modulo the length, so names repeat every eight ranks. One begins with an
    /// opening bold tag, which shows how a row treats markup in a player's name.
    /// </summary>
    static readonly string[] Names = ["Zuri", "Otis", "Pearl", "Arjun", "<b>Mina", "Tomas", "Felix", "Walt"];

    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["ranks-all-time"] = () => List(new AllTimeLeaderboard(), LeaderboardType.ALL_TIME);
        views["ranks-daily"] = Daily;
        views["ranks-friends"] = Friends;
        views["ranks-parts"] = Parts;
        views["ranks-prizes"] = Prizes;
        views["ranks-club-prizes"] = ClubPrizes;
        views["tournament-daily"] = () => Room(Nightly);
        views["tournament-weekly"] = () => Room(Copy(Tournament.WEEKLY, "Best of the Week"), days: 4.2);
        views["tournament-tv"] = () => Room(Copy(Tournament.TV, "On the Air"));
        views["ranks-climb"] = () => Climb(LeaderboardType.TOURNAMENT_HIGHEST_SCORE, from: 12, to: 6);
        views["ranks-climb-far"] = () => Climb(LeaderboardType.LEAGUE_LEADERBOARD, from: 30, to: 2);
        views["ranks-climb-new"] = () => Climb(LeaderboardType.DAILY_CUMULATIVE_EARNED, from: null, to: 9);
        views["league-ladder"] = () =>
            Open(new LeagueAllTiersModal(), (modal, close) => modal.Initialize(new(7, 6), close()));
        views["league-promoted"] = () => Season(6, 7, gems: 25);
        views["league-kept"] = () => Season(3, 3, gems: 0);
        views["league-demoted"] = () => Season(10, 9, gems: 4);
        views["league-rules"] = () =>
            Open(
                new RulesOverlay("league.info", "coin", "leagues/7", "gem"),
                (modal, close) => modal.Initialize(close(), null)
            );
    }

    static LeaderboardStoreHelper Handle(string type, string tournament) =>
        LeaderboardStoreHelper.TournamentHelper(type, new(tournament, "", 1, "egypt", 1), active: true);

    /// <summary>
    /// Works everything out from the rank, so a given rank looks the same on each board. Rank 6
    /// gets id 506, the name Felix, a score of 14,600 - 2,400 = 12,200 and league badge "6". The
    /// row whose rank equals ownRank takes the signed-in user's id instead, which marks it as the
    /// player's own.
    /// </summary>
    static LeaderboardEntry Entry(int rank, int ownRank) =>
        new(
            rank == ownRank ? Vesker.User.Id : 500 + rank,
            rank,
            30 - rank / 2,
            Names[rank % Names.Length],
            null,
            14_600 - 400 * rank,
            new() { LeagueBadge = $"{rank % 14}" },
            null
        )
        {
            // Every third rank has no club name, though the icon is still set, so both kinds of
            // row turn up in any run of three.
            ClubName = rank % 3 == 0 ? null : "Wise Owls",
            ClubIcon = "owl",
        };

    /// <summary>
    /// Stores a board of 30 entries with the player at rank 19. The last rank viewed is 22, so the
    /// player appears to have climbed three places since. The player's separate entry comes from
    /// the same Entry(19, 19) call as the row in the list, which keeps the two alike. A null
    /// reference is for boards that belong to no tournament.
    /// </summary>
    static void Stock(string type, string? reference)
    {
        var key = LeaderboardStore.Key(type, reference);
        LeaderboardStore.UpdateLastRankViewed(key, 22);
        // Marks the board as just updated, so that the sample data counts as fresh.
        LeaderboardStore.GetState(key).SetAsUpdatedNow();
        LeaderboardStore.RegisterData(
            key,
            new()
            {
                Leaderboard = new(type, SystemTime.Now, SystemTime.Now.AddHours(5.2), true, null),
                TopEntries = [.. Enumerable.Range(1, 30).Select(rank => Entry(rank, 19))],
                IndividualEntry = Entry(19, 19),
                PlayerTier = RewardTierStore.Get("rank_4_10"),
            }
        );
    }

    /// <summary>
    /// The board is stocked before the tab enters the world, and Show comes last, so the tab finds
    /// its data when it first draws. A tab that needs Initialize must have had it before being
    /// passed in.
    /// </summary>
    static Node List(LeaderboardTab tab, string type, string? reference = null)
    {
        Stock(type, reference);
        tab.Place = Place.Fill(top: 168, bottom: 16);
        var screen = World.Add(new Node { Children = [new Backdrop(), tab] });
        tab.Show();
        return screen;
    }

    static Node Daily()
    {
        const string tournament = LeaderboardHelper.DAILY_LEADERBOARD_TOURNAMENT_REFERENCE;
        var tab = new RewardingLeaderboard();
        // Gives the server clock a value, the current time, before the tab is initialised.
        SystemTime.SetServerTime(SystemTime.Now);
        tab.Initialize(Handle(LeaderboardType.DAILY_CUMULATIVE_EARNED, tournament), _ => { });
        // Uses the same type and reference as the handle above; otherwise the board would be
        // stocked under a key the tab does not read.
        return List(tab, LeaderboardType.DAILY_CUMULATIVE_EARNED, tournament);
    }

    static Node Friends()
    {
        var tab = new AllTimeFacebookLeaderboard();
        // These modals only supply the sign-in actions and are not added to the world.
        tab.Initialize(new GameModals().AuthModalActions, _ => { });
        return List(tab, LeaderboardType.ALL_TIME_FACEBOOK);
    }

    static Node Parts()
    {
        var ahead = new RewardTierInfo();
        ahead.Initialize(0, numAhead: 12);
        var club = new ClubLeaderboardEntry();
        club.InitializeWitClub(new(LeaderboardType.CLUB_ACTIVITY_LEADERBOARD, null), 0, 1, "Wise Owls", "owl");
        var leaderboard = new NativeLeaderboardButton { Place = Place.Centre(360, 72) };
        leaderboard.Initialize("play_games");
        var achievements = new NativeAchievementsButton { Place = Place.Centre(96, 72) };
        achievements.Initialize("game_center", () => { });
        achievements.ShowButton();
        // A lazy query: the zone views are made when the list below spreads it. Going through it a
        // second time would make a second set of views.
        var zones = Enum.GetValues<LeaderboardZoneType>()
            .Select(type => new LeaderboardZoneEntryView(new(type, 0, 4, 8, 25)));
        return new Node
        {
            Children =
            [
                new Backdrop(),
                new Column(spacing: 12)
                {
                    Gravity = Gravity.Middle,
                    Children = [.. zones, ahead, club, leaderboard, achievements],
                },
            ],
        };
    }

    /// <summary>
    /// Stock and Handle must name the same type and tournament, since the modal gets only the
    /// handle and finds the board through it.
    /// </summary>
    static Node Prizes()
    {
        Stock(LeaderboardType.TOURNAMENT_HIGHEST_SCORE, Nightly);
        var store = Handle(LeaderboardType.TOURNAMENT_HIGHEST_SCORE, Nightly);
        return Open(new LeaderboardRewardsModal(), (modal, close) => modal.Initialize(store, close()));
    }

    static Node ClubPrizes()
    {
        const string type = LeaderboardType.CLUB_ACTIVITY_LEADERBOARD;
        Stock(type, null);
        var store = LeaderboardStoreHelper.ClubActivityLeaderboardHelper(type, 1, 20);
        return Open(new LeaderboardRewardsModal(), (modal, close) => modal.Initialize(store, close()));
    }

    /// <summary>The catalogue holds only the nightly tournament, so the other kinds borrow its stage and prizes.</summary>
    static string Copy(string reference, string name)
    {
        const string type = LeaderboardType.TOURNAMENT_HIGHEST_SCORE;
        // The stage doubles as the sign that the copy was made. Stores keep it after the view
        // closes, so opening the view again returns here and does not add the entries twice.
        if (StageStore.Exists(reference))
            return reference;
        var nightly = StageStore.Get(Nightly)!;
        StageStore.Add(
            new()
            {
                Reference = reference,
                Special = true,
                CostCurrencyType = nightly.CostCurrencyType,
                Look = nightly.Look,
            }
        );
        TournamentStore.Add(new() { Reference = reference, CostMultiplier = 2 });
        StageLeaderboardRewardStore.Add(new(type, reference, true), StageLeaderboardRewardStore.Get(type, Nightly));
        TranslationStore.Add($"stage.{reference}", name);
        TranslationStore.Add($"{reference}.name", name);
        return reference;
    }

    /// <summary>
    /// Sets up a tournament that is running now, opens its room and stocks the board after a short
    /// wait. The reference must already be in the tournament store, which is why the weekly and TV
    /// views pass it through Copy first.
    /// </summary>
    static Node Room(string reference, double days = .2)
    {
        const int round = 2;
        TournamentStore.SetTournamentLeaderboards([
            new()
            {
                // Starting an hour ago and ending later puts the present inside the tournament.
                // The default of .2 days leaves 4.8 hours to run.
                TournamentReference = reference,
                StartDate = SystemTime.Now.AddHours(-1),
                EndDate = SystemTime.Now.AddDays(days),
                Iteration = round,
            },
        ]);
        // Takes part in round 1 as well as the current round 2, so the room has an earlier round
        // to refer to.
        PlayerTournamentParticipationStore.Create(reference, "", round - 1, 1, "egypt");
        PlayerTournamentParticipationStore.Create(reference, "", round, 1, "egypt");

        var modals = new LobbyModals();
        var screen = World.Add(new Node { Children = [new Backdrop(), new TopBarPro(), modals] });
        TopBarPro.PutOnModalsLayer();
        // Information and play do nothing here, while prizes, errors and confirmations open on the
        // same modals as the room.
        var actions = new TournamentModal.Actions
        {
            ShowInfo = () => { },
            Play = () => { },
            ShowMoreRewards = modals.ShowLeaderboardRewardsModal,
            ShowErrorMessage = data => modals.ShowInformationModal(data),
            ShowConfirmationModal = (data, onResult) => modals.ShowConfirmationModal(data, onResult),
        };
        modals.Show<TournamentModal>(
            (room, close) => room.Initialize(Vesker.User, TournamentStore.Get(reference)!, actions, close())
        );
        // Opening the room drops its boards.
        screen.Schedule(.3, () => Stock(LeaderboardType.TOURNAMENT_HIGHEST_SCORE, reference));
        return screen;
    }

    /// <summary>
    /// Shows a move from one rank to another. A null from means the player had no earlier place, so
    /// no old rows are passed: "ranks-climb-new" enters at 9 this way.
    /// </summary>
    static Node Climb(string type, int? from, int to)
    {
        var board = new Leaderboard(type, null, SystemTime.Now.AddHours(5.2), true, null)
        {
            TournamentReference = Nightly,
        };
        var change = new VisibleRankChange(board, from is { } old ? Around(old) : null, Around(to), "Tonight's Best");
        return Open(
            new LeaderboardRankChangeModal(),
            (modal, close) => modal.Initialize(Vesker.User, change, () => { }, close())
        );

        // Takes seven ranks centred on the player and drops those below 1. Rank 12 gives 9 to 15,
        // while rank 2 starts from -1 and keeps only 1 to 5.
        static LeaderboardEntry[] Around(int own) =>
            [.. Enumerable.Range(own - 3, 7).Where(rank => rank > 0).Select(rank => Entry(rank, own))];
    }

    /// <summary>
    /// A higher tier number counts as a promotion. Going from 6 to 7 with 25 gems puts the prize in
    /// both reward slots and the player in place 2. Going from 10 to 9 with 4 gems fills only the
    /// second slot, in place 41. With 0 gems there are no rewards at all, so the modal gets null.
    /// </summary>
    static Node Season(int previousTier, int newTier, int gems)
    {
        var prize = new Reward("", Reward.Model.Item, Item.HARD_CURRENCY, gems);
        var rewards = gems == 0 ? null : new LeagueRewards(newTier > previousTier ? prize : null, prize);
        var results = new LeagueMailboxData(0, newTier > previousTier ? 2 : 41, 900, 1, previousTier, newTier, rewards);
        var letter = new MailboxMessage(MailboxMessage.MessageTypes.LeagueReward, results, SystemTime.Now);
        return Open(new LeagueSeasonResultModal(), (modal, close) => modal.Initialize(new(letter), close(), null));
    }

    /// <summary>
    /// The bar is hidden without animation once it is in the world and before the modal opens, so
    /// it is not seen sliding away. The callback receives the modal with its own type, which lets
    /// each caller use that modal's Initialize.
    /// </summary>
    static Node Open<T>(T modal, Action<T, ModalHost.Closing> initialize)
        where T : Node, IModal
    {
        var modals = new GameModals();
        var screen = World.Add(new Node { Children = [new Backdrop(), new TopBarPro(), modals] });
        TopBarPro.HideBar(new() { SkipAnimation = true });
        modals.ShowNew(modal, initialize);
        return screen;
    }
}
