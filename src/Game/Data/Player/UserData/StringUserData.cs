namespace Brindlex.Data;

/// <summary>One key of the player's user data, read and written as text.</summary>
public sealed class StringUserData(string key, string defaultValue)
{
    public bool Exists => UserDataStore.Exists(key);

    public string Get() => UserDataStore.GetString(key, defaultValue);

    public void Set(string value) => UserDataStore.Set(key, value);
}
