using System.Diagnostics;
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

/// <summary>
/// A process that earns, spends and claims until it is killed. Each step is one transaction that also counts itself,
/// so the count says what the balances must be.
/// </summary>
public static class KilledEarner
{
    const string Steps = "steps";

    /// <summary>The entry of this assembly when it is started as a program. It ends by itself once nobody holds its input open.</summary>
    static void Main(string[] args)
    {
        _ = Task.Run(() =>
        {
            Console.In.ReadToEnd();
            Environment.Exit(1);
        });
        DataFolder.Path = args[0];
        World.Begin();
        Vesker.Initialize(TestGame.NoServer);
        Vesker.ForceReload();

        var user = Vesker.User;
        var step = UserDataStore.GetInt(Steps, 0);
        var found = (user.SoftCurrency, user.HardCurrency, (long)MailboxMessageStore.Count);
        Console.WriteLine(
            Database.DamagedFile != null ? "damaged"
            : found != After(step) ? $"{found}, not {After(step)}"
            : $"{step}"
        );
        while (true)
        {
            using (var transaction = new Transaction())
            {
                Take(user, ++step);
                UserDataStore.Set(Steps, step);
                transaction.Commit();
            }
            if (step % 7 == 0 && Database.Flush())
                Console.WriteLine(step);
        }
    }

    static void Take(User user, int step)
    {
        switch (step % 3)
        {
            case 1:
                user.GrantSoftCurrency(100);
                MailboxMessageStore.Create(
                    MailboxMessage.MessageTypes.AdminGrantItem,
                    new MailboxReward(Item.HARD_CURRENCY, "Item", 5),
                    DateTime.UnixEpoch.AddSeconds(step)
                );
                break;
            case 2:
                if (user.UseSoftCurrency(30))
                    user.GrantHardCurrency(1);
                break;
            default:
                MailboxMessageStore.All[0].Open();
                break;
        }
    }

    static (long Coins, long Gems, long Mail) After(int steps)
    {
        long earned = (steps + 2) / 3,
            spent = (steps + 1) / 3,
            claimed = steps / 3;
        return (100 * earned - 30 * spent, spent + 5 * claimed, earned - claimed);
    }

    /// <returns>What was wrong after a restart, the steps taken, and how many kills came in the middle of a write.</returns>
    public static (List<string> Faults, int Steps, int MidWrite) Run(int kills)
    {
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        var faults = new List<string>();
        var flushed = 0;
        var midWrite = 0;
        var random = new Random(1);
        for (var run = 0; run <= kills; run++)
        {
            var start = new ProcessStartInfo("dotnet", [typeof(KilledEarner).Assembly.Location, folder]);
            start.RedirectStandardInput = start.RedirectStandardOutput = true;
            using var earner = Process.Start(start)!;
            var first = earner.StandardOutput.ReadLine();
            if (!int.TryParse(first, out var found) || found < flushed)
                faults.Add($"Start {run} found {first}; {flushed} steps were flushed.");

            var second = earner.StandardOutput.ReadLine();
            if (second == null)
                faults.Add($"Start {run} took no steps.");
            Thread.Sleep(random.Next(40));
            earner.Kill();
            earner.WaitForExit();

            // The kill may have cut the last line short.
            var reported = $"{second}\n{earner.StandardOutput.ReadToEnd()}".Split('\n')[^2];
            if (second != null)
                flushed = int.Parse(reported);
            if (
                run < kills
                && new FileInfo(Path.Combine(folder, "database.sqlite-journal")) is { Exists: true, Length: > 0 }
            )
                midWrite++;
        }
        Directory.Delete(folder, recursive: true);
        return (faults, flushed, midWrite);
    }
}
