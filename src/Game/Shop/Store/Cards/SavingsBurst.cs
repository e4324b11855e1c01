/*
 * Draws a tilted star with 24 corners and lays a percentage and an optional word over it; the
 * star's skin is built once and shared.
 */
namespace Brindlex.Shop;

/// <summary>A cream star with a percentage, stamped on a deal.</summary>
public sealed class SavingsBurst : Box
{
    const int Corners = 24;

    static readonly Skin star = new()
    {
        Fill = new(0xFFFAF1, 0xFFE0B0),
        Outline = "M" + string.Join("L", Enumerable.Range(0, Corners).Select(Corner)) + "Z",
        Grid = (100, 100),
        Shadow = Kit.Shadow(4, 8, .45f),
    };

    /// <param name="word">Under the figure; empty for none.</param>
    public SavingsBurst(float savings, string word, float left, float top, float size)
    {
        // More than three characters get smaller type: at size 100, 29 instead of 36.
        var figure = TextFormatter.Percent(savings);
        var rise = word == "" ? 0 : 7;
        Skin = star;
        Place = At(left, top, size, size);
        Rotation = -8;
        Children =
        [
            new ZText(figure, MathF.Round(size * (figure.Length > 3 ? .29f : .36f)), Kit.RoseInk, Face.Display)
            {
                Place = Centre(size, size, y: rise),
                Wrap = false,
            },
            new ZText(word, 15, Kit.RoseInk) { Place = Centre(size, 22, y: -size * .2f) },
        ];
    }

    static string Corner(int index)
    {
        // Even corners reach 50 from the centre and odd ones 43. Index 0 gives "50.0 0.0", the
        // top; index 6 gives "100.0 50.0", the right edge.
        var reach = index % 2 == 0 ? 50 : 43;
        var (sin, cos) = float.SinCosPi(2f * index / Corners);
        // A culture with decimal commas would garble the path.
        return FormattableString.Invariant($"{50 + reach * sin:F1} {50 - reach * cos:F1}");
    }
}
