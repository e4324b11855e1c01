namespace Brindlex.Data;

/// <summary>One key of the player's user data, read and written as a large whole number.</summary>
public sealed class LongUserData(string key, long defaultValue)
{
    public bool HasValue => UserDataStore.Exists(key);

    public long Get() => UserDataStore.GetLong(key, defaultValue);

    public void Set(long value) => UserDataStore.Set(key, value);
}
