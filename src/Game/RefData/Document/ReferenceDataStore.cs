using System.Text;
using System.Text.Json;

namespace Brindlex.RefData;

/// <summary>Keeps the reference data as a file in the data folder: at first the shipped copy, later what the server sent.</summary>
public static class ReferenceDataStore
{
    public const string LAST_SHIPPED_VERSION_LOADED = "last_shipped_refdata_loaded";
    public const string LAST_SHIPPED_HASH_LOADED = "last_shipped_refdata_hash_loaded";
    const string FileName = "refData.json";

    sealed class State
    {
        public ReferenceData RefData { get; set; } = new();
        public bool Loaded { get; set; }
        public bool UpdatePending { get; set; }
        public bool FittedToPlayer { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    public static string RefDataPath => DataFolder.File(FileName);
    public static bool Loaded => Held.Loaded;

    /// <summary>The file is newer than what is loaded. Until it is loaded the shipped copy never replaces it.</summary>
    public static bool UpdatePending => Held.UpdatePending;

    public static ReferenceData RefData => Held.RefData;

    /// <summary>Some record was changed in place for the current player.</summary>
    internal static bool FittedToPlayer
    {
        get => Held.FittedToPlayer;
        set => Held.FittedToPlayer = value;
    }

    public static void Load(bool force = false)
    {
        if (Loaded && !force)
            return;
        Held.RefData = ParseSaved();
        FittedToPlayer = false;
        Held.UpdatePending = false;
        Held.Loaded = true;
    }

    public static void Unload() => Held.Loaded = false;

    public static void UpdateSavedDataIfNewAppVersion()
    {
        if (!QueuedFiles.Exists(RefDataPath) || (!UpdatePending && ShippedCopyIsNewer()))
            SaveShippedCopy();
    }

    public static void SaveNewData(string json) => Save(Encoding.UTF8.GetBytes(json));

    public static string ReadSavedRefDataJson()
    {
        UpdateSavedDataIfNewAppVersion();
        return Encoding.UTF8.GetString(ReadSaved());
    }

    public static bool Delete()
    {
        if (!QueuedFiles.Exists(RefDataPath))
            return false;
        QueuedFiles.Delete(RefDataPath);
        ZPlayerPrefs.DeleteKey(LAST_SHIPPED_VERSION_LOADED);
        return true;
    }

    public static List<string> GetDepotReferences() => Depot.All.Map(depot => depot.Key);

    /// <summary>The saved document, or one depot of it. A file that cannot be used gives way to the shipped copy.</summary>
    internal static ReferenceData ParseSaved(Type? only = null)
    {
        UpdateSavedDataIfNewAppVersion();
        try
        {
            return ParseFile(only);
        }
        catch (Exception error) when (error is JsonException or DataLoadException)
        {
            Log.Warning($"The saved reference data is damaged and gives way to the shipped copy: {error.Message}");
            SaveShippedCopy();
            return ParseFile(only);
        }
    }

    static ReferenceData ParseFile(Type? only)
    {
        var data = ReferenceData.Parse(ReadSaved(), only: only);
        if (data.All(only ?? typeof(Setting)) == null)
            throw new DataLoadException("The reference data lacks its settings or texts.");
        ReferenceDataCheck.EnsureLoadable(data);
        return data;
    }

    static bool ShippedCopyIsNewer()
    {
        var order = CompareVersions(BuildSettings.Version, ZPlayerPrefs.GetString(LAST_SHIPPED_VERSION_LOADED, "0.0"));
        return order > 0
            || (order == 0 && BuildSettings.GitRevision != ZPlayerPrefs.GetString(LAST_SHIPPED_HASH_LOADED, "0"));
    }

    static int CompareVersions(string first, string second) => VersionOf(first).CompareTo(VersionOf(second));

    static Version VersionOf(string text) =>
        Version.TryParse(text.Split('-')[0], out var version) ? version : new Version(0, 0);

    static void SaveShippedCopy()
    {
        var shipped =
            Shipped.Bytes(FileName) ?? throw new DataLoadException($"{FileName} is missing from the game's content.");
        // The checksum goes first: it must never outlive the document that it describes.
        ZPlayerPrefs.DeleteKey(RefdsDownloader.CHECKSUM_KEY);
        Save(shipped);
        ZPlayerPrefs.SetString(LAST_SHIPPED_VERSION_LOADED, BuildSettings.Version);
        ZPlayerPrefs.SetString(LAST_SHIPPED_HASH_LOADED, BuildSettings.GitRevision);
    }

    static void Save(byte[] document)
    {
        QueuedFiles.Write(RefDataPath, document, onFailure: ForgetWhatWasSaved);
        Held.UpdatePending = true;
    }

    /// <summary>The old document is still there, and must not pass for the new one.</summary>
    static void ForgetWhatWasSaved()
    {
        ZPlayerPrefs.DeleteKey(RefdsDownloader.CHECKSUM_KEY);
        ZPlayerPrefs.DeleteKey(LAST_SHIPPED_VERSION_LOADED);
    }

    static byte[] ReadSaved() => QueuedFiles.Read(RefDataPath) ?? throw new DataLoadException($"{FileName} is gone.");
}
