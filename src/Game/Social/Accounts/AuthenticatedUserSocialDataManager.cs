using static Brindlex.Social.AuthState;

namespace Brindlex.Social;

/// <summary>
/// The player's name and picture, as the platforms that he is signed in with give them. A picture is the name of a shipped
/// portrait or the path of a file.
/// </summary>
public static partial class AuthenticatedUserSocialDataManager
{
    const string PortraitPreference = "user_portrait";

    sealed class State
    {
        public bool AvatarResourceUnavailable { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static event Action<string>? OnAvatarSaved;

    static string AvatarPath => DataFolder.File("user_avatar.png");

    public static string? GetUserAvatarFromDisk()
    {
        if (Preferences.Has(PortraitPreference))
            return Preferences.GetText(PortraitPreference);
        Held.AvatarResourceUnavailable = Held.AvatarResourceUnavailable || !IsUsable(AvatarPath);
        return Held.AvatarResourceUnavailable ? null : AvatarPath;
    }

    public static void WriteUserAvatarToDisk(string? picture)
    {
        if (picture == null || !IsUsable(picture))
            return;
        if (Photos.IsPhoto(picture))
        {
            DataFolder.Write(AvatarPath, File.ReadAllBytes(picture));
            Preferences.Delete(PortraitPreference);
        }
        else
        {
            Preferences.Set(PortraitPreference, picture);
        }
        Held.AvatarResourceUnavailable = false;
        if (!Vesker.HasUser)
            return;
        Vesker.User.ResetUserAvatar();
        OnAvatarSaved?.Invoke(Vesker.User.Avatar);
    }

    public static void SetupUserAvatarFromGamePlatform() => Providers.GamePlatform.LoadAvatar(WriteUserAvatarToDisk);

    public static void FetchFbProfilePictureAndWriteToDisk() =>
        FetchFbProfilePictureUsingBestAuthToken(AuthenticationStore.GetFacebookId(), WriteUserAvatarToDisk);

    public static void SetUserDetailsForAuthenticatedSocialPlatforms()
    {
        if (Providers.GamePlatform.Authenticated && AuthenticationStore.AuthenticatedWithGooglePlayGames)
            SetupUserNameFromGooglePlay();
        if (AuthenticationStore.LoggedInWithFacebook && AuthenticationStore.AuthenticatedWithFacebook)
            FetchAndStoreFbNameAndId();
        if (AuthenticationStore.AuthenticatedAsGuest)
            SetupUserNameForGuest();
    }

    public static void SetupUserNameFromGooglePlay() =>
        StoreName(CREDENTIAL_TYPE_PLAY_GAMES, Providers.GamePlatform.UserName);

    public static void SetupUserNameFromGameCenter() =>
        StoreName(CREDENTIAL_TYPE_GAME_CENTER, Providers.GamePlatform.UserName);

    public static void SetupUserNameFromSignInWithApple() =>
        StoreName(CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE, Providers.SignInWithApple.UserName);

    public static string GuestName => $"Guest{Vesker.User.Id}";

    public static void SetupUserNameForGuest() => StoreName(CREDENTIAL_TYPE_UNIQUE_IDENTIFIER, GuestName);

    public static void FetchAndStoreFbNameAndId() =>
        Providers.Facebook.Get(
            "me",
            new() { ["fields"] = "id,first_name,last_name,email" },
            result =>
            {
                if (!result.Succeeded)
                    return;
                var first = result.Field("first_name");
                var last = result.Field("last_name");
                StoreName(CREDENTIAL_TYPE_FACEBOOK, TextFormatter.FirstNameLastInitial(first, last));
                BrindlexLogger.FacebookConnect(first, last, result.Field("id"));
            }
        );

    static void StoreName(string credentialType, string name) =>
        AuthenticationStore.StorePlayerNameForCredentialType(credentialType, name);

    /// <summary>Networks answer with a tiny placeholder for those who have no picture.</summary>
    static bool IsUsable(string? picture)
    {
        if (!Photos.IsPhoto(picture))
            return picture != null
                && picture.All(letter => char.IsAsciiLetterOrDigit(letter) || letter == '-')
                && Pictures.Exists(picture);
        return Tollver.TextureIsValid(picture);
    }
}
