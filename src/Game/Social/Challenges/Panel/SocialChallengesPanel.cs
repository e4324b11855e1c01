/*
 * Runs the friend challenge tab: sign-in overlay, loading and failure messages, invite strip, play
 * segment and list of challenges. Initialize wires the segments, subscribes to the stores and
 * calls Populate, which either asks for authorization or starts a load. The load comes back
 * through OnChallengesLoad or OnChallengesFailToLoad, which fill the list or offer a retry. Focus
 * changes lock the top bar and mark wins as seen. The badge on the tab follows badgeReason, which
 * the load, Update and FocusIn share.
 */
namespace Brindlex.Social;

/// <summary>The lobby's tab of friend challenges. It loads them at every visit, and leaves every action to the lobby.</summary>
public sealed class SocialChallengesPanel : Panel
{
    public sealed record Actions
    {
        public required Action<ChallengeHistoryModalData> ShowChallengeHistoryModal { get; init; }
        public required Action<string, Challenge> EnterChallenge { get; init; }
        public required Action ShowInfoOverlay { get; init; }
        public required Action<FriendPickerModalData> ShowFriendPickerModal { get; init; }
        public required Func<int> GetNumberOfModalsOnStack { get; init; }
        public required AuthenticationModalActions AuthModalActions { get; init; }
    }

    /// <summary>
    /// Records why the tab has a badge, so that a prompt is not overwritten by a count of 0 and a
    /// visit clears just the prompts.
    /// </summary>
    enum BadgeReason
    {
        None,
        InboundChallenge,
        Won,
        Tutorial,
    }

    /// <summary>
    /// Starts at the earliest date, so a player who never had a win noted gets the prompt for any
    /// win.
    /// </summary>
    static readonly DateTimeUserData lastWinSeen = new("challenge_win_seen_at", DateTime.MinValue);

    const string InviteButtonEvent = "challenge_tab_invite_friends_button";

    readonly Node mainContent;
    readonly InviteFriendsSegment headerSegment;
    readonly SocialChallengeInitiateSegment initiateSegment;
    readonly SocialChallengeTodaySegment todaySegment;
    readonly ListStatus infoMessage;
    readonly AuthRequiredOverlay authRequiredOverlay;
    Actions? actions;
    /// <summary>
    /// The last payload that was put on screen; null until the first load succeeds.
    /// </summary>
    ChallengeLoadPayload? payload;
    /// <summary>
    /// Releases the top bar's challenge mode; held from PreFocusIn to PreFocusOut.
    /// </summary>
    Action? topBarChallengeLock;
    BadgeReason badgeReason;
    /// <summary>
    /// Set by Populate, then read when a load fails and when the tab gains focus.
    /// </summary>
    bool authorized;

    public SocialChallengesPanel()
        : base(LobbyPanelName.SocialChallenges) =>
        PanelContent.Children = [
            mainContent = new Node
            {
                Children =
                [
                    headerSegment = new InviteFriendsSegment { Place = At(20, 98, 600, 88) },
                    initiateSegment = new SocialChallengeInitiateSegment { Place = At(20, 198, 600, 212) },
                    todaySegment = new SocialChallengeTodaySegment { Place = Fill(top: 428, bottom: 110) },
                ],
            },
            infoMessage = new ListStatus { Place = Fill(top: 100, bottom: 110) },
            authRequiredOverlay = new AuthRequiredOverlay(),
        ];

    static User User => Vesker.User;

    /// <summary>
    /// The time of the newest win, or null without a payload or a win. The cast to a nullable date
    /// makes Max return null for an empty sequence, where it would otherwise throw.
    /// </summary>
    DateTime? LastWin =>
        payload
            ?.CompletedChallenges.Where(result => result.WinnerFbId == User.FacebookId)
            .Max(result => (DateTime?)result.CreatedAt);

