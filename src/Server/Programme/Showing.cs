using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.Server;

/// <summary>One dated run of an entry of the programme, from <see cref="Start"/> to just before <see cref="End"/>.</summary>
/// <param name="Reference">Also its event's: "jazz_week_2027w02", with day and hour unless it starts as the week does.</param>
/// <param name="Number">Counts the entry's showings, without gaps.</param>
public sealed record Showing(TimetableEntry Entry, string Reference, long Number, DateTime Start, DateTime End)
{
    const string Placeholder = "{showing}";

    public string Name => Entry.Name;
    public string? TargetModel => (string?)Entry.Event?["target_model"];
    public string? TargetReference => (string?)Entry.Event?["target_reference"];

    /// <summary>What the entry holds under that key of its "extras", which the game is never sent.</summary>
    public T? Extra<T>(string key) =>
        Entry.Extras.GetValueOrDefault(key) is { } extra ? Read<T>(Stamp(extra)) : default;

    /// <summary>Its own copies of one kind of record, such as "purchase".</summary>
    public List<T> Records<T>(string depot) =>
        Entry.Records.GetValueOrDefault(depot)?.ConvertAll(record => Read<T>(Stamp(record))) ?? [];

    /// <summary>Its own copies of the records that hang on it, and its event, each with its kind of content.</summary>
    public IEnumerable<(string Depot, JsonNode Record)> Records()
    {
        if (Entry.Event != null)
        {
            var timed = Stamp(Entry.Event);
            timed["start"] = Start;
            // The game counts the last instant in, and must never see two showings of a kind at once.
            timed["finish"] = End.AddMilliseconds(-1);
            yield return ("event", timed);
        }
        foreach (var (depot, records) in Entry.Records)
        {
            foreach (var record in records)
                yield return (depot, Stamp(record));
        }
    }

    static T Read<T>(JsonNode node) => Wire.Read<T>(JsonSerializer.SerializeToElement(node));

    JsonNode Stamp(JsonNode template) => JsonNode.Parse(template.ToJsonString().Replace(Placeholder, Reference))!;
}
