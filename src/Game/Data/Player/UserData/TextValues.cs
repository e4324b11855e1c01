/*
 * Turns texts under keys into typed values and back, and leaves it to a subclass to say where the
 * texts live, through Find and Store. The typed reads all pass through Get, so a read can write.
 * Numbers are written and parsed in the invariant culture, so 1.5 keeps its point whatever the
 * device's language.
 */
using System.Globalization;

namespace Brindlex.Data;

/// <summary>
/// Typed reads and writes over texts under keys. A read with a default stores the default when the key is missing.
/// </summary>
abstract class TextValues
{
    /// <summary>
    /// Null has to mean a missing key, since Get takes it as the sign to store the default.
    /// </summary>
    public abstract string? Find(string key);
    public abstract void Store(string key, string text);

    public void Set(string key, object value) =>
        Store(key, Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");

    public string Get(string key, object? defaultValue)
    {
        if (Find(key) is { } text)
            return text;
        if (defaultValue == null)
            throw new InvalidValueException($"The key '{key}' was not found");
        Set(key, defaultValue);
        // Reads back what Set stored, so Store must make the text visible to Find at once.
        return Find(key)!;
    }

    public int GetInt(string key, int? defaultValue) => Get<int>(key, defaultValue, "an int");

    public long GetLong(string key, long? defaultValue) => Get<long>(key, defaultValue, "a long");

    public float GetFloat(string key, float? defaultValue) => Get<float>(key, defaultValue, "a float");

    public bool GetBool(string key, bool? defaultValue) =>
        bool.TryParse(Get(key, defaultValue), out var value) ? value : throw Unparseable(key, "a bool");

    /// <summary>
    /// A default helps only when the key is missing; a stored text that does not parse throws even
    /// if a default was given.
    /// </summary>
    T Get<T>(string key, object? defaultValue, string kind)
        where T : struct, ISpanParsable<T> =>
        T.TryParse(Get(key, defaultValue), CultureInfo.InvariantCulture, out var value)
            ? value
            : throw Unparseable(key, kind);

    static InvalidValueException Unparseable(string key, string kind) =>
        new($"The key '{key}' was not parseable as {kind}");
}
