/*
 * Shows the club screens around a made-up club led by the player. Home and Board call Seat first,
 * which sends the club through the network layer as a server reply and fills two leaderboards; the
 * views then read that shared state. Splash needs no club and only sets the recommendations. Stage
 * puts a view and a modal host on screen, and then runs a callback that initializes the view and
 * opens whatever the page is about.
 */
using System.Runtime.CompilerServices;
using Brindlex.App;
using Brindlex.Clubs;
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.Lobby;
using Brindlex.RefData;

namespace Brindlex.Gallery;

sealed class ClubPages : IGalleryArea
{
    /// <summary>
    /// The position of a name drives its user id, level, role and last visit in Seat, and the
    /// length of its chat line in Home. One name carries a markup tag, which shows how such a name
    /// is drawn. Seven is the most that Home's chat text can serve.
    /// </summary>
    static readonly string[] Names = ["Pearl", "Otis", "<b>Mina", "Zola", "Ravi", "Walt", "Finn"];

    public void Register(Dictionary<string, Func<Node>> views)
    {
        views["clubs-splash"] = () => Splash(_ => { });
        views["clubs-browser"] = () => Splash(splash => splash.OpenBrowserView());
        views["clubs-home"] = () => Home(_ => { });
        // Only the key is put in lower case. Room gets the name as the enum spells it, because it
        // compares that with the button's name.
        foreach (var room in Enum.GetNames<ClubSubPanelName>())
            views["clubs-" + room.ToLowerInvariant()] = () => Room(room);
        views["clubs-create"] = () => Home(modals => modals.BeginClubCreationFlow());
        views["clubs-information"] = () => Home(modals => modals.ShowClubInfoModal());
        views["clubs-requests"] = () => Home(modals => modals.ShowClubJoinRequestsModal());
        views["clubs-invite"] = () => Home(modals => modals.ShowClubInvitesModal());
        views["clubs-donation"] = () => Home(modals => modals.ShowClubDonationModal());
        views["clubs-purchase"] = () => Home(modals => modals.ShowClubPurchaseModal("xp_boost_2", []));
        // The details are read when the modal opens, after Home has seated the player. Index 1 is
        // the activity points goal, which stands at 9000 of 9000 and is the one with a stocked
        // leaderboard.
        views["clubs-goal"] = () =>
            Home(modals => modals.ShowClubGoalInfoModal(ClubManager.ActiveClubDetails!.GoalProgresses[1]));
        views["clubs-prompt"] = () =>
            Home(modals => modals.ShowAutoJoinClubPromptModal(() => { }, () => { }, () => { }));
        views["clubs-invitation"] = () =>
            Home(modals =>
                modals.ShowClubReceiveInvitationModal(
                    new() { ClubName = "Brain Freeze", ClubIcon = "brain" },
                    () => { },
                    () => { }
                )
            );
        views["clubs-promoted"] = () =>
            Home(modals => modals.Notifications.ShowPromotionDemotion(ClubMemberRole.Leader, null));
        views["clubs-removed"] = () => Home(modals => modals.Notifications.ShowKicked(null));
        views["clubs-board"] = Board;
        views["clubs-board-ranks"] = () =>
        {
            var board = World.Add(Board());
            // The board is already in the world, and half a second later its modals are looked up.
            // The lookup must succeed by then, since a null result would throw.
            board.Schedule(.5, () => board.Find<MegaBoardModals>()!.ShowLeaderboardModal("mega_brindlex", 1));
            return board;
        };
    }

    /// <summary>
    /// The screen joins the world before the callback runs, so views are initialized while
    /// attached. The modal host comes last among the children, after the backdrop and the view.
    /// </summary>
    static Node Stage(Node view, Action<ClubModals> initialize)
    {
        var host = new LobbyModals();
        var screen = World.Add(new Node { Children = [new Backdrop(), view, host] });
        initialize(new ClubModals(host, _ => { }, _ => { }));
        return screen;
    }

