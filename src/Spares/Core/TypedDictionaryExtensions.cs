/*
 * Reads typed values out of loosely typed dictionaries. IsKeyValid guards the reads: a null
 * dictionary, a missing key and a null value all count as absent. AsString then makes invariant
 * text of the value, which the number and flag reads parse, so the number 5 and the text "5" read
 * alike. AsList and AsDictionary cast the value itself, matching the collections that
 * JSONHelper.Parse builds.
 */
using System.Globalization;

namespace Brindlex.Core;

/// <summary>Typed reads from parsed JSON, by way of each value's text. The fallback is for missing keys only.</summary>
public static class TypedDictionaryExtensions
{
    public static bool ContainsKeyAndValueNotNull<TKey, T>(this IDictionary<TKey, T>? dictionary, TKey key) =>
        dictionary != null && dictionary.TryGetValue(key, out var value) && value != null;

    public static bool IsKeyValid<T>(this IDictionary<string, T>? dictionary, string key)
    {
        if (dictionary == null)
            Log.Warning("Warning null dictionary when looking up key: " + key);
        return dictionary.ContainsKeyAndValueNotNull(key);
    }

    public static string? AsString<T>(this IDictionary<string, T>? dictionary, string key, string? fallback = null) =>
        dictionary.IsKeyValid(key) ? Convert.ToString(dictionary![key], CultureInfo.InvariantCulture) : fallback;

    /// <summary>
    /// Parsing as long first lets large values be clamped: 3000000000 gives 2147483647. Text that
    /// is present but no whole number, such as "1.5", gives 0 and a warning, not the fallback.
    /// </summary>
    public static int AsInt<T>(this IDictionary<string, T>? dictionary, string key, int fallback = 0) =>
        dictionary.AsString(key) is { } text
            ? (int)Math.Clamp(Parsed<long>(text, key) ?? 0, int.MinValue, int.MaxValue)
            : fallback;

    /// <summary>
    /// Present but unreadable text gives null even if a fallback was passed. There is no clamping
    /// here, so 3000000000 gives null too.
    /// </summary>
    public static int? AsNullableInt<T>(this IDictionary<string, T>? dictionary, string key, int? fallback = null) =>
        dictionary.AsString(key) is { } text ? Parsed<int>(text, key) : fallback;

    /// <summary>
    /// The words true and false are tried first, in any letter case; after that only the number 1
    /// is true. "yes" becomes 0 in AsInt and so reads as false, with a warning.
    /// </summary>
    public static bool AsBool<T>(this IDictionary<string, T>? dictionary, string key, bool fallback = false) =>
        dictionary.AsString(key) is not { } text ? fallback
        : bool.TryParse(text, out var flag) ? flag
        : dictionary.AsInt(key, -1) == 1;

    /// <summary>
    /// Unlike the integer reads, this throws FormatException for text that is not a number.
    /// </summary>
    public static float AsFloat<T>(this IDictionary<string, T>? dictionary, string key, float fallback = 0) =>
        dictionary.AsString(key) is { } text ? float.Parse(text, CultureInfo.InvariantCulture) : fallback;

    /// <summary>
    /// An absent key gives a new empty list, but a value of another type gives null, so callers
    /// have to allow for both. AsDictionary does likewise.
    /// </summary>
    public static List<object?>? AsList<T>(this IDictionary<string, T>? dictionary, string key) =>
        dictionary.IsKeyValid(key) ? dictionary![key] as List<object?> : [];

    public static Dictionary<string, object?>? AsDictionary<T>(this IDictionary<string, T>? dictionary, string key) =>
        dictionary.IsKeyValid(key) ? dictionary![key] as Dictionary<string, object?> : [];

    static T? Parsed<T>(string text, string key)
        where T : struct, IParsable<T>
    {
        if (T.TryParse(text, CultureInfo.InvariantCulture, out var number))
            return number;
        Log.Warning("Error parsing data: " + key);
        return null;
    }
}
