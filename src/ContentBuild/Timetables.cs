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

    static readonly string[] Keys = ["name", "slots", "event", "records", "extras"];

    readonly List<AuthoredRecord> entries = [];

    [GeneratedRegex(@"\A[a-z0-9_]+\z")]
    private static partial Regex PlainName { get; }

    /// <returns>The records of one showing of each entry, to be checked with the catalogue's.</returns>
    public List<(string Depot, AuthoredRecord Record)> Read()
    {
        List<(string, AuthoredRecord)> samples = [];
        foreach (var entry in job.Take("programme", "*.json").SelectMany(file => AuthoredRecord.ReadAll(job, file)))
        {
            try
            {
                Check(entry.Fields);
                samples.AddRange(Sample(entry));
                entry.Fields["timetable"] = Path.GetFileNameWithoutExtension(entry.File);
                entries.Add(entry);
            }
            catch (Exception mistake) when (mistake is FormatException or InvalidOperationException)
            {
                job.Mistake(entry.File, entry.Line, mistake.Message);
            }
        }
        return samples;
    }

    public void Write() =>
        job.Write(
            "programme.json",
            JsonSerializer.SerializeToUtf8Bytes(entries.Select(entry => entry.Fields), Json.Options)
        );

    void Check(JsonObject entry)
    {
        if (entry.Select(field => field.Key).Except(Keys).FirstOrDefault() is { } unknown)
            throw new FormatException($"A timetable's entry has no field '{unknown}'.");
        var name = (string?)entry["name"] ?? "";
        if (!PlainName.IsMatch(name) || entries.Exists(other => (string?)other.Fields["name"] == name))
            throw new FormatException(
                $"\"{name}\" is taken, or is not a name of small letters, digits and underscores."
            );

        var slots = entry["slots"]?.AsArray().Select(Hours).ToList() ?? [];
        if (slots.Count == 0)
            throw new FormatException("An entry needs at least one slot.");
        var nextStarts = slots.Skip(1).Select(slot => slot.Start).Append(slots[0].Start + CycleDays * 24);
        if (slots.Zip(nextStarts, (slot, next) => slot.End > next).Contains(true))
            throw new FormatException("Slots stand in the order of time, and each ends before the next begins.");
    }

    static (int Start, int End) Hours(JsonNode? slot)
    {
        var day = (int?)slot?["day"];
        var hour = (int?)slot?["hour"];
        var hours = (int?)slot?["hours"];
        if (
            day is not (>= 1 and <= CycleDays)
            || hour is not (>= 0 and < 24)
            || hours is not > 0
            || slot!.AsObject().Count != 3
        )
            throw new FormatException(
                $"A slot is a day from 1 to {CycleDays}, an hour from 0 to 23 and a number of hours."
            );
        var start = (day.Value - 1) * 24 + hour.Value;
        return (start, start + hours.Value);
    }

    IEnumerable<(string, AuthoredRecord)> Sample(AuthoredRecord entry)
    {
        var showing = $"{entry.Fields["name"]}_showing";
        if (entry.Fields["event"]?.AsObject() is { } timed)
        {
            timed.TryAdd("event_type", "Active");
            timed["reference"] = Placeholder;
            yield return ("event", Stamp(timed));
        }
        foreach (var (depot, records) in entry.Fields["records"]?.AsObject() ?? [])
        {
            foreach (var record in records?.AsArray() ?? [])
                yield return (depot, Stamp(record?.AsObject() ?? []));
        }

        AuthoredRecord Stamp(JsonObject record)
        {
            if (record["reference"]?.ToString().Contains(Placeholder) != true)
                throw new FormatException(
                    $"Each showing has its own copy of a record, so its reference must hold {Placeholder}."
                );
            Bundles.FillInVersion(job, entry with { Fields = record });
            return entry with
            {
                Fields = JsonNode.Parse(record.ToJsonString().Replace(Placeholder, showing))!.AsObject(),
            };
        }
    }
}
