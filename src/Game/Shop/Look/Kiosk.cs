namespace Brindlex.Shop;

/// <summary>A counter under an awning, 624 wide: the body of the small stores.</summary>
public sealed class Kiosk : Box
{
    /// <summary>Of the place of <see cref="Host"/>; his hair begins at <see cref="HostTop"/>.</summary>
    public const float HostHeight = 450,
        HostTop = 162;

    static readonly Skin body = Kit.Frame with { Fill = new(0x53287A, 0x3D1B59), Radius = new(12, 12, 40, 40) };

    public Kiosk()
    {
        Skin = body;
        Touchable = true;
        Add(new Picture("shop/awning", Fit.Stretch) { Place = Across(-6, 51) });
    }

    /// <summary>The host in his rays, for behind a kiosk whose upper edge is the foot of this place.</summary>
    public static Node Host(Place place) =>
        new()
        {
            Place = place,
            Pivot = (.5f, 0),
            Children =
            [
                new Rays { Place = TopCentre(-250, 1240, 1240) },
                new Box { Skin = Kit.Glow(0xFF6FB0, .6f), Place = TopCentre(50, 640, 640) },
                new HostFigure(HostMood.Happy) { Place = HostFigure.Standing(165, 162, 310) },
            ],
        };

    /// <summary>The host's, on the kiosk's upper edge.</summary>
    public static HostPaws Paws() => new() { Place = TopCentre(-22, 244, 76) };

    /// <summary>The host leaning on a kiosk 640 high, with its title and these things for sale. It fills a modal.</summary>
    public static Node WithHost(ZText title, ZButton closeButton, params IEnumerable<Node> wares)
    {
        title.Place = Across(72, 56, 76);
        closeButton.Place = At(548, 72, 56, 56);
        return new Node
        {
            Place = BottomCentre(0, 640, 1136),
            Children =
            [
                Host(At(0, 0, 640, HostHeight)),
                new Kiosk { Place = At(8, 450, 624, 640), Children = [Paws(), title, closeButton, .. wares] },
            ],
        };
    }
}
