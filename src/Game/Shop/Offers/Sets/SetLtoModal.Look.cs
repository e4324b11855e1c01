/*
 * Builds the fixed tree of the set offer's screen and fills the fields that the rest of the class
 * works on. Art, sign text and grid start empty here, because they depend on the set and are
 * filled in by Initialize. The shade stands before the avatar among the children so that it lies
 * behind it.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

public sealed partial class SetLtoModal
{
    // Behind the player's card, whose locked parts let the bright scenery through.
    static readonly Skin shade = Kit.Glow(Kit.Night, .95f);

    public SetLtoModal()
    {
        Cover = ModalCover.Panels;
        Content.Children =
        [
            new Backdrop(),
            new Wings(),
            background = new ArtView { Place = Fill(bottom: 576) },
            floor = new ArtView { Place = AcrossBottom(0, 756) },
            sign = new Sign { Place = TopCentre(14, 420, 95) },
            infoButton = new IconButton(Glyph.Info) { Place = At(20, 30, 56, 56) },
            closeButton = new IconButton(Glyph.Cross) { Name = "close", Place = At(564, 30, 56, 56) },
            new Box { Skin = shade, Place = BottomCentre(620, 700, 312) },
            avatar = new AvatarWithBoardAndStamp { Place = BottomCentre(724, 294, 108), Scale = 1.42f },
            new ZText(GetTranslation("set_lto.each_row"), 20)
            {
                Place = FromBottom(24, 630, 390, 40),
                Align = TextAlign.Left,
                Wrap = false,
            },
            clock = new CaptionClock(GetTranslation("starter_pack.offer_ends_in"))
            {
                Place = FromBottomRight(20, 630, 0, 40),
                Align = TextAlign.Right,
            },
            border = new ArtView { Place = BottomCentre(10, 628, 608) },
            new ScrollArea(grid = new Node()) { Place = BottomCentre(20, 628, 589) },
            vipProgressBar = new VipProgressBar { Place = TopCentre(104, 600, 90) },
        ];
    }

    /// <summary>
    /// The top of a row in the grid, shared by deals and rewards so that they line up: 9, 205, 401.
    /// Cells 180 high leave a gap of 16 between rows.
    /// </summary>
    static float RowTop(int row) => 9 + row * 196;
}
