/*
 * Keeps a dictionary of strings in memory, backed by a JSON file in the data folder. Getters load
 * it on first use through Values, and numbers are stored as culture-independent text. Changes go
 * through Change, which edits the dictionary and queues the whole file anew, so callers never wait
 * for the disk. One lock guards the dictionary and the fields that describe its loading.
 */
using System.Globalization;
using System.Text.Json;

namespace Brindlex.Engine;

/// <summary>Small values by key that belong to this device. They reach the disk by <see cref="QueuedFiles"/>.</summary>
public static class Preferences
{
    static readonly Lock gate = new();
    static Dictionary<string, string>? values;
    static string? loadedFrom;
    /// <summary>
    /// The bytes as loaded, held only until the first change has queued them as the earlier copy;
    /// null after that, or when nothing readable was loaded.
    /// </summary>
    static byte[]? unchanged;

    static string Location => DataFolder.File("preferences.json");

    /// <summary>The values with which the last run began, for when the file is damaged.</summary>
    static string Earlier => Location + ".old";

    public static bool Has(string key)
    {
        lock (gate)
            return Values().ContainsKey(key);
    }

    public static string GetText(string key, string otherwise = "")
    {
        lock (gate)
            return Values().GetValueOrDefault(key, otherwise);
    }

    /// <summary>
    /// A missing key reads as empty text, which does not parse, so it gives the fallback just as
    /// "12.5" or an overflowing number does.
    /// </summary>
    public static int GetInt(string key, int otherwise = 0) =>
        int.TryParse(GetText(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value)
            ? value
            : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        float.TryParse(GetText(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value)
            ? value
            : otherwise;

    public static void Set(string key, string value)
    {
        // Has is needed because a missing key also reads as "", and storing "" under a new key
        // would otherwise be skipped.
        if (!Has(key) || GetText(key) != value)
            Change(all => all[key] = value);
    }

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static void Delete(string key)
    {
        if (Has(key))
            Change(all => all.Remove(key));
    }

    public static void DeleteAll()
    {
        Change(all => all.Clear());
        // Must follow Change, which may itself queue a write of the earlier copy.
        QueuedFiles.Delete(Earlier);
    }

    static void Change(Action<Dictionary<string, string>> change)
    {
        lock (gate)
        {
            // Runs first because Values may load the file here and so set the bytes checked next.
            change(Values());
            if (unchanged != null)
                QueuedFiles.Write(Earlier, unchanged);
            unchanged = null;
            QueuedFiles.Write(Location, Write(Values()));
        }
    }

    static Dictionary<string, string> Values()
    {
        // Callers hold the lock. A changed data folder gives another location, and the values are
        // then loaded afresh from there.
        if (values != null && loadedFrom == Location)
            return values;
        loadedFrom = Location;
        unchanged = null;
        if (QueuedFiles.Read(Location) is not { } json)
            return values = [];
        values = TryRead(json);
        if (values != null)
        {
            unchanged = json;
            return values;
        }
        // Kept aside rather than overwritten by the next write.
        File.Move(Location, Location + ".damaged", overwrite: true);
        return values = QueuedFiles.Read(Earlier) is { } earlier ? TryRead(earlier) ?? [] : [];
    }

    static Dictionary<string, string>? TryRead(byte[] json)
    {
        // Text that is not JSON throws JsonException; a root that is no object, or a value such as
        // 5 that is no string, throws InvalidOperationException.
        try
        {
            return Read(json);
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    // By hand, because this is the first JSON of a start and the serializer takes some 30 ms to get ready.
    static Dictionary<string, string> Read(byte[] json)
    {
        using var document = JsonDocument.Parse(json);
        var all = new Dictionary<string, string>();
        foreach (var entry in document.RootElement.EnumerateObject())
            all[entry.Name] = entry.Value.GetString() ?? "";
        return all;
    }

    static byte[] Write(Dictionary<string, string> all)
    {
        using var bytes = new MemoryStream();
        // The writer buffers, so it must be disposed before the bytes are taken.
        using (var writer = new Utf8JsonWriter(bytes))
        {
            writer.WriteStartObject();
            foreach (var (key, value) in all)
                writer.WriteString(key, value);
            writer.WriteEndObject();
        }
        return bytes.ToArray();
    }
}
