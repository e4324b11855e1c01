/*
 * Weighs a finished game against thresholds from the settings and names the trigger for a review
 * prompt, or None. The overload that takes the results looks for a best score first and leaves the
 * rest to the other, which tests win streak, score and stage unlock in that order. Both give None
 * while the prompt is disabled, after a yes, or too soon after the last answer. PromptResponse
 * stores the answers that these checks read.
 */
namespace Brindlex.App;

/// <summary>Decides when a good game is the moment to ask for a review, and keeps the player's answer.</summary>
public static class ReviewPromptManager
{
    /// <summary>
    /// ReviewPromptModal logs these by number, such as "t_2" for WinStreak, so a new order would
    /// change what the logged values mean.
    /// </summary>
    public enum ShowPromptTrigger
    {
        None,
        LevelUnlock,
        WinStreak,
        HighScore,
        Achievement,
        Reward,
        LobbyButton,
    }

    static readonly IntUserData timesShown = new("review_prompt.number_of_times_shown", 0);
    static readonly BoolUserData respondedYes = new("review_prompt.has_responded_yes_android", false);
    static readonly BoolUserData respondedNo = new("review_prompt.has_responded_no", false);
    static readonly DateTimeUserData lastResponseTime = new("review_prompt.last_response_time", DateTime.MinValue);

    public static int MinScoreToTrigger => SettingStore.GetInt("review_prompt.min_score_to_trigger");
    public static string MinStageUnlockToTrigger => SettingStore.GetString("review_prompt.min_stage_unlock_to_trigger");
    public static int MinWinStreakToTrigger => SettingStore.GetInt("review_prompt.min_win_streak_to_trigger");
    public static int MinLevelToTriggerOnHighScore =>
        SettingStore.GetInt("review_prompt.min_level_to_trigger_on_highscore");

    /// <summary>In hours.</summary>
    public static int MinTimeBetweenPrompts => SettingStore.GetInt("review_prompt.time_between_prompts_hours");

    public static int NumberOfTimesShown => timesShown.Get();
    public static bool HasRespondedYes => respondedYes.Get();
    public static bool HasRespondedNo => respondedNo.Get();

    public static bool ReviewPromptEnabled() =>
        !NativeDesktop.IsGooglePlayForPC && Feature.Enabled(Feature.ReviewPromptEnabled);

    /// <summary>
    /// With a wait of 24 hours, an answer at noon blocks until just after noon the next day. Before
    /// the first answer the stored time is DateTime.MinValue, so nothing is held up.
    /// </summary>
    public static bool EnoughTimeSinceLastPrompt() =>
        SystemTime.Now > lastResponseTime.Get().GetValueOrDefault().AddHours(MinTimeBetweenPrompts);

    /// <summary>
    /// A yes blocks until the stored answer is changed, while a "later" blocks only for the waiting
    /// time.
    /// </summary>
    public static bool ShouldIgnoreTriggers() =>
        !ReviewPromptEnabled() || HasRespondedYes || !EnoughTimeSinceLastPrompt();

    public static ShowPromptTrigger ShouldShowPromptAtEndOfGame(User user, FinalResultsData data)
    {
        if (ShouldIgnoreTriggers())
            return ShowPromptTrigger.None;
        // Equalling the best score is enough, but the level must lie above the setting: with 10
        // set, level 11 qualifies and level 10 goes on to the other tests.
        return data.Score >= UserStatsHelper.PointsBestScore && user.Level > MinLevelToTriggerOnHighScore
            ? ShowPromptTrigger.HighScore
            : ShouldShowPromptAtEndOfGame(
                data.CurrentWinStreak,
                user.Level,
                data.PlayerWon,
                data.Score,
                data.PlayerLevelUpData != null
            );
    }

    public static ShowPromptTrigger ShouldShowPromptAtEndOfGame(
        int winStreak,
        int userLevel,
        bool playerWon,
        int score,
        bool leveledUp
    )
    {
        if (ShouldIgnoreTriggers())
            return ShowPromptTrigger.None;
        // Comes first, so a game that meets both this and the score test reports WinStreak.
        if (winStreak >= MinWinStreakToTrigger)
            return ShowPromptTrigger.WinStreak;
        if (playerWon && score >= MinScoreToTrigger)
            return ShowPromptTrigger.HighScore;
        // If either stage is missing, the comparison with null is false and the result is None.
        // With a first stage at level 8, reaching one at level 10 gives LevelUnlock.
        var first = StageStore.Get(MinStageUnlockToTrigger);
        return leveledUp && StageStore.NonSpecialStageWithLevelRequirement(userLevel)?.UnlockLevel >= first?.UnlockLevel
            ? ShowPromptTrigger.LevelUnlock
            : ShowPromptTrigger.None;
    }

    public static void PromptResponse(bool yes, bool no, DateTime dateTime)
    {
        respondedYes.Set(yes);
        respondedNo.Set(no);
        lastResponseTime.Set(dateTime);
    }

    /// <summary>
    /// The earliest date makes the waiting time count as over. The number of times shown is kept.
    /// </summary>
    public static void ResetAll() => PromptResponse(false, false, DateTime.MinValue);

    /// <returns>The new count.</returns>
    public static int UpdateNumberOfTimesShown()
    {
        timesShown.Set(NumberOfTimesShown + 1);
        return NumberOfTimesShown;
    }
}
