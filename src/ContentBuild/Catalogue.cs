using System.Text.Json;
using System.Text.Json.Nodes;
using Brindlex.RefData;
using Brindlex.Services;
using Json = Brindlex.Util.Json;

namespace Brindlex.ContentBuild;

/// <summary>Checks the records, settings and texts, and joins them into the one document that the game and its server read.</summary>
static class Catalogue
{
    /// <summary>Fields that name records of another depot, also where they stand in a part of the record.</summary>
    static readonly (string Depot, string Field, string Target)[] Links =
    [
        ("achievement", "raw_reward", "reward"),
        ("collectible", "name_translation", "translation"),
        ("event_reward", "event", "event"),
        ("event_reward", "rewards_reference", "reward"),
        ("goal", "reward", "reward"),
        ("goal", "stage_requirement", "stage"),
        ("goal_placement", "goal", "goal_pro"),
        ("goal_pro", "description", "translation"),
        ("goal_pro", "name", "translation"),
        ("goal_pro", "raw_reward", "reward"),
        ("i_a_p_segment", "purchase_refs", "purchase"),
        ("in_game_quest", "reward", "reward"),
        ("invite_reward", "reward", "reward"),
        ("item", "reference", "translation"),
        ("league_tier_reward", "demotion_reward", "reward"),
        ("league_tier_reward", "promotion_reward", "reward"),
        ("league_tier_reward", "stay_at_reward", "reward"),
        ("limited_time_stage_parameter", "stage", "stage"),
        ("mastery_item", "reference", "item"),
        ("mastery_item", "stage", "stage"),
        ("offer_group", "club_members_reward", "reward"),
        ("offer_group", "old_purchase", "purchase"),
        ("offer_group", "promotion", "promotion"),
        ("offer_group", "purchase", "purchase"),
        ("offer_group", "reward", "reward"),
        ("offer_group", "translation", "translation"),
        ("pre_game_power_up", "first_introduced_achievement", "achievement"),
        ("pre_game_power_up", "free_usage_achievement", "achievement"),
        ("purchase", "bonus_reward", "reward"),
        ("purchase", "reward_reference", "reward"),
        ("reward_generator", "event", "event"),
        ("reward_generator", "raw_reward", "reward"),
        ("reward_generator_purchase", "event", "event"),
        ("reward_generator_purchase", "reward_generator", "reward_generator"),
        ("reward_group", "rewards", "reward"),
        ("rigged_in_game_quest_ftue", "in_game_quest", "in_game_quest"),
        ("set_lto", "offer_groups", "offer_group"),
        ("set_lto", "reward_groups", "reward_group"),
        ("spinner", "cost_item", "item"),
        ("spinner_prize", "reward_reference", "reward"),
        ("spinner_prize", "spinner", "spinner"),
        ("stage_leaderboard_reward", "reward_tier", "reward_tier"),
        ("tiered_achievement", "tier_one_achievement", "achievement"),
        ("tiered_achievement", "tier_two_achievement", "achievement"),
        ("tiered_achievement", "tier_three_achievement", "achievement"),
        ("tournament_bucket", "tournament", "tournament"),
        ("vip_tier_bonus", "reward_group", "reward_group"),
    ];

