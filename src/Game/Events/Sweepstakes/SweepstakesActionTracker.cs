/*
 * Turns player actions into goal progress for the running draw, and claims at once whatever that
 * completes. Nothing happens without an active draw or before the sign-up.
 */
namespace Brindlex.Events;

public sealed class SweepstakesActionTracker(User user) : IActionTrackerSubscriber
{
    /// <summary>
    /// Counts recipients, not challenges: one challenge to 3 friends adds 3, and a missing list
    /// counts as 0.
    /// </summary>
    public void SendChallenge(ChallengeCreatePayload challengeCreatePayload) =>
        Progress(GoalPro.FulfillmentType.SendChallenge, challengeCreatePayload.RecipientFbIds?.Count ?? 0);

    public void LevelUp() => Progress(GoalPro.FulfillmentType.ReachLevel, user.Level);

    public void FacebookConnect() => Progress(GoalPro.FulfillmentType.FacebookSignin, 1);

    void Progress(GoalPro.FulfillmentType type, int progress)
    {
        if (SweepstakesStore.GetActiveSweepstakesEvent() is not { Sweepstakes: { } sweepstakes } running)
            return;
        // Until the sign-up the player's goals are those left over from an earlier draw.
        if (!new SweepstakesSignUpService(sweepstakes).HasPlayerSignedUp)
            return;
        var service = SweepstakesGoalsServiceFactory.Get(running, user);
        // Progress goes in before the claim, so a goal that this very action completes is rewarded
        // now.
        service.AddProgress(type, progress);
        service.MarkProgressSeenAndClaimRewardsForCompletedGoals();
    }
}
