namespace Brindlex.App;

public enum ArtMotion
{
    None,
    Bob,
    Sway,
    Pulse,
    Spin,
}

public enum ArtTextStyle
{
    /// <summary>Display type with its dark copy below.</summary>
    Title,
    Display,
    Body,
}

/// <summary>One picture, coloured area or line of text of an <see cref="ArtTemplate"/>.</summary>
public sealed record ArtLayer
{
    /// <summary>For a layer that the game moves or changes: see <see cref="ArtView.Layer"/>.</summary>
    public string? Name { get; init; }

    /// <summary>Left, top, width and height in the template's size. Without one the layer fills the view.</summary>
    public float[] Place { get; init; } = [];

    /// <summary>A picture of the bundle, else one that ships with the game.</summary>
    public string? Picture { get; init; }
    public Fit Fit { get; init; }

    /// <summary>The key of a translation.</summary>
    public string? Text { get; init; }
    public float TextSize { get; init; } = 30;
    public ArtTextStyle TextStyle { get; init; }

    /// <summary>The colour of the text; without text or picture, of the area: one, or top and bottom.</summary>
    public string[] Colors { get; init; } = [];
    public float Radius { get; init; }
    public float Alpha { get; init; } = 1;
    public ArtMotion Motion { get; init; }

    internal bool IsStill => Name == null && Text == null && Motion == ArtMotion.None;

    internal Skin Skin =>
        new()
        {
            Fill = Picture != null ? Brush.Picture(Picture, Fit) : new(ColorAt(0), ColorAt(Colors.Length - 1)),
            Radius = Radius,
        };

    internal Color ColorAt(int index) =>
        Color.TryParse(Colors.ElementAtOrDefault(index), out var color) ? color : Kit.Cream;
}
