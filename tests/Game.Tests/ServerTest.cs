/*
 * Starts a server with an empty database for each test and brings a TestGame through signing in to
 * it. The test framework calls InitializeAsync after the constructor and DisposeAsync at the end.
 * Answer turns the game's callbacks into return values by letting the game run until one arrives,
 * and SignIn chains such calls in the order that start-up needs.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Server;
using Brindlex.Social;

namespace Brindlex.Game.Tests;

/// <summary>A real server of its own for each test.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    readonly string folder = Directory.CreateTempSubdirectory("brindlex-server-").FullName;

    /// <summary>
    /// Null until InitializeAsync has finished, so a derived constructor cannot use it yet.
    /// </summary>
    protected GameServer Server { get; private set; } = null!;

    /// <summary>
    /// The server shares the clock of the tests and has a fixed seed, so times agree on both sides
    /// and random choices repeat from run to run.
    /// </summary>
    public async Task InitializeAsync() =>
        Server = await GameServer.StartAsync(
            new(Path.Combine(folder, "server.sqlite"))
            {
                OwnsProcess = false,
                Clock = Repeatable.Clock,
                Seed = 1,
            }
        );

    public async Task DisposeAsync()
    {
        // The server goes first because it holds the database file in this folder.
        await Server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// Works whether the callback comes at once or only after some steps of the game. An answer
    /// given twice by then fails the test.
    /// </summary>
    protected static T Answer<T>(TestGame game, Action<Action<T>> ask)
    {
        var answers = new List<T>();
        ask(answers.Add);
        game.RunUntil(() => answers.Count > 0);
        return Assert.Single(answers);
    }

    /// <summary>The steps of the start-up scene.</summary>
    protected static void SignIn(TestGame game)
    {
        Assert.True(
            Answer<bool>(
                game,
                answer =>
                {
                    // Looked up before anything is loaded or created, because only a player
                    // without a stored token has to be registered. For a new player the answer to
                    // Load comes through that registration, so both calls are made before waiting.
                    var returning = AuthenticationStore.CredentialTokenExists();
                    AuthenticationStore.Load(() => answer(true), () => answer(false));
                    if (!returning)
                        AuthenticationStore.AuthenticateUniqueId(status =>
                            Assert.Equal(AuthenticationStatus.SuccessfullyCreatedNewUser, status)
                        );
                }
            )
        );
        Answer<bool>(game, answer => AuthenticationStore.LogIn(() => answer(true)));
        Assert.True(Answer<BulkUpdateResult>(game, answer => BulkUpdater.Update(null, 30, answer)).AllSuccessful);
        RemoteDataStore.ApplyDownloadData(force: true);
        Answer<bool>(game, answer => Vesker.OnGameLoad(() => answer(true)));
        AuthenticationStore.UpdateAuthStateAfterSignIn();
        AuthenticatedUserSocialDataManager.SetUserDetailsForAuthenticatedSocialPlatforms();
        // Waits until the server's time is known and no sync is under way, so the test starts from
        // a settled state.
        game.RunUntil(() => Vesker.HasServerTime && !RemoteDataStore.Syncing);
    }
}
