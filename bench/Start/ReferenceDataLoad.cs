/*
 * Measures two costs of reference data. Start runs this same program several times as a new
 * process, where RunChild either fills all stores or only parses the JSON, and compares the two
 * medians; the parser serves as a yardstick for the speed of the machine. LargeJourney stays in
 * the current process, fills the stage and event stores with made-up rows and times the query over
 * them.
 */
using System.Diagnostics;
using System.Text.Json;
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Launch;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>How long a new process takes until all reference stores are ready, and what the journey's queries cost when it is large.</summary>
static class ReferenceDataLoad
{
    /// <summary>
    /// MedianOfNewProcesses passes this as the first argument, followed by the work and the folder,
    /// which are RunChild's two parameters in the same order.
    /// </summary>
    public const string ChildArgument = "--reference-data";
    /// <summary>
    /// An odd number, so the median is a time that was really measured.
    /// </summary>
    const int Runs = 7;

    public static Figure Start()
    {
        // All the processes share this folder, so later ones find anything that the first one left
        // there; the median keeps a single slow first run from deciding the result.
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        var stores = MedianOfNewProcesses("stores", folder);
        var parser = MedianOfNewProcesses("parser", folder);
        Directory.Delete(folder, recursive: true);
        // Both limits must hold: 120 ms against a parser at 50 ms is 2.4 times and passes, while
        // 140 ms against 40 ms is 3.5 times and fails.
        return new(
            $"{stores:0} ms, {stores / parser:0.0} times the JSON parser alone",
            "under 150 ms, at most 3 times",
            stores < 150 && stores <= 3 * parser
        );
    }

    /// <summary>The work of one of the new processes; it prints a line when it is done.</summary>
    public static int RunChild(string work, string folder)
    {
        DataFolder.Path = folder;
        if (work == "parser")
        {
            JsonDocument.Parse(Shipped.Bytes("refData.json")).Dispose();
        }
        else
        {
            // As in the program, the readers get ready on other threads.
            _ = Launcher.WarmUp();
            MigrationManager.AddMigrations();
            UserDataStore.Load();
            ReferenceData.LoadAll();
        }
        // Printed before the database is closed, so that the parent's clock doesn't include the
        // closing.
        Console.WriteLine("ready");
        Database.Close();
        return 0;
    }

    static double MedianOfNewProcesses(string work, string folder) =>
        Enumerable
            .Range(0, Runs)
            .Select(_ =>
            {
                // Started before the process, so the start of the runtime is part of both medians.
                var clock = Stopwatch.StartNew();
                using var child = Process.Start(
                    new ProcessStartInfo(Environment.ProcessPath!, [ChildArgument, work, folder])
                    {
                        RedirectStandardOutput = true,
                    }
                )!;
                // A child that dies early closes its output, which makes ReadLine return null and
                // ends the measurement here instead of giving a short time.
                if (child.StandardOutput.ReadLine() != "ready")
                    throw new InvalidOperationException("The measured process failed.");
                // Taken before the wait for the exit. The wait itself keeps one child from
                // overlapping the next, or from still using the folder when Start deletes it.
                var elapsed = clock.Elapsed.TotalMilliseconds;
                child.WaitForExit();
                return elapsed;
            })
            .Median();

    public static Figure LargeJourney()
    {
        const int calls = 20_000;
        SettingStore.Set("window_to_show_scheduled_events_hrs", 24);
        StageStore.AddFromList(
            Enumerable
                .Range(0, 200)
                .Select(i => new Stage
                {
                    Reference = $"s{i}",
                    UnlockLevel = i,
                    Special = i >= 100,
                    BaseVisible = i < 100,
                })
        );
        // Each of the stages s100 to s199 gets five events of three days, starting one day apart
        // from 250 days ago onwards. So three run at the time of the test: numbers 248, 249 and
        // 250, on s148, s149 and s150.
        EventStore.AddFromList(
            Enumerable
                .Range(0, 500)
                .Select(i => new Event
                {
                    Reference = $"e{i}",
                    TargetModel = Event.STAGE_MODEL,
                    TargetReference = $"s{100 + i % 100}",
                    EventType = Event.EventTypes.Active,
                    Start = DateTime.UtcNow.AddDays(i - 250),
                    Finish = DateTime.UtcNow.AddDays(i - 247),
                })
        );
        var clock = Stopwatch.StartNew();
        for (var i = 0; i < calls; i++)
            StageStore.All();
        // An average over all calls: the limit of 200 µs allows 4 s for the 20,000.
        var each = clock.Elapsed.TotalMicroseconds / calls;
        return new($"{each:0} µs for 200 stages and 500 events", "under 200 µs", each < 200);
    }
}
