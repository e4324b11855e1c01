namespace Brindlex.Clubs;

/// <summary>The wall of a club's room, with a lamp's glow and a gold rail at its foot. Places in it count from the canvas's left edge.</summary>
public sealed class ClubWall : Box
{
    public const float RailHeight = 16;

    static readonly Skin shading = new() { Fill = Brush.Picture("clubs/room", Fit.Stretch) };
    static readonly Skin rail = new()
    {
        Fill = new(0, new(0, 0xFFEB96), new(.35f, 0xFFC247), new(.69f, 0xF0982A), new(.69f, 0xA8540A)),
    };

    /// <param name="behindRail">What stands in the room, its feet hidden by the rail.</param>
    public ClubWall(
        ClubRoomColours colours,
        float height,
        (float X, float Y, float Radius) lamp,
        params Node[] behindRail
    )
    {
        Skin = new() { Fill = colours.Wall };
        Place = Across(0, height);
        Bleed = true;
        Clips = true;
        Children =
        [
            new Node
            {
                Place = Centre(Viewport.Width, height),
                Children =
                [
                    new Panorama(
                        new Skin { Fill = colours.Wall, Layers = new(new Layer(shading, 0, 0, Viewport.Width, height)) }
                    ),
                    new Box
                    {
                        Skin = Kit.Glow(colours.Lamp, .75f),
                        Place = At(lamp.X - lamp.Radius, lamp.Y - lamp.Radius, 2 * lamp.Radius, 2 * lamp.Radius),
                    },
                    .. behindRail,
                ],
            },
            new Box { Skin = rail, Place = AcrossBottom(0, RailHeight) },
        ];
    }
}
