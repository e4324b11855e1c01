namespace Brindlex.Data;

/// <summary>One key of the player's user data, read and written as a whole number.</summary>
public sealed class IntUserData(string key, int defaultValue)
{
    public bool HasValue => UserDataStore.Exists(key);

    public int Get() => UserDataStore.GetInt(key, defaultValue);

    public void Set(int value) => UserDataStore.Set(key, value);
}
