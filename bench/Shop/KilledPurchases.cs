using System.Diagnostics;
using Brindlex.Server.Tests;
using Microsoft.Data.Sqlite;

namespace Brindlex.Bench;

/// <summary>
/// Purchases in a real process against a server in another, of which one is killed between the tap and the end of the
/// claim. Each next start says what the player then has, which must be what the till has charged.
/// </summary>
sealed class KilledPurchases : IBenchArea
{
    public const string ChildArgument = "--buyer";

    const int Purchases = 200;

    public void Register(Dictionary<string, Func<Figure>> figures) => figures["killed-purchases"] = Measure;

    static Figure Measure()
    {
        var folder = Directory.CreateTempSubdirectory("brindlex-till-").FullName;
        var server = new ServerProcess(folder);
        var random = new Random(1);
        var faults = new List<string>();
        var wholePurchase = TimeSpan.Zero;
        var stages = new SortedDictionary<string, int>();
        for (var run = 0; run <= Purchases + 1; run++)
        {
            string[] arguments =
            [
                typeof(KilledPurchases).Assembly.Location,
                ChildArgument,
                Path.Combine(folder, "device"),
                server.Url,
                run % 4 == 3 ? "p_007" : "p_001",
            ];
            using var buyer = Process.Start(
                new ProcessStartInfo("dotnet", arguments)
                {
                    RedirectStandardInput = true,
                    RedirectStandardOutput = true,
                }
            )!;
            var held = buyer.StandardOutput.ReadLine();
            var charged = ChargedAndToppedUp(folder);
            if (held != $"{charged} delivered, purse right")
                faults.Add($"start {run}: {charged} charged, {held}");
            if (held == null)
                break;

            // It buys only now, so that the orders were counted before. The first purchase is left alone, to learn how long one takes.
            buyer.StandardInput.WriteLine();
            buyer.StandardOutput.ReadLine();
            var killsServer = run % 3 == 0;
            var watch = Stopwatch.StartNew();
            if (run == 0)
            {
                while (buyer.StandardOutput.ReadLine() is not (KilledBuyer.Done or null)) { }
                wholePurchase = watch.Elapsed;
            }
            else if (run <= Purchases)
            {
                Thread.Sleep(wholePurchase * random.NextDouble());
                if (killsServer)
                {
                    server.Dispose();
                    server = new ServerProcess(folder);
                }
            }
            buyer.Kill();
            var stage =
                buyer.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).LastOrDefault()
                ?? "tapped";
            buyer.WaitForExit();
            if (run is 0 or > Purchases)
                continue;
            var end = killsServer ? "server killed" : stage;
            stages[end] = stages.GetValueOrDefault(end) + 1;
            // A kill after the end shows nothing, so the time is fitted to what purchases take on this machine.
            if (!killsServer)
                wholePurchase *= stage == KilledBuyer.Done ? .85 : 1.01;
        }
        server.Dispose();
        Directory.Delete(folder, recursive: true);
        var ends = string.Join(", ", stages.Select(stage => $"{stage.Value} {stage.Key}"));
        return new(
            $"{faults.Count} lost or doubled (ended: {ends}) {faults.FirstOrDefault()}",
            $"none in {Purchases}",
            faults.Count == 0
        );
    }

    /// <summary>The orders that were paid. So many would take years of credit, which is filled up here.</summary>
    static long ChargedAndToppedUp(string folder)
    {
        using var file = new SqliteConnection($"Data Source={Path.Combine(folder, "server.sqlite")};Pooling=false");
        file.Open();
        using var command = new SqliteCommand(
            "UPDATE studio_credit SET cents = 2000; SELECT count(*) FROM till_orders",
            file
        );
        return (long)command.ExecuteScalar()!;
    }
}
