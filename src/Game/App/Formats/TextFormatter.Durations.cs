/*
 * Writes time spans as a clock, as rounded days or as their largest unit. The methods differ in
 * how they round, so one span can read differently from one to the next.
 */
namespace Brindlex.App;

public static partial class TextFormatter
{
    /// <summary>
    /// Hours are not split into days: 1500 minutes give "25h 0m".
    /// </summary>
    public static string Minutes(int minutes) => $"{minutes / 60}h {minutes % 60}m";

    /// <summary>Days and the sign are not shown.</summary>
    public static string DurationHHMMSS(TimeSpan span) => span.ToString(@"hh\:mm\:ss", Invariant);

    public static string LongDuration(TimeSpan span)
    {
        if (span.Days < 1)
            return DurationHHMMSS(span);
        // Rounds to the nearest day and a half to the even one, so 36 hours and 60 hours both give
        // "2 days".
        var days = (int)Math.Round(span.TotalDays);
        return days < 2 ? $"{days} day" : $"{days} days";
    }

    /// <summary>The largest unit only, in words.</summary>
    public static string Duration(TimeSpan span)
    {
        var (unit, count) =
            span.Days >= 1 ? ("day", span.Days)
            : span.Hours >= 1 ? ("hour", span.Hours)
            : span.Minutes >= 1 ? ("minute", span.Minutes)
            : ("second", span.Seconds);
        // A count of 1 takes the singular key, "time.day"; others, 0 included, take "time.days".
        return TranslationStore.GetTranslation(count == 1 ? $"time.{unit}" : $"time.{unit}s", count);
    }

    /// <summary>
    /// Rounds up where Duration cuts off: 90 minutes give "2h". A negative span ends as "0s".
    /// </summary>
    public static string AbbreviatedDuration(TimeSpan span) =>
        span.Days >= 1 ? $"{Math.Ceiling(span.TotalDays)}d"
        : span.Hours >= 1 ? $"{Math.Ceiling(span.TotalHours)}h"
        : span.Minutes >= 1 ? $"{Math.Ceiling(span.TotalMinutes)}m"
        : $"{Math.Max(span.Seconds, 0)}s";

    /// <summary>Whether a label that shows one of them needs no change for the other.</summary>
    public static bool DurationStringsMatch(TimeSpan a, TimeSpan b) =>
        a.Days > 0 || b.Days > 0 ? a.Days == b.Days
        : a.Hours > 0 || b.Hours > 0 ? a.Hours == b.Hours
        : a.Minutes > 0 || b.Minutes > 0 ? a.Minutes == b.Minutes
        : a.Seconds < 1 && b.Seconds < 1 || a.Seconds == b.Seconds;
}
