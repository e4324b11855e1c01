using Brindlex.App;
using Brindlex.Core;
using Brindlex.Desktop;
using Brindlex.Engine;
using Brindlex.Server;

if (Options.Parse(args) is not { } options)
{
    Console.Error.WriteLine(Options.Usage);
    return args is ["--help"] ? 0 : 2;
}
if (options.DataFolder != null) DataFolder.Path = options.DataFolder;

using var log = LogFile.TryOpen(DataFolder.File("brindlex.log"));
if (log == null)
{
    Console.Error.WriteLine($"Brindlex is running already, or cannot write to {DataFolder.Path}.");
    return 1;
}

// The server starts on the side while the window opens on the closed curtain.
var ownServer = options.Server == null && BuildSettings.GetActiveEnvironment() is { Host: "" } ? Task.Run(StartServer) : null;
var warmUp = Task.Run(Launcher.WarmUp);
var failed = false;
var exitCode = WindowHost.Run(BuildSettings.ProductName, () => World.Add(new Drapes()), StartGame, options.Size);
if (ownServer is { IsCompletedSuccessfully: true }) await ownServer.Result.DisposeAsync();
return failed ? 1 : exitCode;

async Task<GameServer> StartServer()
{
    var server = await GameServer.StartAsync(new(DataFolder.File("server.sqlite")) { OwnsProcess = false, DemandedVersion = options.DemandedVersion });
    server.Faults.Set(options.Faults);
    return server;
}

// Without its server, as with a damaged file of it, the game goes on offline. A new file would not know the player's token.
async Task<string> OwnServerUrl()
{
    try { return (await ownServer!).Url; }
    catch (Exception error)
    {
        Brindlex.Engine.Log.Error(error);
        return "http://127.0.0.1:0";
    }
}

async void StartGame()
{
    try
    {
        World.SetIcon("icon");
        if (options.Drive) World.Keep(new Driver());
        await warmUp;
        Launcher.Start(ownServer == null ? options.Server : await OwnServerUrl());
    }
    catch (Exception error)
    {
        Brindlex.Engine.Log.Error(error);
        Console.Error.WriteLine($"Brindlex could not start: {error.Message}");
        failed = true;
        World.Quit();
    }
}
