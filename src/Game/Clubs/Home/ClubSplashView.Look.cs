/*
 * Builds the scene for a player without a club: the house with its badges, sign, door, speech box,
 * host and two buttons, and beside it the club browser. The constructor only creates and places
 * the nodes; the buttons do nothing until Initialize gives them their actions. The invitation and
 * the cooldown clock share the speech box, and CheckBrowseButtonCooldown shows one or the other.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Clubs;

public sealed partial class ClubSplashView
{
    public ClubSplashView()
    {
        // Made before the tree because the house takes them as children and Activated later
        // animates the same two by index: 0 is the left one, 1 the right. They flank the owl
        // exactly, the left ending at 128 + 116 = 244 where it begins, the right starting at 244 +
        // 152 = 396 where it ends.
        sideBadges =
        [
            new("fox") { Place = At(128, 52, 116, 128), Rotation = 14 },
            new("panda") { Place = At(396, 52, 116, 128), Rotation = -14 },
        ];
        // The browser is a sibling of the house, not its child, so that hiding the house while
        // browsing leaves the browser visible.
        Children =
        [
            house = new ClubHouse(
                moonLeft: 556,
                sideBadges[0],
                sideBadges[1],
                new ClubBadge("owl") { Place = At(244, 16, 152, 167) },
                ClubHouse.Marquee(
                    new ZText(GetTranslation("Clubs"), 62, Kit.Ink, Face.Display) { Place = At(24, 22, 540, 70) },
                    new ZText(GetTranslation("clubs.tagline"), 20, Kit.RoseInk) { Place = At(24, 84, 540, 28) }
                ),
                ClubHouse.Street(730),
                new Picture("clubs/house-carpet") { Place = At(0, 730, 640, 420) },
                new Picture("clubs/house-door") { Place = At(0, 334, 640, 400) },
                new Picture("plant") { Place = At(24, 532, 136, 136) },
                new Picture("plant") { Place = At(480, 532, 136, 136), Scale = (-1, 1) },
                new Box
                {
                    Skin = Kit.Speech,
                    Place = At(40, 662, 560, 130),
                    Children =
                    [
                        invitation = new ZText(GetTranslation("clubs.splash_line"), 23, Kit.Ink)
                        {
                            Place = At(28, 44, 504, 70),
                        },
                        browseButtonClock = new ClockWithInfoText(null)
                        {
                            Style = Amount.Bare with { Color = Kit.Ink },
                            Place = TopCentre(72, 46, 46),
                            Label = { Font = Face.Display },
                            Info =
                            {
                                Color = Kit.SoftInk,
                                TextSize = 20,
                                Place = TopCentre(-28, 400, 28),
                            },
                        },
                    ],
                },
                host = new PeekingHost(195, 662, 250),
                browseClubsButton = new ZButton(Kit.Primary, GetTranslation("clubs.browse"), "magnifier")
                {
                    Place = At(40, 810, 560, 96),
                    ButtonSound = "buttonClick",
                },
                createButton = new ZButton(Kit.Secondary, GetTranslation("clubs.create"))
                {
                    Place = At(120, 922, 400, 72),
                }
            ),
            clubsBrowserView = new ClubsBrowserView(),
        ];
    }
}
