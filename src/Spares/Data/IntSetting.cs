namespace Brindlex.Data;

/// <summary>One of the server's settings, read and written as a whole number.</summary>
public sealed class IntSetting(string key)
{
    public int Get() => SettingStore.GetInt(key);

    public void Set(int value) => SettingStore.Set(key, value);
}
