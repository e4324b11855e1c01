using System.Diagnostics;
using Brindlex.Server.Tests;
using Microsoft.Data.Sqlite;

namespace Brindlex.Bench;

/// <summary>
/// Purchases in a real process against a server in another, of which one is killed between the tap and the end of the
/// claim. In the last quarter the payment's reply is lost before that. Each next start says what the player then has,
/// which must be what the till has charged.
/// </summary>
sealed class KilledPurchases : IBenchArea
{
    public const string ChildArgument = "--buyer";

    const int Purchases = 200,
        FirstWithReplyLost = 151;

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
            var losesReply = run is >= FirstWithReplyLost and <= Purchases;
            var serverFaults = losesReply ? "till_pay=replylost" : "";
            if (run == FirstWithReplyLost)
            {
                RestartServer(serverFaults);
                wholePurchase /= 2;
            }
            string[] arguments =
            [
                typeof(KilledPurchases).Assembly.Location,
                ChildArgument,
                Path.Combine(folder, "device"),
                server.Url,
                run % 4 == 3 && !losesReply ? "p_007" : "p_001",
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
                Reaches(buyer, KilledBuyer.Done);
                wholePurchase = watch.Elapsed;
            }
            else if (run <= Purchases)
            {
                if (losesReply && !Reaches(buyer, KilledBuyer.ReplyLost))
                    faults.Add($"purchase {run}: the reply was not lost");
                Thread.Sleep(wholePurchase * random.NextDouble());
                if (killsServer)
                    RestartServer(serverFaults);
            }
            buyer.Kill();
            var stage =
                buyer.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries).LastOrDefault()
                ?? (losesReply ? "unanswered" : "tapped");
            buyer.WaitForExit();
            if (run is 0 or > Purchases)
                continue;
            var end = (losesReply ? "reply lost and " : "") + (killsServer ? "server killed" : stage);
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

        void RestartServer(string serverFaults)
        {
            server.Dispose();
            server = new ServerProcess(folder, serverFaults);
        }
    }

    /// <summary>Waits for that stage, or for the end of the purchase.</summary>
    static bool Reaches(Process buyer, string stage)
    {
        string? said;
        do said = buyer.StandardOutput.ReadLine();
        while (said != stage && said is not (KilledBuyer.Done or null));
        return said == stage;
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
