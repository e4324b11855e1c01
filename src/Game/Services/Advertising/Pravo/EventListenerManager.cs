namespace Brindlex.Services.Pravo;

/// <summary>Hands the service's events, of whatever unit, to their listeners on the main thread.</summary>
public static class EventListenerManager
{
    static readonly Dictionary<(AdType, SdkEventKind), List<Action<SdkAdEvent>>> listeners = [];
    static Action<AdsSdkConfiguration>? initializedListener;
    static IAdSdk? heard;

    /// <summary>A listener is held once, however often it is added.</summary>
    public static void AddAdUnitListener(AdType format, SdkEventKind kind, Action<SdkAdEvent> listener)
    {
        Subscribe();
        RemoveAdUnitListener(format, kind, listener);
        listeners.CreateOrAddToList((format, kind), listener);
    }

    public static void RemoveAdUnitListener(AdType format, SdkEventKind kind, Action<SdkAdEvent> listener) =>
        listeners.GetValueOrDefault((format, kind))?.Remove(listener);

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

    static void Subscribe()
    {
        if (heard != null)
            return;
        heard = Ads.Sdk;
        heard.AdEvent += Dispatch;
        heard.Initialized += Dispatch;
    }

    static void Dispatch(AdsSdkConfiguration configuration) =>
        World.Post(() => initializedListener?.Invoke(configuration));

    static void Dispatch(SdkAdEvent happened) =>
        World.Post(() =>
        {
            if (!listeners.TryGetValue((happened.Format, happened.Kind), out var waiting))
                return;
            foreach (var listener in waiting.ToArray())
                listener(happened);
        });
}
