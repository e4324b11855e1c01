/*
 * Derives greyed, faded and hex forms of a colour.
 */
namespace Brindlex.Ui;

public static class ColorExtensions
{
    /// <param name="percent">From 0, the colour itself, to 1, its grey.</param>
    public static Color Desaturated(this Color colour, float percent) => colour.Greyed(Math.Clamp(percent, 0, 1));

    public static string ToHex(this Color colour) => $"#{Hex(colour.R)}{Hex(colour.G)}{Hex(colour.B)}";

    public static Color SetAlpha(this Color color, float newAlpha) => color with { A = newAlpha };

    /// <summary>
    /// A channel of .5 gives 127.5, rounds to 128 and is written 80; values beyond 0 to 1 end at 00
    /// or FF.
    /// </summary>
    static string Hex(float channel) => $"{byte.CreateSaturating(MathF.Round(channel * 255)):X2}";
}
