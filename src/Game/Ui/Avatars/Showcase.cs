/*
 * Builds a fixed scene once in its constructor: a panel holding a clipped wall with rays, a glow,
 * a floor and curtains, where the given colour tints only the rays and the glow.
 */
namespace Brindlex.Ui;

/// <summary>A little stage between curtains, 600 wide, for a player's card to stand on.</summary>
public sealed class Showcase : Box
{
    static readonly Skin wall = new() { Fill = new(0x2A1040, 0x67258A), Radius = 32 };
    static readonly Skin floor = new()
    {
        Fill = new(0x9A4AA4, 0x341450),
        Radius = Corners.Oval,
        Stroke = new(4, 0xFFB3D0),
    };

    public Showcase(Color light)
    {
        Skin = Kit.Panel;
        // At 600 wide the inset leaves 584, the width of the curtains. Rays of 720 and a floor of
        // 664 reach beyond that, so clipping has to stay on.
        Add(
            new Box
            {
                Skin = wall,
                Place = Inset(8),
                Clips = true,
                ClipRadius = 32,
                Children =
                [
                    new Rays(light.Fade(.5f)) { Place = Centre(720, 720) },
                    new Box { Skin = Kit.Glow(light, .45f), Place = Centre(500, 500) },
                    new Box { Skin = floor, Place = BottomCentre(-72, 664, 120) },
                    new Picture("sets/curtains") { Place = At(0, -70, 584, 389) },
                ],
            }
        );
    }
}