    /// <summary>
    /// Call this once: a second call would subscribe the handlers again, while Destroyed removes
    /// one of each.
    /// </summary>
    public void Initialize(Actions actions)
    {
        this.actions = actions;
        initiateSegment.Initialize(ShowFriendPickerModal, actions.ShowInfoOverlay);
        todaySegment.Initialize(actions.ShowChallengeHistoryModal, actions.EnterChallenge);
        authRequiredOverlay.Initialize(
            SocialPlatform.Facebook,
            new("challenge_mode.auth_required.title"),
            new("challenge_mode.auth_required.body"),
            actions.AuthModalActions,
            BaseController.TransitionToScene,
            Populate,
            showFadeOverlay: true
        );
        StandaloneAuthenticationHelper.FriendsCountUpdated += PopulatePostAuth;
        ChallengeStore.ChallengeLoadSuccess += OnChallengesLoad;
        ChallengeStore.ChallengeLoadFailure += OnChallengesFailToLoad;
        // Populate starts a load, so the handlers are subscribed first and cannot miss its answer.
        Populate();
    }

    /// <summary>
    /// Serves the first showing, each new focus, the sign-in overlay and the retry button.
    /// </summary>
    public void Populate()
    {
        authorized = FacebookHelper.GetAuthStatus() == FacebookAuthStatus.FullyAuthorized;
        // The strip starts at no friends, and ShowFriends brings the real count once it may be
        // shown.
        headerSegment.Initialize(0, InviteButtonEvent, FacebookHelper.InviteLocation.ChallengeLobby);
        initiateSegment.HasFriends = true;
        if (!authorized)
        {
            HideInfoMessage();
            authRequiredOverlay.Show();
            authRequiredOverlay.AddActionToAuthButton(BrindlexLogger.ChallengeFacebookLoginButtonClick);
            return;
        }

        authRequiredOverlay.Hide();
        // Without a payload the content is hidden behind the loading message. On later visits the
        // old rows stay visible while the new load runs.
        if (payload == null)
        {
            mainContent.Active = false;
            infoMessage.ShowLoading(TranslationStore.GetTranslation("challenge_mode.loading"));
        }
        else
        {
            // A load that brings nothing new would leave the count at none.
            ShowFriends();
        }
        ChallengeStore.LoadChallenges();
    }

    public void PopulatePostAuth()
    {
        if (IsFocused)
            OfferFirstViewInformation();
        ShowFriends();
    }

    /// <summary>
    /// Does nothing until the store has a payload, because the picker's data is built from it.
    /// </summary>
    public void ShowFriendPickerModal()
    {
        if (ChallengeStore.PreviousLoadPayload is { } loaded)
            actions!.ShowFriendPickerModal(
                FriendPickerModalData.For(loaded, StageStore.StageForSocialMatches(User.Level))
            );
    }

    public void OnChallengesLoad(ChallengeLoadPayload loaded)
    {
        // This comes before the comparison, so that a retry which brings the same payload still
        // replaces the error with the content.
        HideInfoMessage();
        if (loaded == payload)
            return;
        payload = loaded;
        todaySegment.Populate(ChallengeEntries.Of(loaded, User), loaded.GetChallengedFbIds());

        var inbound = loaded.PendingInboundChallenges.Count;
        if (inbound > 0)
            badgeReason = BadgeReason.InboundChallenge;
        // Inbound challenges have just taken over the reason, so their count wins over a prompt.
        // With 3 inbound the bubble gets 3; with 0 and a Won or Tutorial prompt showing, the
        // bubble is left alone.
        if (badgeReason is not (BadgeReason.Tutorial or BadgeReason.Won))
            SetNotificationBubble(inbound, SettingStore.GetInt("social_panel.notification_bubble.max"));
        // A win that loads while the tab is open counts as seen at once. Elsewhere it raises a
        // prompt, provided that no other badge is up and it is newer than the last one seen.
        if (IsFocused)
            NoteWinsSeen();
        else if (badgeReason == BadgeReason.None && LastWin > lastWinSeen.Get())
        {
            badgeReason = BadgeReason.Won;
            SetNotificationPrompt();
        }
        PopulatePostAuth();
    }

