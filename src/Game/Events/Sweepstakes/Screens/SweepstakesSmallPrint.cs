/*
 * Holds two legal texts and a link in a box at the bottom of a panel. The owner fills it through
 * Show and binds Link itself, as the box has no action of its own.
 */
namespace Brindlex.Events;

/// <summary>The terms of a draw, and the link to all of them.</summary>
public sealed class SweepstakesSmallPrint : Box
{
    readonly ZText legalTextTop = new("", 15, Kit.Lilac) { Place = Across(14, 62, 22) };
    readonly ZText legalTextBottom = new("", 15, Kit.Lilac) { Place = Across(78, 44, 22) };

    public SweepstakesSmallPrint()
    {
        Skin = Kit.Well with { Radius = 24 };
        Place = AcrossBottom(28, 172, 32);
        Children = [legalTextTop, legalTextBottom, Link];
    }

    public TextLink Link { get; } = new(15) { Place = BottomCentre(14, 0, 34) };

    /// <summary>
    /// Null becomes empty text, so nothing from an earlier call remains.
    /// </summary>
    public void Show(string? top, string? bottom, string? link)
    {
        legalTextTop.Text = top ?? "";
        legalTextBottom.Text = bottom ?? "";
        Link.Words = link ?? "";
    }
}
