/*
 * Also counts the finished match, won or lost, towards goals for playing tournament games.
 */
namespace Brindlex.Match;

public sealed class TournamentCurrentGoalUpdater(User user, Rewards rewards) : CurrentGoalUpdater(user, rewards)
{
    protected override void RecordEndGameGoalProgress(Logic model)
    {
        base.RecordEndGameGoalProgress(model);
        CurrentGoalHelper.RecordPlayTournamentGamesIfApplicable();
    }
}
