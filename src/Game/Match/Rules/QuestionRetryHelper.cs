/*
 * Decides whether a retry is open at a user level, what it costs and whether it is free. The two
 * factories fix the settings prefix, the feature and the achievement for their kind of clue. A
 * retry is free through a rewarded grant held in this object or through a first-time offer tracked
 * as a player achievement, and ConsumeFreeRetry uses up one of the two.
 */
namespace Brindlex.Match;

/// <summary>Who may retry a wrong answer to a wagered clue, and at what price.</summary>
public sealed class QuestionRetryHelper
{
    readonly int levelRequirement;
    readonly string achievement;
    readonly bool freeRetryEnabled;
    readonly GameCost cost;
    bool rewardedRetryEarned;

    QuestionRetryHelper(string clue, string freeRetryFeature, string freeRetryAchievement)
    {
        // Read once, so a helper keeps its terms for life. For "daily_double" the key is
        // "daily_double_retry.level_requirement".
        levelRequirement = SettingStore.GetInt($"{clue}_retry.level_requirement");
        cost = new GameCost(
            SettingStore.GetInt($"{clue}_retry.cost"),
            SettingStore.GetString($"{clue}_retry.currency_type")
        );
        freeRetryEnabled = Feature.Enabled(freeRetryFeature);
        achievement = freeRetryAchievement;
        RewardedAdLocationKey = $"{clue}_question_retry";
    }

    public static QuestionRetryHelper DailyDouble() =>
        new("daily_double", Feature.FreeDailyDoubleRetry, AchievementType.FreeDailyDoubleRetryUsed);

    public static QuestionRetryHelper FinalBrindlex() =>
        new("final_brindlex", Feature.FreeFinalBrindlexRetry, AchievementType.FreeFinalBrindlexRetryUsed);

    public string RewardedAdLocationKey { get; }
    public bool IsFree => rewardedRetryEarned || IsFreeFirstTimeEligible();

    public bool IsAvailable(int userLevel) => userLevel >= levelRequirement;

    public bool IsFreeFirstTimeEligible() => freeRetryEnabled && !PlayerAchievementStore.HasCompleted(achievement);

    /// <summary>
    /// Gives the configured price even while IsFree is true; the caller has to check that
    /// separately.
    /// </summary>
    public GameCost GetCost() => cost;

    public void GrantRewardedRetry() => rewardedRetryEarned = true;

    public void ConsumeFreeRetry()
    {
        // The rewarded retry is spent first, so a player who has both keeps the first-time offer.
        if (rewardedRetryEarned)
            rewardedRetryEarned = false;
        else
            MarkFreeRetryUsed();
    }

    public void MarkFreeRetryUsed()
    {
        if (IsFreeFirstTimeEligible())
            PlayerAchievementStore.Add(achievement, true);
    }
}
