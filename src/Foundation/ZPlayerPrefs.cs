namespace Brindlex;

/// <summary>
/// Small values that belong to the device rather than to the player. In test mode nothing reaches the device:
/// writes stay in the overrides, which always win when reading.
/// </summary>
public static class ZPlayerPrefs
{
    static readonly Dictionary<string, object> nonPersistentOverrides = [];
    static bool testMode;

    /// <summary>For automated runs; leaving it forgets what they wrote.</summary>
    public static bool TestMode
    {
        get => testMode;
        set
        {
            testMode = value;
            if (!value)
                nonPersistentOverrides.Clear();
        }
    }

    public static void SetInt(string key, int value)
    {
        if (testMode)
            nonPersistentOverrides[key] = value;
        else
            Preferences.Set(key, value);
    }

    public static int GetInt(string key, int otherwise = 0) =>
        nonPersistentOverrides.TryGetValue(key, out var value) ? (int)value
        : testMode ? otherwise
        : Preferences.GetInt(key, otherwise);

    public static void SetString(string key, string value)
    {
        if (testMode)
            nonPersistentOverrides[key] = value;
        else
            Preferences.Set(key, value);
    }

    public static string GetString(string key, string otherwise = "") =>
        nonPersistentOverrides.TryGetValue(key, out var value) ? (string)value
        : testMode ? otherwise
        : Preferences.GetText(key, otherwise);

    public static bool HasKey(string key) => testMode ? nonPersistentOverrides.ContainsKey(key) : Preferences.Has(key);

    public static void DeleteKey(string key)
    {
        if (testMode)
            nonPersistentOverrides.Remove(key);
        else
            Preferences.Delete(key);
    }
}
