namespace Brindlex.Ui;

/// <summary>A stage's scenery with the studio and curtains over it, cut to its place and kept as one picture.</summary>
public sealed class StageArt(string set = "home") : Box
{
    const float ArtWidth = 600,
        ArtHeight = 400;

    /// <summary>The name of a picture in the sets folder, or the whole path of a bundle's.</summary>
    public string Scenery
    {
        get;
        set => Rebuild(ref field, value);
    } = set;

    /// <summary>Host, board, desk and podiums.</summary>
    public bool Studio
    {
        get;
        set => Rebuild(ref field, value);
    } = true;

    public bool Curtains { get; init; } = true;
    public float Radius { get; init; } = 32;

    /// <summary>What is kept of art too high for its place: 0 the top, 1 the bottom.</summary>
    public float Keep { get; init; } = .5f;

    public static string PathOf(string scenery) => scenery.Contains('/') ? scenery : "sets/" + scenery;

    /// <summary>For art that is about to come into view.</summary>
    public void Prepare(Painter painter)
    {
        if (Skin == null)
            Resized();
        painter.Prepare(Skin!, Width, Height);
    }

    protected override void Activated() => Resized();

    protected override void Resized()
    {
        var scale = Math.Max(Width / ArtWidth, Height / ArtHeight);
        var left = (Width - ArtWidth * scale) / 2;
        var top = (Height - ArtHeight * scale) * Keep;
        List<Layer> layers = [Sheet(Scenery)];
        if (Studio)
        {
            var host = new Layer(
                Skin.Picture(HostFigure.PictureOf(HostMood.Happy)),
                left + 84 * scale,
                top + 176 * scale,
                112 * scale,
                121 * scale
            );
            layers.AddRange(
                Sheet("studio-floor"),
                Sheet("studio-board"),
                host,
                Sheet("studio-desk"),
                Sheet("studio-podiums")
            );
        }
        if (Curtains)
            layers.Add(Sheet("curtains"));
        Skin = new() { Radius = Radius, Layers = new([.. layers]) };

        Layer Sheet(string name) => new(Skin.Picture(PathOf(name)), left, top, ArtWidth * scale, ArtHeight * scale);
    }

    void Rebuild<T>(ref T stored, T value)
    {
        if (!Set(ref stored, value))
            return;
        if (ActiveInScene)
            Resized();
        else
            Skin = null;
    }
}
