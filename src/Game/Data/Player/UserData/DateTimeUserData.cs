namespace Brindlex.Data;

/// <summary>One key of the player's user data, read and written as a moment.</summary>
public sealed class DateTimeUserData(string key, DateTime? defaultValue)
{
    public bool Exists => UserDataStore.Exists(key);

    public DateTime? Get() =>
        UserDataStore.GetString(key, "") is { Length: > 0 } text ? Tollver.DateFromString(text) : defaultValue;

    public void Set(DateTime? value) => UserDataStore.Set(key, value is { } date ? Tollver.StringFromDate(date) : "");

    /// <summary>The stored text, without creating an entry.</summary>
    public string GetAsString() => Exists ? UserDataStore.GetString(key) : "";
}
