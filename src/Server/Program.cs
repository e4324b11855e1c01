using Brindlex.Server;

// dotnet run --project src/Server -- --port 8642 --data server.sqlite --content <packed content> --faults packs=slow,time=gone
var settings = new ConfigurationBuilder().AddCommandLine(args).Build();
var options = new ServerOptions(settings["data"] ?? "server.sqlite")
{
    Port = settings.GetValue("port", 8642),
    ContentFolder = settings["content"] ?? Path.Combine(AppContext.BaseDirectory, "content"),
    DemandedVersion = settings["demand-version"],
};

await using var server = await GameServer.StartAsync(options);
server.Faults.Set(settings["faults"]);
Console.WriteLine($"Listening on {server.Url}");
await server.WaitForShutdownAsync();
