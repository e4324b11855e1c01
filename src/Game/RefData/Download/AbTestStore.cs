using System.Text;
using System.Text.Json;

namespace Brindlex.RefData;

/// <summary>Keeps the last assignments in a file. Saving new ones changes what is loaded only at the next load.</summary>
public static class AbTestStore
{
    public static string DataPath => DataFolder.File("abTestData.json");
    public static bool Loaded { get; private set; }

    /// <summary>The variant of each test; null before the first load.</summary>
    public static Dictionary<string, string>? Choices { get; private set; }

    public static string? CreatedAt { get; private set; }

    /// <summary>Read anew from the file. One that cannot be read counts as none.</summary>
    public static AbTestData SerializedData => WithoutToken(ReadSavedDataJson()) ?? new AbTestData();

    public static void Load(bool force = false)
    {
        if (Loaded && !force)
            return;
        var saved = SerializedData;
        Choices = saved.AbTests;
        CreatedAt = saved.CreatedAt;
        Loaded = true;
    }

    public static void Unload() => Loaded = false;

    public static void SaveNewData(string? json)
    {
        if (WithoutToken(json) is { } data)
            DataFolder.Write(DataPath, Encoding.UTF8.GetBytes(Json.Write(data)));
    }

    public static string ReadSavedDataJson() => File.Exists(DataPath) ? File.ReadAllText(DataPath) : "";

    public static bool Delete()
    {
        var existed = File.Exists(DataPath);
        File.Delete(DataPath);
        return existed;
    }

    /// <summary>Null for a text that is empty, an empty object or damaged.</summary>
    internal static AbTestData? Parse(string? json)
    {
        if (json is not { Length: > 2 })
            return null;
        try
        {
            return Json.Read<AbTestData>(json);
        }
        catch (JsonException error)
        {
            Log.Warning($"The test assignments cannot be read: {error.Message}");
            return null;
        }
    }

    static AbTestData? WithoutToken(string? json)
    {
        var data = Parse(json);
        data?.Jwt = null;
        return data;
    }
}
