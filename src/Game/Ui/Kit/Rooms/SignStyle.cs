namespace Brindlex.Ui;

/// <summary>How a <see cref="Sign"/> looks: a gold body, the face set into it, and where its bulbs run.</summary>
public sealed record SignStyle(Skin Body, Skin Face, float Rim)
{
    /// <summary>The rose sign of the show, with its bulbs on the face: 440 x 100 as a rule.</summary>
    public static readonly SignStyle Show = new(
        new()
        {
            Fill = new(0xFFEB96, 0xF0982A),
            Radius = 34,
            Lip = new(7, 0x8A4508),
            Shadow = Kit.Shadow(9, 22, .5f),
        },
        new() { Fill = new(0xC41F63, Kit.RoseLip), Radius = 29 },
        Rim: 5
    )
    {
        BulbInset = 14,
        BulbSize = 8,
        BulbStep = 34,
        TextSize = 50,
    };

    public static readonly SignStyle Violet = Room(0x6A3BD0, 0x43209A);

    /// <summary>From the body's edge to the middle of a bulb.</summary>
    public float BulbInset { get; init; } = 5.5f;
    public float BulbSize { get; init; } = 6;
    public float BulbStep { get; init; } = 30;
    public float TextSize { get; init; } = 40;

    /// <summary>The light that a room with this sign throws on its wall.</summary>
    public Color Glow { get; init; } = Backdrop.HouseGlow;

    /// <summary>A room's sign in its own colours, with its bulbs on a broad rim: 88 high.</summary>
    public static SignStyle Room(Color top, Color bottom) =>
        new(
            new()
            {
                Fill = new(0xFFDC78, 0xF0982A),
                Radius = 28,
                Lip = new(6, 0x8A4A10),
                Shadow = Kit.PanelShadow,
            },
            new()
            {
                Fill = new(top, bottom),
                Radius = 18,
                Inner = Kit.Shadow(3, 5, .45f),
            },
            Rim: 11
        )
        {
            Glow = top,
        };
}
