/*
 * Sets up a room's clock for either a timed event or the jackpot stage: each method gives it a way
 * to read the time left and a test for being over, then starts it ticking.
 */
namespace Brindlex.Events;

static class RoomClocks
{
    /// <summary>To the event's start while it is scheduled, else to its end.</summary>
    public static void CountDown(this ClockWithInfoText clock, Event timed)
    {
        clock.Initialize(
            () => Tollver.TimeUntil(timed.Scheduled ? timed.Start : timed.Finish),
            () => !StageHelper.IsOnOrComing(timed),
            shouldShowSubscriptionFlag: () => PlayerSubscriptionHelper.ShouldShowSubscriptionFlag(timed)
        );
        clock.SetInfoText(timed.Scheduled ? "event_stage.starts_in" : "event_stage.ends_in");
        clock.StartTicking();
    }

    public static void CountDownJackpot(this ClockWithInfoText clock)
    {
        var unlimited = JackpotHelper.IsJackpotStageAlwaysActive;
        clock.SetInfoText("ends_in");
        // An always active jackpot is never over. Otherwise it is over once the time left falls
        // below zero, the same test that closes the room.
        clock.Initialize(
            TimeLeft,
            () => !unlimited && TimeLeft() < TimeSpan.Zero,
            shouldShowSubscriptionFlag: () => JackpotHelper.IsJackpotStageAlwaysActive,
            isUnlimited: unlimited
        );
        clock.StartTicking();

        static TimeSpan TimeLeft() => LimitedTimeStageHelper.GetTimeLeftForStage(StageStore.GetJackpotStage()!);
    }
}
