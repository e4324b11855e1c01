namespace Brindlex.Social;

/// <summary>Starts the game over when the server does not know the player's token; once in a run.</summary>
public static class InvalidAccountHandler
{
    sealed class State
    {
        public bool ReceivedInvalidApiToken { get; set; }
        public string? News { get; set; }
    }

    static State Held => Lifetime.Run.Of<State>();

    /// <summary>The texts with which to tell the player what became of the game. Whoever has done so clears it.</summary>
    public static string? News
    {
        get => Held.News;
        set => Held.News = value;
    }

    public static void Initialize() => Vesker.Listen("InvalidApiToken", HandleInvalidApiToken);

    public static void HandleInvalidApiToken(NetworkDataEvent data) => StartOver();

    /// <summary>
    /// What the player has on this device is never given up: another server is left alone, and one that has lost its
    /// records gets the game anew.
    /// </summary>
    /// <returns>False when it has happened before.</returns>
    public static bool StartOver()
    {
        if (Held.ReceivedInvalidApiToken)
            return false;
        Held.ReceivedInvalidApiToken = true;
        if (!HomeServer.IsHere)
        {
            Vesker.LoadScene(SceneName.OtherServer);
            return true;
        }

        int? oldUserId = Vesker.HasUser ? Vesker.User.Id : null;
        // With the data lost on both sides there is nothing left to keep.
        if (RemoteDataStore.AwaitsRestore)
        {
            Tollver.DeleteAllLocalData();
            News = "splash.lost";
        }
        else
            AuthenticationStore.LeaveAccount();
        if (oldUserId is { } id)
            Preferences.Set(AuthenticationStore.OLD_USER_ID_PREF, id);
        Vesker.LoadScene(SceneName.Splash);
        return true;
    }
}
