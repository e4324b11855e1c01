namespace Brindlex.Services;

/// <summary>The device's side of push messages.</summary>
public interface INotificationProvider
{
    string GetPlatformString();
    void RequestPermission();

    /// <summary>Whatever the player answers. The token may come on any thread, or never.</summary>
    void RequestPermissionAndRetrieveToken(Action<string> onRetrieved);
    bool ShouldDispatchToken();
}
