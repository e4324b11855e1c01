/*
 * Shows a rank as a number on a metal disc; setting the rank picks both, and the height sets the
 * size of the digits.
 */
namespace Brindlex.Ui;

/// <summary>Gold, silver or bronze with its number, 42 or so across.</summary>
public sealed class RankDisc : Box
{
    static readonly Skin disc = new()
    {
        Radius = Corners.Oval,
        Highlight = Kit.Shine(.7f, 2),
        Shadow = Kit.Shadow(4, 8, .4f),
    };
    static readonly Skin[] metals =
    [
        disc with
        {
            Fill = new(0xFFEB96, 0xFFA21F),
        },
        disc with
        {
            Fill = new(0xFBF4FF, 0xBFA6DC),
        },
        disc with
        {
            Fill = new(0xFFC08A, 0xD97838),
        },
    ];

    readonly ZText number = new("", 25, Kit.Ink, Face.Display);

    public RankDisc(int rank = 1)
    {
        Add(number);
        Rank = rank;
    }

    public int Rank
    {
        get;
        set
        {
            field = value;
            // Only the metal is clamped, the number is not: rank 5 takes index 3 - 1 = 2, bronze,
            // and still reads 5, while 0 reads 0 on gold.
            Skin = metals[Math.Clamp(value, 1, 3) - 1];
            number.Text = $"{value}";
        }
    }

    protected override void Created() => Resized();

    protected override void Resized() => number.TextSize = MathF.Round(Height * .6f);
}
