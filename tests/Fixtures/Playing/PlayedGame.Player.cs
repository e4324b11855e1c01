using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Server;
using Brindlex.Ui;

namespace Brindlex.Fixtures;

public sealed partial class PlayedGame
{
    const double QuietSeconds = 1.5;
    const double LongestRunOfPopUps = 180;

    public static readonly string[] TutorialAchievements =
    [
        AchievementType.GameFirstClueChosen,
        AchievementType.GameFirstShowFinished,
        AchievementType.GameSecondShowFinished,
        AchievementType.GameTutorialFinished,
        AchievementType.GameFirstWin,
        AchievementType.GameFirstDailyDouble,
        AchievementType.PowerupsFirstUse,
        AchievementType.CategoryShufflerSeen,
        AchievementType.MiniChallengeFtue,
    ];

    int matchesPlayed;

    public static bool ModalIsOpen => World.Find<ModalView>() is { NumberOfModalsOnStack: > 0 };

    public static bool TabIsMarked(LobbyPanelName panel) =>
        World.Root.FindAll<NavBarCell>().Single(tab => tab.PanelName == panel).Find<NotificationBubble>()
            is { Active: true };

    /// <summary>A guest who has been through the tutorial, in the lobby with the curtain open.</summary>
    /// <param name="prepare">Changes the player's data before the lobby is entered.</param>
    public static PlayedGame InLobby(
        int level = 2,
        Action<User>? prepare = null,
        int seed = 1,
        int width = 640,
        int height = 1136,
        DateTime? at = null,
        Func<ServerOptions, ServerOptions>? server = null
    ) =>
        new PlayedGame(seed, width, height, at: at, signedIn: true, server: server).SetUp(game =>
        {
            game.WaitForPlayButton();
            game.SkipTutorial(level);
            prepare?.Invoke(game.User);
            game.EnterLobby();
        });

    /// <summary>In the lobby, past the host's tip on the pot. Other pop-ups come as they are due.</summary>
    public static PlayedGame AtHome(
        int level = 2,
        Action<User>? prepare = null,
        DateTime? at = null,
        Func<ServerOptions, ServerOptions>? server = null
    ) => InLobby(level, SkipTipOnThePot + prepare, at: at, server: server);

    /// <summary>At home, with every pop-up dismissed.</summary>
    public static PlayedGame Undisturbed(
        int level = 2,
        Action<User>? prepare = null,
        DateTime? at = null,
        Func<ServerOptions, ServerOptions>? server = null
    ) => AtHome(level, prepare, at, server).SetUp(game => game.DismissPopUps());

    /// <summary>From the first start to the play button. Tapping "Play" then leads to the tutorial.</summary>
    public void SignInAsGuest()
    {
        Tap("Play as guest");
        Until(() => Host.CanTap("Cancel"));
        Tap("Play as guest");
        WaitForPlayButton();
    }

    public void SkipTutorial(int level = 2)
    {
        foreach (var achievement in TutorialAchievements)
            PlayerAchievementStore.Add(achievement, completed: true);
        SkipInvitationsToSignIn();
        SkipOffers();
        PlayerAchievementStore.Add(AchievementType.LeaguePromptSeen, completed: true);
        PlayerAchievementStore.Add(AchievementType.ClubPromptSeen, completed: true);
        SessionStore.Set(Events.RanksLobby.LEADERBOARDS_MODAL_SHOWED_KEY, true);
        User.GrantXp(Math.Max(1, LevelDataStore.XpForLevel(level) - User.CumulativeXp));
        foreach (var passed in StageStore.AllNonSpecial().Where(stage => stage.UnlockLevel < level))
            PlayerAchievementStore.Add(AchievementType.StageFactSeen(passed), completed: true);
        User.NumberOfGamesCompleted = User.NumberOfJourneyModeGamesCompleted = Math.Max(2, level);
        SpareDailyPopUps();
    }

    /// <summary>Lets offers come to a player who was spared them by <see cref="SkipTutorial"/>.</summary>
    public static void AllowOffers(User user)
    {
        PlayerOfferStore.Replace([]);
        OfferManager.Load(force: true);
    }

    /// <summary>Every offer has just ended, and cools down for days.</summary>
    static void SkipOffers()
    {
        foreach (var group in OfferGroupStore.All(group => group.GetSetLto() == null))
            new PlayerOffer
            {
                OfferGroup = group.Reference,
                OfferReference = group.Offers[0].Reference,
                TimesActivated = 1,
            }.SetExpiry(SystemTime.Now.AddMinutes(-1));
    }

    /// <summary>From the splash of a player who is signed in.</summary>
    public void EnterLobby()
    {
        WaitForPlayButton();
        Tap("Play");
        WaitForScene(SceneName.Lobby);
    }

    /// <summary>Closes the game, lets so much time pass for device and server, and comes back to the lobby.</summary>
    public void ComeBack(TimeSpan after = default, bool crash = false)
    {
        Restart(() => Clock.Now += after, crash);
        EnterLobby();
    }

