namespace Brindlex.Core;

public static class ApiClientGlobalSettings
{
    public static Dictionary<string, object>? DefaultHttpHeaders { get; set; } =
        new() { ["User-Agent"] = Device.ServicesUserAgent };

    /// <summary>What replies announce in their headers. The game itself hears of both through the client-event channel.</summary>
    public static event Action? OnDeviceMutexViolation,
        OnForceUpdate;

    internal static void ProcessResponseHeaders(IReadOnlyDictionary<string, string> headers)
    {
        if (headers.GetValueOrDefault("Vorn-Device-Mutex") == "VIOLATION")
            OnDeviceMutexViolation?.Invoke();
        if (headers.ContainsKey("Vorn-Force-Update"))
            OnForceUpdate?.Invoke();
    }
}
