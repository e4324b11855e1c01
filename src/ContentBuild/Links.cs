/*
 * Reports references between authored records that lead nowhere. Check first collects the
 * references of every depot into sets, then walks the table of links, and last handles rewards and
 * events, whose target depends on another field of the same record. The local function Require
 * does each comparison, drawing the values from ValuesOf. Nothing is returned: a broken link goes
 * to job.Mistake, which makes the job count as failed, and checking continues so that one run
 * tells them all.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Brindlex.RefData;

namespace Brindlex.ContentBuild;

/// <summary>Refuses records that name another one which does not exist.</summary>
static class Links
{
    /// <summary>Fields that name records of another depot, also where they stand in a part of the record.</summary>
    static readonly (string Depot, string Field, string Target)[] Fields =
    [
        ("achievement", "raw_reward", "reward"),
        ("bundle", "text", "translation"),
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
        ("purchase", "input_item_reference", "currency"),
        ("purchase", "reward_reference", "reward"),
        ("resident", "board", "item"),
        ("resident", "frame", "item"),
        ("resident", "icon", "club_item"),
        ("resident", "reward", "reward"),
        ("resident", "stamp", "item"),
        ("resident", "subjects", "collectible"),
        ("resident", "title", "item"),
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
        ("stage", "cost_currency_type", "currency"),
        ("stage", "reward_currency_type", "currency"),
        ("stage_leaderboard_reward", "reward_tier", "reward_tier"),
        ("sweepstakes", "entry_modal_description", "translation"),
        ("sweepstakes", "entry_modal_legal_text_bottom", "translation"),
        ("sweepstakes", "entry_modal_legal_text_link", "translation"),
        ("sweepstakes", "entry_modal_legal_text_top", "translation"),
        ("sweepstakes", "goals_modal_description", "translation"),
        ("sweepstakes", "info_modal_description", "translation"),
        ("sweepstakes", "info_modal_legal_text_bottom", "translation"),
        ("sweepstakes", "info_modal_legal_text_link", "translation"),
        ("sweepstakes", "info_modal_legal_text_top", "translation"),
        ("sweepstakes", "title", "translation"),
        ("tiered_achievement", "tier_one_achievement", "achievement"),
        ("tiered_achievement", "tier_two_achievement", "achievement"),
        ("tiered_achievement", "tier_three_achievement", "achievement"),
        ("timetable", "letter", "translation"),
        ("tournament_bucket", "tournament", "tournament"),
        ("vip_tier_bonus", "reward_group", "reward_group"),
    ];

    public static void Check(PackingJob job, Dictionary<string, List<AuthoredRecord>> depots)
    {
        // Built from all depots before any link is checked, so the order of depots and records
        // does not matter. The sets compare exactly, including upper and lower case.
        var known = depots.ToDictionary(
            depot => depot.Key,
            depot => depot.Value.Select(record => record.Reference).ToHashSet()
        );
        // A cost or reward currency may be any item or one of these two special names, which no
        // item has to carry. This needs the "item" depot to be present, and replaces a "currency"
        // depot if there is one.
        known["currency"] = [.. known["item"], Purchase.REAL_MONEY, Stage.UseHighestUnlockedStage];
        // Each depot in the first column must be a key of depots, if only with an empty list, or
        // the lookup throws. Keep that in mind when adding a row.
        foreach (var (depot, field, target) in Fields)
        {
            foreach (var record in depots[depot])
                Require(record, field, target);
        }
        // Only for the model "Item" is reward_reference known to name an item, so the table, which
        // has no conditions, cannot hold this link.
        foreach (var reward in depots["reward"].Where(reward => reward.Fields["reward_model"]?.ToString() == "Item"))
            Require(reward, "reward_reference", "item");
        foreach (var timed in depots["event"])
        {
            var model = timed.Fields["target_model"];
            // The model is written like a type name and depots in snake case: "SpinnerPrize"
            // becomes "spinner_prize", whose records target_reference must then name. A model that
            // matches no depot is itself the mistake, and its target_reference is not looked at.
            var target = JsonNamingPolicy.SnakeCaseLower.ConvertName($"{model}");
            if (known.ContainsKey(target))
                Require(timed, "target_reference", target);
            else
                job.Mistake(timed.File, timed.LineOf(model), $"An event cannot run the target_model \"{model}\".");
        }

        void Require(AuthoredRecord record, string field, string target)
        {
            // An absent or null field yields no values and so passes; whether it may be left out
            // is not decided here. A list yields each of its elements, and each unknown one is
            // reported by itself, at its own node.
            foreach (var value in ValuesOf(field, record.Fields).Where(value => !known[target].Contains($"{value}")))
            {
                // Words the depot for the message: "reward_group" reads as "reward group".
                var kind = target == "translation" ? "text" : target.Replace('_', ' ');
                job.Mistake(
                    record.File,
                    record.LineOf(value),
                    $"There is no {kind} called \"{value}\" ({field}).{Hint.For($"{value}", known[target])}"
                );
            }
        }
    }

    /// <summary>
    /// Searches the whole record for the field at any depth. A list hands isField on to its
    /// elements, but an object decides it anew for each entry by its key. For the field "reward",
    /// {"reward": "a", "tiers": [{"reward": ["b", "c"]}, {"name": "d"}]} yields a, b and c, but not
    /// d.
    /// </summary>
    static IEnumerable<JsonValue> ValuesOf(string field, JsonNode? node, bool isField = false) =>
        node switch
        {
            JsonObject part => part.SelectMany(entry => ValuesOf(field, entry.Value, entry.Key == field)),
            JsonArray list => list.SelectMany(element => ValuesOf(field, element, isField)),
            JsonValue value when isField => [value],
            _ => [],
        };
}
