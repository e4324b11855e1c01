namespace Brindlex.App;

/// <summary>Stops the game here when another device has taken over the account.</summary>
public static class DeviceMutexHandler
{
    public const string EventName = "DeviceMutex";

    public static void Initialize() => NetworkManager.AddListenerOnce(EventName, HandleDeviceMutex);

    public static void HandleDeviceMutex(NetworkDataEvent data) => Vesker.LoadScene(SceneName.ForceRestart);
}
