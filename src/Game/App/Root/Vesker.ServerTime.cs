using System.Globalization;
using System.Net.NetworkInformation;

namespace Brindlex.App;

public static partial class Vesker
{
    const int MINIMUM_SECONDS_BETWEEN_SERVER_TIME_CHECKS = 300;
    const float ServerTimeTimeout = 10;

    /// <summary>While the answer is no, asking also asks the server, at most once in five minutes.</summary>
    public static bool HasServerTime
    {
        get
        {
            if (SystemTime.HasServerTime)
                return true;
            if (Initialized && SystemTime.DeviceNow > ThisRun.NextCheckTime)
            {
                ThisRun.NextCheckTime = SystemTime.DeviceNow.AddSeconds(MINIMUM_SECONDS_BETWEEN_SERVER_TIME_CHECKS);
                CheckOnline();
            }
            return false;
        }
    }

    /// <summary>Whether there is a network to reach the server by; no request is made. A server on this machine needs none.</summary>
    public static bool IsOnline =>
        Uri.TryCreate(Settings.Endpoint, UriKind.Absolute, out var server) && server.IsLoopback
        || NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Asks for the server's time. When that is known already, nothing happens and nobody is called.</summary>
    public static void CheckOnline(Action? onSuccess = null)
    {
        if (!SystemTime.HasServerTime)
            CheckOnline(onSuccess, null, null, ServerTimeTimeout);
    }

    public static void CheckOnline(Action? onSuccess, Action? onFailure, Action? onTimeout, float timeout) =>
        HTTP.GET(HTTP.URLFor("/services/v1/time"))
            .Send(
                response =>
                {
                    const DateTimeStyles universal = DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal;
                    if (
                        !DateTime.TryParse(
                            response.Body.Trim().Trim('"'),
                            CultureInfo.InvariantCulture,
                            universal,
                            out var time
                        )
                    )
                    {
                        onFailure?.Invoke();
                        return;
                    }
                    SetOnline(time);
                    onSuccess?.Invoke();
                },
                _ => onFailure?.Invoke(),
                onTimeout,
                timeout
            );

    public static void SetOnline(DateTime serverTime)
    {
        SystemTime.SetServerTime(serverTime);
        BrindlexLogger.ServerTimeRegained();
    }
}
