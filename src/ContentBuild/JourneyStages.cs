/*
 * Completes the journey's stages and derives the records that belong to them. Complete takes the
 * stages by unlock level, fills gaps in each from the one before, and passes the filled fields to
 * Belongings, which yields settings, achievements, items and texts. A derived record is dropped if
 * its depot already has that reference. The rest are gathered apart and put into the depots at the
 * end, so the caller's lists are changed in place.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using Brindlex.RefData;

namespace Brindlex.ContentBuild;

/// <summary>
/// Fills in what every stage of the journey has besides its own fields: what is as on the stage before it, the prizes of
/// its stars, the counters behind them, and some settings. Whatever the catalogue says itself comes first.
/// </summary>
static class JourneyStages
{
    /// <summary>
    /// Multiplied by a stage's base_cost: at 20000 the first gives 13 and the second 21.82.
    /// </summary>
    const decimal RewardForACoin = 0.00065m,
        TurboRewardForACoin = 0.001091m;

    /// <summary>What no other stage can lend.</summary>
    static readonly string[] Own = ["unlock_level", "base_cost", "look"];

    public static bool IsOne(AuthoredRecord stage) => stage.Fields["special"] == null;

    public static void Complete(PackingJob job, Dictionary<string, List<AuthoredRecord>> depots)
    {
        // Holds the authored references at first and grows with the derived ones, so it stops both
        // overriding and doubling.
        var known = depots.SelectMany(depot => depot.Value.Select(record => (depot.Key, record.Reference))).ToHashSet();
        var names = depots["translation"].ToLookup(text => text.Reference, text => $"{text.Fields["value"]}");
        var added = depots.ToDictionary(depot => depot.Key, _ => new List<AuthoredRecord>());
        JsonObject? former = null;

        // A stage without a level sorts first and is refused below before anything casts its
        // level.
        foreach (var stage in depots["stage"].Where(IsOne).OrderBy(stage => (int?)stage.Fields["unlock_level"]))
        {
            // Comes before the copying, which would otherwise hide the gap with the former stage's
            // value. A refused stage does not become the former one, so the next inherits from the
            // last complete stage.
            if (Own.FirstOrDefault(field => stage.Fields[field] == null) is { } missing)
            {
                job.Mistake(stage.File, stage.Line, $"The stage \"{stage.Reference}\" needs its own \"{missing}\".");
                continue;
            }
            // Must run before the former stage's fields are copied, or its multiplier would be
            // taken over. A negative cost counts as 0.
            stage.Fields.TryAdd("reward_multiplier", RewardForACoin * Math.Max(0, (int)stage.Fields["base_cost"]!));
            // TryAdd leaves fields that are present alone. The clone is needed because a JsonNode
            // can have only one parent.
            foreach (var (field, value) in former ?? [])
                stage.Fields.TryAdd(field, value?.DeepClone());
            // These fields are already filled, so a value given once is handed on through later
            // stages until one sets its own.
            former = stage.Fields;

            var name = names["stage." + stage.Reference].FirstOrDefault() ?? stage.Reference;
            foreach (var (depot, fields) in Belongings(stage.Reference, name, stage.Fields))
            {
                // A derived record carries its stage's file and line, so a fault found in it later
                // points to the stage.
                if (known.Add((depot, $"{fields["reference"]}")))
                    added[depot].Add(new(stage.File, stage.Line, fields));
            }
        }
        // Derived records go before the authored ones, in the order they were made.
        foreach (var (depot, records) in added)
            depots[depot].InsertRange(0, records);
    }

    static IEnumerable<(string Depot, JsonObject Fields)> Belongings(string stage, string name, JsonObject record)
    {
        var level = (int)record["unlock_level"]!;
        // Tiers of 10, 25 and 50 give a counter that needs 50. The field may be inherited, but the
        // first stage has to bring its own.
        var cluesOfLastStar = record["mastery_tiers"]!.AsArray().Max(clues => (int)clues!);
        yield return Setting($"stg_unlock_reward.multiplier.{stage}", 3);
        yield return Setting($"turbo_z.stg_multiplier.{stage}", TurboRewardForACoin * (int)record["base_cost"]!);
        yield return Setting($"board.board_stage_mastery_{stage}.text_color", "#FFF4E2");
        yield return Counter(AchievementType.StageCluesCorrect(stage), cluesOfLastStar);
        yield return Counter(AchievementType.StageFactSeen(stage), 1);

        foreach (var (type, called) in new[] { ("board", "nameplate"), ("title", "title"), ("frame", "frame") })
        {
            var prize = $"{type}_stage_mastery_{stage}";
            yield return (
                "item",
                new()
                {
                    ["reference"] = prize,
                    ["type"] = type,
                    ["hard_currency_value"] = 25,
                }
            );
            yield return Text(prize, $"{name} {called}");
            // Opponents wear it from the level at which the next stage opens.
            yield return Setting($"{type}.{prize}.level_requirement", level + 2);
            yield return Setting($"{type}.{prize}.weight", 1);
        }
        yield return Text($"title_stage_mastery_{stage}.title", $"Star of {name}");

        // A piece for every corner and then the keepsake: two corners make three pieces.
        string[] pieces = [.. record["look"]?["corners"]?.AsArray().Select(corner => $"{corner}") ?? [], "keepsake"];
        for (var index = 0; index < pieces.Length; index++)
        {
            // References count from 1, while the "index" field below counts from 0.
            var piece = $"{stage}_piece_{index + 1}";
            var isLast = index == pieces.Length - 1;
            yield return ("item", new() { ["reference"] = piece, ["type"] = "mastery_item" });
            // "red-kite" becomes "Red kite". An empty corner name would throw here.
            yield return Text(piece, char.ToUpperInvariant(pieces[index][0]) + pieces[index][1..].Replace('-', ' '));
            yield return (
                "mastery_item",
                new()
                {
                    ["reference"] = piece,
                    ["stage"] = stage,
                    ["index"] = index,
                    ["requirements"] = isLast ? new JsonArray(1, 1, 2) : new JsonArray(1, 2, 3),
                    ["random_weights"] = isLast ? new JsonArray(3, 2, 2) : new JsonArray(3, 3, 3),
                }
            );
        }
    }

    /// <summary>
    /// Values are stored as text, and the invariant culture keeps the decimal point the same on
    /// whatever machine builds the content.
    /// </summary>
    static (string, JsonObject) Setting(string key, IConvertible value) =>
        ("setting", new() { ["reference"] = key, ["value"] = value.ToString(CultureInfo.InvariantCulture) });

    static (string, JsonObject) Text(string key, string text) =>
        ("translation", new() { ["reference"] = key, ["value"] = text });

    /// <summary>
    /// The reference is also the action that is counted, so the two must stay equal.
    /// </summary>
    static (string, JsonObject) Counter(string reference, int required) =>
        (
            "achievement",
            new()
            {
                ["reference"] = reference,
                ["action_required"] = reference,
                ["progress_required"] = required,
            }
        );
}
