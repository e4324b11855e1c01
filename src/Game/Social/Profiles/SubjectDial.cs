/*
 * Draws one subject's score as a ring that fills from empty to its rounded percentage. The
 * constructor fixes that percentage and lays out the icon, number and name. Created then animates
 * from 0 up to it, and each step asks Arc for the skin to put on the arc box.
 */
namespace Brindlex.Social;

/// <summary>A subject and the share of its clues that were answered right, 144 x 92. The arc sweeps up as it appears.</summary>
public sealed class SubjectDial : Node
{
    const float Diameter = 68;
    const float SweepSeconds = .6f;

    static readonly Skin face = new() { Fill = Kit.Night.Fade(.55f), Radius = Corners.Oval };
    /// <summary>
    /// Shared by all dials and filled on demand: one outline per whole percent, index 1 to 100.
    /// Slot 0 stays null.
    /// </summary>
    static readonly Skin?[] arcs = new Skin?[101];

    readonly Box arc = new();
    readonly int percent;

    public SubjectDial(Collectible subject, float rate)
    {
        percent = TextFormatter.WholePercent(Math.Clamp(rate, 0, 1));
        Children =
        [
            new Box
            {
                Skin = face,
                Place = At(8, 0, Diameter, Diameter),
                Children = [arc, new Picture(subject.Icon()) { Place = Centre(40, 40) }],
            },
            new ZText($"{percent}<size=17>%", 27, font: Face.Display)
            {
                Place = At(82, 18, 62, 32),
                Align = TextAlign.Left,
                Wrap = false,
            },
            new ZText(subject.Name, 15, Kit.Lilac) { Place = At(-8, 69, 100, 20), Wrap = false },
        ];
    }

    protected override void Created() =>
        this.Animate(0, percent, SweepSeconds, shown => arc.Skin = Arc((int)shown), Ease.OutCubic);

    static Skin? Arc(int percent)
    {
        if (percent == 0)
            return null;
        // Kept short of a full circle: an arc whose ends meet is not drawn.
        var (sin, cos) = MathF.SinCos(Math.Min(percent, 99.9f) / 100 * MathF.Tau);
        // SVG arcs need this flag for sweeps over half a turn. At 25 percent it is 0, and the
        // outer edge ends at (66.5, 34).
        var large = percent > 50 ? 1 : 0;
        return arcs[percent] ??= new()
        {
            Fill = (Color)0x4FE0B2,
            Grid = (Diameter, Diameter),
            Outline = FormattableString.Invariant(
                $"M34 1.5A32.5 32.5 0 {large} 1 {34 + 32.5f * sin} {34 - 32.5f * cos}A3 3 0 0 1 {34 + 26.5f * sin} {34 - 26.5f * cos}A26.5 26.5 0 {large} 0 34 7.5A3 3 0 0 1 34 1.5Z"
            ),
        };
    }
}
