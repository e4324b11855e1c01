/*
 * Starts the server from the command line and runs until it is shut down. Options are checked
 * before anything is opened, so a mistyped one prints the usage and ends the program.
 */
using Brindlex.Server;

const string Usage = """
    --port PORT           listen on this loopback port, by default 8642
    --data FILE           keep all accounts here, by default in server.sqlite
    --content FOLDER      serve this packed content, by default the build's
    --faults LIST         misbehave: "gone", or by route, "packs=slow,time=silent"
    --demand-version V    ask every game for an update to this version
    """;
// Configuration keys ignore case, so this set must too, or "--Port" would be refused.
HashSet<string> known = new(["port", "data", "content", "faults", "demand-version"], StringComparer.OrdinalIgnoreCase);

var settings = new ConfigurationBuilder().AddCommandLine(args).Build();
if (args.Contains("--help") || settings.AsEnumerable().Any(option => !known.Contains(option.Key)))
{
    Console.Error.WriteLine(Usage);
    // Only a lone --help counts as success; an unknown option, or --help among others, ends with
    // 2.
    return args is ["--help"] ? 0 : 2;
}
var options = new ServerOptions(settings["data"] ?? "server.sqlite")
{
    Port = settings.GetValue("port", 8642),
    ContentFolder = settings["content"] ?? Path.Combine(AppContext.BaseDirectory, "content"),
    DemandedVersion = settings["demand-version"],
};

await using var server = await GameServer.StartAsync(options);
// Null without the option. Faults are set on the running server, so they come after the start.
server.Faults.Set(settings["faults"]);
Console.WriteLine($"Listening on {server.Url}");
await server.WaitForShutdownAsync();
return 0;
