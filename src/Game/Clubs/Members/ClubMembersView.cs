/*
 * Shows the club's members on the activity points board, with a seat count above and buttons to
 * leave, see requests and invite below. The constructor lays everything out, and Initialize gives
 * the buttons their actions. While the view is active it listens to ClubManager's events: changes
 * of members or roles redraw the whole view, and changes of join requests update just the
 * management buttons. Failures to leave, whether returned at once or raised as an event, end in
 * ShowLeaveFailure.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>The members by this week's activity points, with the ways to let others in and to leave.</summary>
public sealed class ClubMembersView : ClubHomeSubView
{
    const string LEAVE_CLUB_CONFIRM_DESCRIPTION = "club_members_view.confirm_leave.description";
    const string LEAVE_CLUB_CONFIRM_BUTTON_TEXT = "club_members_view.confirm_leave.button_text";

    readonly ZText memberCount;
    readonly ClubMemberEntries leaderboardEntries;
    readonly ZButton leaveButton,
        requestsButton,
        inviteButton;
    readonly Badge requestsNotificationBubble;

    /// <summary>
    /// The host's edge at 244 is the wall's height of 260 less ClubWall.RailHeight, 16, so his paws
    /// rest on top of the gold rail. Change the wall's height and the edge together.
    /// </summary>
    public ClubMembersView()
        : base(ClubSubPanelName.Members, ClubLook.Seat) =>
        Children = [
            new ClubWall(
                ClubLook.Members,
                260,
                (454, 190, 200),
                new Picture(ClubLook.Seat) { Place = At(276, 142, 104, 104) },
                new Picture(ClubLook.Seat) { Place = At(528, 142, 104, 104) },
                new Picture("popcorn") { Place = At(302, 162, 52, 52) }
            ),
            new PeekingHost(362, 244, 184),
            CloseButton,
            Title("clubs.home.members"),
            InfoButton,
            memberCount = new ZText("", 76, font: Face.Display)
            {
                Place = At(28, 102, 244, 88),
                Align = TextAlign.Left,
                Shadow = Kit.TextDrop,
                Wrap = false,
            },
            ClubLook.Left(GetTranslation("clubs.members.seats_taken"), 20, At(30, 180, 240, 28)),
            ClubLook.Left(GetTranslation("clubs.members.member"), 18, At(40, 280, 200, 28), Kit.Lilac),
            new ZText(GetTranslation("clubs.members.activity_points"), 18, Kit.Lilac)
            {
                Place = At(386, 280, 220, 28),
                Align = TextAlign.Right,
            },
            leaderboardEntries = new ClubMemberEntries { Place = Fill(top: 312, bottom: 128) },
            new Row(spacing: 14)
            {
                Skin = Kit.TabBar,
                Place = AcrossBottom(0, 128),
                Padding = new(20, 8, 20, 0),
                Children =
                [
                    leaveButton = new ZButton(Kit.Secondary, GetTranslation("clubs.members.leave"))
                    {
                        Place = Centre(140, 76),
                        TextSize = 23,
                        Flex = 140,
                    },
                    requestsButton = new ZButton(Kit.Secondary, GetTranslation("clubs.members.requests"))
                    {
                        Place = Centre(186, 76),
                        TextSize = 23,
                        Flex = 186,
                        Children =
                        [
                            requestsNotificationBubble = new Badge
                            {
                                Place = FromRight(-8, -12, 36, 36),
                                Active = false,
                            },
                        ],
                    },
                    inviteButton = new ZButton(Kit.Primary, GetTranslation("clubs.members.invite"), "ticket")
                    {
                        Place = Centre(246, 84),
                        Flex = 246,
                        ButtonSound = "buttonClick",
                    },
                ],
            },
        ];

    /// <summary>
    /// Until this has run the three lower buttons have no action. Leaving asks for confirmation
    /// first, while the other two open their modals directly.
    /// </summary>
    public override void Initialize(ClubModals modals, Action onClose)
    {
        base.Initialize(modals, onClose);
        leaveButton.SetAction(ConfirmLeaving);
        requestsButton.SetAction(modals.ShowClubJoinRequestsModal);
        inviteButton.SetAction(modals.ShowClubInvitesModal);
    }

    /// <summary>
    /// Refresh comes last and is needed at every activation, because changes made while the view
    /// was inactive reached no handler here.
    /// </summary>
    protected override void Activated()
    {
        ClubManager.MembersChanged += Refresh;
        ClubManager.RoleChanged += Refresh;
        ClubManager.JoinRequestListChanged += UpdateManagementButtons;
        ClubManager.ClubLeaveFailed += ShowLeaveFailure;
        Refresh();
    }

    /// <summary>
    /// Mirrors Activated line by line. A handler left subscribed would keep this view referenced by
    /// ClubManager and run twice per event after the next activation.
    /// </summary>
    protected override void Deactivated()
    {
        ClubManager.MembersChanged -= Refresh;
        ClubManager.RoleChanged -= Refresh;
        ClubManager.JoinRequestListChanged -= UpdateManagementButtons;
        ClubManager.ClubLeaveFailed -= ShowLeaveFailure;
    }

    void Refresh()
    {
        // Without an active club the rows, count and buttons stay as they were.
        if (ClubManager.ActiveClubDetails is not { } club)
            return;
        // Passes the current details again even when just a role changed, because the rows are
        // filled from the member list copied at this call.
        leaderboardEntries.ShowGoal(club, ClubProgressType.ActivityPointsEarned.AsReference());
        memberCount.Text = TextFormatter.Fraction(club.MemberCount, club.Capacity);
        UpdateManagementButtons();
    }

    /// <summary>
    /// Called on its own when join requests change, so that a new request does not rebuild the
    /// leaderboard.
    /// </summary>
    void UpdateManagementButtons()
    {
        var pending = ClubManager.GetNumberOfJoinRequests();
        inviteButton.Active = ClubManager.IsUpperManagement;
        // Upper management sees the button in a club that is not open even with nothing pending,
        // and in an open one only while requests wait: open with 0 hides it, open with 2 shows it.
        // Without club details the pending count alone decides.
        requestsButton.Active =
            ClubManager.IsUpperManagement && (ClubManager.ActiveClubDetails is { IsOpen: false } || pending > 0);
        requestsNotificationBubble.Show(pending);
    }

    void ConfirmLeaving() =>
        ModalOwner.ShowConfirmationModal(
            new ModalData
            {
                Description = new(LEAVE_CLUB_CONFIRM_DESCRIPTION),
                ActionButtonText = new(LEAVE_CLUB_CONFIRM_BUTTON_TEXT),
                CannotBeUndone = true,
            },
            confirmed =>
            {
                // LeaveClub returns a result at once, which takes the same path as the
                // ClubLeaveFailed event. A result that ShowLeaveFailure does not know, such as a
                // success, shows nothing. Declining the confirmation changes nothing.
                if (confirmed)
                    ShowLeaveFailure(ClubManager.LeaveClub(skipCoolDown: false));
            }
        );

    /// <summary>
    /// Serves both as event handler and for the direct result, so it must accept any
    /// ClubLeaveResult and stay silent on those without a message.
    /// </summary>
    void ShowLeaveFailure(ClubLeaveResult result)
    {
        if (result == ClubLeaveResult.ConnectionError)
            ModalOwner.ShowClubConnectionError();
        // A connection error also returns here, after its own modal has been shown; only a leader
        // of a club with other members goes on to the notification.
        if (result != ClubLeaveResult.LeaderCannotLeavePopulatedClub)
            return;
        Modals.Notifications.ShowGenericNotification(
            new()
            {
                Title = ClubNotificationData.LeaderCannotLeaveTitle,
                Description = GetTranslation("clubs.notification_modal.leader_cannot_leave_desc"),
            },
            null
        );
    }
}
