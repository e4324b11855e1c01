/*
 * Shows a yes or no through skin, sign and tint, which one setter changes together so that they
 * can't disagree.
 */
namespace Brindlex.Ui;

/// <summary>A check on mint or a cross on red, 44 or so across.</summary>
public sealed class Mark : Box
{
    static readonly Skin mint =
            new()
            {
                Fill = Kit.Mint,
                Radius = Corners.Oval,
                Stroke = new(3, Kit.Plum8),
            },
        red = mint with { Fill = Kit.Red };

    readonly Glyph sign = new(null) { Place = new(.19f, .81f, 0, 0) };

    public Mark(bool right = true)
    {
        Add(sign);
        Right = right;
    }

    public bool Right
    {
        // Read back from the skin, with no field behind it: any other skin set from outside turns
        // this false.
        get => Skin == mint;
        set => (Skin, sign.Path, sign.Tint) = value ? (mint, Glyph.Check, Kit.MintInk) : (red, Glyph.Cross, Kit.White);
    }
}
