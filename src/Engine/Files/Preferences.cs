using System.Globalization;
using System.Text.Json;

namespace Brindlex.Engine;

/// <summary>Small values by key that belong to this device. A write is on disk when the call returns.</summary>
public static class Preferences
{
    static readonly Lock gate = new();
    static Dictionary<string, string>? values;
    static string? loadedFrom;

    static string Location => DataFolder.File("preferences.json");

    public static bool Has(string key) { lock (gate) return Values().ContainsKey(key); }

    public static string GetText(string key, string otherwise = "")
    {
        lock (gate) return Values().GetValueOrDefault(key, otherwise);
    }

    public static int GetInt(string key, int otherwise = 0) =>
        int.TryParse(GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        float.TryParse(GetText(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static void Set(string key, string value) => Change(all => all[key] = value);
    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));
    public static void Delete(string key) => Change(all => all.Remove(key));
    public static void DeleteAll() => Change(all => all.Clear());

    static void Change(Action<Dictionary<string, string>> change)
    {
        lock (gate)
        {
            change(Values());
            DataFolder.Write(Location, JsonSerializer.SerializeToUtf8Bytes(values));
        }
    }

    static Dictionary<string, string> Values()
    {
        if (values != null && loadedFrom == Location) return values;
        loadedFrom = Location;
        try
        {
            return values = File.Exists(Location)
                ? JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(Location)) ?? []
                : [];
        }
        catch (JsonException)
        {
            // Kept aside rather than overwritten by the next write.
            File.Move(Location, Location + ".damaged", overwrite: true);
            return values = [];
        }
    }
}
