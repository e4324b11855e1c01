/*
 * Switches between the splash for a player without a club and the clubhouse for a member, under
 * covers for loading, offline and locked. Initialize must come first, as the listeners use its
 * modals. Gaining focus subscribes to the club events once there is server time, and starts
 * ShowOnceKnown, which waits for the club status and picks the view; after that, joining and
 * leaving switch it. Losing focus or being destroyed undoes the subscriptions, the chat callbacks
 * and the repeating refresh together.
 */
using System.Collections;
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The lobby's clubs page: the way in for a player without a club, the clubhouse for a member.</summary>
public sealed class ClubsPanel : Panel
{
    const string PANEL_LOCKED_DESC_KEY = "clubs.panel_locked_text";
    /// <summary>
    /// The refresh is registered and removed under this one name, so both calls must use it.
    /// </summary>
    const string ClubRefreshTimeoutIdentifier = "ClubRefreshQuery";
    const float SecondsBetweenFirstLoads = 3;

    readonly ClubSplashView clubSplashView;
    readonly ClubHomeView clubHomeView;
    readonly ClubPanelCover loadingText,
        offlineOverlay,
        panelLockedDecorator;
    ClubModals modals = null!;
    Routine? firstLoad;
    /// <summary>
    /// Keeps the handlers from being added twice, and tells ShowActiveClubHome whether the panel is
    /// still listening.
    /// </summary>
    bool listenersRegistered;

    public ClubsPanel()
        : base(LobbyPanelName.Clubs) =>
        PanelContent.Children = [
            clubSplashView = new ClubSplashView { Active = false },
            clubHomeView = new ClubHomeView { Active = false },
            loadingText = new ClubPanelCover(),
            offlineOverlay = new ClubPanelCover { Active = false },
            panelLockedDecorator = new ClubPanelCover { Active = false },
        ];

    static ChatManager Chat => ChatManager.Instance;
    ChatView ChatView => clubHomeView.ChatView;
    /// <summary>
    /// Null when neither view is active or the active one has no room open. The back button and the
    /// navigation bar both go by it.
    /// </summary>
    ClubRoom? OpenRoom =>
        clubHomeView.Active ? clubHomeView.OpenRoom
        : clubSplashView.Active ? clubSplashView.OpenRoom
        : null;

    public void Initialize(ClubModals modals, Action<PlayerIdentifier> showProfileModal)
    {
        this.modals = modals;
        clubSplashView.Initialize(modals);
        clubHomeView.Initialize(modals);
        ChatView.InitializeChat(SendChatMessage, BlockUser, UnblockUser, showProfileModal);
        loadingText.ShowLoading();
        offlineOverlay.Say(GetTranslation("clubs.offline"));
        // The unlock level is written into the text here, once; later refreshes only show or hide
        // the cover.
        panelLockedDecorator.Say(GetTranslation(PANEL_LOCKED_DESC_KEY, ClubManager.ClubMinLevelToUnlock));
        RefreshClubLockedStatus();
    }

    public void ShowClub(int clubId, ClubJoinContext context)
    {
        // A member's own clubhouse stays as it is: the request is dropped without a message.
        if (!ClubManager.UserInAClub)
            clubSplashView.ShowClub(clubId, context);
    }

    public void QueueClubPromptAndShowSearch() => clubSplashView.OpenBrowserView();

    public void BlockUser(int userId)
    {
        Chat.BlockUser(userId);
        BrindlexLogger.ChatMute(userId);
    }

    public void UnblockUser(int userId)
    {
        Chat.UnblockUser(userId);
        BrindlexLogger.ChatUnmute(userId);
    }

    public List<string> GetBlockedUserList() => Chat.IgnoredUserIds;

    public override void PreFocusIn()
    {
        // Credential updates are not listened to while the panel is out of focus, so the lock is
        // read again on the way in.
        RefreshClubLockedStatus();
        SetupListenersOnceOnline();
        TopBarPro.HideBar();
    }

    public override void FocusIn()
    {
        BrindlexLogger.ClubScreenEnter();
        NavigationBarAnimator?.SlideUp();
    }

    public override void PreFocusOut()
    {
        TopBarPro.ShowBar();
        RemoveListeners();
    }

    public override void FocusOut() => ClubAutoJoinHelper.ReQueueClubAutoJoinPromptModalActionIfApplicable();

    /// <summary>
    /// True tells the caller that a room took the press; with no room open it returns false and
    /// does nothing.
    /// </summary>
    public override bool HandleBackButtonPressed()
    {
        var room = OpenRoom;
        room?.GoBack();
        return room != null;
    }

    protected override void Update()
    {
        if (!IsFocused)
            return;
        // While the offline cover is up, each update tries again, so the page comes to life by
        // itself once server time arrives.
        if (offlineOverlay.Active)
            SetupListenersOnceOnline();
        // The bar gives way only to an open room that no offline or locked cover lies over.
        if (OpenRoom == null || offlineOverlay.Active || panelLockedDecorator.Active)
            NavigationBarAnimator?.SlideUp();
        else
            NavigationBarAnimator?.SlideDown();
    }

    protected override void Destroyed() => RemoveListeners();

    void RefreshClubLockedStatus() => panelLockedDecorator.Active = !Vesker.User.ClubsUnlocked;

