using System.Runtime.CompilerServices;
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Launch;
using Brindlex.Server;
using Xunit;

namespace Brindlex.Fixtures;

/// <summary>
/// The whole game without a window, against a real server of its own. Its time stands still while the server owes an
/// answer, so nothing times out however slow the machine is. Any error in the log fails the test.
/// This file runs the program; <c>Player</c> gets a player to the lobby and through a match.
/// </summary>
public sealed partial class PlayedGame : IDisposable
{
    public const string FirstDevice = "device";

    readonly ErrorLog log;
    readonly ServerWait serverWait;
    readonly Repeatable repeatable;
    readonly (int Width, int Height) size;
    readonly ServerOptions serverOptions;
    bool failed;
    bool running;
    bool serving = true;

    /// <summary>Starts the program; the splash is loading.</summary>
    /// <param name="at">What the clock says, in universal time. Noon of one Wednesday unless told.</param>
    /// <param name="signedIn">On the data of a guest who has just signed in, instead of on a new device.</param>
    /// <param name="server">Changes the server's options.</param>
    public PlayedGame(
        int seed = 1,
        int width = 640,
        int height = 1136,
        string? demandedVersion = null,
        DateTime? at = null,
        bool signedIn = false,
        Func<ServerOptions, ServerOptions>? server = null
    )
    {
        size = (width, height);
        Clock = new SettableClock(at ?? Repeatable.Now);
        if (signedIn)
            SignedInData.CopyTo(Folder, Clock.Now);
        log = new();
        serverWait = new();
        var options = new ServerOptions(Path.Combine(Folder, "server.sqlite"))
        {
            OwnsProcess = false,
            DemandedVersion = demandedVersion,
            Clock = Clock,
            Seed = seed,
            Timetables = [],
        };
        serverOptions = server?.Invoke(options) ?? options;
        Server = Task.Run(() => GameServer.StartAsync(serverOptions)).Result;
        repeatable = new(seed, Clock);
        Start();
    }

    public GameServer Server { get; private set; }
    public HeadlessHost Host { get; private set; } = null!;
    public User User => Vesker.User;
    public string Scene => Scenes.ActiveName;

    /// <summary>The date and hour of both device and server. Frames do not move it.</summary>
    public SettableClock Clock { get; }

    /// <summary>The name of the data folder that the next start uses.</summary>
    public string Device { get; set; } = FirstDevice;

    /// <summary>The address with which the next start is told to leave the usual server; it plays on <see cref="Server"/> all the same.</summary>
    public string? ChosenServer { get; set; }

    /// <summary>Where the next start begins.</summary>
    public string FirstScene { get; set; } = SceneName.Splash;

    /// <inheritdoc cref="ServerWait.Enabled"/>
    public bool WaitsForServer
    {
        set => serverWait.Enabled = value;
    }

    /// <inheritdoc cref="ServerWait.Except"/>
    public string? UnawaitedRoute
    {
        set => serverWait.Except = value;
    }

    /// <inheritdoc cref="ErrorLog.Expected"/>
    public string ExpectedError
    {
        set => log.Expected = value;
    }

    internal string Folder { get; } = Directory.CreateTempSubdirectory("brindlex-play-").FullName;

    /// <summary>Waits until something of that name or text can be tapped, and taps it.</summary>
    public void Tap(string nameOrText)
    {
        Until(() => Host.CanTap(nameOrText), what: $"\"{nameOrText}\" to tap");
        Host.Tap(nameOrText);
    }

    public void Tap(Node node)
    {
        Until(() => Host.CanTap(node), what: $"{node} to tap");
        Host.Tap(node);
    }

    public void WaitFor(string nameOrText) => Until(() => Host.Shows(nameOrText), what: $"\"{nameOrText}\"");

    /// <summary>Until a view of that type is on the screen.</summary>
    public T WaitFor<T>()
        where T : Node
    {
        Until(() => Sight.Shown().OfType<T>().Any(), what: typeof(T).Name);
        return Sight.Shown().OfType<T>().First();
    }

    /// <summary>Until the scene is there and its curtain is open.</summary>
    public void WaitForScene(string scene) =>
        Until(() => Scene == scene && !Host.Shows(nameof(Drapes)), what: $"the scene {scene}");

    /// <param name="limit">Seconds of the game's time.</param>
    public void Until(
        Func<bool> condition,
        double limit = 60,
        [CallerArgumentExpression(nameof(condition))] string what = ""
    )
    {
        for (var frames = 0; !condition(); frames++)
        {
            if (frames > limit * 60)
                Fail($"Waited {limit} s in vain for {what}. {Glance.Take()}");
            Step();
        }
    }

    public void Step(double seconds = 0)
    {
        Host.Step(seconds);
        FailOnErrors();
    }

    /// <summary>Closes the window and starts the program again on the same data; the splash is loading.</summary>
    /// <param name="crash">Without the pause in which the game saves to the server.</param>
    public void Restart(Action? whileClosed = null, bool crash = false)
    {
        Close(crash);
        whileClosed?.Invoke();
        Start();
    }

    /// <summary>Ends the game and its server, and lays their files together as the program keeps them.</summary>
    public void CopyDataTo(string folder)
    {
        Close();
        StopServer();
        SignedInData.Copy(Path.Combine(Folder, Device), folder);
        foreach (var file in Directory.GetFiles(Folder))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
    }

    /// <summary>While the game is closed: starts the server again on this file of its folder, which may be new or damaged.</summary>
    public void RestartServer(string file, string? content = null)
    {
        StopServer();
        var path = Path.Combine(Folder, file);
        if (content != null)
            File.WriteAllText(path, content);
        Server = Task.Run(() => GameServer.StartOrReplaceAsync(serverOptions with { DataFile = path })).Result;
        serving = true;
    }

    public void Dispose()
    {
        Close(crash: true);
        log.Dispose();
        serverWait.Dispose();
        StopServer();
        repeatable.Dispose();
        Directory.Delete(Folder, recursive: true);
        if (!failed)
            FailOnErrors();
    }

    internal void Close(bool crash = false)
    {
        if (!running)
            return;
        if (!crash)
            Host.Close();
        running = false;
        Vesker.Shutdown();
        Host.Dispose();
    }

    internal void StopServer()
    {
        if (serving)
            Task.Run(() => Server.DisposeAsync().AsTask()).Wait();
        serving = false;
    }

    void Start()
    {
        // A test that failed before it could dispose of its game must not take the next one down too.
        Vesker.Shutdown();
        DataFolder.Path = Path.Combine(Folder, Device);
        Host = new(size.Width, size.Height);
        running = true;
        Launcher.Start(Server.Url, FirstScene, ChosenServer);
    }

    void FailOnErrors()
    {
        if (log.Errors.Count > 0)
            Fail($"The game logged errors:\n{string.Join('\n', log.Errors.Distinct().Take(5))}");
    }

    void Fail(string why)
    {
        failed = true;
        Assert.Fail(why);
    }
}
