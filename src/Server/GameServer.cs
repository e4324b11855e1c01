using System.Net;
using System.Text.Json;

namespace Brindlex.Server;

/// <summary>The game's server, on a loopback port: inside the game, inside a test, or as a program of its own.</summary>
public sealed class GameServer : IAsyncDisposable
{
    const int LargestBody = 4 * 1024 * 1024;

    readonly WebApplication app;
    readonly Store store;

    public string Url => app.Urls.First();
    public Faults Faults { get; } = new();

    GameServer(ServerOptions options)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.Listen(IPAddress.Loopback, options.Port);
                kestrel.Limits.MaxRequestBodySize = LargestBody;
            });
        builder.Services.AddRoutingCore();
        builder.Logging.AddSimpleConsole().SetMinimumLevel(LogLevel.Error);
        if (!options.OwnsProcess)
            builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        app = builder.Build();
        store = new Store(options.DataFile, options.Clock);

        app.Use(Faults.Apply);
        app.Use(RefuseBadRequests);

        var channel = new EventChannel(app, store, options.DemandedVersion);
        AccountRoutes.Map(app, store, channel);
        new ReferenceDataRoutes(new Catalogue(options.ContentFolder)).Map(app, channel);
        new PackRoutes(options.ContentFolder).Map(channel);
        PlayerDataRoutes.Map(channel);
        CommandRoutes.Map(channel);
        SocialRoutes.Map(channel);
        LeaderboardRoutes.Map(channel);
        LeagueRoutes.Map(app, store);
        PlatformRoutes.Map(app, store);
        PageRoutes.Map(app);
    }

    public static async Task<GameServer> StartAsync(ServerOptions options)
    {
        var server = new GameServer(options);
        await server.app.StartAsync().ConfigureAwait(false);
        return server;
    }

    /// <summary>Queues a command for a player's game, which is sent until the game has applied it.</summary>
    public long SendCommand(long userId, string name, object data) =>
        store.Change(db => CommandRoutes.Add(db, userId, name, data));

    public Task WaitForShutdownAsync() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        await app.StopAsync(patience.Token).ConfigureAwait(false);
        await app.DisposeAsync().ConfigureAwait(false);
        store.Dispose();
    }

    static async Task RefuseBadRequests(HttpContext http, RequestDelegate next)
    {
        try
        {
            await next(http);
        }
        catch (BadHttpRequestException refusal)
        {
            await Http.Refuse(http, refusal.StatusCode);
        }
        catch (JsonException)
        {
            await Http.Refuse(http, StatusCodes.Status400BadRequest);
        }
    }

    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
