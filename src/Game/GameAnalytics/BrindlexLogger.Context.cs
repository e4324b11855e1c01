namespace Brindlex.GameAnalytics;

public static partial class BrindlexLogger
{
    /// <summary>Values that stand in for the live ones in every event until they are reset.</summary>
    public static IReadOnlyDictionary<string, object>? ContextDataOverrides { get; private set; }

    public static void SetContextDataOverrides(Dictionary<string, object> overrides) => ContextDataOverrides = overrides;
    public static void ResetContextDataOverrides() => ContextDataOverrides = null;
}
