using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Brindlex.Util;

/// <summary>Shared helpers of the whole client.</summary>
public static partial class Tollver
{
    /// <summary>The form of every stored date-time, always written in universal time.</summary>
    public const string DATETIME_FORMAT = "yyyy-MM-ddTHH:mm:ss.fffK";
    public const string DATEONLY_FORMAT = "MM-dd-yyyy";

    public static readonly DateTime Epoch = DateTime.UnixEpoch;
    public static readonly DateTime RecentEpoch = new(2018, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static DateTime DateTimeUtcFromSecondsSinceEpoch(long secondsSinceEpoch) =>
        Epoch.AddSeconds(secondsSinceEpoch);

    /// <summary>Reads exactly the format. A text with a zone gives that instant in universal time.</summary>
    public static DateTime DateFromString(string str, string format = DATETIME_FORMAT) =>
        DateTime.ParseExact(str, format, CultureInfo.CurrentCulture, DateTimeStyles.AdjustToUniversal);

    public static string StringFromDate(DateTime datetime, string format = DATETIME_FORMAT) =>
        datetime.ToUniversalTime().ToString(format);

    public static bool IsDateParseable([NotNullWhen(true)] string? value) =>
        DateTime.TryParseExact(
            value,
            DATETIME_FORMAT,
            CultureInfo.CurrentCulture,
            DateTimeStyles.AdjustToUniversal,
            out _
        );

    public static TimeSpan TimeUntil(DateTime time) => time - SystemTime.Now;

    public static TimeSpan TimeSince(DateTime time) => SystemTime.Now - time;

    /// <summary>
    /// For a stored moment that something waits for. One that lies further ahead than it ever can was stored while the clock was
    /// wrong, and counts as none: whatever waits for it would stand still until then.
    /// </summary>
    public static DateTime? UnlessFurtherAhead(DateTime? stored, TimeSpan limit) =>
        stored is { } moment && TimeUntil(moment) > limit ? null : stored;
}