    public static void Pack(PackingJob job)
    {
        var depots = Depot.All.ToDictionary(depot => depot.Name, _ => new List<AuthoredRecord>());
        var files = job.Take("catalogue", "*.json").Concat(job.Take(Path.Combine("texts", "en"), "*.json"));
        foreach (var file in files)
        {
            foreach (var record in AuthoredRecord.ReadAll(job, file))
                Add(DepotOf(file), record);
        }

        var document = new JsonObject();
        foreach (var depot in Depot.All)
        {
            document[depot.Key] = new JsonObject
            {
                ["entities"] = new JsonArray([.. depots[depot.Name].Select(record => Entity(job, depot, record))]),
            };
        }

        // What the server will stamp into the document is checked with it, and does not ship in it.
        var timetables = new Timetables(job);
        foreach (var (name, record) in timetables.Read())
        {
            if (Add(name, record))
                Entity(job, Depot.All.First(depot => depot.Name == name), record);
        }
        foreach (var records in depots.Values)
            RefuseRepeats(job, records);
        RefuseDanglingLinks(job, depots);
        if (job.Failed)
            return;

        var packed = JsonSerializer.SerializeToUtf8Bytes(document, Json.Options);
        try
        {
            ReferenceDataCheck.EnsureComplete(ReferenceData.Parse(packed));
        }
        catch (DataLoadException mistake)
        {
            job.Mistake("content/catalogue", 1, mistake.Message);
        }
        job.Write("refData.json", packed);
        timetables.Write();

        bool Add(string depot, AuthoredRecord record)
        {
            if (!depots.TryGetValue(depot, out var records))
            {
                job.Mistake(record.File, record.Line, $"The game has no kind of content called \"{depot}\".");
                return false;
            }
            Bundles.FillInVersion(job, record);
            records.Add(record);
            return true;
        }
    }

    static string DepotOf(string file) =>
        Path.GetFileName(Path.GetDirectoryName(file)) switch
        {
            "settings" => "setting",
            "en" => "translation",
            _ => Path.GetFileNameWithoutExtension(file),
        };

    // The values for variants of A/B tests are written inside a record and travel beside it.
    static JsonObject Entity(PackingJob job, Depot depot, AuthoredRecord record)
    {
        var entity = new JsonObject { ["document"] = record.Fields };
        if (record.Fields["alt_values"] is { } alternatives && record.Fields.Remove("alt_values"))
            entity["alt_values"] = alternatives;

        var reader = new Utf8JsonReader(JsonSerializer.SerializeToUtf8Bytes(record.Fields));
        reader.Read();
        try
        {
            Strict.Read(depot.RecordType, ref reader);
        }
        catch (Exception mistake) when (mistake is JsonException or InvalidOperationException)
        {
            job.Mistake(record.File, record.Line, mistake.Message);
        }
        return entity;
    }

    static RecordReader Strict { get; } = new(strict: true);

    static void RefuseRepeats(PackingJob job, List<AuthoredRecord> records)
    {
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

    static void RefuseDanglingLinks(PackingJob job, Dictionary<string, List<AuthoredRecord>> depots)
    {
        var known = depots.ToDictionary(
            depot => depot.Key,
            depot => depot.Value.Select(record => record.Reference).ToHashSet()
        );
        foreach (var (depot, field, target) in Links)
        {
            foreach (var record in depots[depot])
                Require(record, field, target);
        }
        foreach (var reward in depots["reward"].Where(reward => reward.Fields["reward_model"]?.ToString() == "Item"))
            Require(reward, "reward_reference", "item");
        foreach (var timed in depots["event"])
        {
            var target = JsonNamingPolicy.SnakeCaseLower.ConvertName($"{timed.Fields["target_model"]}");
            if (known.ContainsKey(target))
                Require(timed, "target_reference", target);
            else
                job.Mistake(timed.File, timed.Line, "target_model: an event cannot run that.");
        }

        void Require(AuthoredRecord record, string field, string target)
        {
            foreach (var name in ValuesOf(field, record.Fields).Where(name => !known[target].Contains(name)))
                job.Mistake(record.File, record.Line, $"{field}: there is no {target} \"{name}\".");
        }
    }

    static IEnumerable<string> ValuesOf(string field, JsonNode? node, bool isField = false) =>
        node switch
        {
            JsonObject part => part.SelectMany(entry => ValuesOf(field, entry.Value, entry.Key == field)),
            JsonArray list => list.SelectMany(element => ValuesOf(field, element, isField)),
            JsonValue value when isField => [value.ToString()],
            _ => [],
        };
}
