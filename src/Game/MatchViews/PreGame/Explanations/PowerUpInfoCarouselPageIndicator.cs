/*
 * Draws a page's dot and swaps between two shared skins, of which the unfilled one is the filled
 * one with a fainter colour.
 */
namespace Brindlex.MatchViews;

/// <summary>The dot of one page.</summary>
public sealed class PowerUpInfoCarouselPageIndicator : Box
{
    static readonly Skin filled = new() { Fill = Kit.Rose, Radius = Corners.Oval },
        unfilled = filled with { Fill = Kit.Plum4.Fade(.4f) };

    public PowerUpInfoCarouselPageIndicator()
    {
        Place = Centre(16, 16);
        Skin = unfilled;
    }

    public void SetFill(bool isFilled) => Skin = isFilled ? filled : unfilled;
}
