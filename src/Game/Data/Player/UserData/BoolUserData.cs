namespace Brindlex.Data;

/// <summary>One key of the player's user data, read and written as yes or no.</summary>
public sealed class BoolUserData(string key, bool defaultValue)
{
    public bool Exists => UserDataStore.Exists(key);

    public bool Get() => UserDataStore.GetBool(key, defaultValue);

    public void Set(bool value) => UserDataStore.Set(key, value);
}
