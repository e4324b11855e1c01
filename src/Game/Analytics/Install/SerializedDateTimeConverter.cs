using System.Globalization;

namespace Brindlex.Analytics;

/// <summary>Dates as the attribution module keeps them in the preferences.</summary>
static class SerializedDateTimeConverter
{
    const string DATETIME_FORMAT = Tollver.DATETIME_FORMAT;

    /// <param name="assumeUniversal">Marks it universal without converting it.</param>
    public static string StringFromDate(DateTime dateTime, bool assumeUniversal) =>
        (assumeUniversal ? DateTime.SpecifyKind(dateTime, DateTimeKind.Utc) : dateTime).ToString(
            DATETIME_FORMAT,
            CultureInfo.InvariantCulture
        );

    public static DateTime UTCDateFromString(string? text) =>
        string.IsNullOrEmpty(text) ? new(0, DateTimeKind.Utc) : Tollver.DateFromString(text);

    /// <returns>-1 without a date that can be read.</returns>
    public static int GetPlayerPrefsHourDifferenceFromNow(string key)
    {
        var text = Preferences.GetText(key);
        return Tollver.IsDateParseable(text) ? (int)(SystemTime.Now - UTCDateFromString(text)).TotalHours : -1;
    }
}
