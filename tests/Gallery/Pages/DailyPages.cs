/*
 * Opens the daily features from a lobby built for a player of a chosen level. The local InLobby
 * registers each maker: it sets the clock, tops up experience, holds back the lobby's pop-ups and,
 * after half a second, runs the page's action. The Show methods first put goals, letters, rewards
 * or tokens into the shared stores and then open the modal through the lobby, so the modal meets
 * the prepared state.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Inbox;
using Brindlex.Launch;
using Brindlex.Lobby;
using Brindlex.Progression;
using Brindlex.Protocol.Inbox;
using Brindlex.RefData;
using Google.Protobuf.WellKnownTypes;
using MessageTypes = Brindlex.Data.MailboxMessage.MessageTypes;

namespace Brindlex.Gallery;

/// <summary>Goals, mail, spinner, calendar and theatre, each opened from a real lobby.</summary>
sealed class DailyPages : IGalleryArea
{
    public void Register(Dictionary<string, Func<Node>> views)
    {
        InLobby("goals", ShowGoals);
        InLobby("goals-weekly", lobby => ShowGoals(lobby, tab: 1));
        InLobby("goals-club", lobby => ShowGoals(lobby, tab: 2));
        InLobby("goals-achievements", lobby => ShowGoals(lobby, tab: 3));
        InLobby("goals-locked", lobby => lobby.Get<GoalsLobby>().ShowGoalsModal(), level: 2);
        InLobby(
            "goal-banner",
            lobby =>
            {
                // The first daily goal is filled up to its requirement, so the banner has a
                // finished goal to announce.
                var goal = PlayerGoalStore.DailyGoals.Goals[0];
                goal.Progress = goal.ProgressRequirement;
                lobby.Add(new GoalSingleDisplay()).Initialize(Vesker.User);
            }
        );

        InLobby("mailbox-empty", lobby => ShowMail(lobby, []));
        // Letters are split five to a view, numbered from 1; twelve types would make mailbox-1 to
        // mailbox-3, the last with two.
        foreach (var (page, types) in SampleLetters.Types.Chunk(5).Index())
            InLobby($"mailbox-{page + 1}", lobby => ShowMail(lobby, types));
        InLobby("gift-box", lobby => lobby.Modals.ShowGiftBoxModal(SampleLetters.Post(MessageTypes.ClubGiftBoxReward)));
        InLobby(
            "gift-box-single",
            lobby => lobby.Modals.ShowChurnedGiftBoxModal(SampleLetters.Post(MessageTypes.ChurnedReward))
        );
        InLobby("pop-up", ShowPopUp);

        InLobby("calendar", lobby => ShowCalendar(lobby, ready: true));
        InLobby("calendar-wait", lobby => ShowCalendar(lobby, ready: false));
        InLobby("theatre", ShowTheatre);
        InLobby("spinner", lobby => ShowSpinner(lobby, press: null));
        InLobby("spinner-regular", lobby => ShowSpinner(lobby, "Spin"));
        InLobby("spinner-premium", lobby => ShowSpinner(lobby, "Premium"));

        void InLobby(string name, Action<LobbyController> open, int level = 13) =>
            views[name] = () =>
            {
                SystemTime.SetServerTime(SystemTime.Now);
                // Grants just the experience still missing. With 500 needed and 300 held it grants
                // 200; a player who already has 800 gets 0, since Max rules out a negative grant.
                Vesker.User.GrantXp(Math.Max(0, LevelDataStore.XpForLevel(level) - Vesker.User.CumulativeXp));
                var lobby = World.Add(new LobbyController(LobbyFeatures.Create()));
                // The condition stays true, so the lobby's queued pop-ups keep waiting and cannot
                // cover the page.
                lobby.PopUps.WaitWhile(() => true);
                World.Schedule(.5, () => open(lobby));
                return lobby;
            };
    }

    /// <summary>
    /// Lets Register pass ShowGoals by name. A default value for tab would not do, because a method
    /// group with an optional parameter does not convert to an action of one argument.
    /// </summary>
    static void ShowGoals(LobbyController lobby) => ShowGoals(lobby, tab: 0);

    static void ShowGoals(LobbyController lobby, int tab)
    {
        // Goals cycle through full, half and a third: a requirement of 12 gives 12, 6 and 4.
        // ProgressLastSeen gets the same value, so no progress counts as new.
        foreach (var (index, goal) in PlayerGoalStore.CurrentGoals.Index())
            goal.Progress = goal.ProgressLastSeen = goal.ProgressRequirement / (index % 3 + 1);
        TieredAchievementHelper.AddProgressForType(TieredAchievementHelper.ActionType.PlayGames, 12);
        TieredAchievementHelper.AddProgressForType(TieredAchievementHelper.ActionType.WinGamesHus, 3);
        lobby.Get<GoalsLobby>().ShowGoalsModal();
        // The tab can be chosen only after the modal is open, because the toggle bar is found
        // inside it.
        lobby.Find<GoalsModal>()!.Find<ToggleBar>()!.Choice = tab;
    }

    static void ShowMail(LobbyController lobby, MessageTypes[] types)
    {
        // Older letters are marked first, so only the ones posted below are left unread.
        MailboxMessageStore.SetAllReadAndSeen();
        foreach (var type in types)
            SampleLetters.Post(type);
        lobby.Get<MailboxLobby>().ShowMailboxModal();
    }

    // No server runs here, so the pictures are put where their downloads would leave them.
    static void ShowPopUp(LobbyController lobby)
    {
        var record = new UserSystemMessageResponse { Id = "jazz", Body = Any.Pack(new PopupMessage()) };
        var view = new InboxPopupMessageView();
        lobby.Modals.ShowNew(view, (shown, close) => shown.Initialize(record, close()));
        // Zip pairs the first two posters with the two names in order and leaves further posters
        // alone.
        foreach (
            var (picture, name) in view.FindAll<Picture>()
                .Where(picture => picture.Name == "Poster")
                .Zip(["jazz", "button"])
        )
        {
            // The bytes are registered before Path is set, so the picture finds them under that
            // name.
            Pictures.AddUndecoded(name, Shipped.Bytes($"pop-ups/{name}.webp")!);
            picture.Path = name;
        }
    }

    static void ShowCalendar(LobbyController lobby, bool ready)
    {
        ShortDailyCalendarHelper.OnlyShowCalendarIfUserIsNew(playerJustStarted: true);
        // Three rewards are claimed before the clock moves. A jump of 24 hours then makes the next
        // one ready, while 2 hours leaves it waiting.
        foreach (var reward in ShortDailyCalendarHelper.GetRewards().Take(3))
            ShortDailyCalendarHelper.ClaimRewards(reward);
        SystemTime.Travel(TimeSpan.FromHours(ready ? 24 : 2));
        lobby.Modals.ShowShortDailyCalendarModal("gallery");
    }

    static void ShowTheatre(LobbyController lobby)
    {
        ZPlayerPrefs.SetInt("AdTheatreFtueShown", 1);
        foreach (
            var placement in new[]
            {
                GoalDelegatorFactory.GetAdTheatreDelegator(Vesker.User),
                GoalDelegatorFactory.GetAdTheatreMetaDelegator(Vesker.User),
            }
        )
        {
            placement.ForceRefreshGoalsForCheatsOnly();
            foreach (var goal in placement.CurrentGoals)
            {
                // Half the requirement, rounded up, so that even the smallest goal shows progress:
                // 5 gives 3 and 1 gives 1. It is marked as seen afterwards, so it does not count
                // as new.
                placement.SetProgress(goal.Reference, (goal.ProgressRequirement + 1) / 2);
                placement.MarkProgressSeen(goal.Reference);
            }
        }
        lobby.Get<AdTheatreLobby>().ShowAdTheatreModal();
    }

    static void ShowSpinner(LobbyController lobby, string? press)
    {
        PlayerItemStore.Grant(Item.REGULAR_SPINNER_TOKEN, 2);
        PlayerItemStore.Grant(Item.PREMIUM_SPINNER_TOKEN, 1);
        // With no button to press, a game is recorded as played. Otherwise the free spin counts as
        // just taken, so that the spin draws on the tokens granted above.
        if (press == null)
            UserStatsHelper.UpdateLastGamePlayedDate();
        else
            SpinnerStore.DailySpinner!.LastFreeSpinTime = SystemTime.Now;
        lobby.Get<SpinnerLobby>().ShowSpinnerModal();
        // The button is found by its text; when none matches, nothing is clicked and the spinner
        // stays at rest.
        lobby.Find<SpinnerModal>()!.FindAll<ZButton>().Find(button => button.Text == press)?.Click();
    }
}
