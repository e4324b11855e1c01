/*
 * Runs the clubhouse landing page: it ties each launcher to a room, redraws the club's details
 * when they or the player's role change, and announces a change of role. Initialize has to come
 * first, since it hands over the modals and sets the launchers' actions. A launcher leads to
 * ShowSubView, which shows a room and hides the landing view; closing the room leads to
 * OnSubViewClose, which brings the landing view back. The ClubManager events are listened to from
 * Activated until Deactivated.
 */
namespace Brindlex.Clubs;

/// <summary>The clubhouse of the player's own club. Each window opens a room, which covers it until it is closed.</summary>
public sealed partial class ClubHomeView : Node
{
    const string LeaderboardSeenKey = "ClubLeaderboardSeen";
    const float SecondsBetweenHops = 6;

    readonly Node clubHomeLandingView,
        newLeaderboardIcon,
        pig;
    readonly ZText clubName;
    readonly ClubBadge clubBadge;
    readonly ClubLevelBar clubLevelBar;
    readonly ClubsDescriptionEditView clubDescriptionEditView;
    readonly ChatPreview previewChatCell;
    readonly ClubActionButton clubGoalsLauncher,
        clubGamesLauncher,
        clubLeaderboardLauncher,
        clubMembersLauncher,
        clubShopLauncher,
        clubChatViewLauncher;
    readonly ZButton clubDonationLauncher,
        clubInfoLauncher;
    readonly ClubGoalsView clubGoalsView;
    readonly ClubMembersView clubMembersView;
    readonly ClubGamesView clubGamesView;
    readonly ClubShopView clubShopView;
    readonly ClubLeaderboardView clubLeaderboardView;
    ClubModals modals = null!;
    /// <summary>
    /// The cursor's choice at the moment a room was opened, kept so that OnSubViewClose can restore
    /// it.
    /// </summary>
    Node? chosenDoor;

    public ChatView ChatView { get; }
    /// <summary>
    /// Null whenever the landing view is active, even if a room is active too, so the landing view
    /// must be hidden before this is asked.
    /// </summary>
    public ClubRoom? OpenRoom =>
        clubHomeLandingView.Active ? null : Children.OfType<ClubRoom>().FirstOrDefault(room => room.Active);

    /// <summary>
    /// The leaderboard is left out because its Initialize takes other arguments and is called on
    /// its own.
    /// </summary>
    ClubHomeSubView[] SubViews => [clubGoalsView, clubMembersView, clubGamesView, clubShopView, ChatView];
    ClubActionButton[] Windows =>
        [
            clubGoalsLauncher,
            clubGamesLauncher,
            clubLeaderboardLauncher,
            clubMembersLauncher,
            clubShopLauncher,
            clubChatViewLauncher,
        ];

    public void Initialize(ClubModals modals)
    {
        this.modals = modals;
        foreach (var view in SubViews)
            view.Initialize(modals, OnSubViewClose);
        clubLeaderboardView.Initialize(OnSubViewClose, modals.ShowLeaderboardRewardsModal);
        clubDescriptionEditView.Initialize(modals.Owner);

        clubInfoLauncher.SetAction(modals.ShowClubInfoModal);
        clubDonationLauncher.SetAction(AcceptDonationsIfPossible);
        clubGoalsLauncher.SetAction(() => ShowSubView(clubGoalsView.Show));
        clubGamesLauncher.SetAction(() => ShowSubView(clubGamesView.Show));
        clubLeaderboardLauncher.SetAction(() => ShowSubView(clubLeaderboardView.Show));
        clubShopLauncher.SetAction(() => ShowSubView(clubShopView.Show));
        clubMembersLauncher.SetAction(ShowMembers);
        clubChatViewLauncher.SetAction(ShowChat);
        previewChatCell.SetAction(ShowChat);
    }

    public void ResetViews()
    {
        foreach (var room in Children.OfType<ClubRoom>())
            room.Active = false;
        ToggleHomeLandingViewVisibility(true);
    }

    public void ToggleHomeLandingViewVisibility(bool visible) => clubHomeLandingView.Active = visible;

