/*
 * Turns a provider's login into an account on the server. The standalone operations stop once they
 * have a credential and hand it to the caller; the others pass theirs to CreateAccount, which
 * posts it, and HandleServerResponse then stores the token and puts it in force. The credential
 * itself is only noted as pending there, and joins the account's credentials in
 * UpdateAuthStateAfterSignIn, after the account's data has arrived. A callback may run before the
 * method that took it returns, as when the game platform has no user.
 */
using System.Text.Json;
using static Brindlex.Social.AuthState;
using Credential = Brindlex.Social.AuthenticateStandaloneResult;

namespace Brindlex.Social;

// Getting a credential from its provider (the standalone operations), and an account for it from the server.
public static partial class AuthenticationStore
{
    sealed record AuthRequest(
        string CredentialType,
        string CredentialIdentifier,
        Dictionary<string, object> CredentialParams
    );

    sealed record AuthResponse(string? Token, int UserId, bool NewUser);

    /// <summary>
    /// A guest credential of the account comes first, then the identifier that CreateAccount saved
    /// for a request not yet completed. Null means that this device knows no guest, and
    /// AuthenticateUniqueId then makes up a new identifier.
    /// </summary>
    static string? GuestIdentifier =>
        Current.Credentials.TryGetValue(CREDENTIAL_TYPE_UNIQUE_IDENTIFIER, out var guest) ? guest.CredentialId
        : Preferences.GetText(GuestPref) is { Length: > 0 } unfinished ? unfinished
        : null;

    /// <summary>What opens the player's account without asking them.</summary>
    static AuthRequest? Reopening =>
        GuestIdentifier is { } guest ? new(CREDENTIAL_TYPE_UNIQUE_IDENTIFIER, guest, [])
        : Providers.Facebook.CurrentAccessToken is { } token
            ? new(CREDENTIAL_TYPE_FACEBOOK, token.UserId, new() { ["access_token"] = token.Text })
        : null;

    /// <summary>Signs in as the guest whom this device knows, or as a new one.</summary>
    public static void AuthenticateUniqueId(Action<AuthenticationStatus> callback) =>
        CreateAccount(
            new AuthRequest(CREDENTIAL_TYPE_UNIQUE_IDENTIFIER, GuestIdentifier ?? Guid.NewGuid().ToString(), []),
            callback
        );

    public static void AuthenticateFacebook(Action<AuthenticationStatus> callback) =>
        FetchFacebookCredential(credential => CreateAccount(CREDENTIAL_TYPE_FACEBOOK, credential, callback));

    /// <summary>For a player who is signed in to the game platform already.</summary>
    public static void AuthenticateGamePlatform(Action<AuthenticationStatus> callback)
    {
        // An id of "" or "0" counts as no user, so the request fails at once and no server code is
        // asked for.
        if (Providers.GamePlatform.UserId is "" or "0")
            callback(AuthenticationStatus.Failed);
        else
            FetchGamePlatformCredential(credential => CreateAccount(CREDENTIAL_TYPE_PLAY_GAMES, credential, callback));
    }

    public static void AuthenticateSignInWithApple(Action<AuthenticationStatus> callback) =>
        CreateAccount(
            CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE,
            AppleCredential(Providers.SignInWithApple.LoggedIn),
            callback
        );

    public static void AuthenticateFacebookStandalone(Action<Credential>? authResultCallback) =>
        FetchFacebookCredential(credential =>
        {
            // The caller hears of every outcome, before any goal is credited; a cancelled or
            // failed login ends here. The callback is null when AuthenticateWithProviders only
            // wants the token renewed.
            authResultCallback?.Invoke(credential);
            if (credential.AuthResultType != Credential.ResultType.Success)
                return;
            CurrentGoalHelper.RecordFacebookSigninIfApplicable();
            CurrentGoalHelper.ApplyProgressImmediately(GoalTypes.FacebookSignIn, CurrentGoalHelper.LogAppliedProgress);
            OnCredentialUpdate?.Invoke();
        });

    public static void AuthenticateGamePlatformStandalone(Action<Credential> authResultCallback) =>
        Providers.GamePlatform.SignIn(signedIn =>
        {
            if (signedIn && !Providers.GamePlatform.UserId.IsEmpty())
                FetchGamePlatformCredential(authResultCallback);
            else
                authResultCallback(Credential.Failure);
        });

    public static void AuthenticateSignInWithAppleStandalone(Action<Credential> authResultCallback) =>
        Providers.SignInWithApple.LogIn(loggedIn => authResultCallback(AppleCredential(loggedIn)));

