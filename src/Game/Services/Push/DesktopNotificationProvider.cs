namespace Brindlex.Services;

/// <summary>A desktop has no messaging service. It needs no permission and makes its own token, one for each project.</summary>
sealed class DesktopNotificationProvider(AndroidConfigParams project) : INotificationProvider
{
    /// <summary>The one platform that the push service knows this game on.</summary>
    public string GetPlatformString() => "android";

    public void RequestPermission() { }

    public void RequestPermissionAndRetrieveToken(Action<string> onRetrieved)
    {
        var key = "push_token" + project.FirebaseProjectId;
        if (!Preferences.Has(key))
            Preferences.Set(key, Guid.NewGuid().ToString("N"));
        onRetrieved(Preferences.GetText(key));
    }

    public bool ShouldDispatchToken() => true;
}
