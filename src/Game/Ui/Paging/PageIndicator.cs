/*
 * Dots share two static skins, and Toggle only swaps which of them a dot wears, starting with the
 * unlit one.
 */
namespace Brindlex.Ui;

/// <summary>The dot of one page.</summary>
public sealed class PageIndicator : Box
{
    static readonly Skin off = new() { Fill = Kit.Plum4, Radius = Corners.Oval },
        on = off with { Fill = Kit.Amber };

    public PageIndicator()
    {
        Skin = off;
        Place = Centre(14, 14);
    }

    public void Toggle(bool active) => Skin = active ? on : off;
}
