namespace Brindlex.Engine;

public enum TextAlign
{
    Centre,
    Left,
    Right,
}

public enum TextVertical
{
    Middle,
    Top,
    Bottom,
}

/// <summary>All that decides where glyphs stand. Colours are no part of it: they change without a new layout.</summary>
public readonly record struct Typesetting(Font Font, float Size)
{
    public TextAlign Align { get; init; }

    /// <summary>From line to line, in sizes.</summary>
    public float LineHeight { get; init; } = 1.25f;

    /// <summary>Lines break at the width; otherwise only where the text says so.</summary>
    public bool Wrap { get; init; }

    /// <summary>What does not fit is cut and ends in dots.</summary>
    public bool Ellipsis { get; init; }

    /// <summary>Tags for colour, bold and size are obeyed; off for what a player has typed.</summary>
    public bool Tags { get; init; } = true;

    /// <summary>The radius of the arch that a line stands on; 0 is straight, below 0 a bowl.</summary>
    public float Arch { get; init; }

    /// <summary>Fills <see cref="TextLayout.GlyphBounds"/>, which few texts need.</summary>
    public bool MeasuresGlyphs { get; init; }
}
