/*
 * Follows the player's winnings after each clue and decides only when the match has ended. The
 * target is the lower of a share of the game's maximum and a multiple of the stage's average
 * score: 10000 against 12000 gives 10000.
 */
namespace Brindlex.Match;

/// <summary>Asks for a score at the end of the match; one reached earlier can be lost again.</summary>
public sealed class TargetScorePlayerQuestTracker(InGameQuest quest, Stage stage, IGameMaxCalculator maxCalculator)
    : PlayerQuestTracker(
        quest,
        Math.Min(
            SettingStore.GetFloat(MaxMultiplierSettingKey) * maxCalculator.GameMax,
            quest.ProgressRequired * stage.Stats.AverageScore
        )
    )
{
    public const string MaxMultiplierSettingKey = "mini_challenge.target_score_game_max_multiplier";

    bool gameEnded;

    public override bool Completed => gameEnded && base.Completed;

    /// <summary>
    /// Sets progress directly instead of through SetProgress, so it can fall when winnings do. It
    /// is capped at the target.
    /// </summary>
    public override InGameQuestUpdateCallbacks UpdateCallbacks =>
        new(
            OnAnswerQuestion: (model, _, _) =>
                CurrentProgress = Math.Min(model.CurrentPlayer.Winnings, ProgressRequired),
            OnGameEnd: () => gameEnded = true
        );

    protected override object[] DescriptionParameters => [TextFormatter.Commas(ProgressRequired)];
}
