/*
 * Adds the completed game and its result on the stage to the shared end-of-match records, before
 * the base EndGame applies them.
 */
namespace Brindlex.Match;

public sealed class JourneyCurrentGoalUpdater(User user, Stage stage, Rewards rewards)
    : CurrentGoalUpdater(user, rewards)
{
    protected override void RecordEndGameGoalProgress(Logic model)
    {
        base.RecordEndGameGoalProgress(model);
        CurrentGoalHelper.RecordGameCompleteIfApplicable(stage);
        CurrentGoalHelper.RecordGameResultIfApplicable(model, stage, User);
    }
}
