/*
 * Holds sets of four colours and turns them into the skins and light layers of store tiles and
 * cards. A caller takes a ready tint, or one read from an art template, makes layers with Light or
 * Beams, and passes them to Tile or Frame. The layers are placed from the top left of the skin, so
 * they must be worked out for the size at which it is used.
 */
namespace Brindlex.Shop;

/// <summary>The colours of a tile or card of the store, which say what is inside.</summary>
public sealed record ShopTint(Color Top, Color Bottom, Color Lip, Color Glow)
{
    const int BeamCount = 14;

    public static readonly ShopTint Coins = new(0x96286A, 0x5A1A55, 0x330C33, 0xFFB02E);
    public static readonly ShopTint Gems = new(0x6A45C0, 0x432A8C, 0x241456, 0x5FD4FF);
    public static readonly ShopTint Mixed = new(0xB81E5E, 0x7A1045, 0x4E082D, 0xFFB3D0);
    public static readonly ShopTint Member = new(0x16667A, 0x0F4258, 0x0A3040, 0x7DF5D0);
    public static readonly ShopTint Vip = new(0x43205E, 0x24103A, 0x12061D, 0xC98BFF) { Line = new(3, 0xE9A93A) };
    public static readonly ShopTint Plain = new(0x6A398F, 0x4A2569, 0x2A0E3E, 0xFF6FB0);
    public static readonly ShopTint Blue = new(0x1E6FC0, 0x16418C, 0x0C2554, 0x7DE6F5);
    public static readonly ShopTint Spent = new(0x625473, 0x463A56, 0x2A2136, 0xDCC4EE);

    /// <summary>
    /// Each beam is a triangle from the centre (100, 100) that fills the first half of its
    /// fourteenth of the circle. Beam 0 runs from 100.0 0.0 to 122.3 2.5.
    /// </summary>
    static readonly string fan = string.Concat(
        Enumerable.Range(0, BeamCount).Select(i => $"M100 100L{Rim(i)}L{Rim(i + .5f)}Z")
    );

    Stroke Line { get; init; }

    /// <summary>
    /// All but soft currency gets the colours of gems, null included.
    /// </summary>
    public static ShopTint Of(string? itemReference) => itemReference == Item.SOFT_CURRENCY ? Coins : Gems;

    /// <summary>The colours that a piece of a bundle names.</summary>
    public static ShopTint From(ArtTemplate? art) =>
        new(
            art?.Color("top") ?? Blue.Top,
            art?.Color("bottom") ?? Blue.Bottom,
            art?.Color("lip") ?? Blue.Lip,
            art?.Color("glow") ?? Blue.Glow
        );

    public Skin Tile(params Layer[] layers) =>
        new()
        {
            Fill = new(Top, Bottom),
            Radius = 28,
            Lip = new(8, Lip),
            Highlight = Kit.Shine(.26f),
            Stroke = Line,
            Shadow = Kit.SmallShadow,
            Layers = layers.Length > 0 ? new(layers) : null,
        };

    /// <summary>
    /// The layers pass through unchanged; only the corners and the lip grow.
    /// </summary>
    public Skin Frame(params Layer[] layers) => Tile(layers) with { Radius = 40, Lip = new(10, Lip) };

    /// <summary>A round light behind the goods, from the top left of the skin that it lies in.</summary>
    public Layer Light(float x, float y, float radius) =>
        new(Kit.Glow(Glow, .55f), x - radius, y - radius, radius * 2, radius * 2);

    /// <summary>Rays that stand still, and so cost nothing in a list.</summary>
    public Layer Beams(float x, float y, float radius) =>
        new(
            new()
            {
                Fill = Brush.Radial(1, new(0, Glow.Fade(.55f)), new(1, Glow.Fade(0))),
                Outline = fan,
                Grid = (200, 200),
            },
            x - radius,
            y - radius,
            radius * 2,
            radius * 2
        );

    /// <summary>
    /// Beam 0 points straight up and higher numbers go clockwise, as y grows downwards. The
    /// invariant format keeps a decimal comma out of the path.
    /// </summary>
    static string Rim(float beam)
    {
        var (sin, cos) = float.SinCosPi(2 * beam / BeamCount);
        return FormattableString.Invariant($"{100 + 100 * sin:F1} {100 - 100 * cos:F1}");
    }
}