    public void UpdatePreviewChat(ChatMsg? message) => previewChatCell.Show(message);

    protected override void Activated()
    {
        // The key is read before it is written: the icon shows only on an activation that finds no
        // key, and the other order would hide it every time.
        newLeaderboardIcon.Active = !ZPlayerPrefs.HasKey(LeaderboardSeenKey);
        ZPlayerPrefs.SetString(LeaderboardSeenKey, "true");
        Refresh();
        ClubManager.ClubDetailsChanged += Refresh;
        ClubManager.RoleChanged += Refresh;

        clubBadge.SlideFrom((0, 160), .4f, Ease.OutBack);
        // Each window starts .06 after the one before it, so the first rises at 0 and the sixth at
        // .3.
        foreach (var (index, window) in Windows.Index())
            window.RiseIn(index * .06f);
        Repeat(
            SecondsBetweenHops,
            () => pig.ShiftTo((0, 16), .16f, Ease.OutQuad).PingPong(1),
            first: SecondsBetweenHops
        );
    }

    protected override void Deactivated()
    {
        ClubManager.ClubDetailsChanged -= Refresh;
        ClubManager.RoleChanged -= Refresh;
    }

    void Refresh()
    {
        // Without an active club the view keeps what it last showed.
        if (ClubManager.ActiveClubDetails is not { } club)
            return;
        clubBadge.Show(club.Icon);
        clubDescriptionEditView.Refresh(ClubManager.IsUpperManagement);
        clubName.Text = club.Name ?? "";
        clubLevelBar.Refresh(club);
        RefreshNotificationIcons();
        CheckLastKnownRole();
    }

    void RefreshNotificationIcons()
    {
        clubGoalsLauncher.ShowNotificationIcon(ClubManager.GetNumberOfNewlyCompletedGoals());
        clubGamesLauncher.ShowNotificationIcon(ClubManager.GetNumberOfPlayableGames());
        clubMembersLauncher.ShowNotificationIcon(ClubManager.GetNumberOfJoinRequests());
    }

    void CheckLastKnownRole()
    {
        if (ClubManager.MembershipDetails?.Role is not { } role || role == ClubManager.LastKnownClubRole)
            return;
        // The first role ever stored is recorded silently: null to Member shows nothing, Member to
        // Coleader shows a promotion.
        if (ClubManager.LastKnownClubRole != null)
            modals.Notifications.ShowPromotionDemotion(role, null);
        // Stored only after the notice, because ShowPromotionDemotion compares the new role with
        // this value. Stored earlier, a new co-leader would look like an old one and get no
        // notice.
        ClubManager.LastKnownClubRole = role;
    }

    void AcceptDonationsIfPossible()
    {
        // A bank already known to be full gets the refusal at once instead of the donation modal.
        if (ClubManager.ActiveClubDetails is { Bank.IsFull: true })
            new ClubDonationModalLibrary(modals.Owner).OnDonationFailure(ClubBankDonateResult.BankFull);
        else
            modals.ShowClubDonationModal();
    }

    void ShowMembers()
    {
        BrindlexLogger.ClubMemberListOpen(ClubManager.IsUpperManagement ? ClubManager.GetNumberOfJoinRequests() : null);
        ShowSubView(clubMembersView.Show);
    }

    void ShowChat()
    {
        ShowSubView(ChatView.Show);
        if (ClubManager.ActiveClubDetails is { } club)
            ChatView.InitClubInfo(club);
        ChatView.SnapToBottom();
    }

    void ShowSubView(Action show)
    {
        // Taken before the room is shown, while the choice is still the one on the landing page.
        chosenDoor = Input.Cursor.Chosen;
        show();
        ToggleHomeLandingViewVisibility(false);
        // Works only after the line above, since OpenRoom is null while the landing view is
        // active.
        OpenRoom?.FadeIn();
    }

    void OnSubViewClose()
    {
        // What was done in the room may have changed these counts, so they are read again.
        RefreshNotificationIcons();
        ToggleHomeLandingViewVisibility(true);
        Input.Cursor.Chosen = chosenDoor;
    }
}
