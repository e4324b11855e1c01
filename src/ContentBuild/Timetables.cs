/*
 * Gathers the authored entries of the programme into one programme.json. Read must come before
 * Write: it fills Entries, which Write serializes, and returns sample records for checking.
 * FaultOf finds the first fault of an entry, and an entry with one is reported and left out of
 * Entries. The JSON nodes of the others are changed in place, so what Read and Sample set on them
 * is also in the written file.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Json = Brindlex.Util.Json;

namespace Brindlex.ContentBuild;

/// <summary>Checks the files of content/programme and joins them into the one that the server stamps its showings from.</summary>
sealed partial class Timetables(PackingJob job)
{
    const int CycleDays = 28;
    const string Placeholder = "{showing}";

    /// <summary>What the server reads of an entry by itself.</summary>
    sealed record Extras(Prize[]? Prizes = null);

    sealed record Prize(int Places, string Letter, Goods[] Items);

    sealed record Goods(string Reference, int Quantity);

    static readonly string[] Keys = ["name", "slots", "event", "records", "extras"];

    public List<AuthoredRecord> Entries { get; } = [];

    /// <summary>Of every entry, also of one with mistakes.</summary>
    public HashSet<string> Names { get; } = [];

    [GeneratedRegex(@"\A[a-z0-9_]+\z")]
    private static partial Regex PlainName { get; }

    /// <returns>The records of one showing of each entry, to be checked with the catalogue's.</returns>
    public List<(string Depot, AuthoredRecord Record)> Read()
    {
        List<(string, AuthoredRecord)> samples = [];
        foreach (var entry in job.Take("programme", "*.json").SelectMany(file => AuthoredRecord.ReadAll(job, file)))
        {
            if (FaultOf(entry.Fields) is var (place, fault))
            {
                job.Mistake(entry.File, entry.LineOf(place), fault);
                continue;
            }
            // The shape check gets a deep clone, so whatever it may do to the fields stays out of
            // the entry that is written.
            if (entry.Fields["extras"] is JsonObject extras)
                Shape.Check(job, entry.Part(extras) with { Fields = (JsonObject)extras.DeepClone() }, typeof(Extras));
            samples.AddRange(Sample(entry));
            // Set only after FaultOf has run: "timetable" is not among Keys, so an author who
            // writes it gets a mistake.
            entry.Fields["timetable"] = Path.GetFileNameWithoutExtension(entry.File);
            Entries.Add(entry);
        }
        return samples;
    }

    public void Write() =>
        job.Write(
            "programme.json",
            JsonSerializer.SerializeToUtf8Bytes(Entries.Select(entry => entry.Fields), Json.Options)
        );

    (JsonNode? Place, string Fault)? FaultOf(JsonObject entry)
    {
        // If all fields are known, FirstOrDefault gives a pair whose Key is null, and the pattern
        // does not match.
        if (entry.FirstOrDefault(field => !Keys.Contains(field.Key)) is { Key: { } unknown, Value: var value })
            return (value, $"There is no \"{unknown}\" in a timetable.{Hint.For(unknown, Keys)}");
        var name = $"{entry["name"]}";
        if (!PlainName.IsMatch(name))
            return (entry["name"], "An entry needs a \"name\" of small letters, digits and underscores.");
        // The name is taken before the slots are looked at, so an entry with bad slots still
        // blocks a second one of the same name.
        if (!Names.Add(name))
            return (entry["name"], $"\"{name}\" is the name of another entry.");

        if (entry["slots"] is not JsonArray { Count: > 0 } list)
            return (entry["slots"], "An entry needs \"slots\", a list of at least one.");
        var slots = list.Select(Hours).ToList();
        if (slots.IndexOf(null) is >= 0 and var wrong)
            return (
                list[wrong],
                $"A slot has a \"day\" from 1 to {CycleDays}, an \"hour\" from 0 to 23 and a number of \"hours\"."
            );
        // Each slot must end by the start of the one listed after it, so the list has to be in
        // order of time. The last is held against the first slot's start one cycle, 672 hours,
        // later. A single slot that starts at hour 0 may thus last 672 hours but not 673.
        var nextStarts = slots.Skip(1).Select(slot => slot!.Value.Start).Append(slots[0]!.Value.Start + CycleDays * 24);
        var overlaps = slots.Zip(nextStarts, (slot, next) => slot!.Value.End > next).ToList();
        return overlaps.IndexOf(true) is >= 0 and var late
            ? (list[late], "This slot must end before the next one begins.")
            : null;
    }

    /// <summary>From the start of the four weeks. Null if it is no slot.</summary>
    static (int Start, int End)? Hours(JsonNode? slot)
    {
        // Exactly three fields, all of which must be read as whole numbers, so a slot with any
        // other field is refused.
        if (
            slot is not JsonObject { Count: 3 }
            || Number("day") is not (>= 1 and <= CycleDays and var day)
            || Number("hour") is not (>= 0 and < 24 and var hour)
            || Number("hours") is not (> 0 and var hours)
        )
            return null;
        // Days count from 1 and hours from 0: day 2, hour 5 and 3 hours give 29 and 32. The end is
        // exclusive, so the next slot may start at 32.
        var start = (day - 1) * 24 + hour;
        return (start, start + hours);

        // A missing field, a text or a fraction such as 2.5 gives null, which fails each of the
        // range patterns above.
        int? Number(string field) =>
            slot[field] is JsonValue value && value.TryGetValue<int>(out var number) ? number : null;
    }

    /// <summary>
    /// This is an iterator, so its changes to the event happen only while the caller enumerates it,
    /// as AddRange in Read does to the end.
    /// </summary>
    IEnumerable<(string, AuthoredRecord)> Sample(AuthoredRecord entry)
    {
        var showing = $"{entry.Fields["name"]}_showing";
        if (entry.Fields["event"] is JsonObject timed)
        {
            // An event type that the author wrote is kept, but the reference is overwritten. Both
            // stay in the entry, where the placeholder is not filled in.
            timed.TryAdd("event_type", "Active");
            timed["reference"] = Placeholder;
            yield return ("event", Stamp(timed));
        }
        foreach (var (depot, records) in entry.Fields["records"] as JsonObject ?? [])
        {
            foreach (var record in (records as JsonArray ?? []).OfType<JsonObject>())
                yield return (depot, Stamp(record));
        }

        AuthoredRecord Stamp(JsonObject record)
        {
            var part = entry.Part(record);
            if (!part.Reference.Contains(Placeholder))
                job.Mistake(
                    part.File,
                    part.Line,
                    $"Each showing has its own copy of a record, so its \"reference\" must hold {Placeholder}."
                );
            Bundles.FillInVersion(job, part);
            // Replacing in the JSON text reaches the placeholder at any depth. For an entry
            // "gala", "{showing}_prize" becomes "gala_showing_prize". FaultOf lets only small
            // letters, digits and underscores into a name, so it cannot break the JSON. Parsing
            // gives the sample a tree of its own, and the entry keeps its placeholders.
            return part with
            {
                Fields = JsonNode.Parse(record.ToJsonString().Replace(Placeholder, showing))!.AsObject(),
            };
        }
    }
}
