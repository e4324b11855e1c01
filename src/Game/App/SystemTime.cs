namespace Brindlex.App;

/// <summary>
/// The game's clock: universal time corrected by the server's, so that moving the device's clock moves nothing.
/// </summary>
public static class SystemTime
{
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
