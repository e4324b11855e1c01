/*
 * Quitting counts as a loss in the streak kept in the given stage statistics.
 */
namespace Brindlex.Match;

public sealed class WinStreakEventForfeitConsequences(StageStats winStreakStageStats) : IForfeitConsequences
{
    public string MessageKey => "vesker.exit_during_game_with_streak";

    public void Apply() => winStreakStageStats.UpdateWinLossStreakAndSave(false);
}
