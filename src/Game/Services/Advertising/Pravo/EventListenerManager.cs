/*
 * Joins the service's two events to the listeners that callers add by kind. The first listener
 * subscribes the class to the current Ads.Sdk, and it stays with that service until Clear. Each
 * advertisement event is posted to the main thread, where its format and kind are put together
 * into an enum name, and the listeners stored under that name are called in the order in which
 * they were added. Ordinary events and failures have separate enums because their listeners take
 * different arguments.
 */
namespace Brindlex.Services.Pravo;

/// <summary>Hands the service's events, of whatever unit, to their listeners on the main thread.</summary>
public static class EventListenerManager
{
    // Named after the format and kind of the service's event, by which they are found.
    public enum AdUnitEvent
    {
        RewardedOnAdLoadedEvent,
        RewardedOnAdDisplayedEvent,
        RewardedOnAdClickedEvent,
        RewardedOnAdHiddenEvent,
        RewardedOnAdReceivedRewardEvent,
        RewardedOnAdRevenuePaidEvent,
        InterstitialOnAdLoadedEvent,
        InterstitialOnAdDisplayedEvent,
        InterstitialOnAdClickedEvent,
        InterstitialOnAdHiddenEvent,
        InterstitialOnAdRevenuePaidEvent,
    }

    public enum FailureEvent
    {
        InterstitialOnAdLoadFailedEvent,
        InterstitialOnAdDisplayFailedEvent,
        RewardedOnAdLoadFailedEvent,
        RewardedOnAdDisplayFailedEvent,
    }

    /// <summary>
    /// Boxed enums are equal only if both type and value agree, so the members numbered 0 of the
    /// two enums do not share a list.
    /// </summary>
    static readonly Dictionary<Enum, List<Delegate>> listeners = [];
    static Action<AdsSdkConfiguration>? initializedListener;
    /// <summary>
    /// The service subscribed to, kept so that Clear detaches from the same one even if Ads.Sdk has
    /// been replaced since.
    /// </summary>
    static IAdSdk? heard;

    public static void AddAdUnitListener(Action<string, AdInfo> listener, AdUnitEvent kind) => Add(listener, kind);

    public static void RemoveAdUnitListener(Action<string, AdInfo> listener, AdUnitEvent kind) =>
        Remove(listener, kind);

    public static void AddAdUnitFailureListener(Action<string, ErrorInfo, AdInfo> listener, FailureEvent kind) =>
        Add(listener, kind);

    public static void RemoveAdUnitFailureListener(Action<string, ErrorInfo, AdInfo> listener, FailureEvent kind) =>
        Remove(listener, kind);

    /// <summary>Takes the place of any earlier one.</summary>
    public static void AddMaxInitializedListener(Action<AdsSdkConfiguration> listener)
    {
        Subscribe();
        initializedListener = listener;
    }

    internal static void Clear()
    {
        heard?.AdEvent -= Dispatch;
        heard?.Initialized -= Dispatch;
        heard = null;
        initializedListener = null;
        listeners.Clear();
    }

    // A listener is held once, however often it is added.
    static void Add<TKind>(Delegate listener, TKind kind)
        where TKind : struct, Enum
    {
        if (!IsKnown(kind))
            return;
        Subscribe();
        // Taking the listener out first keeps it single; one added again moves to the end of its
        // list.
        Remove(listener, kind);
        listeners.CreateOrAddToList(kind, listener);
    }

    static void Remove<TKind>(Delegate listener, TKind kind)
        where TKind : struct, Enum
    {
        if (IsKnown(kind))
            listeners.GetValueOrDefault(kind)?.Remove(listener);
    }

    static bool IsKnown<TKind>(TKind kind)
        where TKind : struct, Enum
    {
        var known = Enum.IsDefined(kind);
        if (!known)
            Log.Warning("Passed unknown event type!");
        return known;
    }

    /// <summary>
    /// Rewarded and LoadFailed give RewardedOnAdLoadFailedEvent, which is a FailureEvent but no
    /// AdUnitEvent, so only failure listeners hear it. A name found in neither enum, such as a
    /// banner's, reaches nobody. The result is a copy, so a listener may add or remove listeners
    /// while the loop runs.
    /// </summary>
    static Delegate[] Listeners<TKind>(SdkAdEvent happened)
        where TKind : struct, Enum =>
        Enum.TryParse<TKind>($"{happened.Format}OnAd{happened.Kind}Event", out var kind)
            ? [.. listeners.GetValueOrDefault(kind) ?? []]
            : [];

    static void Subscribe()
    {
        if (heard != null)
            return;
        heard = Ads.Sdk;
        heard.AdEvent += Dispatch;
        heard.Initialized += Dispatch;
    }

    /// <summary>
    /// The field is read when the posted action runs, so a listener that Clear has dropped by then
    /// is not called.
    /// </summary>
    static void Dispatch(AdsSdkConfiguration configuration) =>
        World.Post(() => initializedListener?.Invoke(configuration));

    static void Dispatch(SdkAdEvent happened) =>
        World.Post(() =>
        {
            // The cast from Delegate holds because the public methods pair each enum with one
            // listener type.
            foreach (Action<string, AdInfo> listener in Listeners<AdUnitEvent>(happened))
                listener(happened.UnitId, happened.Ad);
            // A failure without details arrives as an ErrorInfo with code Unspecified, and the
            // AdInfo passed along is an empty one.
            foreach (Action<string, ErrorInfo, AdInfo> listener in Listeners<FailureEvent>(happened))
                listener(happened.UnitId, happened.Error ?? new(), new AdInfo());
        });
}
