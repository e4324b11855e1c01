/*
 * Holds the type strings that tie a goal's definition to the events that advance it. PlayerGoal
 * compares an event's type with its goal's type exactly, so changing a string here cuts off the
 * goals that still carry the old one. The three checks sort types by how they behave: whether
 * values add up, and whether a goal is tied to one collectible or one stage.
 */
namespace Brindlex.Data;

/// <summary>What goals count, under the names that the reference data uses. "Hus" is the highest unlocked stage.</summary>
public static class GoalTypes
{
    public const string CorrectClues = "correct_clues";
    public const string CorrectCluesInRow = "correct_clues_in_row";
    public const string CorrectCategoryClues = "correct_category_clues";
    public const string UsePowerUps = "use_powerups";
    /// <summary>
    /// Tied to one power-up, but PlayerGoal handles it in a case of its own, because its reference
    /// is the name of a PowerUpType.
    /// </summary>
    public const string UseSpecificPowerUp = "use_specific_powerup";
    /// <summary>
    /// A single wager must reach the requirement, whereas wagers add up for the total below.
    /// </summary>
    public const string DailyDoubleWagerAmount = "daily_double_wager_amount";
    public const string DailyDoubleWagerTotal = "daily_double_wager_total";
    public const string FinalWagerAmount = "final_brindlex_wager_amount";
    public const string FinalWagerTotal = "final_brindlex_wager_total";
    public const string ReachFinal = "reach_final_brindlex";
    public const string HighScore = "high_score";
    public const string WinZd = "win_zd";
    public const string CollectGems = "collect_gems";
    public const string CollectSpecificGems = "collect_specific_gems";
    public const string GameCompletion = "game_completion";
    public const string HusGameCompletion = "hus_game_completion";
    public const string WinGames = "win_games";
    public const string WinGamesInRow = "win_games_in_row";
    public const string WinHusGames = "win_hus_games";
    public const string WinHusGamesInRow = "win_hus_games_in_row";
    public const string SendChallenge = "send_challenge";
    /// <summary>
    /// With no named criterion, GoalCriteriaChecker passes such a goal only while an active
    /// tournament is within the user's level.
    /// </summary>
    public const string PlayTournamentGames = "play_tournament_games";
    public const string CollectBank = "collect_bank";
    public const string ClubJoin = "club_join";
    public const string ClubCreate = "club_create";
    public const string FacebookSignIn = "facebook_signin";
    public const string CompleteDailyGoal = "complete_daily_goal";
    public const string CompleteWeeklyGoal = "complete_weekly_goal";

    /// <summary>These count only one value that reaches the requirement by itself.</summary>
    public static bool NeedsSingleValue(string? type) =>
        type is HighScore or DailyDoubleWagerAmount or FinalWagerAmount;

    /// <summary>
    /// For these types PlayerGoal draws a random collectible as the progress reference and ignores
    /// events that carry another one.
    /// </summary>
    public static bool IsBoundToCollectible(string? type) => type is CorrectCategoryClues or CollectSpecificGems;

    /// <summary>
    /// The reference of these types comes from PlayerGoalStore.GetStageProgressReference.
    /// </summary>
    public static bool IsBoundToStage(string? type) => type is HusGameCompletion or WinHusGames or WinHusGamesInRow;
}
