/*
 * Lists the text keys that belong to one record of a depot, by filling the templates of a table
 * with the record's own fields. Of picks the rows whose depot matches and whose condition holds,
 * then replaces each word in braces. Rows add up instead of excluding each other, so one record
 * can draw keys from several, in the order of the table.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Brindlex.Util;

namespace Brindlex.ContentBuild;

/// <summary>The texts that the game names after a record. The words in braces are fields of it.</summary>
static partial class TextsOfRecords
{
    /// <summary>
    /// Conditions read fields through interpolation, so the number 24 and the text "24" are equal,
    /// and an absent field fails the comparison instead of throwing. A goal with duration 24 gets
    /// the daily pair, one with 168 the weekly pair, and any other duration neither.
    /// </summary>
    static readonly (string Depot, Func<JsonObject, bool>? OnlyIf, string[] Texts)[] All =
    [
        ("club_item", null, ["clubs.items.{item_type}.description"]),
        ("club_item", item => $"{item["item_type"]}" == "icon", ["clubs.items.{reference}"]),
        ("club_item", item => $"{item["item_type"]}" != "icon", ["clubs.items.{item_type}"]),
        ("club_item", item => $"{item["item_type"]}".EndsWith("_boost"), ["clubs.info.{item_type}"]),
        ("club_item", item => $"{item["item_type"]}".EndsWith("_perk"), ["mailbox.club_perk_body.{item_type}"]),
        ("collectible", null, ["subject.{reference}", "collectible.{reference}"]),
        ("goal", goal => $"{goal["duration"]}" == "24", ["goal_title.daily.{type}", "goal_description.daily.{type}"]),
        (
            "goal",
            goal => $"{goal["duration"]}" == "168",
            ["goal_title.weekly.{type}", "goal_description.weekly.{type}"]
        ),
        ("item", null, ["{reference}", "item_type.{type}"]),
        ("item", IsTitle, ["{reference}.title"]),
        ("item", item => IsTitle(item) && !IsOfStage(item), ["{reference}.description"]),
        ("item", item => IsDecoration(item) && !IsOfStage(item), ["item.{reference}.description"]),
        ("journey_collection", null, ["journey_collection.{reference}", "journey_collection.{reference}.point_name"]),
        (
            "journey_collection",
            collection => $"{collection["collection_type"]}" == "RewardGenerator",
            [
                .. new[]
                {
                    "ornament_name",
                    "info_title",
                    "generated_rewards_modal_title",
                    "open_rewards",
                    "reward_generator_info",
                    "reward_holder_info",
                    "reward_info",
                    "purchasing_info",
                    "waiting_for_reward",
                    "waiting_for_reward_description",
                    "no_generators_collected",
                    "reward_slot_locked",
                    "reward_already_claimed",
                }.Select(text => "journey_collection.{reference}." + text),
                "local_notification.{reference}_generator_slots_full",
            ]
        ),
        ("league_tier_reward", null, ["league.tier_{reference}"]),
        (
            "pre_game_power_up",
            null,
            [
                "pre_game_power_up_{reference}",
                "pre_game_power_up_{reference}.description",
                "ftue.pre_game_{reference}.message",
            ]
        ),
        ("purchase", null, ["purchase.{reference}"]),
        (
            "reward",
            reward => $"{reward["reward_model"]}" == "SponsoredMessage",
            ["mailbox.{reference}_title", "mailbox.{reference}_body"]
        ),
        ("rewarded_ad", null, ["rewarded_ads_{reference}.button_text"]),
        ("stage", null, ["stage.{reference}"]),
        ("stage", stage => stage["special"] == null, ["stage.fact.{reference}"]),
        (
            "tiered_achievement",
            null,
            ["tiered_achievement.title.{reference}", "tiered_achievement.description.{reference}"]
        ),
        ("tournament", null, ["{reference}.name"]),
    ];

    /// <summary>
    /// Group 1 is the field name without its braces, by which Of looks it up in the record.
    /// </summary>
    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Field { get; }

    /// <summary>
    /// A row without a condition passes because null != false holds. For a league_tier_reward whose
    /// reference is 3, "league.tier_{reference}" becomes "league.tier_3". A field that the record
    /// lacks does not throw, so a misspelt name in braces only shows in the resulting key. The
    /// result is lazy: the record is read when the caller enumerates.
    /// </summary>
    public static IEnumerable<string> Of(string depot, JsonObject record) =>
        All.Where(each => each.Depot == depot && each.OnlyIf?.Invoke(record) != false)
            .SelectMany(each => each.Texts)
            .Select(text => Field.Replace(text, field => $"{record[field.Groups[1].Value]}".Underscore()));

    /// <summary>
    /// Goes by the reference, not the type. Such items lose both description keys, but a title
    /// among them keeps its ".title" key.
    /// </summary>
    static bool IsOfStage(JsonObject item) => $"{item["reference"]}".Contains("_stage_mastery_");

    static bool IsTitle(JsonObject item) => $"{item["type"]}" is "title" or "limited_time_title";

    /// <summary>
    /// Titles count as decorations, so a title outside the stage masteries gets both
    /// "{reference}.description" and "item.{reference}.description", while a board gets only the
    /// second.
    /// </summary>
    static bool IsDecoration(JsonObject item) => IsTitle(item) || $"{item["type"]}" is "board" or "frame" or "stamp";
}
