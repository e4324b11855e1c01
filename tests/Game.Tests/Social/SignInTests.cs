using Brindlex.App;
using Brindlex.Core;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Server;
using Brindlex.Social;

namespace Brindlex.Game.Tests;

/// <summary>The steps of the start-up scene, against the real server.</summary>
public sealed class SignInTests : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("brindlex-server-").FullName;
    GameServer server = null!;

    public async Task InitializeAsync() =>
        server = await GameServer.StartAsync(new(Path.Combine(folder, "server.sqlite")) { OwnsProcess = false });

    public async Task DisposeAsync()
    {
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    static T Answer<T>(TestGame game, Action<Action<T>> ask)
    {
        var answers = new List<T>();
        ask(answers.Add);
        game.RunUntil(() => answers.Count > 0);
        return Assert.Single(answers);
    }

    static void SignIn(TestGame game)
    {
        Assert.True(Answer<bool>(game, answer =>
        {
            var returning = AuthenticationStore.CredentialTokenExists();
            AuthenticationStore.Load(() => answer(true), () => answer(false));
            if (!returning) AuthenticationStore.AuthenticateUniqueId(status => Assert.Equal(AuthenticationStatus.SuccessfullyCreatedNewUser,
                status));
        }));
        Answer<bool>(game, answer => AuthenticationStore.LogIn(() => answer(true)));
        Assert.True(Answer<BulkUpdateResult>(game, answer => BulkUpdater.Update(null, 30, answer)).AllSuccessful);
        RemoteDataStore.ApplyDownloadData(force: true);
        Answer<bool>(game, answer => Vesker.OnGameLoad(() => answer(true)));
        AuthenticationStore.UpdateAuthStateAfterSignIn();
        AuthenticatedUserSocialDataManager.SetUserDetailsForAuthenticatedSocialPlatforms();
        game.RunUntil(() => Vesker.HasServerTime && !RemoteDataStore.Syncing);
    }

    [Fact]
    public void AGuestFindsTheAccountAgainHereAndOnAnotherDevice()
    {
        int id;
        string token;
        using (var game = new TestGame(server.Url))
        {
            SignIn(game);
            id = game.User.Id;
            game.User.GrantSoftCurrency(123);
            Answer<bool>(game, answer => Vesker.CheckAuth(() => answer(true)));

            game.Restart();
            Assert.False(AuthenticationStore.IsAuthenticated);
            SignIn(game);
            Assert.Equal((id, $"Guest{id}", 123), (game.User.Id, game.User.Name, game.User.SoftCurrency));
            Assert.True(AuthenticationStore.AuthenticatedAsGuestOnly);
            Assert.Empty(game.Reports);
            token = Settings.AuthToken!;
        }

        using var other = new TestGame(server.Url);
        AuthenticationStore.SignInToOtherAccount(AuthState.CREDENTIAL_TYPE_FACEBOOK, "17", "Nova", token);
        SignIn(other);
        Assert.Equal((id, 123), (other.User.Id, other.User.SoftCurrency));
        // The downloaded credentials have taken the place of those in memory.
        Assert.True(AuthenticationStore.AuthenticatedAsGuest);
    }

    [Fact]
    public void ATokenWithoutCredentialsIsDropped()
    {
        using var game = new TestGame(server.Url);
        Preferences.Set(AuthenticationStore.TOKEN_PREF, "left over");
        Assert.False(Answer<bool>(game, answer => AuthenticationStore.Load(() => answer(true), () => answer(false))));
        Assert.False(AuthenticationStore.CredentialTokenExists());
    }

    [Fact]
    public void ATokenThatTheServerRejectsWipesTheDevice()
    {
        using var game = new TestGame(server.Url);
        SignIn(game);
        var id = game.User.Id;
        Settings.AuthToken = "forged";
        Answer<bool>(game, answer => NetworkManager.SendObject("GetCommands", null, _ => answer(true), _ => answer(false)));
        Assert.False(AuthenticationStore.IsAuthenticated);
        Assert.Equal((-1, $"{id}"), (game.User.Id, Preferences.GetText(AuthenticationStore.OLD_USER_ID_PREF)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSearchForOpponentsAlwaysEnds(bool signedIn)
    {
        using var game = new TestGame(server.Url);
        if (signedIn) SignIn(game);
        Assert.Equal(signedIn, Answer<bool>(game, answer => _ = new GhostReplayFetcher([1000, 2000], answer)));
        Assert.False(Answer<bool>(game, answer =>
            new FacebookProfileRetriever().FetchFacebookProfile("17", _ => answer(true), _ => answer(false), useAppToken: true)));
    }
}
