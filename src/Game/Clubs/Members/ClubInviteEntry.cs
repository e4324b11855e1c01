/*
 * Shows one friend in the invite list, with a lock, a checkmark or an invite button at the right.
 * Initialize picks the state from the friend's level and the active club. While the row is active
 * it follows ClubManager.InviteListChanged, and once its friend has been invited it swaps the
 * button for the checkmark and tells its owner through the callback.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>A friend: below the clubs' level, invited or a member already, or one to invite.</summary>
public sealed class ClubInviteEntry : ClubPersonRow
{
    const int MaxNameLength = 18;

    readonly ZButton inviteButton;
    readonly Node alreadyInvitedCheckmark;
    readonly ZText checkmarkText;
    readonly Tag underClubLimit;
    Action? onInviteStatusChanged;

    public ClubInviteEntry() =>
        Children = [
            inviteButton = new ZButton(Kit.Secondary, GetTranslation("clubs.members.invite"))
            {
                Place = RightMiddle(14, 132, 64),
            },
            alreadyInvitedCheckmark = new Node
            {
                Place = RightMiddle(14, 166, 44),
                Children =
                [
                    checkmarkText = new ZText("", 18) { Place = Fill(right: 50), Align = TextAlign.Right },
                    new Mark { Place = RightMiddle(0, 44, 44) },
                ],
            },
            underClubLimit = new Tag("", Glyph.Lock) { Place = RightMiddle(14, 38, 38), Align = TextAlign.Right },
        ];

    public string InviteeFacebookId { get; private set; } = "";
    /// <summary>
    /// Read from the button itself, so whatever hides the button also takes the friend out of
    /// "invite all".
    /// </summary>
    public bool Invitable => inviteButton.Active;

    public void Initialize(ClubInviteInfo invitationInfo, Action onInviteStatusChanged, Action<List<string>> invite)
    {
        this.onInviteStatusChanged = onInviteStatusChanged;
        InviteeFacebookId = invitationInfo.FacebookId ?? "";
        ShowPerson(
            new(InviteeFacebookId),
            TextFormatter.Truncate(invitationInfo.Name, MaxNameLength),
            GetTranslation("level_interpolate", invitationInfo.Level),
            invitationInfo.EquippedDecorations
        );

        var club = ClubManager.ActiveClubDetails;
        var isMember = club?.HasMember(InviteeFacebookId) == true;
        // Exactly one of the three is active, and they are decided in this order: too low a level
        // wins over invited or joined, and the button is left for the rest. At a minimum level of
        // 10, a friend of level 9 gets the lock even if already invited.
        underClubLimit.Active = invitationInfo.Level < ClubManager.ClubMinLevelToUnlock;
        underClubLimit.Text = GetTranslation("clubs.invite_modal.below_club_level", ClubManager.ClubMinLevelToUnlock);
        alreadyInvitedCheckmark.Active =
            !underClubLimit.Active
            && (invitationInfo.AlreadyInvited || isMember || club?.HasInvited(InviteeFacebookId) == true);
        checkmarkText.Text = GetTranslation(isMember ? "clubs.joined" : "clubs.invited");
        inviteButton.Active = !underClubLimit.Active && !alreadyInvitedCheckmark.Active;
        // Wraps the id in a list because the same action also serves many friends at once.
        inviteButton.SetAction(() => invite([InviteeFacebookId]));
    }

    /// <summary>
    /// Paired with Deactivated, so that the static event doesn't keep calling or holding a row that
    /// is no longer active.
    /// </summary>
    protected override void Activated() => ClubManager.InviteListChanged += FollowInvitations;

    protected override void Deactivated() => ClubManager.InviteListChanged -= FollowInvitations;

    /// <summary>
    /// Reacts only once, since hiding the button ends Invitable. The button must be hidden before
    /// the callback, which counts the rows still invitable. The checkmark's text needs no change:
    /// an invitable row wasn't a member, so Initialize has already set it to "invited".
    /// </summary>
    void FollowInvitations()
    {
        if (!Invitable || ClubManager.ActiveClubDetails?.HasInvited(InviteeFacebookId) != true)
            return;
        inviteButton.Active = false;
        alreadyInvitedCheckmark.Appear();
        onInviteStatusChanged?.Invoke();
    }
}