    public void OnChallengesFailToLoad()
    {
        // A guest's profile also loads the challenges, for its crowns; the sign-in overlay needs no error on top.
        if (!authorized)
            return;
        mainContent.Active = false;
        infoMessage.ShowFailed(TranslationStore.GetTranslation("challenge_mode.failed_to_load"), Populate);
    }

    public override void PreFocusIn()
    {
        // Locking again while focused would overwrite the first release action, and that lock
        // could then no longer be released.
        if (!IsFocused)
            topBarChallengeLock = TopBarPro.ActivateAndLockChallengeMode();
        Populate();
    }

    public override void FocusIn()
    {
        BrindlexLogger.ChallengesScreenEnter();
        NavigationBarAnimator?.SlideUp();
        // Without this, Update would raise the tutorial prompt again as soon as the reason below
        // is back at None.
        if (SocialTutorialManager.ShouldShowNotificationForPanel(User.Level))
            SocialTutorialManager.SetNotificationPromptSeen();
        // An inbound count stays through the visit, since opening the tab does not answer the
        // challenges.
        if (badgeReason is BadgeReason.Tutorial or BadgeReason.Won)
        {
            NavCell?.HideNotificationBubble();
            badgeReason = BadgeReason.None;
        }
        NoteWinsSeen();
        if (authorized)
            OfferFirstViewInformation();
    }

    public override void PreFocusOut()
    {
        ActionExtensions.InvokeOnce(ref topBarChallengeLock);
        // The second pair of brackets calls the returned release at once: the bar switches to
        // normal mode without staying locked.
        TopBarPro.ActivateAndLockNormalMode()();
    }

    protected override void Update()
    {
        // Update can run before Initialize has supplied the actions.
        if (actions == null)
            return;
        // The overlay's content gives way while a modal is on the stack, and is checked here
        // because the panel is not told when modals open or close.
        if (authRequiredOverlay.IsVisible())
            ShowOverlayUnlessCovered(actions.GetNumberOfModalsOnStack() > 0);
        if (
            NavCell != null
            && badgeReason == BadgeReason.None
            && SocialTutorialManager.ShouldShowNotificationForPanel(User.Level)
        )
        {
            badgeReason = BadgeReason.Tutorial;
            SetNotificationPrompt();
        }
    }

    /// <summary>
    /// The events belong to code outside the panel, and a handler left behind would be called on a
    /// destroyed panel.
    /// </summary>
    protected override void Destroyed()
    {
        StandaloneAuthenticationHelper.FriendsCountUpdated -= PopulatePostAuth;
        ChallengeStore.ChallengeLoadSuccess -= OnChallengesLoad;
        ChallengeStore.ChallengeLoadFailure -= OnChallengesFailToLoad;
    }

    void NoteWinsSeen()
    {
        // It is stored to the millisecond.
        if (LastWin > lastWinSeen.Get())
            lastWinSeen.Set(LastWin.Value.AddMilliseconds(1));
    }

    void ShowOverlayUnlessCovered(bool covered)
    {
        if (covered)
            authRequiredOverlay.HideContent();
        else
            authRequiredOverlay.ShowContent();
    }

    void ShowFriends()
    {
        headerSegment.Initialize(
            FriendTracker.FriendsJoinedSincePlayerJoinedCount,
            InviteButtonEvent,
            FacebookHelper.InviteLocation.ChallengeLobby
        );
        // Somebody with past challenges may play even with a friend count of 0. With no payload
        // the second comparison is null > 0, which is false.
        initiateSegment.HasFriends =
            FriendTracker.LatestFriendCount > 0 || ChallengeStore.PreviousLoadPayload?.ChallengeHistories.Count > 0;
    }

    void HideInfoMessage()
    {
        infoMessage.Hide();
        mainContent.Active = true;
    }

    /// <summary>
    /// Runs on focus and again after a load or a friend count update, so the progress added here is
    /// what the eligibility check has to go by next time.
    /// </summary>
    void OfferFirstViewInformation()
    {
        if (!AchievementHelper.EligibleForFirstSocialChallengePanelView())
            return;
        actions!.ShowInfoOverlay();
        AchievementHelper.AddProgress(AchievementType.SocialChallengePanelFirstView, 1);
    }
}
