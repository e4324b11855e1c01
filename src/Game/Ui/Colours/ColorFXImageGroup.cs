/*
 * Holds one ColorFX and copies it to the pictures it has collected. Each setter replaces its own
 * part of the effect and hands the result to Use, which stores it and runs UpdateGroup. The first
 * update collects the pictures, and later ones reuse that list.
 */
namespace Brindlex.Ui;

/// <summary>Gives one effect to every <see cref="ColorFXImage"/> at and below its node.</summary>
public sealed class ColorFXImageGroup : Component
{
    List<ColorFXImage>? colorFXComponents;

    public ColorFX Effect { get; private set; } = new();

    public void SetColor(Color color) => Use(Effect with { Color = color });

    public void SetColorBlendMode(BlendMode blendMode) => Use(Effect with { ColorBlendMode = blendMode });

    /// <summary>
    /// The amount is kept even when disabled, but the tint then counts as fully moved to the
    /// colour.
    /// </summary>
    public void SetInterpolationFromWhite(bool enabled, float amount) =>
        Use(Effect with { EnableInterpolationFromWhite = enabled, InterpolationFromWhite = Math.Clamp(amount, 0, 1) });

    public void SetInterpolationFromBlack(bool enabled, float amount) =>
        Use(Effect with { EnableInterpolationFromBlack = enabled, InterpolationFromBlack = Math.Clamp(amount, 0, 1) });

    /// <summary>The members are collected once; this finds those that have come since.</summary>
    public void ForceReInitialize()
    {
        colorFXComponents = null;
        UpdateGroup();
    }

    public void UpdateGroup()
    {
        colorFXComponents ??= Node.FindAll<ColorFXImage>();
        // Pictures destroyed since the collecting are still in the list, so they are skipped here.
        foreach (var image in colorFXComponents.Where(image => image.Exists()))
            image.Effect = Effect;
    }

    void Use(ColorFX effect)
    {
        Effect = effect;
        UpdateGroup();
    }
}
