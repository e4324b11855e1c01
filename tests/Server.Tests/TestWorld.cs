using System.Collections.Concurrent;

namespace Brindlex.Server.Tests;

/// <summary>A server with the shipped content, in a folder of its own and on a clock that the test sets.</summary>
public sealed class TestWorld : TimeProvider, IAsyncDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("brindlex-server-").FullName;
    readonly List<Client> players = [];

    /// <summary>At first, noon of a Wednesday.</summary>
    public DateTime Now { get; set; } = new(2026, 6, 10, 12, 0, 0, DateTimeKind.Utc);
    public long Seed { get; init; } = 1;
    public GameServer Server { get; private set; } = null!;
    public ConcurrentQueue<string> Log { get; } = new();
    public string DataFile => Path.Combine(folder, "server.sqlite");
    internal Feature? ExtraFeature { get; set; }

    public static Task<TestWorld> Start(long seed = 1) => new TestWorld { Seed = seed }.Restart();

    public override DateTimeOffset GetUtcNow() => Now;

    public async Task<TestWorld> Restart()
    {
        await Stop();
        var options = new ServerOptions(DataFile)
        {
            OwnsProcess = false,
            Clock = this,
            Seed = Seed,
            Log = Log.Enqueue,
        };
        var features = Features.Create();
        if (ExtraFeature != null)
            features.Add(ExtraFeature);
        Server = await GameServer.StartAsync(options, features);
        players.ForEach(player => player.Url = Server.Url);
        return this;
    }

    public async Task Stop()
    {
        if (Server != null)
            await Server.DisposeAsync();
        Server = null!;
    }

    public async Task<Client> SignIn(string? identifier = null)
    {
        var player = await Client.SignIn(Server.Url, identifier);
        players.Add(player);
        return player;
    }

    /// <summary>Takes a turn as a request does, so what is due is settled first.</summary>
    internal T Change<T>(Func<Db, T> change) => Server.Store.Change(change).Result;

    public async ValueTask DisposeAsync()
    {
        await Stop();
        Directory.Delete(folder, recursive: true);
    }
}
