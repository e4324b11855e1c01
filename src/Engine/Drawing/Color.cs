/*
 * Holds a colour as plain floats that other drawing code mixes, multiplies and compares by value,
 * for instance as part of the key of a kept picture. Colours come in as numbers through the
 * implicit conversion or as text through TryParse, and go out to SkiaSharp through Skia. Nothing
 * here clamps a component.
 */
using System.Globalization;
using SkiaSharp;

namespace Brindlex.Engine;

/// <summary>A colour as four floats from 0 to 1. A plain number such as 0xFF8800 stands for an opaque one.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1),
        Black = new(0, 0, 0),
        Clear = new(0, 0, 0, 0);

    /// <summary>
    /// Has to stay below White, Black and Clear: static fields are set in the order they are
    /// written, so above them it would store zeros.
    /// </summary>
    static readonly Dictionary<string, Color> names = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = White,
        ["black"] = Black,
        ["clear"] = Clear,
        ["red"] = 0xFF0000,
        ["green"] = 0x008000,
        ["blue"] = 0x0000FF,
        ["yellow"] = 0xFFFF00,
        ["orange"] = 0xFFA500,
        ["purple"] = 0x800080,
        ["grey"] = 0x808080,
        ["gray"] = 0x808080,
        ["silver"] = 0xC0C0C0,
        ["cyan"] = 0x00FFFF,
        ["magenta"] = 0xFF00FF,
        ["lime"] = 0x00FF00,
        ["brown"] = 0xA52A2A,
        ["navy"] = 0x000080,
        ["teal"] = 0x008080,
        ["olive"] = 0x808000,
        ["maroon"] = 0x800000,
    };

    public static implicit operator Color(int rgb) =>
        new((rgb >> 16 & 255) / 255f, (rgb >> 8 & 255) / 255f, (rgb & 255) / 255f);

    /// <summary>The same colour with its opacity multiplied.</summary>
    public Color Fade(float by) => this with { A = A * by };

    /// <summary>Moved towards the grey that is as bright; 1 is that grey.</summary>
    public Color Greyed(float part)
    {
        // The weights add up to 1, so a grey keeps its value; ColorEffects.Filter uses the same
        // ones.
        var light = .299f * R + .587f * G + .114f * B;
        return Mix(this, new(light, light, light, A), part);
    }

    /// <summary>
    /// A part outside 0 to 1 overshoots the two colours.
    /// </summary>
    public static Color Mix(Color a, Color b, float part) =>
        new(a.R + (b.R - a.R) * part, a.G + (b.G - a.G) * part, a.B + (b.B - a.B) * part, a.A + (b.A - a.A) * part);

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    /// <summary>Reads a name, or # with 3, 4, 6 or 8 digits (the last ones of 4 and 8 are opacity).</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        color = White;
        if (text.Length == 0)
            return false;
        // Looks the span up without making a string, which needs a comparer that supports it, as
        // OrdinalIgnoreCase does.
        if (text[0] != '#')
            return names.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(text, out color);
        var digits = text[1..];
        if (digits.Length is not (3 or 4 or 6 or 8))
            return false;
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
            return false;
        var brief = digits.Length < 5;
        // Appends full opacity, so that both lengths end as red, green, blue, opacity: #F80
        // becomes F80F, read below as 1, 8/15, 0 and 1.
        if (digits.Length is 3 or 6)
            value = brief ? value << 4 | 15 : value << 8 | 255;
        float Part(int place) => brief ? (value >> place * 4 & 15) / 15f : (value >> place * 8 & 255) / 255f;
        color = new(Part(3), Part(2), Part(1), Part(0));
        return true;
    }

    internal SKColorF Skia => new(R, G, B, A);
}
