/*
 * Keeps values as invariant-culture text in one dictionary and parses them again on each typed
 * read, so the device's locale does not change a number. Add and Set both write through TextOf.
 * GetInt and GetFloat read through GetString, so a missing key and unparseable text both end in
 * InvalidValueException.
 */
using System.Globalization;

namespace Brindlex.App;

/// <summary>Values of several types, each kept as its text.</summary>
public sealed class PolymorphicStringDictionary
{
    readonly Dictionary<string, string> store = [];

    public PolymorphicStringDictionary() { }

    public PolymorphicStringDictionary(string[] keys, string[] values)
    {
        // The keys decide the count: too few values throw IndexOutOfRangeException, and surplus
        // ones are ignored.
        for (var i = 0; i < keys.Length; i++)
            Add(keys[i], values[i]);
    }

    /// <summary>
    /// Throws ArgumentException when the key is already there, where Set overwrites.
    /// </summary>
    public void Add(string key, object value) => store.Add(key, TextOf(value));

    public void Set(string key, object value) => store[key] = TextOf(value);

    public bool Exists(string key) => store.ContainsKey(key);

    public void Delete(string key) => store.Remove(key);

    public string GetString(string key) =>
        store.TryGetValue(key, out var text) ? text : throw new InvalidValueException($"The key '{key}' was not found");

    /// <summary>
    /// Text such as "1.5", as a float leaves it, is not an integer and throws.
    /// </summary>
    public int GetInt(string key) =>
        int.TryParse(GetString(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new InvalidValueException($"The key '{key}' was not parseable as an int");

    public float GetFloat(string key) =>
        float.TryParse(GetString(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new InvalidValueException($"The key '{key}' was not parseable as a float");

    /// <summary>
    /// Null is kept as empty text: the key then exists, but GetInt and GetFloat throw for it.
    /// </summary>
    static string TextOf(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
