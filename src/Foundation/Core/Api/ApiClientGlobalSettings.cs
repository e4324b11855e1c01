namespace Brindlex.Core;

public static class ApiClientGlobalSettings
{
    public static Dictionary<string, object>? DefaultHttpHeaders { get; set; } =
        new() { ["User-Agent"] = Device.ServicesUserAgent };

    /// <summary>What replies announce in their headers. The game itself hears of both through the client-event channel.</summary>
    public static event Action? OnDeviceMutexViolation,
        OnForceUpdate;

    /// <summary>Hears of each request that has failed for good: what is known of it, by name.</summary>
    public static event Action<(string Name, object? Value)[]>? RequestFailed;

    internal static void TellFailure((string, object?)[] fields) => RequestFailed?.Invoke(fields);

    internal static void ProcessResponseHeaders(IReadOnlyDictionary<string, string> headers)
    {
        if (headers.GetValueOrDefault("Vorn-Device-Mutex") == "VIOLATION")
            OnDeviceMutexViolation?.Invoke();
        if (headers.ContainsKey("Vorn-Force-Update"))
            OnForceUpdate?.Invoke();
    }
}
