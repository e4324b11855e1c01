/*
 * Gives a test class a temporary folder that stands in for both the player's data and the shipped
 * files. The constructor writes a minimal refData.json there and loads it. A derived test can
 * build another one with Document and Put, write it with Ship and read it back through
 * EditionAtNextStart. The paths, stores and log are static and shared by the whole process, so
 * Dispose has to undo what the constructor changed.
 */
using System.Text.Json.Nodes;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>An empty data folder and a few records in place of the shipped reference data, with the clock stopped.</summary>
public abstract class SmallCatalogue : IDisposable
{
    readonly Repeatable repeatable = new();
    readonly string folder = Directory.CreateTempSubdirectory("brindlex-").FullName;

    protected SmallCatalogue()
    {
        DataFolder.Path = Path.Combine(folder, "data");
        // First in the list, so that this folder comes ahead of the regular ones. The document has
        // to be written before the load below.
        Shipped.Folders.Insert(0, folder);
        Ship(Document("shipped"));
        ReferenceDataStore.Load(force: true);
        // Joined after the load, so Reports holds only what is reported from here on.
        Log.Reported += Report;
    }

    /// <summary>The names of the handled errors so far.</summary>
    protected List<string> Reports { get; } = [];

    /// <summary>A complete document whose setting "edition" tells it from others.</summary>
    protected static JsonObject Document(string edition)
    {
        // Each depot gets an empty entry first, and the calls below replace some of them with a
        // single record.
        var document = new JsonObject();
        foreach (var depot in Depot.All)
            Put(document, depot.Name, "");
        // The edition goes into the JSON as it is, so it must not contain quotes or backslashes.
        Put(document, "setting", $$"""{"reference": "edition", "value": "{{edition}}"}""");
        Put(document, "translation", """{"reference": "hello", "value": "Hello, {0}!"}""");
        Put(document, "stage", """{"reference": "first", "unlock_level": 1, "base_visible": true}""");
        Put(document, "item", """{"reference": "soft_currency"}""");
        Put(document, "level_data", """{"reference": "1"}""");
        Put(document, "vip_tier_bonus", """{"reference": "0"}""");
        Put(document, "collectible_tier", """{"reference": "0"}""");
        return document;
    }

    /// <summary>
    /// Sets the records of one depot, replacing those of an earlier call, and returns the same
    /// document so that calls can be nested. The records are JSON objects separated by commas, and
    /// an empty string gives a depot without entities.
    /// </summary>
    protected static JsonObject Put(JsonObject document, string depot, string records)
    {
        // A JSON node can have only one parent, so each record is cloned before it moves from the
        // parsed array into its wrapper.
        var entries = JsonNode
            .Parse($"[{records}]")!
            .AsArray()
            .Select(record => new JsonObject { ["document"] = record!.DeepClone() });
        document[depot + Depot.Version] = new JsonObject { ["entities"] = new JsonArray([.. entries]) };
        return document;
    }

    protected void Ship(JsonObject document) =>
        File.WriteAllText(Path.Combine(folder, "refData.json"), document.ToJsonString());

    /// <summary>The edition that the next start of the game would find.</summary>
    protected static string EditionAtNextStart()
    {
        TranslationStore.StaleLoad();
        ReferenceDataStore.Load(force: true);
        SettingStore.Load(force: true);
        return SettingStore.GetString("edition");
    }

    void Report(string name, string message, string stackTrace) => Reports.Add(name);

    public virtual void Dispose()
    {
        repeatable.Dispose();
        Log.Reported -= Report;
        Shipped.Folders.Remove(folder);
        ReferenceData.UnloadAll();
        ReferenceDataStore.Unload();
        // Files still waiting to be written are finished first, since they may belong in the
        // folder that the next line deletes.
        Engine.QueuedFiles.Flush();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
