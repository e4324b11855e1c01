namespace Brindlex.Clubs;

/// <summary>The clubhouse under the night sky. It stands on the window's foot, so a taller window shows more sky.</summary>
public sealed class ClubHouse : Node
{
    static readonly Skin sky = new() { Fill = (Color)0x1B0B36 };

    /// <param name="front">Placed as in the shortest window.</param>
    public ClubHouse(float moonLeft, params Node[] front)
    {
        Children =
        [
            new Box { Skin = sky, Bleed = true },
            new Node
            {
                Place = AcrossBottom(0, Viewport.LeastHeight),
                Children =
                [
                    new Panorama("clubs/house-sky") { Place = Across(-270, 600) },
                    new Panorama("clubs/house-neighbours") { Place = Across(188, 960) },
                    new Picture("moon") { Place = At(moonLeft, 12, 54, 54) },
                    new Picture("clubs/house") { Place = At(0, 0, 640, 1040) },
                    .. front,
                ],
            },
        ];
    }

    public static Node Street(float top) => new Panorama("clubs/house-street") { Place = Across(top, 420) };

    public static Node Marquee(params Node[] writing) =>
        new Picture("clubs/marquee") { Place = At(26, 176, 588, 152), Children = writing };
}