    static Node Splash(Action<ClubSplashView> then)
    {
        // Set before the splash view is made. The four clubs cover different cases: open with two
        // friends inside, invite only, invite only with an application already sent, and full at
        // 30 of 30.
        ClubStore.LastRecommendationPayload = new([
            new()
            {
                Name = "Night Owls",
                Icon = "owl",
                Level = 7,
                MemberCount = 24,
                Capacity = 30,
                FacebookFriendIds = ["1", "2"],
            },
            new()
            {
                Name = "Brain Freeze",
                Icon = "brain",
                Level = 12,
                MemberCount = 38,
                Capacity = 40,
                JoinType = ClubJoinType.InviteOnly,
            },
            new()
            {
                Name = "The Quizzly Cats",
                Icon = "tiger",
                Level = 9,
                MemberCount = 29,
                Capacity = 35,
                JoinType = ClubJoinType.InviteOnly,
                Applied = true,
            },
            new()
            {
                Name = "Slice of Luck",
                Icon = "pizza",
                Level = 6,
                MemberCount = 30,
                Capacity = 30,
            },
        ]);
        var splash = new ClubSplashView();
        return Stage(
            splash,
            modals =>
            {
                // The splash needs its modals before the page's action, which may open the browser
                // at once.
                splash.Initialize(modals);
                then(splash);
            }
        );
    }

    static Node Home(Action<ClubModals> then)
    {
        // Must come before the view is built and before any modal opens, since both work from the
        // active club.
        Seat();
        var home = new ClubHomeView();
        return Stage(
            home,
            modals =>
            {
                home.Initialize(modals);
                home.ChatView.AllowChat(true);
                // Line i shows the first 18 + 8 * i characters, so the lengths run from 18 to 66.
                // The text has exactly 66, so an eighth name would ask for 74 and throw. The
                // fourth line is marked as the player's own.
                var lines = Names
                    .Select(
                        (name, i) =>
                            Line(
                                name,
                                "I took Space for 600 on the Big Board. My hands are still shaking."[..(18 + 8 * i)],
                                own: i == 3
                            )
                    )
                    .ToList();
                home.ChatView.LoadChatLog(lines);
                // The preview takes the newest line, which is the last and longest in the log.
                home.UpdatePreviewChat(lines[^1]);
                then(modals);
            }
        );
    }

    static Node Room(string name)
    {
        // The room's introduction is recorded as seen before the click, under the lower-case name,
        // so that it does not stand in the way of the room.
        PlayerAchievementStore.Add(AchievementType.ClubSubPanelFtueSeen(name.ToLowerInvariant()), completed: true);
        var screen = Home(_ => { });
        // The room is entered by its real button. First throws when no button bears the name, so a
        // new enum value without a button breaks its view when it is shown.
        screen.FindAll<ClubActionButton>().First(window => window.Name == name).Click();
        return screen;
    }

    static Node Board()
    {
        Seat();
        // The reference is the same one that Seat lists among the club's bonus games and that the
        // ranks view asks for, so the three have to change together.
        Vesker.CurrentBonusGameDetails = new()
        {
            Id = 1,
            ClubBonusGameReference = "mega_brindlex",
            CompletionRequirement = 30,
            ClubCashReward = 2000,
            Clues = [new(0, null, 7), new(12, null, 8), new(25, null, 9)],
        };
        return new MegaBoardController();
    }

    /// <summary>
    /// The third argument is JSON built by plain insertion: with two dollar signs only the doubled
    /// braces are filled in. Names therefore have to be free of quotes and backslashes.
    /// </summary>
    static ChatMsg Line(string name, string text, bool own) =>
        new(
            $"{new DateTimeOffset(SystemTime.Now).ToUnixTimeMilliseconds()}",
            ChatMessageType.User,
            $$"""{"name": "{{name}}"}""",
            name,
            text,
            own
        );

