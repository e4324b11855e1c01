namespace Brindlex.Analytics;

/// <summary>Starts the attribution service, knows when the game was installed, and reports the tracking permission.</summary>
public static partial class Attribution
{
    const string KeyPrefix = "com_vorn_install_attribution_";
    const string InstallDateKey = KeyPrefix + "install_date";
    const string LastStatusKey = KeyPrefix + "last_att_status";

    sealed class State
    {
        public IAttributionSdk? Sdk { get; set; } = new LocalAttribution();
    }

    static State Held => Lifetime.Run.Of<State>();

    /// <summary>Another is chosen before <see cref="Initialize"/>, for that run.</summary>
    public static IAttributionSdk? Sdk
    {
        get => Held.Sdk;
        set => Held.Sdk = value;
    }

    public static AttributionStatus TrackingAuthorizationStatus => new(SKAdNetwork.TrackingAuthorizationStatus);

    /// <summary>-1 without a date that can be read; below 0 also when the clock has been set back before it.</summary>
    static int HoursSinceInstall => SerializedDateTimeConverter.GetPlayerPrefsHourDifferenceFromNow(InstallDateKey);

    public static void Initialize(
        string appToken,
        AttributionEnvironment environment,
        AttributionUserContext? userContext
    )
    {
        OnApplicationPause(false);
        AdjustInitializer.Setup(appToken, environment, userContext);
        ProcessFirstLaunch();
    }

    public static void OnApplicationPause(bool paused)
    {
        if (!paused && HoursSinceInstall < 0)
            Preferences.Set(
                InstallDateKey,
                SerializedDateTimeConverter.StringFromDate(SystemTime.Now, assumeUniversal: true)
            );
    }

    public static void UpdateUserContext(AttributionUserContext? userContext) =>
        AdjustInitializer.UpdateUserIdSessionParameters(userContext);

    public static void TrackEvent(string eventToken) => Sdk?.TrackEvent(new(eventToken));

    public static AttributionSource? GetAttributionSource() => Sdk?.Source;

    public static void WipePrivateData() => Sdk?.ForgetMe();

    /// <summary>No prompt is shown on a desktop: the answer comes at once.</summary>
    public static void ShowAppTrackingTransparency(Action<AttributionStatus>? callback)
    {
        var status = TrackingAuthorizationStatus;
        ProcessAttributionStatus(status);
        callback?.Invoke(status);
    }

    /// <summary>For a platform that does ask: its answer, a number as text.</summary>
    public static void AttributionStatusChanged(string status) =>
        ProcessAttributionStatus(
            new(int.TryParse(status, out var code) ? code : SKAdNetwork.NOT_SUPPORTED_TRACKING_STATUS)
        );

    static void ProcessAttributionStatus(AttributionStatus status)
    {
        if (Preferences.GetText(LastStatusKey) == status.LoggingStatus)
            return;
        Preferences.Set(LastStatusKey, status.LoggingStatus);
        var analytics = CormetAnalytics.Instance;
        if (!analytics.Initialized)
        {
            Log.Error(
                "[Attribution] Cormet is expected to be initialized by now. Skipping logging of ATT status update"
            );
            return;
        }
        analytics.UpdateDeviceInfo();
        analytics.Send(
            new GenericEvent("application", "app_tracking_status_change").AddEventData("status", status.LoggingStatus)
        );
    }
}
