namespace Brindlex;

/// <summary>
/// The game's clock: universal time corrected by the server's, so that moving the device's clock moves nothing.
/// </summary>
public static class SystemTime
{
    static TimeProvider device = TimeProvider.System;
    static DateTime? serverTime;
    static TimeSpan delta;
    static DateTime freezeTime;
    static bool frozen;

    static TimeSpan Offset => delta + DifferenceBetweenServerAndDevice;

    public static TimeSpan DifferenceBetweenServerAndDevice { get; private set; }

    public static DateTime DeviceNow => device.GetUtcNow().UtcDateTime;
    public static DateTime Now => (frozen ? freezeTime : DeviceNow) + Offset;
    public static bool HasServerTime => serverTime.HasValue;
    public static DateTime LastMidnight => Now.Date;
    public static DateTime NextMidnight => LastMidnight.AddDays(1);

    public static DateTime ToDeviceTime(DateTime time) => time - Offset;

    public static void SetServerTime(DateTime time)
    {
        serverTime = time.ToUniversalTime();
        DifferenceBetweenServerAndDevice = serverTime.Value - DeviceNow;
    }

    /// <summary>The last difference stays in force until a new server time arrives.</summary>
    public static void RemoveServerTime() => serverTime = null;

    /// <summary>Travel, Freeze, Return and Reset are for development and tests.</summary>
    public static void Travel(TimeSpan span) => delta += span;

    public static void Freeze()
    {
        freezeTime = DeviceNow;
        frozen = true;
    }

    public static void Return()
    {
        delta = TimeSpan.Zero;
        frozen = false;
    }

    /// <summary>Starts over on that device clock, knowing nothing of the server's.</summary>
    public static void Reset(TimeProvider deviceClock)
    {
        Return();
        device = deviceClock;
        serverTime = null;
        DifferenceBetweenServerAndDevice = TimeSpan.Zero;
    }

    public static DateTime ConvertMillisToDateTimeUtc(long milliseconds) => Tollver.Epoch.AddMilliseconds(milliseconds);
}
