namespace Brindlex.App;

public static class SystemTimeExtensions
{
    const string DELTA_TIME_STORE_KEY = "user_server_time_delta";

    extension(SystemTime)
    {
        /// <summary>Sets the server time. False when the device's clock has been moved since the last such call.</summary>
        public static bool FlagCheatingUserWithServerDelta(DateTime time)
        {
            SystemTime.SetServerTime(time);
            var steady =
                !UserDataStore.Exists(DELTA_TIME_STORE_KEY)
                || TimeSpan.TryParse(UserDataStore.GetString(DELTA_TIME_STORE_KEY), out var stored)
                    && (stored - SystemTime.DifferenceBetweenServerAndDevice).Duration() <= 20.Seconds();
            UserDataStore.Set(DELTA_TIME_STORE_KEY, SystemTime.DifferenceBetweenServerAndDevice.ToString("c"));
            return steady;
        }
    }
}
