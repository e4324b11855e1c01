/*
 * Lays out the card in one of two shapes, chosen by the wide flag, and assigns the nodes that the
 * other part of the class fills, ticks and locks. Texts and price start empty until Initialize
 * supplies them.
 */
namespace Brindlex.MatchViews;

public partial class PreGamePowerUpContainer
{
    /// <summary>
    /// The ticked style is the plain one with a ring, so a change to the tile's colours or sound
    /// reaches both.
    /// </summary>
    static readonly ButtonStyle plain = Kit.Tile(0x6A398F, 0x4A2569, 0x2A1040) with { Sound = "toggle" },
        ticked = plain with { Ring = Kit.Mint };

    /// <param name="wide">Its heading lies across the top and leaves room below; otherwise it fills a card of 292 by 300.</param>
    public PreGamePowerUpContainer(string picture, bool wide = false)
        : base(plain)
    {
        DisabledStyle = Kit.LockedTile;
        // Only the card of ordinary size animates; the wide one holds further controls below its
        // heading.
        Animates = !wide;
        var align = wide ? TextAlign.Left : TextAlign.Centre;
        // The emblem has to come before the glitter, which copies its place. The lock tag lies by
        // the corner that holds the check box, or over the price, which is possible because Lock
        // hides those when it shows the tag.
        Content =
        [
            Emblem = new Token(picture) { Place = wide ? At(20, 20, 88, 88) : TopCentre(20, 104, 104) },
            glitter = new Particles(Sparks.Glitter) { Place = Emblem.Place },
            name = new ZText("", 30, font: Face.Display)
            {
                Place = wide ? At(122, 20, 250, 38) : Across(130, 38, 12),
                Align = align,
                Wrap = false,
            },
            description = new ZText("", 18, Kit.Lilac)
            {
                Place = wide ? At(122, 60, 250, 30) : Across(168, 52, 16),
                Align = align,
            },
            cost = new Price("gem", "")
            {
                Place = wide ? FromRight(132, 42, 80, 44) : FromBottom(20, 18, 80, 44),
                Align = wide ? TextAlign.Right : TextAlign.Left,
            },
            freeFlag = new Badge(TranslationStore.GetTranslation("free"), Badge.Mint)
            {
                Place = wide ? FromRight(136, 12, 70, 34) : FromBottom(120, 23, 70, 34),
            },
            checkBox = new Box
            {
                Skin = Kit.Well with { Radius = Corners.Oval, Stroke = new(3, Kit.Lilac) },
                Place = wide ? FromRight(68, 38, 52, 52) : FromBottomRight(20, 14, 52, 52),
                Children = [checkMark = new Mark { Place = Inset(-2) }],
            },
            lockTag = new Tag("", Glyph.Lock)
            {
                Place = wide ? FromRight(20, 44, 120, 38) : BottomCentre(20, 120, 38),
                Align = wide ? TextAlign.Right : TextAlign.Centre,
                Active = false,
            },
        ];
        // A button of its own on the card, so help can be asked for without changing the tick.
        Add(InfoButton = IconButton.Info(FromRight(12, 12, 40, 40)));
    }

    /// <summary>
    /// Open to derived cards, which may hang a tag on it.
    /// </summary>
    protected Token Emblem { get; }
}
