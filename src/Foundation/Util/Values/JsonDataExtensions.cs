/*
 * Reads members of a JSON object with a fallback for those that are missing or null. The element
 * must itself be an object, since the lookup throws on other kinds.
 */
using System.Diagnostics.CodeAnalysis;
using System.Text.Json;

namespace Brindlex.Util;

/// <summary>
/// Reading of JSON objects. Whole and real numbers are different kinds: "5" is whole, "5.0" is real.
/// </summary>
public static class JsonDataExtensions
{
    public static bool ContainsKey(this JsonElement data, string key) => data.TryGetProperty(key, out _);

    /// <summary>
    /// Text, fractions and numbers too large for a long also give the default.
    /// </summary>
    public static long SafeGetNatural(this JsonElement data, string key, long defaultVal) =>
        Has(data, key, out var value) && value.ValueKind == JsonValueKind.Number && value.TryGetInt64(out var number)
            ? number
            : defaultVal;

    public static int SafeGetInt(this JsonElement data, string key, int defaultVal) =>
        unchecked((int)data.SafeGetNatural(key, defaultVal));

    /// <summary>
    /// A value that is neither text nor null makes GetString throw instead of giving the default.
    /// </summary>
    [return: NotNullIfNotNull(nameof(defaultVal))]
    public static string? SafeGetString(this JsonElement data, string key, string? defaultVal) =>
        Has(data, key, out var value) ? value.GetString()! : defaultVal;

    /// <summary>
    /// An explicit null counts as missing here, though ContainsKey reports it as present.
    /// </summary>
    static bool Has(JsonElement data, string key, out JsonElement value) =>
        data.TryGetProperty(key, out value) && value.ValueKind != JsonValueKind.Null;
}
