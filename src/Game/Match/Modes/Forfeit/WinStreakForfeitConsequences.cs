/*
 * Quitting counts as a loss in the user's own streak.
 */
namespace Brindlex.Match;

public sealed class WinStreakForfeitConsequences(User user) : IForfeitConsequences
{
    public string MessageKey => "vesker.exit_during_game_with_streak";

    public void Apply() => user.UpdateWinStreak(false);
}
