/*
 * Signs games in against the test server and checks what survives a restart, a second device, a
 * stray token and a rejected token. Each test builds its own TestGame on Server.Url, starts
 * requests through SignIn or Answer, and reads the outcome from the game's user,
 * AuthenticationStore or the answer itself. The searches for an opponent run both signed in and
 * signed out, and must report back either way.
 */
using Brindlex.App;
using Brindlex.Core;
using Brindlex.Engine;
using Brindlex.Social;

namespace Brindlex.Game.Tests;

public sealed class SignInTests : ServerTest
{
    [Fact]
    public void AGuestFindsTheAccountAgainHereAndOnAnotherDevice()
    {
        int id;
        string token;
        using (var game = new TestGame(Server.Url))
        {
            SignIn(game);
            id = game.User.Id;
            game.User.GrantSoftCurrency(123);
            Answer<bool>(game, answer => Vesker.CheckAuth(() => answer(true)));

            game.Restart();
            // Nothing is authenticated straight after the restart, so the id, name and 123
            // compared below depend on the second sign-in.
            Assert.False(AuthenticationStore.IsAuthenticated);
            SignIn(game);
            Assert.Equal((id, $"Guest{id}", 123), (game.User.Id, game.User.Name, game.User.SoftCurrency));
            Assert.True(AuthenticationStore.AuthenticatedAsGuestOnly);
            Assert.Empty(game.Reports);
            token = Settings.AuthToken!;
        }

        using var other = new TestGame(Server.Url);
        // The second device offers a Facebook credential together with the guest's token. It ends
        // up with the guest's id and currency, so the token leads to the existing account.
        AuthenticationStore.SignInToOtherAccount(AuthState.CREDENTIAL_TYPE_FACEBOOK, "17", "Nova", token);
        SignIn(other);
        Assert.Equal((id, 123), (other.User.Id, other.User.SoftCurrency));
        // The downloaded credentials have taken the place of those in memory.
        Assert.True(AuthenticationStore.AuthenticatedAsGuest);
    }

    [Fact]
    public void ATokenWithoutCredentialsIsDropped()
    {
        using var game = new TestGame(Server.Url);
        // Only the token is stored, with no credentials beside it. Load has to answer false and
        // also remove the token.
        Preferences.Set(AuthenticationStore.TOKEN_PREF, "left over");
        Assert.False(Answer<bool>(game, answer => AuthenticationStore.Load(() => answer(true), () => answer(false))));
        Assert.False(AuthenticationStore.CredentialTokenExists());
    }

    [Fact]
    public void AGameWhoseTokenTheServerRejectsIsKeptAndSignsInAgain()
    {
        using var game = new TestGame(Server.Url);
        SignIn(game);
        var id = game.User.Id;
        Settings.AuthToken = "forged";
        // Both callbacks give an answer because the outcome is not judged here: the request only
        // has to come back, after which the rejected game must count as signed out.
        Answer<bool>(
            game,
            answer => NetworkManager.SendObject("GetCommands", null, _ => answer(true), _ => answer(false))
        );
        Assert.False(AuthenticationStore.IsAuthenticated);
        Assert.True(Answer<bool>(game, answer => AuthenticationStore.Load(() => answer(true), () => answer(false))));
        Assert.Equal(id, game.User.Id);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSearchForOpponentsAlwaysEnds(bool signedIn)
    {
        using var game = new TestGame(Server.Url);
        if (signedIn)
            SignIn(game);
        Assert.Equal(signedIn, Answer<bool>(game, answer => _ = new GhostReplayFetcher([1000, 2000], answer)));
        // An id that names nobody gives way to a random one, which only a signed-in player may look up.
        Assert.Equal(
            signedIn,
            Answer<bool>(
                game,
                answer =>
                    new FacebookProfileRetriever().FetchFacebookProfile(
                        "17",
                        _ => answer(true),
                        _ => answer(false),
                        useAppToken: true
                    )
            )
        );
    }
}
