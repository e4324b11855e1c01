using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Xunit;

namespace Brindlex.Fixtures;

/// <summary>
/// The game on a new device, without screens: a data folder of its own, a new world, the shipped catalogue, every store
/// loaded and a user who owns nothing and is not signed in. Make it on the thread that runs the test.
/// </summary>
public sealed class TestGame : IDisposable
{
    public const string NoServer = "http://127.0.0.1:9";

    readonly string serverUrl;
    readonly Repeatable repeatable;

    public string Folder { get; } = Directory.CreateTempSubdirectory("brindlex-").FullName;
    public User User => Vesker.User;
    public ServerWait ServerWait { get; } = new();

    /// <summary>Every handled error that the game has reported, as "name: message".</summary>
    public List<string> Reports { get; } = [];

    public TestGame(string serverUrl = NoServer, int seed = 1)
    {
        repeatable = new(seed);
        this.serverUrl = serverUrl;
        Log.Reported += Report;
        Start();
    }

    /// <summary>Quits and starts again on the same data.</summary>
    /// <param name="whileClosed">Runs in between.</param>
    public void Restart(Action? whileClosed = null)
    {
        Stop();
        whileClosed?.Invoke();
        Start();
    }

    /// <summary>Runs frames until the condition holds, and fails if it does not within two minutes of the game's time.</summary>
    public void RunUntil(Func<bool> condition)
    {
        for (var frames = 0; !condition(); frames++)
        {
            Assert.True(frames < 120 * 60, "The condition never came true.");
            World.Frame(1 / 60.0);
        }
    }

    public void Dispose()
    {
        Stop();
        Log.Reported -= Report;
        ServerWait.Dispose();
        repeatable.Dispose();
        Directory.Delete(Folder, recursive: true);
    }

    void Start()
    {
        Stop();
        DataFolder.Path = Folder;
        World.Begin();
        Vesker.Initialize(serverUrl);
        Vesker.ForceReload();
    }

    static void Stop()
    {
        Vesker.Shutdown();
        World.End();
    }

    void Report(string name, string message, string stackTrace) => Reports.Add($"{name}: {message}");
}
