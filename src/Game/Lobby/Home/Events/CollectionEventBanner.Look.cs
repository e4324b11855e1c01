/*
 * Builds the banner's two faces: a plain strip for when there is no event, and a button that holds
 * the event's art, title, progress, clock and action. The constructor fills the readonly fields as
 * it nests the nodes, and Initialize later switches between the faces. StyleFor and ActionPlace
 * give Initialize the look that depends on the event's art and on whether it is locked.
 */
namespace Brindlex.Lobby;

public sealed partial class CollectionEventBanner
{
    /// <summary>
    /// Shared by every banner and the fallback of StyleFor, which changes the lip on a copy and
    /// leaves this one as it is.
    /// </summary>
    static readonly ButtonStyle house = Kit.Tile(0xC92667, 0x951650, 0x5C0A34);

    public CollectionEventBanner()
    {
        // The strip is active and the button is not, so a banner that has not been initialized
        // reads as having no event.
        Children =
        [
            defaultBannerContainer = new Row(14)
            {
                Skin = Kit.Well with { Radius = 28 },
                Gravity = Gravity.Middle,
                Children =
                [
                    new Picture("saxophone") { Place = Centre(46, 46) },
                    new ZText(TranslationStore.GetTranslation("home.no_event"), 20, Kit.Lilac)
                    {
                        Place = Centre(280, 40),
                        Wrap = false,
                    },
                ],
            },
            bannerButton = new ZButton(house)
            {
                Active = false,
                Animates = false,
                Content =
                [
                    background = new ArtView { Radius = 28 },
                    icon = new Picture { Place = At(14, 0, 76, 76) },
                    title = new ZText("", 27, font: Face.Display)
                    {
                        Place = At(104, 9, 230, 32),
                        Align = TextAlign.Left,
                        Wrap = false,
                    },
                    progressBar = new SimpleProgressBar(Bar.Amber) { Place = At(104, 45, 136, 22) },
                    clock = new SimpleClock(null) { Place = FromRight(142, 19, 0, 38), Align = TextAlign.Right },
                    actionButton = new ZButton(Kit.Secondary) { Place = ActionPlace(locked: false), IsKeyStop = false },
                    notification = new NotificationBubble { Place = FromRight(-6, -8, 36, 36) },
                ],
            },
        ];
        // The bar is 136 wide, so a left of 144 starts the count 8 past its end. The count is 6
        // taller than the bar, and a top of -3 centres it.
        progressBar.ProgressCount.Place = At(144, -3, 96, 28);
        progressBar.ProgressCount.Align = TextAlign.Left;
    }

    /// <summary>The lip belongs to what the event paints over the face.</summary>
    static ButtonStyle StyleFor(ArtTemplate? art) =>
        art?.Layers is [{ Colors: [.., _] } ground, ..]
            ? house with
            {
                Lip = Color.Mix(Color.Black, ground.ColorAt(ground.Colors.Length - 1), .45f),
            }
            : house;

    // A locked event has no clock, which leaves room for the level that opens it.
    static Place ActionPlace(bool locked) => FromRight(16, 11, locked ? 164 : 116, 52);
}
