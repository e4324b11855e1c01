namespace Brindlex.Engine;

/// <summary>From where a fill amount grows. Radial starts at the top and runs clockwise.</summary>
public enum Growth
{
    Right,
    Left,
    Up,
    Down,
    Radial,
}

/// <summary>What may change about a body from frame to frame without drawing it anew.</summary>
public readonly record struct Effects()
{
    /// <summary>Multiplied with every colour.</summary>
    public Color Tint { get; init; } = Color.White;

    /// <summary>Lightens every colour towards white, as a second projector would.</summary>
    public Color Screen { get; init; } = Color.Black;

    /// <summary>0 is coloured, 1 grey.</summary>
    public float Grey { get; init; }

    /// <summary>0 is the thing itself, 1 its outline filled with <see cref="Shape"/>.</summary>
    public float Silhouette { get; init; }
    public Color Shape { get; init; } = Color.Black;

    /// <summary>The part of the body that is shown.</summary>
    public float Amount { get; init; } = 1;
    public Growth Growth { get; init; }

    /// <summary>Place of a band of light that crosses the body, from 0 to 1; it shows only in between.</summary>
    public float Shine { get; init; }

    public static readonly Effects None = new();
}
