/*
 * Turns a ColorFX into picture settings, writing all four at each change so that nothing of the
 * previous blend mode remains.
 */
namespace Brindlex.Ui;

/// <summary>A picture that a colour darkens, lightens or fills.</summary>
public class ColorFXImage(string? path = null) : Picture(path)
{
    public ColorFX Effect
    {
        get;
        set
        {
            field = value;
            var tint = value.GetInterpolatedTintColor();
            // Outside Multiply only the tint's alpha is kept, since white leaves the picture's own
            // colours.
            Tint = value.ColorBlendMode == BlendMode.Multiply ? tint : Color.White.SetAlpha(tint.A);
            Screen = value.ColorBlendMode == BlendMode.Screen ? tint : Color.Black;
            Silhouette = value.ColorBlendMode == BlendMode.Silhouette ? 1 : 0;
            SilhouetteColor = tint;
        }
    } = new();
}
