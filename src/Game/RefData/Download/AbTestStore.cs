using System.Text;
using System.Text.Json;

namespace Brindlex.RefData;

/// <summary>Keeps the last assignments in a file. Saving new ones changes what is loaded only at the next load.</summary>
public static class AbTestStore
{
    sealed class State
    {
        public bool Loaded { get; set; }
        public Dictionary<string, string>? Choices { get; set; }
        public string? CreatedAt { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static string DataPath => DataFolder.File("abTestData.json");
    public static bool Loaded => Held.Loaded;

    /// <summary>The variant of each test; null before the first load.</summary>
    public static Dictionary<string, string>? Choices => Held.Choices;

    public static string? CreatedAt => Held.CreatedAt;

    /// <summary>Read anew from the file. One that cannot be read counts as none.</summary>
    public static AbTestData SerializedData => WithoutToken(ReadSavedDataJson()) ?? new AbTestData();

    public static void Load(bool force = false)
    {
        if (Loaded && !force)
            return;
        var saved = SerializedData;
        Held.Choices = saved.AbTests;
        Held.CreatedAt = saved.CreatedAt;
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    public static void SaveNewData(string? json)
    {
        if (WithoutToken(json) is { } data)
            QueuedFiles.Write(DataPath, Encoding.UTF8.GetBytes(Json.Write(data)));
    }

    public static string ReadSavedDataJson() => Encoding.UTF8.GetString(QueuedFiles.Read(DataPath) ?? []);

    public static bool Delete()
    {
        var existed = QueuedFiles.Exists(DataPath);
        QueuedFiles.Delete(DataPath);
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
