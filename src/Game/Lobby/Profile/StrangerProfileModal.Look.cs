/*
 * Lays out the card of another player: the profile in the middle, the name and a cross above, and
 * one row of actions along the bottom. The constructor puts the buttons into fields but gives them
 * no actions and hides none of them, so both the mute and the unmute button stand in the row until
 * other code chooses. Last it sets up the name and the profile view, which exist once the tree is
 * built.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

public sealed partial class StrangerProfileModal
{
    /// <summary>
    /// The profile's bottom inset of 132 clears the row of actions, which reaches 22 + 92 = 114
    /// from the edge. The name keeps 100 free on either side, more than the 16 + 56 = 72 that the
    /// cross takes. The challenge button is the one with a Flex in its row, and its cost of one
    /// heart is a fixed label, not read from any rule.
    /// </summary>
    public StrangerProfileModal()
    {
        Content.Children =
        [
            new Backdrop { Touchable = true, Glow = (240, 420) },
            userProfileView = new UserProfileView(inMirror: false) { Place = Fill(20, 104, 20, 132) },
            strangerName = ZText.Title("", 42, Across(118, 52, 100), Kit.Gold),
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = FromRight(16, 96, 56, 56) },
            new Row(spacing: 12)
            {
                Place = AcrossBottom(22, 92, 20),
                Gravity = Gravity.Middle,
                Children =
                [
                    mutePlayerButton = new ZButton(
                        Kit.Secondary,
                        GetTranslation("stranger_profile_modal.mute"),
                        "muted"
                    )
                    {
                        Place = Centre(150, 72),
                        TextSize = 23,
                    },
                    unmutePlayerButton = new ZButton(Kit.Secondary, GetTranslation("stranger_profile_modal.unmute"))
                    {
                        Place = Centre(150, 72),
                        TextSize = 23,
                    },
                    manageClubButton = new ZButton(Kit.Secondary, GetTranslation("stranger_profile_modal.manage"))
                    {
                        Place = Centre(144, 72),
                        TextSize = 23,
                    },
                    kickFromClubButton = new ZButton(
                        Kit.Accent,
                        GetTranslation("stranger_profile_modal.kick_member_confirm_button")
                    )
                    {
                        Place = Centre(144, 72),
                        TextSize = 23,
                    },
                    challengeButton = new ZButton(Kit.Primary, GetTranslation("friend_picker_modal.challenge"))
                    {
                        Place = Centre(282, 92),
                        Flex = 1,
                        Cost = ("heart", "1"),
                    },
                ],
            },
        ];
        // A player's name is free text, so tags in it are not to be interpreted, and a long one
        // must stay on the single line of 52 that it has.
        strangerName.Tags = false;
        strangerName.Wrap = false;
        userProfileView.HideStatisticsRibbon();
    }
}
