/*
 * Reports Apple sign-in as unsupported, so Providers.IsMissing returns true for it, and answers
 * LogIn with false.
 */
namespace Brindlex.Social;

public sealed class NoSignInWithApple : ISignInWithApple
{
    public bool IsSupportedByDevice => false;
    public bool LoggedIn => false;
    public string UserId => "";
    public string UserName => "";
    public string IdToken => "";

    public void LogIn(Action<bool> onComplete) => World.Post(() => onComplete(false));
}
