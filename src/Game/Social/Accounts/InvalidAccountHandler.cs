namespace Brindlex.Social;

/// <summary>When the server no longer knows the player's token, wipes the device and starts over; once in a run.</summary>
public static class InvalidAccountHandler
{
    static bool receivedInvalidApiToken;

    public static void Initialize()
    {
        receivedInvalidApiToken = false;
        Vesker.Listen("InvalidApiToken", HandleInvalidApiToken);
    }

    public static void HandleInvalidApiToken(NetworkDataEvent data)
    {
        if (receivedInvalidApiToken)
            return;
        receivedInvalidApiToken = true;
        int? oldUserId = Vesker.HasUser ? Vesker.User.Id : null;
        Tollver.DeleteAllLocalData();
        if (oldUserId is { } id)
            Preferences.Set(AuthenticationStore.OLD_USER_ID_PREF, id);
        Vesker.LoadScene(SceneName.Splash);
    }
}
