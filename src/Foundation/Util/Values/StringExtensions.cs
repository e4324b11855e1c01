using System.Globalization;
using System.Text;

namespace Brindlex.Util;

public static class StringExtensions
{
    /// <summary>"JourneyCollection" gives "journey_collection". Each capital after the first character gets its own underscore.</summary>
    public static string Underscore(this string text, bool lowerCase = true)
    {
        var result = new StringBuilder(text.Length + 8);
        for (var i = 0; i < text.Length; i++)
        {
            if (i > 0 && char.IsUpper(text[i]))
                result.Append('_');
            result.Append(text[i]);
        }
        return lowerCase ? result.ToString().ToLowerInvariant() : result.ToString().ToUpperInvariant();
    }

    /// <summary>"journey_collection" gives "JourneyCollection"; a text that already is in that form stays.</summary>
    public static string Camelize(this string text)
    {
        var hasCapital = false;
        foreach (var letter in text)
            hasCapital |= char.IsUpper(letter);
        return hasCapital && text.IndexOfAny([' ', '_']) < 0
            ? text
            : text.Replace('_', ' ').Capitalize().Replace(" ", "");
    }

    /// <summary>Each word with a capital, except words written wholly in capitals, which stay.</summary>
    public static string Capitalize(this string text) => CultureInfo.InvariantCulture.TextInfo.ToTitleCase(text);

    public static bool IsEmpty(this string text) => text.Length == 0;

    public static string Color(this string text, string colour) => $"<color={colour}>{text}</color>";

    public static string Bold(this string text) => $"<b>{text}</b>";

    public static string EncodeToBase64(this string? text) =>
        string.IsNullOrEmpty(text) ? "" : Convert.ToBase64String(Encoding.UTF8.GetBytes(text));

    /// <summary>The value of that name in any letter case, or the zero value.</summary>
    public static T ParseEnum<T>(this string? text)
        where T : struct, Enum => Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : default;
}
