/*
 * Draws one club and lets the player join it or apply to it. Initialize fills the row and decides
 * between the button and a state mark, which share the right edge. A press goes to
 * ClubManager.JoinClub; if that is accepted, the row listens for the outcome and shows an
 * application as sent before the server has answered. ResetAppliedStatus takes the mark back on
 * failure, KeepAppliedStatus records it in the club.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

/// <summary>A club in a list, with its button to join or apply.</summary>
public sealed class ClubEntryView : Box
{
    readonly ClubBadge clubIcon;
    readonly LevelBadge clubRank;
    readonly Node lines;
    readonly ZText clubName,
        joinTypeText;
    readonly Chip memberCountDisplay,
        friendsCountText,
        stateText;
    readonly ZButton joinOrApplyButton;
    ClubDetails club = null!;
    /// <summary>
    /// Null for a row that is only shown; failures and progress then open no modal.
    /// </summary>
    ClubModals? modals;
    ClubJoinContext context;

    public ClubEntryView()
    {
        Place = Centre(600, 112);
        Children =
        [
            clubIcon = new ClubBadge { Place = At(12, 7, 88, 97) },
            clubRank = new LevelBadge { Place = At(70, 62, 44, 44) },
            lines = new Node
            {
                Place = Fill(left: 126, right: 152),
                Children =
                [
                    clubName = ClubLook.ClubName(30, Across(10, 36), Kit.Cream, TextAlign.Left),
                    new Row(spacing: 12)
                    {
                        Place = Across(46, 28),
                        Children =
                        [
                            memberCountDisplay = new Chip(ClubLook.Note, 27, "", ClubLook.Seat),
                            joinTypeText = ClubLook.Left("", 18, Centre(140, 28), Kit.Lilac),
                        ],
                    },
                    friendsCountText = new Chip(
                        ClubLook.Note with
                        {
                            Color = Kit.MintLight,
                            Text = .58f,
                        },
                        26,
                        "",
                        "handshake"
                    )
                    {
                        Place = At(0, 76, 26, 26),
                        Align = TextAlign.Left,
                    },
                ],
            },
            joinOrApplyButton = new ZButton(Kit.Primary)
            {
                Place = RightMiddle(16, 132, 64),
                ButtonSound = "buttonClick",
            },
            stateText = new Chip(ClubLook.Note with { Color = Kit.MintLight }, 30, "", Glyph.Check)
            {
                Place = RightMiddle(67, 30, 30),
            },
        ];
    }

    /// <param name="modals">None for a club that is only shown.</param>
    public void Initialize(ClubDetails club, ClubModals? modals, ClubJoinContext context)
    {
        this.club = club;
        this.modals = modals;
        this.context = context;
        var own = club == ClubManager.ActiveClubDetails;
        // An invitation lets the player into a closed club without an application, so it counts
        // like an open club for the button.
        var joinsAtOnce = club.IsOpen || club.Invited;
        var friends = club.FacebookFriendIds?.Count ?? 0;

        Skin = own ? Kit.YourPlate : Kit.Plate;
        clubIcon.Show(club.Icon);
        clubRank.Level = club.Level;
        clubName.Text = club.Name ?? "";
        memberCountDisplay.Text = TextFormatter.Fraction(club.MemberCount, club.Capacity);
        joinTypeText.Text =
            own ? ""
            : club.Invited ? GetTranslation("clubs.invited")
            : ClubJoinTypeControls.NameOf(club.JoinType);
        friendsCountText.Active = friends > 0;
        friendsCountText.Text = GetTranslation("clubs.friends_in_club", friends);
        // Without friends the lower line is missing and the other two would sit too high. They
        // reach from 10 to 74, with their middle at 42; moved down by 12 it is at 54, close to the
        // middle of the 112 high row.
        lines.Offset = (0, friends > 0 ? 0 : -12);

        joinOrApplyButton.Style = joinsAtOnce ? Kit.Primary : Kit.Secondary;
        joinOrApplyButton.Text = GetTranslation(joinsAtOnce ? "join" : "apply");
        // Only an open club that is full blocks the button. A full club that isn't open can still
        // be applied to: at 50 of 50 members the first shows a dead button, the second a live one.
        joinOrApplyButton.Usable = !(club.IsOpen && club.IsAtCapacity);
        joinOrApplyButton.SetAction(AttemptToJoinClub);
        stateText.Text = GetTranslation(own ? "clubs.joined" : "clubs.applied");
        // An old application no longer counts once the club is open or has invited the player: the
        // button comes back, as joining now works at once.
        ShowState(own || (club.Applied && !joinsAtOnce));
    }

    /// <summary>
    /// A row that is no longer shown must not go on reacting to ClubManager, whose events would
    /// also keep it in memory.
    /// </summary>
    protected override void Deactivated() => StopListening();

    /// <summary>
    /// Exactly one of the two is visible, as they take the same place.
    /// </summary>
    void ShowState(bool inPlaceOfButton)
    {
        joinOrApplyButton.Active = !inPlaceOfButton;
        stateText.Active = inPlaceOfButton;
    }

    void AttemptToJoinClub()
    {
        var result = ClubManager.JoinClub(club, context);
        // A refusal returned at once ends here, before anything is subscribed, and the button
        // stays as it was.
        if (result != ClubJoinResult.NoError)
        {
            modals?.ShowClubJoinFailedModal(result);
            return;
        }
        ClubManager.ClubJoinFailed += ResetAppliedStatus;
        ClubManager.ClubJoinRequestSuccess += KeepAppliedStatus;
        modals?.ShowClubJoinProcessingModal();
        // Only an application gets the mark. In an open club, or with an invitation, the button
        // stays until the row is filled anew.
        ShowState(!club.IsOpen && !club.Invited);
    }

    // The cached recommendations are shown again later, so the application is recorded in them too.
    void KeepAppliedStatus()
    {
        StopListening();
        club.Applied = true;
    }

    void ResetAppliedStatus(ClubJoinResult result)
    {
        StopListening();
        // If the server already has an application, the mark is right and stays. After any other
        // failure, or in an open club, the button returns for another try.
        ShowState(result == ClubJoinResult.RequestAlreadySent && !club.IsOpen);
    }

    void StopListening()
    {
        ClubManager.ClubJoinFailed -= ResetAppliedStatus;
        ClubManager.ClubJoinRequestSuccess -= KeepAppliedStatus;
    }
}
