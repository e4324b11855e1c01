/*
 * Describes a goal that a placement's segments refer to, with its texts and reward kept as
 * references and looked up at each read. RawReward is the reward as configured, while GetReward
 * first settles a random collectible and then scales the result for the player's level. Neither
 * looks at Enabled or LevelRequirement, so those conditions are the caller's to apply.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A goal of a <see cref="GoalPlacement"/>.</summary>
public sealed class GoalPro : ReferenceRecord
{
    public enum FulfillmentType
    {
        None,
        ManualTrigger,
        FacebookSignin,
        ReachLevel,
        SendChallenge,
        SignUp,
    }

    public bool Enabled { get; init; }

    [JsonPropertyName("name")]
    public string? NameReference { get; init; }

    [JsonPropertyName("description")]
    public string? DescriptionReference { get; init; }
    public FulfillmentType Type { get; init; }
    public int ProgressRequirement { get; init; }

    [JsonPropertyName("raw_reward")]
    public string? RawRewardReference { get; init; }
    public int LevelRequirement { get; init; }

    public Translation? Name => TranslationStore.Get(NameReference);
    public Translation? Description => TranslationStore.Get(DescriptionReference);
    /// <summary>
    /// Reading this draws nothing, which suits a caller that only inspects the reward. Two
    /// GetReward calls may differ, so a caller that shows and then grants a reward should keep one
    /// result.
    /// </summary>
    public Reward? RawReward => RewardStore.Get(RawRewardReference);

    /// <summary>Scaled for the level; a random collectible is drawn anew at every call.</summary>
    public Reward? GetReward(int userLevel) =>
        RawReward is { } raw
            ? new HusScalingReward(
                RandomCollectibleRewardTransformer.TransformRandomCollectibleRewardToDeterminedReward(raw),
                userLevel
            )
            : null;
}
