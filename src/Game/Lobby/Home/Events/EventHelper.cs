namespace Brindlex.Lobby;

/// <summary>The icons and points of events, as their views show them.</summary>
public static class EventHelper
{
    public static bool ShowFirstEventPlayMessage(User user, Stage eventStage) =>
        StageHelper.ShouldShowNewIconForStage(eventStage, user);

    /// <summary>The event's own picture where its content has one.</summary>
    public static string IconOrStar(Event? timed) => timed.Icon() is { } icon && Pictures.Exists(icon) ? icon : "star";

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

    public static string? GetLeaderboardEntryIcon(Event timed) =>
        timed.Stage is { IsTurboZStage: true } ? "coin" : timed.Icon();

    public static int GetMaxEventPointsForStage(
        Stage stage,
        IBetTier betTier,
        User user,
        GameplaySettings gameplaySettings
    ) =>
        stage.IsTurboZStage
            ? TurboZHelper.CalculateMaxCollectionPoints(stage, betTier, user, gameplaySettings)
            : EventPoints.GetMaxEventPointsForStage(stage, gameplaySettings.MaxQuestions, betTier);

    /// <summary>A tutorial's event comes before the others.</summary>
    public static Event? ThemedEventToShowOnCarousel()
    {
        var themed = EventStore
            .GetActive(Event.STAGE_MODEL)
            .FindAll(timed => timed.Stage is { IsThemedEventStage: true });
        return themed.Find(timed => timed.FtueEvent) ?? themed.FirstOrDefault();
    }
}
