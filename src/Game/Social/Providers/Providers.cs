namespace Brindlex.Social;

/// <summary>The services that a player can sign in with. A desktop has only the Green Room.</summary>
public static class Providers
{
    public static IFacebook Facebook { get; set; } = new GreenRoomNetwork();
    public static IGamePlatform GamePlatform { get; set; } = new NoGamePlatform();
    public static ISignInWithApple SignInWithApple { get; set; } = new NoSignInWithApple();

    /// <summary>Whether this device has no way to get a credential of that type.</summary>
    public static bool IsMissing(string credentialType) =>
        credentialType switch
        {
            AuthState.CREDENTIAL_TYPE_PLAY_GAMES => GamePlatform is NoGamePlatform,
            AuthState.CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE => !SignInWithApple.IsSupportedByDevice,
            _ => false,
        };
}
