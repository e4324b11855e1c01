/*
 * Maps each sign-in platform to its credential type, display name and icon. Name goes through
 * CredentialType, so Guest, which has no credential type, gets null from both, while Icon falls
 * back to the gamepad and so has a value for every platform, Guest included.
 */
namespace Brindlex.Social;

public enum SocialPlatform
{
    Facebook,
    GooglePlay,
    GameCenter,
    SignInWithApple,
    Guest,
}

public static class SocialPlatformExtensions
{
    public static string? Name(this SocialPlatform platform) =>
        platform.CredentialType() is { } type ? AuthState.GetTranslationForCredentialType(type) : null;

    public static string Icon(this SocialPlatform platform) =>
        platform switch
        {
            SocialPlatform.Facebook => GreenRoomLook.Mark,
            SocialPlatform.SignInWithApple => "globe",
            _ => "gamepad",
        };

    public static string? CredentialType(this SocialPlatform platform) =>
        platform switch
        {
            SocialPlatform.Facebook => AuthState.CREDENTIAL_TYPE_FACEBOOK,
            SocialPlatform.GooglePlay => AuthState.CREDENTIAL_TYPE_PLAY_GAMES,
            SocialPlatform.GameCenter => AuthState.CREDENTIAL_TYPE_GAME_CENTER,
            SocialPlatform.SignInWithApple => AuthState.CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE,
            _ => null,
        };
}
