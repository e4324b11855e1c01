namespace Brindlex.Engine;

/// <summary>A node that shows a <see cref="Engine.Skin"/>. Its effects concern its own body, not its children.</summary>
public class Box : Node
{
    Skin? skin;
    Effects effects = Effects.None;

    public Box() { }

    /// <summary>One colour, with corners of this radius.</summary>
    public Box(Color color, float radius = 0) => skin = new() { Fill = color, Radius = radius };

    public Skin? Skin
    {
        get => skin;
        set => Set(ref skin, value);
    }

    /// <inheritdoc cref="Effects.Tint"/>
    public Color Tint
    {
        get => effects.Tint;
        set => Set(ref effects, effects with { Tint = value });
    }

    /// <inheritdoc cref="Effects.Screen"/>
    public Color Screen
    {
        get => effects.Screen;
        set => Set(ref effects, effects with { Screen = value });
    }

    /// <inheritdoc cref="Effects.Grey"/>
    public float Grey
    {
        get => effects.Grey;
        set => Set(ref effects, effects with { Grey = value });
    }

    /// <summary>0 is the thing itself, 1 its outline filled with <see cref="SilhouetteColor"/>.</summary>
    public float Silhouette
    {
        get => effects.Silhouette;
        set => Set(ref effects, effects with { Silhouette = value });
    }
    public Color SilhouetteColor
    {
        get => effects.Shape;
        set => Set(ref effects, effects with { Shape = value });
    }

    /// <inheritdoc cref="Effects.Amount"/>
    public float FillAmount
    {
        get => effects.Amount;
        set => Set(ref effects, effects with { Amount = value });
    }
    public Growth Growth
    {
        get => effects.Growth;
        set => Set(ref effects, effects with { Growth = value });
    }

    /// <inheritdoc cref="Effects.Shine"/>
    public float Shine
    {
        get => effects.Shine;
        set => Set(ref effects, effects with { Shine = value });
    }

    protected override void Draw(Painter painter)
    {
        if (skin != null)
            painter.Draw(skin, 0, 0, Width, Height, effects);
    }
}
