/*
 * Ties three achievements together by reference and looks up both their definitions and the
 * player's progress on them. A definition and its progress share one reference, so each tier needs
 * only one string from the content.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>Three achievements that are completed and claimed one after the other.</summary>
public sealed class TieredAchievement : ReferenceRecord
{
    [JsonPropertyName("tier_one_achievement")]
    public string TierOneAchievementReference { get; init; } = "";

    [JsonPropertyName("tier_two_achievement")]
    public string TierTwoAchievementReference { get; init; } = "";

    [JsonPropertyName("tier_three_achievement")]
    public string TierThreeAchievementReference { get; init; } = "";

    /// <summary>Progress counts for every open tier at once, instead of being used up by the first.</summary>
    public bool Cumulative { get; init; }

    /// <summary>
    /// Keeps it out of TieredAchievementStore.AllActive, and so out of the lists by action and by
    /// state.
    /// </summary>
    public bool Disabled { get; init; }

    /// <summary>
    /// Looked up at each read instead of being kept, so the result follows the store; it can be
    /// null.
    /// </summary>
    public Achievement? TierOneAchievement => AchievementStore.Get(TierOneAchievementReference);
    public Achievement? TierTwoAchievement => AchievementStore.Get(TierTwoAchievementReference);
    public Achievement? TierThreeAchievement => AchievementStore.Get(TierThreeAchievementReference);
    /// <summary>
    /// Has three places in tier order, with null where a lookup finds nothing, so an index here
    /// means the same tier as in PlayerAchievements.
    /// </summary>
    public Achievement?[] Achievements => [TierOneAchievement, TierTwoAchievement, TierThreeAchievement];

    public PlayerAchievement? TierOnePlayerAchievement => PlayerAchievementStore.Get(TierOneAchievementReference);
    public PlayerAchievement? TierTwoPlayerAchievement => PlayerAchievementStore.Get(TierTwoAchievementReference);
    public PlayerAchievement? TierThreePlayerAchievement => PlayerAchievementStore.Get(TierThreeAchievementReference);
    public PlayerAchievement?[] PlayerAchievements =>
        [TierOnePlayerAchievement, TierTwoPlayerAchievement, TierThreePlayerAchievement];
}
