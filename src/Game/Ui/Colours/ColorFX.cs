namespace Brindlex.Ui;

public enum BlendMode
{
    Multiply,
    Screen,
    Silhouette,
}

/// <summary>A colour, how much of it is used, and how it is laid on a picture.</summary>
public readonly record struct ColorFX()
{
    public Color Color { get; init; } = Color.White;
    public BlendMode ColorBlendMode { get; init; }
    public bool EnableInterpolationFromWhite { get; init; }

    /// <summary>How far the tint moves from white towards the colour.</summary>
    public float InterpolationFromWhite { get; init; }
    public bool EnableInterpolationFromBlack { get; init; }

    /// <summary>How far it then moves from black towards that.</summary>
    public float InterpolationFromBlack { get; init; }

    public Color GetInterpolatedTintColor()
    {
        var fromWhite = EnableInterpolationFromWhite ? Math.Clamp(InterpolationFromWhite, 0, 1) : 1;
        var fromBlack = EnableInterpolationFromBlack ? Math.Clamp(InterpolationFromBlack, 0, 1) : 1;
        return Color.Mix(Color.Black, Color.Mix(Color.White, Color, fromWhite), fromBlack);
    }
}
