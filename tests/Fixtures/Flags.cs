using Brindlex.RefData;

namespace Brindlex.Fixtures;

public static class Flags
{
    /// <summary>Until the stores are next loaded.</summary>
    public static void Set(string feature, bool on) => SettingStore.Set(Feature.Prefix + feature, on ? "1" : "0");
}
