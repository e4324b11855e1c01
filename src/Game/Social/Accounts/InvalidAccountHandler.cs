namespace Brindlex.Social;

/// <summary>When the server no longer knows the player's token, wipes the device and starts over; once in a run.</summary>
public static class InvalidAccountHandler
{
    sealed class State
    {
        public bool ReceivedInvalidApiToken { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    public static void Initialize() => Vesker.Listen("InvalidApiToken", HandleInvalidApiToken);

    public static void HandleInvalidApiToken(NetworkDataEvent data)
    {
        if (Held.ReceivedInvalidApiToken)
            return;
        Held.ReceivedInvalidApiToken = true;
        int? oldUserId = Vesker.HasUser ? Vesker.User.Id : null;
        Tollver.DeleteAllLocalData();
        if (oldUserId is { } id)
            Preferences.Set(AuthenticationStore.OLD_USER_ID_PREF, id);
        Vesker.LoadScene(SceneName.Splash);
    }
}
