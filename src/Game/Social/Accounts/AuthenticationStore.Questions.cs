/*
 * Answers questions about who is signed in, from two sources that need not agree: the credentials
 * in Current, which belong to the account, and Providers, which know what this device is logged in
 * to. The Authenticated properties look only at the first and LoggedInWithFacebook only at the
 * second, while FacebookTokenIsFresh and ValidateLocalGamePlatformMatchesAuth need both. Reading
 * Current loads the saved state if none is held yet.
 */
using static Brindlex.Social.AuthState;

namespace Brindlex.Social;

public static partial class AuthenticationStore
{
    static readonly string[] REQUIRED_FACEBOOK_PERMISSIONS = ["public_profile", "email", "user_friends"];

    /// <summary>
    /// The order decides whose name is shown: a Facebook name beats a Play Games one, and the
    /// guest's comes last, when no other type has one.
    /// </summary>
    static readonly string[] CREDENTIALS_BY_NAME_PRIORITY =
    [
        CREDENTIAL_TYPE_FACEBOOK,
        CREDENTIAL_TYPE_PLAY_GAMES,
        CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE,
        CREDENTIAL_TYPE_GAME_CENTER,
        CREDENTIAL_TYPE_UNIQUE_IDENTIFIER,
    ];

    public static List<string> CredentialTypes => [.. Current.Credentials.Keys];
    public static bool AuthenticatedWithFacebook => Holds(CREDENTIAL_TYPE_FACEBOOK);
    public static bool AuthenticatedWithGooglePlayGames => Holds(CREDENTIAL_TYPE_PLAY_GAMES);
    public static bool AuthenticatedWithGameCenter => Holds(CREDENTIAL_TYPE_GAME_CENTER);
    public static bool AuthenticatedWithSignInWithApple => Holds(CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE);
    public static bool AuthenticatedAsGuest => Holds(CREDENTIAL_TYPE_UNIQUE_IDENTIFIER);
    /// <summary>
    /// A guest who has also linked Facebook holds two credentials, so this is false for them.
    /// </summary>
    public static bool AuthenticatedAsGuestOnly => AuthenticatedAsGuest && Current.Credentials.Count == 1;

    /// <summary>On this device, whatever the account's credentials.</summary>
    public static bool LoggedInWithFacebook => Providers.Facebook.CurrentAccessToken != null;

    public static string? GetFacebookId() =>
        Current.Credentials.TryGetValue(CREDENTIAL_TYPE_FACEBOOK, out var held) ? held.CredentialId : null;

    public static string GetMostRecentCredential() => Current.GetMostRecentCredential();

    public static bool AuthenticatedWithTypeAndIdentifier(string credentialType, string? credentialIdentifier) =>
        Current.AuthenticatedWithTypeAndIdentifier(credentialType, credentialIdentifier);

    public static string GetBestUserName() =>
        BestNamedType() is { } type ? Current.Credentials[type].PlayerName : "Player 1";

    /// <summary>
    /// Null means that no listed type has a name. A name stored only under the guest type gives
    /// false here, though GetBestUserName returns it.
    /// </summary>
    public static bool HasNonGuestUserName() => BestNamedType() is not (null or CREDENTIAL_TYPE_UNIQUE_IDENTIFIER);

    /// <summary>
    /// An unexpired token still fails if one of the required permissions is missing, for instance
    /// user_friends.
    /// </summary>
    public static bool FacebookTokenIsFresh() =>
        AuthenticatedWithFacebook
        && Providers.Facebook.CurrentAccessToken is { } token
        && token.Expires >= SystemTime.Now
        && REQUIRED_FACEBOOK_PERMISSIONS.IsSubsetOf(token.Permissions);

    public static bool ValidateFacebookIdMatchesAuth(string? currentFacebookId) =>
        AuthenticatedWithTypeAndIdentifier(CREDENTIAL_TYPE_FACEBOOK, currentFacebookId);

    public static bool ValidateGooglePlayGamesAuth() =>
        Providers.GamePlatform is { Authenticated: true, UserName.Length: > 0, AvatarUrl.Length: > 0 };

    public static bool ValidateLocalGamePlatformMatchesAuth() =>
        ValidateGooglePlayGamesAuth()
        && AuthenticatedWithTypeAndIdentifier(CREDENTIAL_TYPE_PLAY_GAMES, Providers.GamePlatform.UserId);

    public static bool ValidateGameCenterAuth() => false;

    public static bool ValidateSignInWithAppleAuth() => false;

    static bool Holds(string credentialType) => Current.Credentials.ContainsKey(credentialType);

    static string? BestNamedType() =>
        CREDENTIALS_BY_NAME_PRIORITY.Find(type => Current.TryToGetPlayerNameForCredentialType(type) != null);
}
