using System.Collections.Concurrent;
using System.Globalization;
using System.Text.Json;

namespace Brindlex.Server;

/// <summary>The packed content as the server's own rules read it: typed, as authored, and read once when first asked for.</summary>
sealed class ServerContent(string folder, IReadOnlyCollection<string>? timetables = null)
{
    sealed record TextRecord(string Reference, string Value = "");

    public const string DepotVersion = "59.0.0";

    readonly ConcurrentDictionary<(Type, string), object> kept = new();

    public string Folder => folder;

    public Programme Programme => field ??= Programme.Load(folder, timetables);

    JsonElement Document => Keep("refData.json", () => JsonElement.Parse(Bytes("refData.json")));

    Dictionary<string, string> Settings =>
        field ??= Records<TextRecord>("setting").ToDictionary(setting => setting.Reference, setting => setting.Value);

    Dictionary<string, string> Translations =>
        field ??= Records<TextRecord>("translation").ToDictionary(text => text.Reference, text => text.Value);

    /// <summary>The active records of a content type, such as "stage". The record names only the members that it needs.</summary>
    public List<T> Records<T>(string type) => Keep(type, () => Documents(type).Select(Wire.Read<T>).ToList());

    /// <summary>A JSON file by its path in the packed content, such as "data/residents.json".</summary>
    public T File<T>(string path) => Keep(path, () => Wire.Read<T>(JsonElement.Parse(Bytes(path))));

    public string? Setting(string key) => Settings.GetValueOrDefault(key);

    /// <summary>As players read it; the key itself when there is no text.</summary>
    public string Text(string key) => Translations.GetValueOrDefault(key, key);

    public long Number(string key) => long.Parse(Settings[key], CultureInfo.InvariantCulture);

    public double Fraction(string key) => double.Parse(Settings[key], CultureInfo.InvariantCulture);

    /// <summary>Something worked out from the content, such as an index of it, made once.</summary>
    public T Keep<T>(string name, Func<T> make) => (T)kept.GetOrAdd((typeof(T), name), _ => make()!);

    IEnumerable<JsonElement> Documents(string type) =>
        Document.TryGetProperty(type + DepotVersion, out var depot)
            ? depot
                .GetProperty("entities")
                .EnumerateArray()
                .Select(entity => entity.GetProperty("document"))
                .Where(IsActive)
            : [];

    static bool IsActive(JsonElement record) =>
        !record.TryGetProperty("active", out var active) || active.ValueKind != JsonValueKind.False;

    byte[] Bytes(string path) => System.IO.File.ReadAllBytes(Path.Combine(folder, path));
}
