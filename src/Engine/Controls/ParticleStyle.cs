namespace Brindlex.Engine;

/// <summary>How particles look and move. Pairs are the least and the most, between which each draws its own.</summary>
/// <param name="Sprites">Each particle takes one of them.</param>
public sealed record ParticleStyle(params Skin[] Sprites)
{
    public Vec2 Size { get; init; } = 24;
    public (float Least, float Most) Scale { get; init; } = (.7f, 1);
    public float Lifetime { get; init; } = 1.5f;

    /// <summary>Made in a second while emitting.</summary>
    public float Rate { get; init; } = 20;
    public (float Least, float Most) Speed { get; init; } = (200, 500);

    /// <summary>Degrees: 0 is to the right, 90 up.</summary>
    public (float Least, float Most) Direction { get; init; } = (0, 360);

    /// <summary>Units a second by which the fall gets faster each second.</summary>
    public float Gravity { get; init; }

    /// <summary>How quickly the air slows them; 1 takes about two thirds of the speed in a second.</summary>
    public float Drag { get; init; }

    /// <summary>Degrees a second, at most, either way.</summary>
    public float Spin { get; init; }

    /// <summary>Turns over as paper does, about so many times a second.</summary>
    public float Flutter { get; init; }

    /// <summary>Grows from nothing and shrinks away again, rather than fading at the end.</summary>
    public bool Twinkles { get; init; }

    /// <summary>Idle motion: all of it steps together in every third frame.</summary>
    public bool Idle { get; init; }
}
