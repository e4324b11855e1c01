namespace Brindlex.Lobby;

/// <summary>The icon and the clock of an event, wherever it is shown.</summary>
public static class EventViewExtensions
{
    /// <summary>The event's own picture where its content has one.</summary>
    public static string IconOrStar(this Event? timed) =>
        timed.Icon() is { } icon && Pictures.Exists(icon) ? icon : "star";

    /// <summary>Shows the clock and runs it until just before the event's end.</summary>
    public static void CountDownToEnd(
        this SimpleClock clock,
        ITimedFeature timed,
        Action? onEnd = null,
        Func<bool>? shouldShowSubscriptionFlag = null,
        bool isUnlimited = false
    )
    {
        clock.Active = true;
        clock.Initialize(
            TimeLeft,
            () => TimeLeft() < TimedFeatureHelper.SafeEndingTime,
            onEnd,
            shouldShowSubscriptionFlag,
            handleOffline: false,
            isUnlimited
        );
        clock.StartTicking();

        TimeSpan TimeLeft() => Tollver.TimeUntil(timed.GetEndDate());
    }
}
