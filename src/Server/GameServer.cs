/*
 * Runs a Kestrel web application and the Store behind it as one unit that starts and stops
 * together. The constructor builds the request pipeline and maps the features' routes; StartAsync
 * then opens the store before the port, so no request arrives ahead of the tables. A request
 * passes through the faults, the handling of refusals, the page check and the lines before it
 * reaches a route.
 */
using System.Net;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Brindlex.Server;

/// <summary>The game's server, on a loopback port: inside the game, inside a test, or as a program of its own.</summary>
public sealed class GameServer : IAsyncDisposable
{
    readonly WebApplication app;
    readonly Action<string> log;

    /// <summary>
    /// Kestrel fills in the addresses when it binds, so this is for use after the start.
    /// </summary>
    public string Url => app.Urls.First();
    public Faults Faults { get; } = new();
    internal Store Store { get; }

    GameServer(ServerOptions options, List<Feature> features)
    {
        // Replaced before anything else is built, so that all that receives the options below
        // writes to the limited log.
        options = options with { Log = new LimitedLog(options).Write };
        log = options.Log;
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder
            .WebHost.UseKestrelCore()
            .ConfigureKestrel(kestrel =>
            {
                kestrel.Listen(IPAddress.Loopback, options.Port);
                kestrel.Limits.MaxRequestBodySize = Http.LargestBody;
            });
        builder.Services.AddRoutingCore();
        builder.Logging.AddSimpleConsole().SetMinimumLevel(LogLevel.Error);
        // The last lifetime registered wins. The default one would react to Ctrl+C, which belongs
        // to the process around the server.
        if (!options.OwnsProcess)
            builder.Services.AddSingleton<IHostLifetime, GuestLifetime>();
        app = builder.Build();
        Store = new Store(options, new ServerContent(options.ContentFolder, options.Timetables));

        // The order counts: faults stay outermost, so a dropped connection is not turned into a
        // reply, and RefuseBadRequests has to enclose whatever may throw a Refusal.
        app.Use(Faults.Apply);
        app.Use(RefuseBadRequests);
        app.Use(WebPages.Refuse);
        var lines = new Lines(Store);
        app.Use(lines.Wait);

        var routes = new Routes(app, Store, lines, options, features);
        features.ForEach(feature => feature.Map(routes));
    }

    public static Task<GameServer> StartAsync(ServerOptions options) => StartAsync(options, Features.Create());

    internal static async Task<GameServer> StartAsync(ServerOptions options, List<Feature> features)
    {
        var server = new GameServer(options, features);
        try
        {
            server.Store.Open(features);
            await server.app.StartAsync().ConfigureAwait(false);
            return server;
        }
        catch
        {
            // Also closes the store, so that StartOrReplaceAsync can put its file aside.
            await server.DisposeAsync().ConfigureAwait(false);
            throw;
        }
    }

    /// <summary>Puts a damaged data file aside and begins a new one, into which the players' games then move.</summary>
    public static async Task<GameServer> StartOrReplaceAsync(ServerOptions options)
    {
        try
        {
            return await StartAsync(options).ConfigureAwait(false);
        }
        catch (SqliteException damage) when (damage.SqliteErrorCode is raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB)
        {
            // Reached only for a file that is corrupt or no database; other errors go to the
            // caller, as does a failure of the second start.
            var kept = Store.SetAside(options.DataFile);
            options.Log($"{damage.Message} The file was kept as {kept}.");
            return await StartAsync(options).ConfigureAwait(false);
        }
    }

    /// <summary>Queues a command for a player's game, which is sent until the game has applied it.</summary>
    public long SendCommand(long userId, string name, object data) =>
        Store.Change(db => Commands.Add(db, userId, name, data)).GetAwaiter().GetResult();

    public Task WaitForShutdownAsync() => app.WaitForShutdownAsync();

    public async ValueTask DisposeAsync()
    {
        // Requests still open get one second, since one under Fault.Silent would never end by
        // itself. The store goes last because requests use it.
        using var patience = new CancellationTokenSource(TimeSpan.FromSeconds(1));
        await app.StopAsync(patience.Token).ConfigureAwait(false);
        await app.DisposeAsync().ConfigureAwait(false);
        Store.Dispose();
    }

    async Task RefuseBadRequests(HttpContext http, RequestDelegate next)
    {
        try
        {
            await next(http);
        }
        catch (Refusal refusal)
        {
            await Http.Send(http, refusal.Reply);
        }
        catch (BadHttpRequestException bad)
        {
            log($"Refused {http.Request.Path}: {bad.Message}");
            await Http.Refuse(http, bad.StatusCode);
        }
        catch (Exception error) when (!http.RequestAborted.IsCancellationRequested && !http.Response.HasStarted)
        {
            // Once the reply has begun or the client has gone, no other answer can be sent, and
            // the filter lets the error pass on.
            log($"Failed to answer {http.Request.Path}: {error}");
            await Http.Refuse(http, StatusCodes.Status500InternalServerError);
        }
    }

    sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancel) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancel) => Task.CompletedTask;
    }
}
