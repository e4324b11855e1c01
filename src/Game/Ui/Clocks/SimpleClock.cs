/*
 * Turns the callbacks given to Initialize into the text of a pill. Initialize only stores them;
 * StartTicking then writes the text at once and repeats Tick while the node is active in the
 * scene. The ticking flag outlasts a spell out of view, so that Activated can resume the clock,
 * until StopTicking clears it.
 */
namespace Brindlex.Ui;

/// <summary>A time left on a dark pill, written anew every second while it is in view.</summary>
public class SimpleClock : Chip
{
    const float UPDATE_INTERVAL = 1;

    Func<TimeSpan>? getTimeRemaining;
    Func<bool>? shouldStopTicking,
        shouldShowSubscriptionFlag;
    Action? onStopTicking;
    bool handleOffline,
        isUnlimited,
        ticking;
    Node? subscriptionFlag;

    public SimpleClock(string? picture = "stopwatch")
        : base(Ui.Tag.Dark, 38, "", picture) { }

    /// <summary>Of the members' flag.</summary>
    public Place FlagPlace { get; init; } = BottomCentre(-22, 80, 26);

    /// <summary>It says "Offline" in place of a time.</summary>
    protected bool IsOffline => handleOffline && !isUnlimited && !SystemTime.HasServerTime;

    public virtual void Initialize(
        Func<TimeSpan>? getTimeRemaining,
        Func<bool>? shouldStopTicking = null,
        Action? onStopTicking = null,
        Func<bool>? shouldShowSubscriptionFlag = null,
        bool handleOffline = false,
        bool isUnlimited = false
    )
    {
        this.getTimeRemaining = getTimeRemaining;
        this.shouldStopTicking = shouldStopTicking;
        this.onStopTicking = onStopTicking;
        this.shouldShowSubscriptionFlag = shouldShowSubscriptionFlag;
        this.handleOffline = handleOffline;
        this.isUnlimited = isUnlimited;
        ShowSubscriptionFlag(false);
    }

    public void StartTicking()
    {
        // Ends an earlier repeat, so that a second call does not leave two running.
        StopRoutines();
        ticking = true;
        Tick();
        // The first Tick may have ended the clock, which clears ticking. Out of view, ticking
        // stays true and Activated starts the repeat later.
        if (ticking && ActiveInScene)
            Repeat(UPDATE_INTERVAL, Tick, first: UPDATE_INTERVAL);
    }

    public void StopTicking()
    {
        ticking = false;
        StopRoutines();
    }

    public void Tick()
    {
        if (shouldShowSubscriptionFlag != null)
            ShowSubscriptionFlag(shouldShowSubscriptionFlag());
        // Tested first, so it ends an unlimited or offline clock too.
        if (shouldStopTicking?.Invoke() == true)
        {
            // Stops before calling back, so that a callback may start the clock again. No time is
            // written on this tick, so a text set by the callback stays, as in NextHeartTime.
            StopTicking();
            onStopTicking?.Invoke();
        }
        else if (isUnlimited)
            Text = TranslationStore.GetTranslation("clock.unlimited");
        else if (IsOffline)
            Text = TranslationStore.GetTranslation("offline");
        else if (getTimeRemaining != null)
            Text = TextFormatter.LongDuration(getTimeRemaining());
    }

    public void ShowSubscriptionFlag(bool show)
    {
        // The flag is made when first shown and reused after that.
        if (show)
            subscriptionFlag ??= Add(new SubscriptionFlag { Place = FlagPlace });
        subscriptionFlag?.Active = show;
    }

    protected override void Activated()
    {
        if (ticking)
            StartTicking();
    }
}
