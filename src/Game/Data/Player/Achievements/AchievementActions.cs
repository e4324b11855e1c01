/*
 * Holds the action names that are matched against achievements, and builds the one that depends on
 * a stage.
 */
namespace Brindlex.Data;

/// <summary>Actions that achievements name as what they count.</summary>
public static class AchievementActions
{
    public const string BIG_WIN_STREAK = "win_streak_high";
    public const string RESPIN_POWERUP_ACTION = "respin_powerup";
    public const string SHUFFLE_CATEGORIES = "shuffle_categories";
    public const string SHUFFLE_FINAL_BRINDLEX = "shuffle_final_brindlex";
    public const string CLUE_ANSWER_ACHIEVEMENT_PREFIX = "clues_answered_";

    /// <summary>
    /// Underscores are dropped from the stage only: "stage_one" gives "clues_answered_stageone".
    /// </summary>
    public static string GetClueActionForStage(string stageReference) =>
        CLUE_ANSWER_ACHIEVEMENT_PREFIX + stageReference.Replace("_", "");
}
