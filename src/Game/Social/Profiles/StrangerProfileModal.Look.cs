/*
 * Builds the profile card's node tree and keeps references to the nodes that change. The buttons
 * get their labels and places here; their actions and visibility are set when the modal is
 * initialised or opens. The card, name and close button are placed with the same Sinks value, so
 * they move down together in a tall window.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Social;

public sealed partial class StrangerProfileModal
{
    // In a tall window the card keeps its size and hangs lower.
    const float Sinks = .4f;

    public StrangerProfileModal()
    {
        // The card ends at 104 + 900 = 1004 and the button row starts at 1022. The row's .55 is
        // larger than Sinks, so that gap of 18 widens in a tall window and the row does not run
        // into the card. Mute and unmute both sit in the row because ToggleMuteButtons shows at
        // most one of them.
        Content.Children =
        [
            new Backdrop { Touchable = true, Glow = (240, 420) },
            userProfileView = new UserProfileView(inMirror: false) { Place = Spread(20, 104, 600, 900, Sinks) },
            strangerName = ZText.Title("", 42, Spread(100, 118, 440, 52, Sinks), Kit.Gold),
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = Spread(568, 96, 56, 56, Sinks) },
            new Row(spacing: 12)
            {
                Place = Spread(20, 1022, 600, 92, down: .55f),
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
        // The name is a player's own text and is kept to one line without tags.
        strangerName.Tags = false;
        strangerName.Wrap = false;
        userProfileView.HideStatisticsRibbon();
    }
}
