namespace Brindlex.Ui;

/// <summary>What a title's words are written on, at its full height. Its ends keep their shape and its middle stretches.</summary>
/// <param name="Emblem">Stands on the left end.</param>
public sealed record PlaqueTemplate(Skin Body, Color Ink, string? Emblem = null, bool Sparkles = false)
{
    public const float Height = 64;
    public const float Ends = 48;

    /// <summary>A picture of 264 x 64 in images/decorations or in the titles' bundle; none if there is none of that name.</summary>
    public static PlaqueTemplate? Named(string name)
    {
        if (DecorationLook.ArtNamed(name) is not { } art)
            return null;
        var body = new Skin { Fill = Brush.Slices(art, new(Ends, 0, Ends, 0)) };
        return name switch
        {
            "plaque_tier4" => new(body, Kit.White, Sparkles: true),
            "plaque_vip" => new(body, Kit.Gold, Sparkles: true),
            _ => new(body, Kit.Ink),
        };
    }

    /// <summary>A pill light enough for ink.</summary>
    public static PlaqueTemplate In(DecorationLook colours) =>
        new(
            new Skin
            {
                Fill = new(Color.Mix(colours.Top, Kit.Cream, .6f), Color.Mix(colours.Bottom, Kit.Cream, .5f)),
                Radius = 24,
                Lip = new(4, Color.Mix(colours.Bottom, Kit.Night, .25f)),
            },
            Kit.Ink,
            colours.Emblem
        );
}
