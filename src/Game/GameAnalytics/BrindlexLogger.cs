namespace Brindlex.GameAnalytics;

/// <summary>The game's analytics: one operation for each event.</summary>
public static partial class BrindlexLogger
{
    /// <summary>Hears every event as it is recorded.</summary>
    public static event Action<string, IReadOnlyList<(string Key, object? Value)>>? Recorded;

    public static void Record(string name, params (string Key, object? Value)[] fields)
    {
        Log.Analytics($"{name} {string.Join(", ", Array.ConvertAll(fields, field => $"{field.Key}={field.Value}"))}");
        Recorded?.Invoke(name, fields);
    }
}
