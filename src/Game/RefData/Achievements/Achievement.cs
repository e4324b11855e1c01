using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A counter with a target. The player's progress is a <see cref="PlayerAchievement"/> of the same reference.</summary>
public sealed class Achievement : ReferenceRecord
{
    public string ActionRequired { get; init; } = "";

    [JsonPropertyName("raw_reward")]
    public string? RawRewardReference { get; init; }
    public int ProgressRequired { get; init; }

    /// <summary>A threshold whose meaning depends on the action, such as the length of a streak.</summary>
    public int Value { get; init; }

    public Reward? RawReward => RewardStore.Get(RawRewardReference);
    public AchievementRewardOutput? AchievementRewardOutput => RawReward is { } reward ? new(reward) : null;

    public void GrantReward() => AchievementRewardOutput?.Grant(1, Vesker.User);

    public AchievementRewardOutput? GetSpecificRewardByItemType(string itemType) =>
        AchievementRewardOutput is { } output && ItemStore.Get(output.RewardReference)?.Type == itemType
            ? output
            : null;
}
