/*
 * Shows who invited the player to which club, and offers to delete the message, go to the club or
 * close. Initialize stores the three actions and fills the modal, and must run before OnOpen binds
 * the buttons. The friend's name arrives later by a callback, which checks that its invitation is
 * still the one shown. Deleting and going are logged through Dismiss before their action runs.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>An invitation that reaches a player who is in a club already.</summary>
public sealed class ClubReceiveInvitationModal : Modal
{
    readonly Portrait friendProfilePic;
    readonly ZText friendName,
        friendInviteText;
    readonly ClubBadge clubBadge;
    readonly ZButton gotoClubButton,
        deleteMessageButton,
        closeButton;
    IModalCloseAction deleteMessageAction = null!,
        gotoClubAction = null!,
        closeAction = null!;
    /// <summary>
    /// The invitation of the latest Initialize call, kept so that a late name can be matched to it.
    /// </summary>
    ClubInvite? shown;

    public ClubReceiveInvitationModal()
    {
        Overlay.Skin = Kit.DeepDim;
        // Picture and name share a centre line: 68 + 140 / 2 and 38 + 200 / 2 are both 138. The
        // name starts 10 below the picture, at 294. Move one and the other must follow.
        Content.Children =
        [
            new HostBox(590, HostMood.Happy, GetTranslation("clubs.invitation_received_modal.title"))
            {
                Place = ClubLook.Centred(372, 560, 590),
                Children =
                [
                    ClubLook.Stage(At(24, 116, 512, 240), 390, 116),
                    friendProfilePic = new Portrait { Place = At(68, 144, 140, 140) },
                    friendName = ZText.Typed("", 26, At(38, 294, 200, 38), TextAlign.Centre),
                    new Picture("ticket") { Place = At(226, 184, 92, 92), Rotation = 12 },
                    clubBadge = new ClubBadge { Place = At(332, 144, 164, 180) },
                    friendInviteText = new ZText("", 23, Kit.SoftInk) { Place = At(40, 372, 480, 92), Tags = false },
                    deleteMessageButton = NoticeBox.SideButton(
                        "clubs.invitation_received_modal.delete",
                        At(40, 480, 176, 80)
                    ),
                    gotoClubButton = NoticeBox.MainButton("clubs.invitation_received_modal.go", At(232, 480, 288, 80)),
                    closeButton = IconButton.Close(),
                ],
            },
        ];
    }

    public void Initialize(
        ClubInvite invite,
        IModalCloseAction deleteMessageAction,
        IModalCloseAction gotoClubAction,
        IModalCloseAction closeAction
    )
    {
        this.deleteMessageAction = deleteMessageAction;
        this.gotoClubAction = gotoClubAction;
        this.closeAction = closeAction;
        shown = invite;
        friendInviteText.Text = GetTranslation("clubs.invitation_received_modal.friend_invite_blurb", invite.ClubName);
        // Empties the line until the name is there, or the name from an earlier invitation would
        // stand beside the new club.
        friendName.Text = "";
        AuthenticatedUserSocialDataManager.FetchFbShortName(
            this,
            invite.RefererFacebookId,
            name =>
            {
                // The modal may have been given another invitation in the meantime. If A is
                // replaced by B before A's name comes, shown is B, and A's name is dropped.
                if (shown == invite)
                    friendName.Text = name;
            }
        );
        // Clears the former picture first, so that it isn't seen under the new invitation while
        // Show gets the next one.
        friendProfilePic.SetPicture(null);
        friendProfilePic.Show(invite.RefererFacebookId);
        clubBadge.Show(invite.ClubIcon);
    }

    public override void OnOpen()
    {
        Bind(deleteMessageButton, () => Dismiss(ClubInvitationDismissContext.Deleted, deleteMessageAction));
        Bind(gotoClubButton, () => Dismiss(ClubInvitationDismissContext.GoToTrust, gotoClubAction));
        // Closing settles nothing about the invitation, so it skips Dismiss and isn't logged as
        // one.
        Bind(closeButton, closeAction);
    }

    /// <summary>
    /// Logs first, because the action leads away from this modal. The context only goes to the log;
    /// what happens to the invitation is up to the action.
    /// </summary>
    static void Dismiss(ClubInvitationDismissContext context, IModalCloseAction action)
    {
        BrindlexLogger.ClubInvitationConflictDismiss(context);
        action.Invoke();
    }
}
