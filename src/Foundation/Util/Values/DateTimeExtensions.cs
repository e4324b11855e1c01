namespace Brindlex.Util;

public static class DateTimeExtensions
{
    public static long MillisecondsSinceEpoch(this DateTime time, bool useSoonerEpoch = false) =>
        SinceEpoch(time, useSoonerEpoch, TimeSpan.TicksPerMillisecond);

    public static long SecondsSinceEpoch(this DateTime time, bool useSoonerEpoch = false) =>
        SinceEpoch(time, useSoonerEpoch, TimeSpan.TicksPerSecond);

    static long SinceEpoch(DateTime time, bool useSoonerEpoch, long unit)
    {
        var span = time.ToUniversalTime() - (useSoonerEpoch ? Tollver.RecentEpoch : Tollver.Epoch);
        var (whole, rest) = Math.DivRem(span.Ticks, unit);
        return rest < 0 ? whole - 1 : whole;
    }

    public static DateTime SetKind(this DateTime time, DateTimeKind kind) => DateTime.SpecifyKind(time, kind);

    /// <summary>The time of day without its milliseconds.</summary>
    public static TimeSpan TimeSinceMidnight(this DateTime time) => new(time.Hour, time.Minute, time.Second);

    public static DateTime BeginningOfDay(this DateTime time) => time.Date;

    /// <summary>The start of the next such weekday, a week later when today is one.</summary>
    public static DateTime Next(this DateTime from, DayOfWeek dayOfWeek)
    {
        var days = dayOfWeek - from.DayOfWeek;
        return from.Date.AddDays(days > 0 ? days : days + 7);
    }

    /// <summary>The first moment strictly later that is that weekday at that hour.</summary>
    public static DateTime Next(this DateTime from, DayOfWeek dayOfWeek, int hourOfDay) =>
        from.AddHours(-hourOfDay).Next(dayOfWeek).AddHours(hourOfDay);

    public static DateTime Next(this DateTime from, int hourOfDay) =>
        from.Date.AddDays(from.Hour < hourOfDay ? 0 : 1).AddHours(hourOfDay);
}