    /// <summary>
    /// The result is read only to see whether the player cancelled. Success is judged by the access
    /// token that the provider holds afterwards, so a login that ends without one counts as a
    /// failure.
    /// </summary>
    static void FetchFacebookCredential(Action<Credential> done) =>
        Providers.Facebook.LogIn(
            REQUIRED_FACEBOOK_PERMISSIONS,
            result =>
                done(
                    result.Cancelled ? new Credential(Credential.ResultType.Cancelled)
                    : Providers.Facebook.CurrentAccessToken is { } token
                        ? Credential.Success(token.UserId, "access_token", token.Text)
                    : Credential.Failure
                )
        );

    static void FetchGamePlatformCredential(Action<Credential> done) =>
        Providers.GamePlatform.RequestServerAuthCode(code =>
            done(
                code.IsEmpty()
                    ? Credential.Failure
                    : Credential.Success(Providers.GamePlatform.UserId, "auth_code", code)
            )
        );

    static Credential AppleCredential(bool loggedIn) =>
        loggedIn
            ? Credential.Success(Providers.SignInWithApple.UserId, "id_token", Providers.SignInWithApple.IdToken)
            : Credential.Failure;

    static void CreateAccount(string type, Credential credential, Action<AuthenticationStatus> callback)
    {
        // The credential is sent only if it has both an identifier and parameters; the result type
        // matters just for telling a cancelled login from a failed one.
        if (credential is { CredentialId: { } id, CredentialParams: { } parameters })
            CreateAccount(new AuthRequest(type, id, parameters), callback);
        else
            callback(
                credential.AuthResultType == Credential.ResultType.Cancelled
                    ? AuthenticationStatus.Cancelled
                    : AuthenticationStatus.Failed
            );
    }

    static void CreateAccount(AuthRequest request, Action<AuthenticationStatus> callback)
    {
        // Saved before sending, so that a game killed while waiting sends the same identifier next
        // time through GuestIdentifier and does not make up another guest.
        if (request.CredentialType == CREDENTIAL_TYPE_UNIQUE_IDENTIFIER)
            Preferences.Set(GuestPref, request.CredentialIdentifier);
        var post = HTTP.POSTJson(HTTP.URLFor("/api/create_account"), request);
        // The start-up scene has no buttons while it waits for this.
        post.SecondsForEachTry = 10;
        post.Send(
            response => callback(HandleServerResponse(request, response)),
            _ => callback(AuthenticationStatus.Failed)
        );
    }

    static AuthenticationStatus HandleServerResponse(AuthRequest request, HTTPResponse response)
    {
        AuthResponse? account;
        try
        {
            account = response.ToObject<AuthResponse>();
        }
        catch (JsonException error)
        {
            Log.Exception(nameof(AuthenticationStore), "The account reply cannot be read: " + error.Message);
            return AuthenticationStatus.Failed;
        }
        // Covers a null reply, a null token and an empty one; neither the stored token nor the
        // credentials have been touched yet.
        if (account is not { Token.Length: > 0 })
            return AuthenticationStatus.Failed;

        if (account.NewUser)
            MoveIntoNewAccount(request);
        StoredToken = account.Token;
        Preferences.Set(ENVIRONMENT_PREF, EnvironmentName);
        HomeServer.Remember();
        UserDataStore.Set("user_id", account.UserId);
        // This has to be asked before the pending credential is set, since that and a token
        // already in force would make IsAuthenticated true and leave the old credentials held.
        if (!IsAuthenticated)
            Held.AuthState = new AuthState();
        Held.PendingSignInCredential = (request.CredentialType, request.CredentialIdentifier);
        // Must follow the pending credential, which makes IsAuthenticated true; otherwise
        // SetupToken could return without calling Load's success callback. That callback therefore
        // runs before the one given to CreateAccount.
        SetupToken(account.Token);
        return account.NewUser
            ? AuthenticationStatus.SuccessfullyCreatedNewUser
            : AuthenticationStatus.SuccessfullyFetchedExistingUser;
    }

    /// <summary>All that was played on this device comes along; on a new device there is nothing.</summary>
    static void MoveIntoNewAccount(AuthRequest request)
    {
        // There is a user only if an account was given up in this run, not when a first sign-in was cut short.
        if (Vesker.HasUser && Vesker.User.Id != -1)
            InvalidAccountHandler.News = "splash.new_server";
        // CredentialTypes builds a new list at each call, so removing credentials does not disturb
        // the loop. For a guest's request on a device that also holds Facebook, only the guest
        // credential is left.
        foreach (var type in CredentialTypes.Where(type => type != request.CredentialType))
            Current.RemoveCredential(type);
        CommandStore.StartAnew();
        RemoteDataStore.StartAnew();
        // The new token must not reach the disk ahead of this.
        Database.Flush();
    }
}