    /// <summary>Makes the player the leader of a made-up club.</summary>
    static void Seat()
    {
        // The server clock is set before the dates below are worked out from it.
        SystemTime.SetServerTime(SystemTime.Now);
        // Later names get lower levels, from 48 down to 18, and older visits: 7 * i * i hours
        // gives 0, 7, 28, 63 and so on up to 252. The first four also ask for an item. The list
        // holds the other members only; the player is added to the club below.
        var members = Names
            .Select(
                (name, i) =>
                    new ClubMember
                    {
                        UserId = 500 + i,
                        Name = name,
                        Level = 48 - 5 * i,
                        Role = i == 0 ? ClubMemberRole.Coleader : ClubMemberRole.Member,
                        LastOnlineTime = SystemTime.Now.AddHours(-7 * i * i),
                        RequestedClubItemReference = i < 4 ? "xp_boost_2" : null,
                    }
            )
            .ToList();
        // The figures have to agree: MemberCount is 8 because the player joins the seven in
        // members. The order of the goals matters too, as the goal view picks the second. One goal
        // is complete and the others are under way.
        var club = new ClubDetails
        {
            Id = 7,
            Name = "Night Owls",
            Icon = "owl",
            Level = 7,
            LevelProgressPercentage = .62f,
            MemberCount = 8,
            Capacity = 30,
            Description = "Up late, mostly right. Play a little each day and bring your own biscuits.",
            Bank = new() { Cash = 12_450, Capacity = 20_000 },
            SecondsBetweenResets = 86_400,
            NextResetTime = SystemTime.NextMidnight,
            Members = [new() { UserId = Vesker.User.Id, Role = ClubMemberRole.Leader }, .. members],
            Purchases =
            [
                .. "fox owl panda tiger koala octopus parrot turtle lion xp_boost_1 coin_boost_1"
                    .Split(' ')
                    .Select(item => new ClubPurchase(item, 1)),
            ],
            JoinRequests =
            [
                .. Names[..3].Select((name, i) => new ClubJoinRequest(600 + i, 16, null, null, name, SystemTime.Now)),
            ],
            GoalProgresses =
            [
                Goal("games_won", 132, 150),
                Goal("activity_points_earned", 9000, 9000),
                Goal("answered_clues", 1420, 2500),
                Goal("soft_currency_won", 164_000, 500_000),
            ],
            BonusGameProgresses =
            [
                new() { ClubBonusGameReference = "mega_brindlex", ClubCashReward = 2000 },
                new()
                {
                    ClubBonusGameReference = "late_brindlex",
                    ClubCashReward = 3500,
                    Progress = 6400,
                    ProgressRequirement = 10_000,
                },
            ],
        };
        // The manager listens to the server from its first use on.
        RuntimeHelpers.RunClassConstructor(typeof(ClubManager).TypeHandle);
        // The club arrives the way a server reply would, so the manager handles it by its usual
        // path. This works only once the static constructor has run; the runtime runs that at most
        // once, so showing a second club view does not subscribe again.
        NetworkManager.Execute(NetworkDataEvent.FromObject("ClubsDetailsSuccess", new ClubDetailsPayload(club)));

        // Ranks start at 1, and points fall by 600 a place, from 4820 to 1220. The reference has
        // to match the goal's, because it is part of the key.
        Stock(
            LeaderboardType.CLUB_GOAL_LEADERBOARD,
            "activity_points_earned",
            members.Select(
                (member, i) =>
                    new LeaderboardEntry(
                        member.UserId,
                        i + 1,
                        member.Level,
                        member.Name,
                        null,
                        4820 - 600 * i,
                        null,
                        null
                    )
            )
        );
        // This board has no reference. The ids start at 6, so the second entry, Owl Club, has id
        // 7, the same as the seated club.
        Stock(
            LeaderboardType.CLUB_ACTIVITY_LEADERBOARD,
            null,
            "Bee Owl Lion Brain"
                .Split(' ')
                .Select(
                    (name, i) =>
                        new LeaderboardEntry(6 + i, i + 1, 5, name + " Club", null, 9640 - 900 * i, null, null)
                        {
                            ClubIcon = name.ToLowerInvariant(),
                        }
                )
        );
    }

    /// <summary>
    /// The end is counted from the clock at the time of the call, so goals have 62 hours left
    /// whenever the view is opened.
    /// </summary>
    static ClubGoalProgress Goal(string reference, long progress, long requirement) =>
        new()
        {
            ClubGoalReference = reference,
            Progress = progress,
            ProgressRequirement = requirement,
            ClubXpReward = 400,
            EndTime = SystemTime.Now.AddHours(62),
        };

    static void Stock(string type, string? reference, IEnumerable<LeaderboardEntry> entries)
    {
        // The state and the data must share this key. Marking the state as updated makes the
        // entries count as fresh, as if they had just been fetched.
        var key = LeaderboardStore.Key(type, reference);
        LeaderboardStore.GetState(key).SetAsUpdatedNow();
        LeaderboardStore.RegisterData(
            key,
            new()
            {
                Leaderboard = new(type, SystemTime.Now, SystemTime.Now.AddHours(62), true, null),
                TopEntries = [.. entries],
            }
        );
    }
}
