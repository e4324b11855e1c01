/*
 * Builds the reference data for one set of variants and showings, and picks each account's variant
 * of each test. The text of refData.json is read once, on first use, and the criteria come from
 * the alt_values in it. For drops every criterion whose value the file doesn't list, then looks
 * for a finished edition under the remaining ones and the showings' references. Make builds a
 * missing edition from a fresh parse.
 */
using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;

namespace Brindlex.Server;

/// <summary>The packed reference data, with the values of A/B-test variants still beside the records.</summary>
sealed class Catalogue(string contentFolder)
{
    public sealed record Edition(string Json, string Checksum);

    const string Control = "control";
    const int EditionsKept = 8;

    /// <summary>Criteria that every game sends besides its variants.</summary>
    static readonly string[] notTests = ["version", "platform"];

    readonly Lazy<string> text = new(() => File.ReadAllText(Path.Combine(contentFolder, "refData.json")));
    readonly ConcurrentDictionary<string, Edition> editions = new();

    /// <summary>The values of each that change something.</summary>
    Dictionary<string, List<string>> Criteria => field ??= FindCriteria();

    /// <summary>An account stays in its variant of each test for good.</summary>
    public Dictionary<string, string> Assignments(long account) =>
        Criteria
            .ExceptBy(notTests, test => test.Key)
            .ToDictionary(
                test => test.Key,
                test =>
                    test.Value[SHA256.HashData(Encoding.UTF8.GetBytes($"{test.Key}/{account}"))[0] % test.Value.Count]
            );

    public Edition For(Func<string, string?> variantOf, List<Showing> showings)
    {
        var chosen = Criteria
            .Where(test => test.Value.Contains(variantOf(test.Key) ?? ""))
            .Select(test => (Test: test.Key, Variant: variantOf(test.Key)!))
            .ToList();
        if (editions.Count > EditionsKept)
            editions.Clear();
        // Whatever else comes to influence Make must enter this key too, or callers would share an
        // edition that is wrong for some of them.
        var key = string.Join(';', chosen) + string.Join(';', showings.Select(showing => showing.Reference));
        return editions.GetOrAdd(key, _ => Make(chosen, showings));
    }

    Edition Make(List<(string Test, string Variant)> chosen, List<Showing> showings)
    {
        // The loop edits the tree in place, so each edition needs its own.
        var document = Parse();
        foreach (var (_, depot) in document)
        {
            foreach (var entity in Entities(depot))
            {
                var record = entity["document"]!.AsObject();
                foreach (
                    var alternative in Alternatives(entity)
                        .Where(alternative => chosen.Contains(Arguments(alternative)))
                )
                {
                    var attribute = (string)alternative["attribute"]!;
                    // An attribute that the record lacks is not added, and the last of several
                    // matches wins. The clone is needed because a JsonNode can have only one
                    // parent.
                    if (record.ContainsKey(attribute))
                        record[attribute] = alternative["value"]?.DeepClone();
                }
                entity.Remove("alt_values");
                // Read after the alternatives are applied, so a variant can switch a record on or
                // off. A record without this member stays.
                if ((bool?)record["active"] == false)
                    depot!["entities"]!.AsArray().Remove(entity);
                record.Remove("active");
            }
        }
        // These come after the loop, so neither alternatives nor "active" apply to them. Their
        // depot must already be in the file.
        foreach (var (depot, record) in showings.SelectMany(showing => showing.Records()))
            document[depot + ServerContent.DepotVersion]!["entities"]!
                .AsArray()
                .Add(new JsonObject { ["document"] = record });
        var json = document.ToJsonString();
        return new(json, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(json))));
    }

    /// <summary>
    /// Control comes first, then the variants in file order: "a" and "b" give [control, a, b], and
    /// a hash byte of 200 picks index 200 % 3 = 2, "b". Changing a list's length or order therefore
    /// moves accounts to other variants.
    /// </summary>
    Dictionary<string, List<string>> FindCriteria() =>
        Parse()
            .SelectMany(depot => Entities(depot.Value))
            .SelectMany(Alternatives)
            .Select(Arguments)
            .Where(arguments => arguments.Test != "")
            .GroupBy(arguments => arguments.Test, arguments => arguments.Variant)
            .ToDictionary(test => test.Key, test => test.Prepend(Control).Distinct().ToList());

    JsonObject Parse() => JsonNode.Parse(text.Value)!.AsObject();

    /// <summary>
    /// The list is a copy, so Make can remove entities from the array while looping.
    /// </summary>
    static List<JsonObject> Entities(JsonNode? depot) => [.. depot?["entities"]?.AsArray().OfType<JsonObject>() ?? []];

    static IEnumerable<JsonObject> Alternatives(JsonObject entity) =>
        entity["alt_values"]?.AsArray().OfType<JsonObject>() ?? [];

    /// <summary>
    /// "shop, b" gives ("shop", "b"). Anything but two parts gives the blank pair, which
    /// FindCriteria drops and so is never chosen.
    /// </summary>
    static (string Test, string Variant) Arguments(JsonObject alternative) =>
        ((string?)alternative["args"])?.Split(',') is [var test, var variant] ? (test, variant.Trim()) : ("", "");
}
