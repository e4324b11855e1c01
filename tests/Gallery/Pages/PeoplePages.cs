/*
 * Registers most views through the local function InLobby, which dresses the player up, adds a
 * lobby to the world and a moment later runs the view's own step on it. The challenge rows,
 * decorations and small parts build their trees without a lobby. DressUp and KeepPass write to
 * static state and not to a view, so what they grant or keep stays after the view is gone unless
 * other code clears it. The order in which views are opened can therefore change what a later one
 * shows.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Launch;
using Brindlex.Lobby;
using Brindlex.RefData;
using Brindlex.Social;

namespace Brindlex.Gallery;

/// <summary>The Green Room, challenges, titles, decorations and profiles.</summary>
sealed class PeoplePages : IGalleryArea
{
    /// <summary>
    /// One set of decorations for the sample opponent, shared by the challenge history modal, the
    /// challenge rows and the winner in the history cells.
    /// </summary>
    static readonly PlayerDecoration otis = new(
        "title_stage_mastery_egypt",
        "frame_stage_mastery_pirates",
        "board_stage_mastery_sea",
        "",
        "3"
    );

    public void Register(Dictionary<string, Func<Node>> views)
    {
        InLobby("green-room", lobby => OpenSheet(lobby));
        InLobby(
            "green-room-pass",
            lobby =>
            {
                // The pass is put in static state before the sheet is created, because the sheet
                // is not handed it as an argument.
                KeepPass();
                OpenSheet(lobby);
            }
        );
        InLobby(
            "green-room-joined",
            lobby =>
            {
                KeepPass();
                lobby.Modals.ShowNew(new GreenRoomSheet(), (sheet, close) => sheet.InitializeToShowPass(close()));
            }
        );
        InLobby("challenges-signed-out", lobby => lobby.SelectPanelByName(LobbyPanelName.SocialChallenges));
        InLobby(
            "friend-picker-waiting",
            lobby => lobby.Get<ChallengesLobby>().ShowFriendPickerModal(new(0, StageStore.Get("egypt")!))
        );
        InLobby(
            "challenge-history",
            lobby => lobby.Get<ChallengesLobby>().ShowChallengeHistoryModal(new("1001", otis, []))
        );
        InLobby("rewards", lobby => lobby.SelectPanelByName(LobbyPanelName.Rewards));
        InLobby("customise", lobby => lobby.Get<ProfilesLobby>().ShowPlayerDecorationModal());
        InLobby("profile", lobby => lobby.Get<ProfilesLobby>().ShowUserProfileModal());
        InLobby(
            "profile-stranger",
            lobby => lobby.Get<ProfilesLobby>().ShowModalFlowForLoadStrangerUserProfile(Vesker.User.PlayerIdentifier)
        );
        InLobby(
            "settings",
            lobby =>
            {
                lobby.Get<ProfilesLobby>().ShowUserProfileModal();
                // The wait gives the profile modal time to enter the tree. Both Find results are
                // used without a null check, so searching too early would throw. The 9999 aims far
                // past the content to land at its end.
                lobby.Schedule(.1, () => lobby.Find<UserProfileModal>()!.Find<ScrollArea>()!.ScrollTo(9999));
            }
        );
        views["challenge-rows"] = ChallengeRows;
        views["decorations"] = Decorations;
        views["small-parts"] = SmallParts;

        // Dresses the player before the lobby is built, so that the lobby can show the items from
        // the start. The lobby is returned at once, and open runs .3 later on the lobby's own
        // schedule, when its panels have had time to appear.
        void InLobby(string name, Action<LobbyController> open) =>
            views[name] = () =>
            {
                DressUp();
                var lobby = World.Add(new LobbyController(LobbyFeatures.Create()));
                lobby.Schedule(.3, () => open(lobby));
                return lobby;
            };
    }

    static void DressUp()
    {
        // Grants each decoration that is not a title, but only those titles whose reference length
        // divides by 3, which leaves a steady mix of owned and missing titles from run to run.
        foreach (
            var item in ItemStore.All(item => item.IsDecoration && (!item.IsTitle || item.Reference.Length % 3 == 0))
        )
            PlayerItemStore.Grant(item.Reference, 1);
        // Granted by name because the filter above passes it over: the reference has 26
        // characters, and 26 % 3 is 2. It is among the items equipped below.
        PlayerItemStore.Grant("title_short_daily_calendar", 1);
        // Follows the last grant, since a grant made after it could set the value again.
        PlayerItemStore.ClearLastGrantedDecoration();
        foreach (
            var reference in (string[])
                ["frame_short_daily_calendar", "board_stage_mastery_lapland", "stamp_paw", "title_short_daily_calendar"]
        )
            PlayerDecorationHelper.Equip(ItemStore.Get(reference)!);
    }

    static void KeepPass() =>
        GreenRoomAdmission.Kept = new(
            new("100001", "Nova", "Nova", "", "woman"),
            "",
            default,
            "velvet otter lantern waltz"
        );

    /// <summary>
    /// Here close is a function that makes the closing action, so it is called once and its result
    /// goes to the sheet.
    /// </summary>
    static void OpenSheet(LobbyController lobby) =>
        lobby.Modals.ShowNew(new GreenRoomSheet(), (sheet, close) => sheet.Initialize(close(), _ => { }));

    static Node ChallengeRows()
    {
        DressUp();
        var column = new Column(12) { Gravity = Gravity.Middle };
        // Goes through the enum itself, so a new entry type gets a row without a change here. Only
        // InboundRematch gives the opponent a crown.
        foreach (var type in Enum.GetValues<SocialPanelChallengeEntry.EntryType>())
        {
            var opponent = new SocialPanelChallengeEntry.OpponentData(
                "1001",
                otis,
                HasCrown: type == SocialPanelChallengeEntry.EntryType.InboundRematch
            );
            column
                .Add(new SocialPanelChallengeEntry())
                .Initialize(new(type, new(Vesker.User, false), opponent, null, "paris"), new(() => { }, () => { }));
        }
        // The winner's score stays at 8400 while the loser's is first ordinary and then a long
        // negative number that the cell has to fit.
        foreach (var loserScore in (int[])[4200, -100_000])
            column
                .Add(new ChallengeHistoryModalCell())
                .Initialize(
                    new("1001", "me", 8400, loserScore, "sea", SystemTime.Now) { WinnerEquippedDecorations = otis },
                    "1001"
                );
        return new Node { Children = [new Backdrop(), column] };
    }

    static Node SmallParts()
    {
        DressUp();
        var prize = new Picture();
        var title = new SelfUpdatingTitleHolder();
        // The keys must match the tab names used below, because each tab's action passes its own
        // name to SetPosition. The two places lie 150 to either side of the centre.
        var places = title.AddComponent(
            new Positionable(("left", Centre(264, 64, -150, 200)), ("right", Centre(264, 64, 150, 200)))
        );
        var tabs = new UITabs(new("left", "Left"), new("right", "Right")) { Place = Across(120, 56, 20) };
        var streak = new Tag("7", "fire") { Place = Centre(96, 48, y: -200) };
        var screen = World.Add(new Node { Children = [new Backdrop(), tabs, title, prize, streak] });
        foreach (var side in (string[])["left", "right"])
            tabs.InitializeTab(side, () => places.SetPosition(side), null, shrinkOnDisable: true);
        // Selected only after the loop has given both tabs their actions, so that the first
        // selection can move the title.
        tabs.SelectFirstTab();
        screen.Add(new SocialChallengeButton { Place = Centre(280, 80, y: -320) }).SetNotification(new(true, 3));
        prize.SetPositionedSprite(new("gem", 96, (0, 20)));
        streak.AddComponent(new WinStreakLabelAnimator(streak)).PlayShineAnimation();
        return screen;
    }

    /// <summary>
    /// Sorting by type keeps icons of a kind together. Titles are left out, and ownership plays no
    /// part in the choice.
    /// </summary>
    static Node Decorations() =>
        new()
        {
            Children =
            [
                new Backdrop(),
                new Grid(76, 76, 2)
                {
                    Children =
                    [
                        .. ItemStore
                            .All(item => item.IsDecoration && !item.IsTitle)
                            .OrderBy(item => item.Type)
                            .Select(item => new DecorationIcon { Item = item }),
                    ],
                },
            ],
        };
}
