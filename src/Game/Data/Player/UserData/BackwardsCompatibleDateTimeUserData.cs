using System.Globalization;

namespace Brindlex.Data;

/// <summary>A moment that old versions of the game stored in a form of their own.</summary>
public sealed class BackwardsCompatibleDateTimeUserData(string key, DateTime? defaultValue)
{
    const string OldFormat = "M/dd/yyyy H:mm:ss";

    readonly DateTimeUserData data = new(key, defaultValue);
    string cachedString = "";
    DateTime cachedDateTime = DateTime.MinValue;

    public bool Exists => data.Exists;

    public string GetAsString() => data.GetAsString();

    public void Set(DateTime? value) => data.Set(value);

    /// <summary>An entry that is missing or empty reads as the earliest date, whatever the default.</summary>
    public DateTime Get()
    {
        var text = GetAsString();
        if (text == cachedString)
            return cachedDateTime;
        cachedString = text;
        return cachedDateTime = Parse(text);
    }

    DateTime Parse(string text)
    {
        if (Tollver.IsDateParseable(text))
            return Tollver.DateFromString(text);
        const DateTimeStyles universal = DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal;
        return DateTime.TryParseExact(text, OldFormat, CultureInfo.InvariantCulture, universal, out var old)
            ? old
            : defaultValue ?? DateTime.MinValue;
    }
}