    /// <summary>
    /// Closes the game and starts it on another device of the same server, as far as the lobby. A device that is named
    /// for the first time gets a new guest of that level; the first one is <see cref="FirstDevice"/>.
    /// </summary>
    public void SwitchTo(string device, int level = 2, Action<User>? prepare = null)
    {
        var isNew = !Directory.Exists(Path.Combine(Folder, device));
        Device = device;
        Restart();
        if (isNew)
        {
            SignInAsGuest();
            SkipTutorial(level);
            (SkipTipOnThePot + prepare)(User);
        }
        EnterLobby();
    }

    /// <summary>Presses the back key, or taps on where that does not help, until nothing has come up for a while.</summary>
    /// <param name="until">Stops it early, at a pop-up that the caller wants to see to.</param>
    public void DismissPopUps(Func<bool>? until = null)
    {
        var contestant = new Contestant();
        var began = World.Time;
        var lastDisturbed = began;
        while (World.Time - lastDisturbed < QuietSeconds && until?.Invoke() != true)
        {
            if (World.Time - began > LongestRunOfPopUps)
                Fail($"The pop-ups do not end. {Glance.Take()}");
            if (ModalIsOpen || !Input.Enabled)
                lastDisturbed = World.Time;
            if (Input.Enabled && World.Find<ModalView>() is { NumberOfModalsOnStack: > 0 } stack)
                DismissTop(stack, contestant);
            Step(.25);
        }
    }

    /// <summary>As a tap on the stage's card would, whatever the lobby is showing. The highest open stage unless told.</summary>
    public void EnterMatch(Stage? stage = null) =>
        EnterMatch(Parameters.Journey(stage ?? User.HighestUnlockedStage, Parameters.LaunchLocations.Carousel, null));

    public void EnterMatch(Parameters parameters)
    {
        Until(() => !LevelManager.Instance.IsTransitioning);
        Vesker.CurrentGameParameters = parameters;
        BaseController.TransitionToScene(SceneName.Game);
        WaitForScene(SceneName.Game);
    }

    /// <summary>Plays the match that is on the screen, or about to be, until its results offer their buttons.</summary>
    /// <param name="knowledge">The chance of each answer being right.</param>
    public FinalResultsData FinishMatch(double knowledge = 1) =>
        new MatchPlay(this, new Contestant(++matchesPlayed) { Knowledge = knowledge }).ToTheEnd();

    /// <summary>From the results to the lobby.</summary>
    public void GoHome()
    {
        Tap("Home");
        WaitForScene(SceneName.Lobby);
    }

    /// <summary>A journey match through its screens, from the lobby back to the lobby.</summary>
    public FinalResultsData PlayMatch(double knowledge = 1)
    {
        EnterMatch();
        var results = FinishMatch(knowledge);
        GoHome();
        return results;
    }

    /// <summary>A letter from the server, with gems to claim. It is there at the end.</summary>
    public void SendGift(int gems)
    {
        var letters = MailboxMessageStore.Count;
        Server.SendCommand(
            User.Id,
            "mailbox_message_grant_item",
            new
            {
                reward_type = "Item",
                reference = Item.HARD_CURRENCY,
                quantity = gems,
                title_translation_key = "",
                body_translation_key = "",
            }
        );
        CommandStore.GetCommands();
        Until(() => MailboxMessageStore.Count > letters && !RemoteDataStore.Syncing);
    }

    /// <summary>Waits for it: the top bar is told each gain and price by the screen that shows it.</summary>
    public void TopBarShowsTheBalances() =>
        Until(
            () => (TopBarPro.SoftCurrencyShown, TopBarPro.HardCurrencyShown) == (User.SoftCurrency, User.HardCurrency),
            limit: 10,
            what: $"the top bar to show {User.SoftCurrency} coins and {User.HardCurrency} gems"
        );

    // A test of these brings them back in its own preparation.
    static void SpareDailyPopUps()
    {
        PlayerAchievementStore.Add(AchievementType.ShortDailyCalendarFinished, completed: true);
        SpinnerStore.DailySpinner!.LastFreeSpinTime = SystemTime.Now;
        Inbox.InboxReadMessageTrackerService.MarkMessageRead("green-room");
    }

    static void SkipTipOnThePot(User user) =>
        PlayerAchievementStore.Add(AchievementType.MoneyPotFirstClaim, completed: true);

    void DismissTop(ModalView stack, Contestant contestant)
    {
        if (!stack.TryToDismissTopModal() && contestant.NextTap() is { } control)
            Host.Tap(control);
    }

    void WaitForPlayButton() => Until(() => Vesker.StoresLoaded && Host.CanTap("Play"));

    // Until it is handed out, no test can dispose of it.
    PlayedGame SetUp(Action<PlayedGame> steps)
    {
        try
        {
            steps(this);
            return this;
        }
        catch
        {
            failed = true;
            Dispose();
            throw;
        }
    }
}
