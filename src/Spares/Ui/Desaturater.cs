/*
 * Turns the listed graphics into painters, closures that remember a start colour and apply an
 * amount of grey to it. They are made once, in Started or at the first change of Lerp, whichever
 * comes first, so the lists must be filled before that. Setting Lerp runs all painters, and
 * TweenTo animates by setting Lerp again and again.
 */
namespace Brindlex.Ui;

/// <summary>
/// Moves the graphics in its lists between their colours and grey; with no lists, its node and all below it.
/// The colours are noted once, so those that others set later are overwritten.
/// </summary>
public sealed class Desaturater : Component
{
    List<Action<float>>? painters;
    Tween? fading;

    public IReadOnlyList<MeshGraphic> SingleColorGraphics { get; set; } = [];
    public IReadOnlyList<Box> SpriteImages { get; set; } = [];
    public IReadOnlyList<Label> Texts { get; set; } = [];

    /// <summary>Labels of which only the shadow turns grey.</summary>
    public IReadOnlyList<Label> UiEffects { get; init; } = [];
    public IReadOnlyList<FlexibleImageLite> FlexibleImages { get; init; } = [];
    public IReadOnlyList<GradientImage> GradientImages { get; init; } = [];

    /// <summary>0 is coloured, 1 grey.</summary>
    public float Lerp
    {
        get;
        set
        {
            // Lerp begins at 0, so a first write of 0 builds and paints nothing.
            if (field == value)
                return;
            field = value;
            // Only the painters get the clamped value: at 1.1 they paint 1, while Lerp itself
            // still reads 1.1.
            foreach (var paint in painters ??= SetStartColors())
                paint(Math.Clamp(value, 0, 1));
        }
    }

    /// <summary>
    /// Starts from the current Lerp, so a fade that is broken off continues without a jump. The
    /// former fade is cancelled first, or both would write Lerp.
    /// </summary>
    public Tween TweenTo(float target, float duration, Action? onComplete = null)
    {
        fading?.Cancel();
        return fading = Node.Animate(Lerp, target, duration, amount => Lerp = amount).Then(() => onComplete?.Invoke());
    }

    protected override void Started() => painters ??= SetStartColors();

    List<Action<float>> SetStartColors()
    {
        List<Action<float>> found = [];
        foreach (var graphic in SingleColorGraphics)
        {
            // The painter works from this noted colour, not the current one. Otherwise the grey
            // would build up with each step and the way back to colour would be lost.
            var start = graphic.Color;
            found.Add(grey => graphic.Color = start.Desaturated(grey));
        }
        foreach (var image in SpriteImages)
            found.Add(grey => image.Grey = grey);
        foreach (var text in Texts)
            found.Add(grey => text.GroupGrey = grey);
        foreach (var text in UiEffects)
        {
            var start = text.Shadow;
            found.Add(grey => text.Shadow = start with { Color = start.Color.Desaturated(grey) });
        }
        foreach (var image in FlexibleImages)
        {
            var start = image.Colors;
            found.Add(grey => image.Colors = [.. start.Select(color => color.Desaturated(grey))]);
        }
        foreach (var image in GradientImages)
        {
            var start = image.Gradient;
            var end = start.Desaturate(1);
            found.Add(grey => image.LerpGradient(start, end, grey));
        }
        // One listed graphic is enough to leave the rest of the node untouched; the whole node
        // turns grey only when all lists are empty.
        return found.Count > 0 ? found : [grey => Node.GroupGrey = grey];
    }
}
