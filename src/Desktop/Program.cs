/*
 * Runs the game from the command line to the exit code. Play holds the log and the window,
 * StartServer runs beside it on another thread, and StartGame waits for that server through
 * ServerUrl before it launches the game. They share ownServer, failed and refusal. If a refusal is
 * set once Play is over, NoShow tells it in a window of its own.
 */
using Brindlex.App;
using Brindlex.Core;
using Brindlex.Desktop;
using Brindlex.Engine;
using Brindlex.Launch;
using Brindlex.Server;
using Brindlex.Social;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Usage);
    // Parse does not know "--help" either, so it also ends up here, but by itself it counts as a
    // success.
    return args is ["--help"] ? 0 : 2;
}

Task<GameServer?>? ownServer = null;
var failed = false;
string? refusal = null;
Brindlex.SystemTime.Reset(options.Clock);
FullDisk.Watch();
try
{
    failed = !Play();
}
catch (Exception) when (FullDisk.Met) { }
// Asked after Play has thrown or returned, since the error may have been caught on another thread.
// It replaces a refusal that TryOpen has set.
if (FullDisk.Met)
    refusal = NoShow.DiskFull;
if (refusal != null)
    NoShow.Tell(refusal, options.Size);
return failed || refusal != null ? 1 : 0;

bool Play()
{
    // Disposed of when Play returns, so the folder's lock is released before NoShow opens its
    // window, but only after the wait for the server below.
    using var log = LogFile.TryOpen(options.DataFolder, out refusal);
    if (log == null)
        return false;

    // The server starts on the side while the window opens on the closed curtain.
    ownServer = Task.Run(StartServer);
    var exitCode = WindowHost.Run(BuildSettings.ProductName, () => World.Add(new Drapes()), StartGame, options.Size);
    // A server that failed or is still starting is not waited for.
    if (ownServer.IsCompletedSuccessfully)
        ownServer.Result?.DisposeAsync().AsTask().Wait();
    return exitCode == 0 && !failed;
}

async Task<GameServer?> StartServer()
{
    if (options.Server != null || BuildSettings.GetActiveEnvironment() is not { Host: "" })
        return null;
    ServerOptions serverOptions = new(HomeServer.OwnRecords)
    {
        OwnsProcess = false,
        Clock = options.Clock,
        DemandedVersion = options.DemandedVersion,
        AnalyticsKept = 2500,
        Log = Log.Warning,
    };
    var server = await GameServer.StartOrReplaceAsync(serverOptions);
    server.Faults.Set(options.Faults);
    return server;
}

// If the server cannot start, the game goes on offline.
async Task<string?> ServerUrl()
{
    try
    {
        return (await ownServer!)?.Url ?? options.Server;
    }
    catch (Exception error)
    {
        Log.Error(error);
        return "http://127.0.0.1:0";
    }
}

// Nothing can await an async void method, so errors have to be caught in here. They reach the exit
// code through failed, and quitting lets Play return.
async void StartGame()
{
    try
    {
        if (options.Drive)
            World.Keep(new Driver());
        // Not sooner: beside the opening of the window it delays the first picture, and the server takes longer anyway.
        var warmUp = Launcher.WarmUp();
        World.SetIcon("icon");
        await warmUp;
        Launcher.Start(await ServerUrl(), options.Scene, options.Server);
        _ = Task.Run(Shipped.ReadAhead);
        World.Run(FullDisk.BreakOffWhenMet());
    }
    catch (Exception error)
    {
        Log.Error(error);
        if (!FullDisk.Met)
            Console.Error.WriteLine($"Brindlex could not start: {error.Message}");
        failed = true;
        World.Quit();
    }
}
