using static Brindlex.Social.AuthState;

namespace Brindlex.Social;

/// <summary>Who is signed in: the server's token for this device, and the credentials of its account.</summary>
public static partial class AuthenticationStore
{
    public const string TOKEN_PREF = "auth_token";
    public const string ENVIRONMENT_PREF = "auth_environment";
    public const string OLD_USER_ID_PREF = "old_user_id";

    /// <summary>A guest's identifier from before it is sent until it is among the credentials.</summary>
    const string GuestPref = "unfinished_guest";

    sealed class State
    {
        /// <summary>The credential of the account request that just succeeded, until the account's data has arrived.</summary>
        public (string Type, string Id)? PendingSignInCredential { get; set; }
        public Action? SuccessCallback { get; set; }
        public Action? FailureCallback { get; set; }
        public AuthState? AuthState { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static event Action<string>? OnUserNameUpdate;
    public static event Action? OnCredentialUpdate;

    public static bool IsAuthenticated =>
        Settings.AuthToken != null
        && (
            Held.AuthState is { Authenticated: true }
            || Held.PendingSignInCredential != null
            || RemoteDataStore.AwaitsRestore
        );

    /// <summary>The player need not be asked who they are.</summary>
    public static bool KnowsAccount => CredentialTokenExists() || Current.Authenticated && Reopening != null;

    static AuthState Current => Held.AuthState ??= AuthState.Load();
    static string EnvironmentName => $"{BuildSettings.GetActiveEnvironment()?.Name}";

    static string StoredToken
    {
        get => ProtectedText.Reveal(Preferences.GetText(TOKEN_PREF)) ?? "";
        set => Preferences.Set(TOKEN_PREF, ProtectedText.Protect(value));
    }

    /// <summary>
    /// Signs in with the stored token, or again with a credential that this device holds. Without either nobody is called
    /// until an account request succeeds.
    /// </summary>
    public static void Load(Action? success = null, Action? failure = null)
    {
        Held.SuccessCallback = success;
        Held.FailureCallback = failure;
        if (Providers.Facebook.IsInitialized)
            AuthenticateWithProviders();
        else
            Providers.Facebook.Init(AuthenticateWithProviders);
    }

    public static void AuthenticateWithProviders()
    {
        Held.AuthState = AuthState.Load();

        // The credentials were lost with the player's data; the token is a guest's only way back to both.
        if (CredentialTokenExists() && (Held.AuthState.Authenticated || RemoteDataStore.AwaitsRestore))
        {
            SetupToken(StoredToken);
            // Who is logged out would have to sign in by hand; that is left to the features that need friends.
            if (AuthenticatedWithFacebook && LoggedInWithFacebook && !FacebookTokenIsFresh())
                AuthenticateFacebookStandalone(null);
            return;
        }
        if (KnowsAccount && Reopening is { } request)
        {
            SignInAgain(request);
            return;
        }
        if (!CredentialTokenExists())
            return;
        DeleteAuthInfo();
        Held.FailureCallback?.Invoke();
    }

    /// <summary>The token was lost, or belonged to a lost server, or the game was killed during the first sign-in.</summary>
    static void SignInAgain(AuthRequest request)
    {
        if (!HomeServer.IsHere)
            Vesker.LoadScene(SceneName.OtherServer);
        else
            CreateAccount(
                request,
                status =>
                {
                    if (status == AuthenticationStatus.Failed)
                        Held.FailureCallback?.Invoke();
                }
            );
    }

    public static void SetupToken(string? token)
    {
        Settings.AuthToken = token;
        if (token == null)
            CrashReports.SetUserId("");
        if (!IsAuthenticated)
            return;
        var success = Held.SuccessCallback;
        Held.SuccessCallback = Held.FailureCallback = null;
        success?.Invoke();
    }

    /// <summary>
    /// Tells the server that a session begins. It completes however the request ends, unless the game starts over because
    /// the server does not know the token.
    /// </summary>
    public static void LogIn(Action onComplete) =>
        HTTP.AuthPOSTJson(HTTP.URLFor("/api/login"), new Dictionary<string, object>(), authMandatory: true)
            .Send(
                _ =>
                {
                    HomeServer.Remember();
                    onComplete();
                },
                response =>
                {
                    if (response.Status != 401 || !InvalidAccountHandler.StartOver())
                        onComplete();
                },
                onComplete,
                requestTimeout: 10
            );

    /// <summary>To be called once the account's data has been downloaded and applied.</summary>
    public static void UpdateAuthStateAfterSignIn()
    {
        if (Held.PendingSignInCredential is not var (type, id))
        {
            ReloadAuthState();
            return;
        }
        Held.AuthState = AuthState.Load();
        Held.AuthState.AddNewCredential(type, id, "");
        Held.PendingSignInCredential = null;
        if (!Preferences.Has(GuestPref))
            return;
        Database.Flush();
        Preferences.Delete(GuestPref);
    }

    /// <summary>
    /// Takes up the credentials of downloaded data: the next save would otherwise erase one linked on another device.
    /// A copy without any never signs the player out.
    /// </summary>
    public static void ReloadAuthState()
    {
        if (Held.AuthState != null && AuthState.Load() is { Authenticated: true } loaded)
            Held.AuthState = loaded;
    }

    public static bool ValidateAuthState() => Settings.HasToken && IsAuthenticated;

    public static bool CredentialTokenExists() => StoredToken != "";

    public static bool CredentialTokenExistsForType(string credentialType) =>
        CredentialTokenExists() && Holds(credentialType);

    /// <summary>A token that names no environment is taken to belong to the active one.</summary>
    public static bool CredentialEnvironmentMatches()
    {
        if (Preferences.GetText(ENVIRONMENT_PREF).IsEmpty())
            Preferences.Set(ENVIRONMENT_PREF, EnvironmentName);
        return Preferences.GetText(ENVIRONMENT_PREF) == EnvironmentName;
    }

    /// <summary>The token in force stays so.</summary>
    public static void DeleteAuthInfo()
    {
        Preferences.Delete(TOKEN_PREF);
        Preferences.Delete(ENVIRONMENT_PREF);
        Preferences.Delete(GuestPref);
        DeleteAllLocalCredentials();
    }

    /// <summary>The next sign-in opens the account again, or moves the game into a new one. The player's data stays.</summary>
    public static void LeaveAccount()
    {
        // A provider's credential is worth no more to this server than the token.
        if (!AuthenticatedAsGuest)
            Current.AddNewCredential(CREDENTIAL_TYPE_UNIQUE_IDENTIFIER, Guid.NewGuid().ToString(), "");
        Preferences.Delete(TOKEN_PREF);
        Lifetime.EndPlayer();
        Vesker.ForceReload();
    }

    public static void DeleteAllLocalCredentials() => Current.RemoveAllCredentials();

    public static void AddCredentialStandalone(string credentialType, string credentialIdentifier, string? playerName)
    {
        if (Held.AuthState == null)
            return;
        Held.AuthState.AddNewCredential(credentialType, credentialIdentifier, playerName);
        OnCredentialUpdate?.Invoke();
    }

    /// <summary>Only on this device: the caller has unlinked the credential on the server.</summary>
    public static void SignOutOfAccount(string credentialType)
    {
        Current.RemoveCredential(credentialType);
        SetBestAvatar();
        OnCredentialUpdate?.Invoke();
        AnnounceName();
    }

    public static void SignOutOfAllAccounts()
    {
        SetupToken(null);
        DeleteAuthInfo();
        Held.PendingSignInCredential = null;
    }

    /// <summary>Empties the player's data. The splash, which the caller loads next, puts the new token in force.</summary>
    public static void SignInToOtherAccount(
        string credentialType,
        string credentialId,
        string? playerName,
        string otherAccountAuthToken
    )
    {
        StoredToken = otherAccountAuthToken;
        Preferences.Set(OLD_USER_ID_PREF, Vesker.User.Id);
        ClubManager.ForgetWhatWasSeen();
        Vesker.User.Reset();
        Lifetime.EndPlayer();
        Vesker.ForceReload();
        RemoteDataStore.PauseAutoUpload();
        Held.AuthState = new AuthState();
        Held.AuthState.AddNewCredential(credentialType, credentialId, playerName);
        OnCredentialUpdate?.Invoke();
    }

    public static void LogOutOfLocalFacebook()
    {
        if (LoggedInWithFacebook)
            Providers.Facebook.LogOut();
    }

    public static void StorePlayerNameForCredentialType(string credentialType, string playerName)
    {
        Current.SetPlayerNameForCredentialType(credentialType, playerName);
        AnnounceName();
    }

    public static void SetBestAvatar()
    {
        if (Vesker.HasUser)
            Vesker.User.ResetUserAvatar();
        if (AuthenticatedWithFacebook)
            AuthenticatedUserSocialDataManager.FetchFbProfilePictureAndWriteToDisk();
        else if (
            Providers.GamePlatform.Authenticated
            && (Holds(CREDENTIAL_TYPE_PLAY_GAMES) || Holds(CREDENTIAL_TYPE_GAME_CENTER))
        )
            AuthenticatedUserSocialDataManager.SetupUserAvatarFromGamePlatform();
    }

    static void AnnounceName()
    {
        if (Vesker.HasUser)
            OnUserNameUpdate?.Invoke(Vesker.User.Name);
    }
}
