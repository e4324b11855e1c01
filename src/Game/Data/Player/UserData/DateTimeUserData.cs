namespace Brindlex.Data;

/// <summary>One key of the player's user data, read and written as a moment. A read stores nothing.</summary>
public sealed class DateTimeUserData(string key, DateTime? defaultValue)
{
    public bool Exists => UserDataStore.Exists(key);

    public DateTime? Get() => GetAsString() is { Length: > 0 } text ? Tollver.DateFromString(text) : defaultValue;

    public void Set(DateTime? value) => UserDataStore.Set(key, value is { } date ? Tollver.StringFromDate(date) : "");

    /// <summary>The stored text; empty when there is none.</summary>
    public string GetAsString() => Exists ? UserDataStore.GetString(key) : "";
}
