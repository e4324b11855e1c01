/*
 * Splits file extensions from text and turns hex colours into components from 0 to 1.
 * ColorFromHexString works out where each component starts and has ColorComponentFrom read it.
 */
using System.Globalization;

namespace Brindlex.Core;

public static class LegacyTextExtensions
{
    public static string RemoveFileExtension(this string text) => text[..^text.GetFileExtension().Length];

    /// <summary>
    /// The dot belongs to the result, as in ".png"; without a dot the result is empty and
    /// RemoveFileExtension returns the whole text.
    /// </summary>
    public static string GetFileExtension(this string text) =>
        text.LastIndexOf('.') is >= 0 and var dot ? text[dot..] : "";

    /// <summary>One digit counts twice: F is FF.</summary>
    public static float ColorComponentFrom(this string text, int start, int length)
    {
        var digits = text.Substring(start, length);
        // Characters that are not hex digits throw FormatException, also out of
        // ColorFromHexString.
        return int.Parse(
                length == 2 ? digits : digits + digits,
                NumberStyles.AllowHexSpecifier,
                CultureInfo.InvariantCulture
            ) / 255f;
    }

    /// <summary>RGB, ARGB, RRGGBB or AARRGGBB; any other length is transparent black.</summary>
    public static (float R, float G, float B, float A) ColorFromHexString(this string text)
    {
        var digits = text.Replace("#", "");
        if (digits.Length is not (3 or 4 or 6 or 8))
            return default;
        var width = digits.Length > 4 ? 2 : 1;
        // Red is found from the end, so whatever precedes it is alpha: 80FF0000 has width 2 and
        // red at 2, leaving 80 as alpha, 128/255. With six digits red is at 0 and alpha is 1.
        var red = digits.Length - 3 * width;
        float At(int start) => digits.ColorComponentFrom(start, width);
        return (At(red), At(red + width), At(red + 2 * width), red == 0 ? 1 : At(0));
    }
}
