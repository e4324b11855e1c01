/*
 * Connects the lobby with the league and leaderboard modals. Enter registers a handler for each
 * pop-up action, a mailbox callback and console commands; QueueEntryPopUps then asks for at most
 * one pop-up, which comes back through those handlers. A league reward message takes a longer
 * path: it queues a check, the check reads the newest message, and the result modal leads on to
 * the ladder. The session flag set by ShowLeaderboardsModal keeps the standings from being asked
 * for twice in a session.
 */
namespace Brindlex.Events;

/// <summary>The share of leaderboards and league in the lobby.</summary>
public sealed class RanksLobby : LobbyFeature
{
    /// <summary>
    /// Session key, written when the leaderboards modal is opened and read when the entry pop-ups
    /// are chosen.
    /// </summary>
    public const string LEADERBOARDS_MODAL_SHOWED_KEY = "leaderboards_modal_showed";

    /// <summary>
    /// Names this feature's mailbox callback; Enter and Destroyed must use the same name, or the
    /// callback outlives the lobby.
    /// </summary>
    const string CallbackName = "lobby";

    /// <summary>Towards the season's end; with a setting of 0, at any time.</summary>
    static bool StandingsAreDue
    {
        get
        {
            var lastHours = SettingStore.GetInt("league.show_standings_in_last_hours");
            var hoursLeft = LeagueHelper.TimeRemaining.TotalHours;
            // With a setting of 48, the standings are due at 48 or 30 hours left but not at 49,
            // nor at 0 or below when the season is over. A setting of 0 skips the check of the
            // hours altogether.
            return lastHours == 0 || (hoursLeft > 0 && hoursLeft <= lastHours);
        }
    }

    public override void Enter()
    {
        PopUps.Handle(ActionType.ShowLeaguePromptModal, ShowLeaguePromptModal);
        PopUps.Handle(ActionType.ShowLeaderboardsModal, ShowLeaderboardsModal);
        PopUps.Handle(ActionType.CheckLeagueSeasonResult, ShowLeagueSeasonResultModalIfApplicable);
        MailboxMessageStore.RegisterCallback(
            MailboxMessage.MessageTypes.LeagueReward,
            CallbackName,
            _ => QueueSeasonResult()
        );
        // The ladder data takes the new tier first, while LeagueClimb is typed with the old one
        // first, so the arguments are swapped: 3 5 becomes new(5, 3). int.Parse throws on anything
        // that is not a whole number.
        ConsoleCommands.Register(
            Node,
            new(
                "CurrentLeagueLadder",
                ["rank"],
                "Show current leagues ladder position",
                given => ShowLeagueLadderModal(new(int.Parse(given[0])))
            ),
            new(
                "LeagueClimb",
                ["oldRank", "newRank"],
                "Climb on the league ladder",
                given => ShowLeagueLadderModal(new(int.Parse(given[1]), int.Parse(given[0])))
            )
        );
        LeagueHelper.LoadCurrentlyActiveLeague(User);
    }

    /// <summary>
    /// The button opens the same modal as the pop-up, so a tap also sets the session flag. The
    /// second callback gets the level to name in the locked message.
    /// </summary>
    public override void SetUp() =>
        Home.InitializeLeaderboardsButton(
            ShowLeaderboardsModal,
            level => Lobby.ShowFeatureLockedModal(UnlockableFeature.League, level)
        );

    public override void QueueEntryPopUps()
    {
        if (!LeagueHelper.IsUnlocked(User.Level))
            return;
        // The prompt takes precedence: while the player is eligible for it, the standings are not
        // asked for, even when they are due.
        if (AchievementHelper.EligibleForLeaguePrompt(User.Level))
        {
            Allowance.Ask(ActionType.ShowLeaguePromptModal);
        }
        else if (StandingsAreDue && !SessionStore.GetBool(LEADERBOARDS_MODAL_SHOWED_KEY, false))
        {
            // The first time, the league's rules open on top.
            var explained = PlayerAchievementStore.HasCompleted(AchievementType.LeagueInfoModalFtue);
            Allowance.Ask(ActionType.ShowLeaderboardsModal, explained ? 1 : 2);
        }
    }

    public void ShowLeaderboardsModal()
    {
        // Set on opening, whichever way the modal was reached, so a player who has already looked
        // by the button is not shown it again on entry.
        SessionStore.Set(LEADERBOARDS_MODAL_SHOWED_KEY, true);
        var actions = new LeaderboardsModal.Actions
        {
            AuthModalActions = Modals.AuthModalActions,
            TransitionToScene = BaseController.TransitionToScene,
            ShowRewardsModal = Modals.ShowLeaderboardRewardsModal,
            ShowTiersModal = tier => ShowLeagueLadderModal(new(tier)),
            ShowLeagueInfo = ShowLeagueInfoModal,
        };
        Modals.Show<LeaderboardsModal>((modal, close) => modal.Initialize(actions, close()));
    }

    /// <summary>The ladder follows it.</summary>
    public void ShowLeagueSeasonResultModal(MailboxMessage message)
    {
        // Read once and captured, so that the ladder opened afterwards climbs between the same two
        // tiers that the result modal showed.
        var results = new LeagueSeasonResultsData(message);
        Modals.ShowNew(
            new LeagueSeasonResultModal(),
            (modal, close) =>
                modal.Initialize(
                    results,
                    close(),
                    () => ShowLeagueLadderModal(new(results.NewTier, results.PreviousTier))
                )
        );
    }

    public void ShowLeagueLadderModal(LeagueAllTiersModal.Data data) =>
        Modals.ShowNew(new LeagueAllTiersModal(), (modal, close) => modal.Initialize(data, close()));

    protected override void Destroyed() =>
        MailboxMessageStore.UnregisterCallback(MailboxMessage.MessageTypes.LeagueReward, CallbackName);

    // The mailbox message is written inside a transaction, so the modal is queued rather than opened here. An idle
    // lobby shows it at once.
    static void QueueSeasonResult()
    {
        // Several reward messages before the pop-up is shown lead to one entry in the queue; the
        // handler looks up the message itself.
        if (!LobbyPopUps.IsQueued(ActionType.CheckLeagueSeasonResult))
            LobbyPopUps.Queue(ActionType.CheckLeagueSeasonResult);
    }

    /// <summary>
    /// Looks the message up afresh, since the queue carries only the action type. With several
    /// messages the last one counts; with none, or when Home is not focused, nothing opens.
    /// </summary>
    void ShowLeagueSeasonResultModalIfApplicable()
    {
        var message = MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.LeagueReward).LastOrDefault();
        if (message != null && Home.IsFocused)
            ShowLeagueSeasonResultModal(message);
    }

    /// <summary>
    /// The first callback closes the prompt and moves the lobby to the highest unlocked stage, the
    /// second only closes it. The third completes the LeaguePromptSeen achievement, and does
    /// nothing when the player has no such record.
    /// </summary>
    void ShowLeaguePromptModal() =>
        Modals.ShowNew(
            new FeaturePromptModal("league.prompt", LeagueHelper.GetBadgeForCurrentTier()),
            (modal, close) =>
                modal.Initialize(
                    close(() => Lobby.FocusOnStage(User.HighestUnlockedStage.Reference, animate: false)),
                    close(),
                    () => PlayerAchievementStore.Get(AchievementType.LeaguePromptSeen)?.MarkComplete(true)
                )
        );

    void ShowLeagueInfoModal() =>
        Modals.ShowNew(
            new RulesOverlay("league.info", "coin", LeagueHelper.GetBadgeForCurrentTier(), "gem"),
            (modal, close) => modal.Initialize(close(), null)
        );
}
