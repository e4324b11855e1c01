using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A small task for one match, which the player knows as a mini challenge.</summary>
public sealed class InGameQuest : ReferenceRecord
{
    public enum InGameQuestType
    {
        None,
        CorrectClues,
        TargetScore,
        CollectGems,
        DailyDouble,
        UseSpecificPowerup,
        UsePowerups,
        AnswerSubjectClues,
        CorrectClueStreak,
        MaxFinalBrindlexWager,
        MaxDailyDoubleWager,
    }

    public const string DESCRIPTION_KEY = "mini_challenge.{0}.description";

    public InGameQuestType QuestType { get; init; }

    /// <summary>With 0 the quest is never drawn, but a scripted match may still name it.</summary>
    public float Weight { get; init; }

    /// <summary>A count for most kinds; a factor of the stage's collectibles or average score for those that grow with it.</summary>
    public float ProgressRequired { get; init; }

    [JsonPropertyName("reward")]
    public string? RewardReference { get; init; }

    public Reward? Reward => RewardStore.Get(RewardReference);
    public string DescriptionTranslationKey => string.Format(DESCRIPTION_KEY, QuestType.ToString().Underscore());

    /// <summary>The reward to grant: a random collectible is drawn anew at every call.</summary>
    public InGameQuestOutput? GetRewardOutput(int userLevel) =>
        Scaled(
            RandomCollectibleRewardTransformer.TransformRandomCollectibleRewardToDeterminedReward(Reward),
            userLevel
        );

    /// <summary>The reward to show: a random collectible stays undrawn.</summary>
    public InGameQuestOutput? GetUngrantableDecorativeReward(int userLevel) => Scaled(Reward, userLevel);

    public string GetQuestIconSpriteKey() =>
        QuestType switch
        {
            InGameQuestType.TargetScore when Feature.Enabled(Feature.ZDInsteadOfPoints) => Item.SOFT_CURRENCY,
            InGameQuestType.CollectGems => "collectible",
            _ => "",
        };

    static InGameQuestOutput? Scaled(Reward? reward, int userLevel) =>
        reward == null ? null : new InGameQuestOutput(reward, userLevel);
}