    /// <summary>
    /// Safe to repeat: it sets the offline cover anew at each call, but subscribes only when online
    /// and not yet subscribed.
    /// </summary>
    void SetupListenersOnceOnline()
    {
        offlineOverlay.Active = !Vesker.HasServerTime;
        if (offlineOverlay.Active || listenersRegistered)
            return;
        listenersRegistered = true;
        AuthenticationStore.OnCredentialUpdate += RefreshClubLockedStatus;
        ClubManager.ClubLeaveSuccess += OnLeaveSuccess;
        ClubManager.ClubJoinSuccess += OnJoinSuccess;
        ClubManager.ClubJoinFailed += modals.ShowClubJoinFailedModal;
        ClubManager.ClubJoinRequestSuccess += modals.ShowClubJoinRequestSuccessModal;
        // Started after the handlers are in place, so a join or leave during the first load is not
        // missed. The routine is kept for RemoveListeners to stop.
        firstLoad = Run(ShowOnceKnown());
    }

    /// <summary>
    /// Mirrors SetupListenersOnceOnline, and does nothing when that never got as far as
    /// subscribing. A handler added there needs its removal here, or it would be called after the
    /// panel has lost focus, and twice after the next visit.
    /// </summary>
    void RemoveListeners()
    {
        if (!listenersRegistered)
            return;
        listenersRegistered = false;
        firstLoad?.Stop();
        AuthenticationStore.OnCredentialUpdate -= RefreshClubLockedStatus;
        ClubManager.ClubLeaveSuccess -= OnLeaveSuccess;
        ClubManager.ClubJoinSuccess -= OnJoinSuccess;
        // A handler is found by its target and method, so modals must still be the object that was
        // subscribed.
        ClubManager.ClubJoinFailed -= modals.ShowClubJoinFailedModal;
        ClubManager.ClubJoinRequestSuccess -= modals.ShowClubJoinRequestSuccessModal;
        Chat.UnsetCallbacks();
        TimeoutHelper.Instance.UnregisterTimeout(ClubRefreshTimeoutIdentifier);
    }

    // No event tells that a player has no club, nor that the first request was lost.
    IEnumerator ShowOnceKnown()
    {
        while (ClubManager.CurrentClubStatus == ClubJoinStatus.Unknown)
        {
            ClubManager.RefreshCurrentClub();
            // With a request at 10 seconds and no answer, the next goes out at 13. A known status
            // ends the wait sooner, and a status known from the start skips the loop.
            var askAgainAt = World.Time + SecondsBetweenFirstLoads;
            yield return Wait.Until(() =>
                ClubManager.CurrentClubStatus != ClubJoinStatus.Unknown || World.Time >= askAgainAt
            );
        }
        if (ClubManager.CurrentClubStatus == ClubJoinStatus.InAClub)
            ShowActiveClubHome();
        else
            ShowClubSplash();
    }

    /// <summary>
    /// Each run registers the next, which makes a single timeout repeat until RemoveListeners
    /// unregisters it.
    /// </summary>
    void RegisterClubRefreshTimeout() =>
        TimeoutHelper.Instance.RegisterTimeout(
            ClubRefreshTimeoutIdentifier,
            TimeoutHelper.CLUB_REFRESH_TIMEOUT,
            () =>
            {
                ClubManager.RefreshCurrentClub();
                RegisterClubRefreshTimeout();
            }
        );

    /// <summary>
    /// Reached from the first load and, after joining, as the callback of the success modal, which
    /// may come much later than the join.
    /// </summary>
    void ShowActiveClubHome()
    {
        // The club may be gone again by the time that the welcome is closed.
        if (!listenersRegistered || ClubManager.ActiveClubDetails == null)
            return;
        RegisterClubRefreshTimeout();
        ToggleVisibilityOfViews(showHome: true);
        clubSplashView.ResetView();
        // The old log and preview are cleared before the callbacks are set, so that clearing
        // cannot wipe a message that arrives through them.
        ChatView.LoadChatLog([]);
        clubHomeView.UpdatePreviewChat(null);
        Chat.Initialize();
        Chat.SetCallbacks(ChatMessageReceived, ChatView.UpdateMuteDialogBlockList);
        ChatView.UpdateMuteDialogBlockList(Chat.IgnoredUserIds);

        // The introduction needs both a running event and a player who has not seen it; showing it
        // records that.
        if (!ClubLtoHelper.FirstTimeSeeingClubLtoPopup || !ClubLtoHelper.IsClubLtoRunning)
            return;
        modals.ShowClubLtoIntroModal();
        PlayerAchievementStore.Add(AchievementType.ClubLtoSeen, completed: true);
    }

    void ShowClubSplash()
    {
        // A player who waits here for a club's answer learns of it by the same refresh.
        RegisterClubRefreshTimeout();
        ToggleVisibilityOfViews(showHome: false);
        clubHomeView.ResetViews();
        modals.Notifications.ShowKicked(null);
        ClubManager.LastKnownClubRole = null;
    }

    /// <summary>
    /// The views exclude each other, and choosing either ends the loading cover.
    /// </summary>
    void ToggleVisibilityOfViews(bool showHome)
    {
        loadingText.Active = false;
        clubHomeView.Active = showHome;
        clubSplashView.Active = !showHome;
    }

    void ChatMessageReceived(ChatMsg message)
    {
        ChatView.AddNewMessage(message);
        clubHomeView.UpdatePreviewChat(message);
    }

    /// <summary>
    /// A message that fails to send goes back to the chat view.
    /// </summary>
    void SendChatMessage(ChatMsg message) => Chat.SendMessage(message, failed: () => ChatView.GiveBack(message));

    /// <summary>
    /// The clubhouse waits for the modal's callback; until then the view is not switched.
    /// </summary>
    void OnJoinSuccess() => modals.ShowClubJoinSuccessModal(ClubManager.ActiveClubDetails!, ShowActiveClubHome);

    void OnLeaveSuccess()
    {
        // The room that opened the processing modal is about to be destroyed, and would never close it.
        modals.Owner.CloseProcessingModal();
        clubSplashView.CheckBrowseButtonCooldown();
        ShowClubSplash();
        ChatView.LoadChatLog([]);
    }
}
