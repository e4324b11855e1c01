/*
 * Adds progress on the send-challenge goals to what the base updater records when a match ends.
 */
namespace Brindlex.Match;

public sealed class ChallengeCurrentGoalUpdater(User user) : CurrentGoalUpdater(user, null)
{
    protected override void RecordEndGameGoalProgress(Logic model)
    {
        base.RecordEndGameGoalProgress(model);
        CurrentGoalHelper.RecordSendChallengeIfApplicable();
    }
}
