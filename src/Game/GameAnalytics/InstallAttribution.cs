/*
 * Wraps the attribution SDK for setup, the install source and event tracking. TrackRevenue and
 * TrackEvent both build an event and pass it to TrackAdjustEvent, which adds the user id and sends
 * it.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

/// <summary>The game's few dealings with the attribution service.</summary>
public static class InstallAttribution
{
    public static string EVENT_PURCHASE => BuildSettings.AttributionEvents.Purchase;
    public static string EVENT_TUTORIAL_COMPLETE => BuildSettings.AttributionEvents.TutorialComplete;
    public static string EVENT_SECOND_STAGE_UNLOCKED => BuildSettings.AttributionEvents.SecondStageUnlocked;

    /// <summary>None until the service has said.</summary>
    public static AttributionSource? Source => Attribution.GetAttributionSource();

    public static void Setup(string appToken, AttributionEnvironment environment) =>
        Attribution.Initialize(appToken, environment, userContext: null);

    public static void TrackRevenue(double amount, string currencyCode, string? transactionId) =>
        TrackAdjustEvent(new(EVENT_PURCHASE) { Revenue = (amount, currencyCode), TransactionId = transactionId });

    public static void TrackEvent(string eventToken) => TrackAdjustEvent(new(eventToken));

    /// <summary>
    /// Both parameter sets get the same id. With no user, or with an id of -1, the event goes out
    /// without one.
    /// </summary>
    static void TrackAdjustEvent(AttributionEvent happened)
    {
        if (Vesker.HasUser && Vesker.User.Id != -1)
            happened.CallbackParameters["user_id"] = happened.PartnerParameters["user_id"] = $"{Vesker.User.Id}";
        // While there is no Sdk, the event is dropped silently and not kept for later.
        Attribution.Sdk?.TrackEvent(happened);
    }
}
