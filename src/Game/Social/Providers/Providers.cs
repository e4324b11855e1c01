namespace Brindlex.Social;

/// <summary>The outside services that a player can sign in with. On a desktop nobody is signed in to any of them.</summary>
public static class Providers
{
    public static IFacebook Facebook { get; set; } = new NoFacebook();
    public static IGamePlatform GamePlatform { get; set; } = new NoGamePlatform();
    public static ISignInWithApple SignInWithApple { get; set; } = new NoSignInWithApple();
}
