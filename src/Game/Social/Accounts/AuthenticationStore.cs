namespace Brindlex.Social;

public static partial class AuthenticationStore
{
    public const string TOKEN_PREF = "auth_token";
    public const string ENVIRONMENT_PREF = "auth_environment";
    public const string OLD_USER_ID_PREF = "old_user_id";

    public static event Action<string>? OnUserNameUpdate { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
    public static event Action? OnCredentialUpdate { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }

    public static bool IsAuthenticated => throw new NotImplementedException();
    public static List<string> CredentialTypes => throw new NotImplementedException();
    public static bool AuthenticatedWithFacebook => throw new NotImplementedException();
    public static bool AuthenticatedWithGooglePlayGames => throw new NotImplementedException();
    public static bool AuthenticatedAsGuest => throw new NotImplementedException();
    public static bool AuthenticatedAsGuestOnly => throw new NotImplementedException();
    public static bool LoggedInWithFacebook => throw new NotImplementedException();
    public static void Load(Action? success, Action? failure) => throw new NotImplementedException();
    public static void LogIn(Action onComplete) => throw new NotImplementedException();
    public static void AuthenticateUniqueId(Action<AuthenticationStatus> callback) => throw new NotImplementedException();
    public static void UpdateAuthStateAfterSignIn() => throw new NotImplementedException();
    public static void SetupToken(string? token) => throw new NotImplementedException();
    public static void DeleteAuthInfo() => throw new NotImplementedException();
    public static void SignOutOfAllAccounts() => throw new NotImplementedException();
    public static bool CredentialTokenExists() => throw new NotImplementedException();
    public static bool CredentialEnvironmentMatches() => throw new NotImplementedException();
    public static bool ValidateAuthState() => throw new NotImplementedException();
    public static string? GetFacebookId() => throw new NotImplementedException();
    public static string GetBestUserName() => throw new NotImplementedException();
    public static void SetBestAvatar() => throw new NotImplementedException();
}
