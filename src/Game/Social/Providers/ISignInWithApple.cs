/*
 * Exposes an Apple account's login state and token; LogIn reports through its callback.
 */
namespace Brindlex.Social;

public interface ISignInWithApple
{
    bool IsSupportedByDevice { get; }
    bool LoggedIn { get; }
    string UserId { get; }
    string UserName { get; }
    string IdToken { get; }

    void LogIn(Action<bool> onComplete);
}
