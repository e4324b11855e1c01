/*
 * Builds the theatre screen and fits it to the window. The constructor creates the nodes that the
 * rest of the class drives, from the hall at the back to the click blocker in front. Resized then
 * scales the hall, while the other groups are placed with a share of the spare height.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Progression;

public sealed partial class AdTheatreModal
{
    /// <summary>
    /// Used for the hall's height and for how far the front row moves down, which keeps them
    /// together. At 1.1 times the least height the hall reaches 520 * 1.1 = 572, and the row moves
    /// by 520 / LeastHeight of the extra height, also 52. Changing one use without the other would
    /// open a gap.
    /// </summary>
    const float HouseHeight = 520;

    /// <summary>
    /// Two stops of the same colour keep the first 47 percent even; the darkening starts after
    /// that.
    /// </summary>
    static readonly Skin stalls = new()
    {
        Fill = new(0, new(0, Kit.Aubergine), new(.47f, Kit.Aubergine), new(1, 0x3B1857)),
    };

    readonly Node house;

    /// <summary>
    /// The order of the children matters. The click blocker is last, so that it lies over the
    /// buttons and the list when active, and it starts inactive. The goal list and the completed
    /// message take nearly the same place, so only one of them may be shown at a time.
    /// </summary>
    public AdTheatreModal()
    {
        Cover = ModalCover.FullScreen;
        Content.Children =
        [
            new Box
            {
                // Touchable and bleeding like the click blocker, the backdrop takes the touches
                // that miss the controls in front of it.
                Skin = stalls,
                Bleed = true,
                Touchable = true,
            },
            house = new Node
            {
                Place = Across(0, HouseHeight),
                Pivot = (.5f, 1),
                Children =
                [
                    new Wings { Place = Across(0, 520) },
                    new Picture("theatre/hall") { Place = Across(0, 520) },
                    pinnedGoalView = new AdTheatrePinnedGoalView { Place = At(108, 124, 424, 232) },
                    GivesWayToTopBar.Holding(
                        ZText.Title(GetTranslation("ads_theatre.title"), 44, At(176, 38, 288, 52), Kit.Gold)
                    ),
                ],
            },
            new Node
            {
                Place = Spread(0, 0, 640, HouseHeight, down: HouseHeight / Viewport.LeastHeight),
                Children =
                [
                    new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(0, 286, 176) },
                    new Picture("popcorn") { Place = At(160, 366, 92, 92), Rotation = -10 },
                    new Picture("man") { Place = At(412, 362, 92, 92) },
                    new Picture("grandma") { Place = At(516, 362, 92, 92) },
                    new Panorama("theatre/seats") { Place = Across(442, 90) },
                    clock = new CaptionClock(GetTranslation("ads_theatre.clock"))
                    {
                        Place = TopCentre(512, 44, 44),
                        Style = CaptionClock.Ringed,
                    },
                ],
            },
            goals = new ScrollList(spacing: 10) { Place = Spread(0, 568, 640, 456, down: .6f) },
            completedMessage = new Box
            {
                Skin = Kit.Panel,
                Place = Spread(20, 572, 600, 446, down: .6f),
                Children =
                [
                    new Picture("film") { Place = Centre(180, 180, y: 95) },
                    ZText.Title(GetTranslation("ads_theatre.completed_title"), 44, Centre(560, 54, y: -40), Kit.Gold),
                    new ZText(GetTranslation("ads_theatre.completed"), 23, Kit.Lilac)
                    {
                        Place = Centre(440, 70, y: -114),
                    },
                ],
            },
            gotoShopButton = new ZButton(Kit.Secondary, GetTranslation("ads_theatre.go_to_store"), "bags")
            {
                Place = Spread(170, 1042, 300, 72, down: .85f),
            },
            new Node
            {
                Components = [new GivesWayToTopBar()],
                Children =
                [
                    infoButton = new IconButton(Glyph.Info) { Place = At(20, 20, 56, 56) },
                    closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = FromRight(20, 20, 56, 56) },
                ],
            },
            clickBlocker = new Node
            {
                Name = "ClickBlocker",
                Touchable = true,
                Bleed = true,
                Active = false,
            },
        ];
        // Four tickets of 104 with three gaps of 10 take 446; with 4 above and below that is 454,
        // just inside the list's 456. A larger ticket or gap would make four rows scroll at the
        // least height.
        goals.Rows.Padding = new(0, 4, 0, 4);
    }

    /// <summary>
    /// Sets the scale on activation too, since the window may not change its size while the modal
    /// is open.
    /// </summary>
    protected override void Activated() => Resized();

    // A taller window has a larger screen behind the front row.
    protected override void Resized() => house.Scale = Height / Viewport.LeastHeight;
}
