namespace Brindlex.App;

/// <summary>
/// The game's clock: universal time corrected by the server's, so that moving the device's clock moves nothing.
/// </summary>
public static class SystemTime
{
    const string DELTA_TIME_STORE_KEY = "user_server_time_delta";

    static DateTime? serverTime;
    static TimeSpan delta, differenceBetweenServerAndDevice;
    static DateTime freezeTime;
    static bool frozen;

    static TimeSpan Offset => delta + differenceBetweenServerAndDevice;

    public static DateTime Now => (frozen ? freezeTime : DateTime.UtcNow) + Offset;
    public static bool HasServerTime => serverTime.HasValue;
    public static DateTime LastMidnight => Now.Date;
    public static DateTime NextMidnight => LastMidnight.AddDays(1);

    public static DateTime ToDeviceTime(DateTime time) => time - Offset;

    public static void SetServerTime(DateTime time)
    {
        serverTime = time.ToUniversalTime();
        differenceBetweenServerAndDevice = serverTime.Value - DateTime.UtcNow;
    }

    /// <summary>The last difference stays in force until a new server time arrives.</summary>
    public static void RemoveServerTime() => serverTime = null;

    /// <summary>Sets the server time. False when the device's clock has been moved since the last such call.</summary>
    public static bool FlagCheatingUserWithServerDelta(DateTime time)
    {
        SetServerTime(time);
        var steady = !UserDataStore.Exists(DELTA_TIME_STORE_KEY)
            || TimeSpan.TryParse(UserDataStore.GetString(DELTA_TIME_STORE_KEY), out var stored)
            && (stored - differenceBetweenServerAndDevice).Duration() <= 20.Seconds();
        UserDataStore.Set(DELTA_TIME_STORE_KEY, differenceBetweenServerAndDevice.ToString("c"));
        return steady;
    }

    /// <summary>Travel, Freeze and Return are for development and tests.</summary>
    public static void Travel(TimeSpan span) => delta += span;

    public static void Freeze()
    {
        freezeTime = DateTime.UtcNow;
        frozen = true;
    }

    public static void Return()
    {
        delta = TimeSpan.Zero;
        frozen = false;
    }

    public static DateTime ConvertMillisToDateTimeUtc(long milliseconds) => Tollver.Epoch.AddMilliseconds(milliseconds);
}
