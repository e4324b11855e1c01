/*
 * Spaces out the resending of failed claims and saves the pending ids from its Update. OnFailure
 * starts a coroutine that waits, resends and then lengthens the wait for the next failure;
 * OnSuccess resets that wait and sets the countdown to the next save. The instance belongs to the
 * player's lifetime and is destroyed with it.
 */
using System.Collections;

namespace Brindlex.Inbox;

/// <summary>The one back-off of all claims, and a save of the pending ids now and then. It outlives scenes.</summary>
public sealed class RetryTools : Node
{
    const float INITIAL_DISPATCH_BACKOFF = .1f;
    const float MAX_DISPATCH_BACKOFF = 10;
    const float SAVE_TO_DISK_DELAY = 10;
    const float MinimumTimeBetweenSaves = 15;
    const float NextFrame = .01f;
    const int MaxBackoff = 10000;

    float timeSinceDiskSave;
    float dispatchBackoff;
    int dispatchBackoffMultiplier = 1;

    public RetryTools()
    {
        World.Keep(this);
        Lifetime.Player.OnEnd(Destroy);
    }

    public static RetryTools Instance => Lifetime.Player.Of<RetryTools>();

    /// <summary>0 or less while no save is asked for.</summary>
    public float TimeUntilNextSaveAttempt { get; private set; }

    public void OnSuccess()
    {
        // While ids are pending, each success restarts the ten seconds. With none pending, a
        // countdown already running is left alone.
        if (PersistTools.UnfinalizedReadMessagesCount > 0)
            TimeUntilNextSaveAttempt = SAVE_TO_DISK_DELAY;
        else if (TimeUntilNextSaveAttempt <= 0)
            TimeUntilNextSaveAttempt = NextFrame;
        dispatchBackoff = 0;
        dispatchBackoffMultiplier = 1;
    }

    public void OnFailure(Action resend) => Run(WaitForExponentialBackoff(resend));

    protected override void Update()
    {
        timeSinceDiskSave += World.Delta;
        // The countdown below stands still until 15 seconds have passed since the last save, so a
        // wait of 10 asked for right after a save ends about 25 seconds after it.
        if (timeSinceDiskSave < MinimumTimeBetweenSaves)
            return;
        TimeUntilNextSaveAttempt -= World.Delta;
        if (TimeUntilNextSaveAttempt > 0)
            return;
        timeSinceDiskSave = 0;
        TimeUntilNextSaveAttempt = 0;
        PersistTools.SaveToDisk();
    }

    IEnumerator WaitForExponentialBackoff(Action resend)
    {
        yield return Wait.Seconds(dispatchBackoff);
        resend();
        // Successive waits are 0, .1, .2, .4 and so on up to 6.4, then 10. The cap on the
        // multiplier keeps the doubling from overflowing.
        dispatchBackoff = Math.Min(INITIAL_DISPATCH_BACKOFF * dispatchBackoffMultiplier, MAX_DISPATCH_BACKOFF);
        dispatchBackoffMultiplier = Math.Min(dispatchBackoffMultiplier * 2, MaxBackoff);
        InboxLog.Debug($"Inbox - bumping the exponential backoff to {dispatchBackoff}");
    }
}
