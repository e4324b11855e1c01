/*
 * Forwards what happens in the sweepstakes dialogs to BrindlexLogger and keeps no state. Both ways
 * into the goals dialog end in the same call, told apart only by the constant passed along.
 */
namespace Brindlex.GameAnalytics;

public static class SweepstakesLogger
{
    const string ScreenEnterFromMailbox = "mailbox";
    const string ScreenEnterAfterSignUp = "prompt";

    public static void OnEmailModalAppear() => BrindlexLogger.SweepstakeModalAppear();

    public static void OnGoalsModalAppearFromMailbox() => BrindlexLogger.SweepstakeScreenEnter(ScreenEnterFromMailbox);

    public static void OnGoalsModalAppearAfterSignUp() => BrindlexLogger.SweepstakeScreenEnter(ScreenEnterAfterSignUp);

    public static void OnRewardClaim(string goalReference, int rewardQuantity) =>
        BrindlexLogger.SweepstakeRewardClaim(goalReference, rewardQuantity);
}
