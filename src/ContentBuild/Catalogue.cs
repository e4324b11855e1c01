/*
 * Gathers the records from the catalogue and the English texts, checks them and writes them as
 * refData.json. Pack works in stages: it reads and checks the shape of each record, then compares
 * records with each other, then serializes. A stage that found mistakes ends the work before the
 * next, which relies on whole data. Two sets of lists matter: depots holds all that is checked,
 * shipped only what goes into the document.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Brindlex.RefData;
using Json = Brindlex.Util.Json;

namespace Brindlex.ContentBuild;

/// <summary>Checks the records, settings and texts, and joins them into the one document that the game and its server read.</summary>
static class Catalogue
{
    /// <summary>
    /// Bundles.Pack must have run before this, as the versions are filled in from its store. The
    /// strings from the code are waited for only when the settings are checked.
    /// </summary>
    public static void Pack(PackingJob job, List<AuthoredRecord> bundles, Timetables timetables, Task<CodeStrings> code)
    {
        // Each depot gets a list, even if no file fills it, so later lookups by a known name
        // succeed.
        var depots = Depot.All.ToDictionary(depot => depot.Name, _ => new List<AuthoredRecord>());
        var files = job.Take("catalogue", "*.json").Concat(job.Take(Path.Combine("texts", "en"), "*.json"));
        foreach (var file in files)
        {
            foreach (var record in AuthoredRecord.ReadAll(job, file))
            {
                // Comes before the shape check, which so sees the version as part of the record.
                Bundles.FillInVersion(job, record);
                Add(DepotOf(file), record);
            }
        }
        var stamped = timetables.Read();
        var residents = ResidentCheck.Read(job);
        foreach (var (depot, record) in stamped)
            Examine(depot, record);
        // To compare half a catalogue would bring mistakes that nobody made.
        if (job.HasTold("catalogue") || job.HasTold("texts"))
            return;

        JourneyStages.Complete(job, depots);
        // Copies the lists but not the records. What is added to depots from here on is not
        // shipped, while a change to a record's fields would be.
        var shipped = depots.ToDictionary(depot => depot.Key, depot => depot.Value.ToList());
        // What the server will stamp into the document is checked with it, and does not ship in it.
        foreach (var (depot, record) in job.HasTold("programme") ? [] : stamped)
            depots[depot].Add(record);
        // Runs after the stamped records have joined, so a clash between one of them and a shipped
        // record is found too.
        foreach (var records in depots.Values)
            RefuseRepeats(job, records);
        // A separate dictionary keeps these three kinds away from the checks that take only
        // depots.
        var all = new Dictionary<string, List<AuthoredRecord>>(depots)
        {
            ["bundle"] = bundles,
            ["timetable"] = timetables.Entries,
            ["resident"] = residents,
        };
        Links.Check(job, all);
        CatalogueRules.Check(job, depots);
        SettingCheck.Check(job, code.Result, shipped["setting"]);
        TextCheck.Check(job, code.Result, shipped, all);
        if (job.Failed)
            return;

        var document = new JsonObject();
        foreach (var depot in Depot.All)
        {
            document[depot.Key] = new JsonObject
            {
                ["entities"] = new JsonArray([.. shipped[depot.Name].Select(Entity)]),
            };
        }
        var packed = JsonSerializer.SerializeToUtf8Bytes(document, Json.Options);
        try
        {
            // Reads back the very bytes that are to be written, so the check covers the serialized
            // form as well.
            ReferenceDataCheck.EnsureComplete(ReferenceData.Parse(packed));
        }
        catch (DataLoadException mistake)
        {
            job.Mistake("content/catalogue", 1, mistake.Message);
        }
        job.Write("refData.json", packed);
        timetables.Write();

        void Add(string depot, AuthoredRecord record)
        {
            // A record of an unknown kind or a wrong shape is reported and left out, so the lookup
            // below only meets known names.
            if (Examine(depot, record))
                depots[depot].Add(record);
        }

        bool Examine(string name, AuthoredRecord record)
        {
            if (Depot.All.FirstOrDefault(depot => depot.Name == name) is { } depot)
                return Shape.Check(job, record, depot.RecordType);
            job.Mistake(
                record.File,
                record.Line,
                $"The game has no kind of content called \"{name}\".{Hint.For(name, depots.Keys)}"
            );
            return false;
        }
    }

    /// <summary>
    /// The folder decides for settings and English texts, whatever their files are called.
    /// Elsewhere the file's name is the depot: gift.json holds records of "gift".
    /// </summary>
    static string DepotOf(string file) =>
        Path.GetFileName(Path.GetDirectoryName(file)) switch
        {
            "settings" => "setting",
            "en" => "translation",
            _ => Path.GetFileNameWithoutExtension(file),
        };

    static JsonObject Entity(AuthoredRecord record)
    {
        // A JSON node can have only one parent, so this works once per record. It also changes the
        // paths by which LineOf finds a value, so mistakes inside a record must be located before.
        var entity = new JsonObject { ["document"] = record.Fields };
        if (record.Alternatives != null)
            entity["alt_values"] = record.Alternatives;
        return entity;
    }

    static void RefuseRepeats(PackingJob job, List<AuthoredRecord> records)
    {
        // The first of a group stands and each later one is reported, so three alike make two
        // mistakes. Records without a reference fall into one group as well.
        foreach (var same in records.GroupBy(record => record.Reference))
        {
            foreach (var repeat in same.Skip(1))
                job.Mistake(
                    repeat.File,
                    repeat.Line,
                    $"\"{same.Key}\" already stands in {job.Relative(same.First().File)}({same.First().Line})."
                );
        }
    }
}
