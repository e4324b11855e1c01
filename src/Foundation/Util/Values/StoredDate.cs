namespace Brindlex.Util;

public static class StoredDate
{
    /// <summary>A date from a synchronised row, where an empty or damaged text means "not set".</summary>
    public static DateTime? Read(string? text) => Tollver.IsDateParseable(text) ? Tollver.DateFromString(text) : null;
}
