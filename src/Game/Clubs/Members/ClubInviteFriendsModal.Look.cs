/*
 * Builds the sheet for inviting friends with two alternative contents: the friend list with its
 * buttons for a connected player, and an offer to connect for the others. The constructor creates
 * both and assigns the readonly fields along the way. OnOpen then activates just one of them,
 * which is why they can share the same area of the sheet. Everything that depends on the player or
 * the club is filled in afterwards.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ClubInviteFriendsModal
{
    /// <summary>
    /// Fixed captions are translated once, here. The reward amount and the buttons' actions stay
    /// unset until OfferToConnect or LoadFriends has run.
    /// </summary>
    public ClubInviteFriendsModal()
    {
        Overlay.Skin = Kit.DeepDim;
        // Nesting decides what is switched together: a node placed within authedMainContent or
        // unauthedMainContent appears and disappears with it, while the sheet's title, badge and
        // close button serve both. A control for one kind of player therefore belongs inside that
        // player's node.
        Content.Children =
        [
            sheet = new ClubSheet(160, 872, GetTranslation("clubs.invite_modal.title"))
            {
                Children =
                [
                    authedMainContent = new Node
                    {
                        Children =
                        [
                            new Chip(
                                ClubLook.Note with
                                {
                                    Text = .6f,
                                },
                                34,
                                GetTranslation("clubs.invite_modal.heading"),
                                "handshake"
                            )
                            {
                                // The list below starts at 240 and is 508 high, so it ends at 748,
                                // above the two buttons that start at 762 and 766. Making it
                                // taller means moving them too.
                                Place = TopCentre(193, 34, 34),
                            },
                            list = new ScrollList(ClubPersonRow.Spacing) { Place = Across(240, 508, 6) },
                            sendMessageOnFacebookButton = new ZButton(
                                Kit.Secondary,
                                GetTranslation("clubs.invite_modal.send_message")
                            )
                            {
                                Place = At(24, 766, 236, 78),
                                TextSize = 23,
                            },
                            inviteAllButton = new ZButton(Kit.Primary, GetTranslation("clubs.invite_modal.invite_all"))
                            {
                                Place = At(274, 762, 282, 84),
                                ButtonSound = "buttonClick",
                            },
                        ],
                    },
                    unauthedMainContent = new Node
                    {
                        Children =
                        [
                            new Box
                            {
                                // The blocks of this content are stacked by hand: 470 + 150 = 620
                                // for the speech box, 640 + 92 = 732 for the reward and 756 + 88 =
                                // 844 for the button. The reward row may be hidden, and the others
                                // keep their places when it is.
                                Skin = Kit.Speech,
                                Place = At(28, 470, 524, 150),
                                Children =
                                [
                                    new ZText(GetTranslation("clubs.invite_modal.connect_line"), 23, Kit.Ink)
                                    {
                                        Place = Fill(28, 52, 28, 16),
                                    },
                                ],
                            },
                            new PeekingHost(150, 470, 280),
                            connectReward = new Row(spacing: 16)
                            {
                                Skin = Kit.Well,
                                Place = At(28, 640, 524, 92),
                                Gravity = Gravity.Middle,
                                Children =
                                [
                                    new Chip(
                                        ClubLook.Note with
                                        {
                                            Color = Kit.Lilac,
                                        },
                                        30,
                                        GetTranslation("clubs.invite_modal.connect_reward")
                                    ),
                                    connectRewardAmount = new Amount("gem", "") { Place = Centre(56, 56) },
                                ],
                            },
                            facebookConnectButton = new ZButton(
                                Kit.Primary,
                                GetTranslation("auth.sign_in"),
                                "handshake"
                            )
                            {
                                Place = At(28, 756, 524, 88),
                                ButtonSound = "buttonClick",
                            },
                        ],
                    },
                ],
            },
        ];
    }
}
