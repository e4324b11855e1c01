/*
 * Loads the disk from a child process so that the measured process does none of the writing. The
 * constructor starts the child, which is to run RunChild on the shared folder; closing its input
 * tells it to stop, and it answers with one line that Stop returns. Dispose comes last and clears
 * the folder away.
 */
using System.Diagnostics;

namespace Brindlex.Bench;

/// <summary>Another process that writes to the disk of the temporary folder and syncs, as fast as it can, until this is disposed of.</summary>
sealed class BusyDisk : IDisposable
{
    public const string ChildArgument = "--busy-disk";
    const int Writers = 2,
        MegabytesEachSync = 64;

    readonly string folder = Directory.CreateTempSubdirectory("brindlex-busy-").FullName;
    readonly Process writer;

    public BusyDisk() => writer = OwnProcess.Start(ChildArgument, folder);

    /// <summary>Ends the writing.</summary>
    /// <returns>How much it wrote, and how long a small synced write took meanwhile.</returns>
    public string Stop()
    {
        // The child writes its line only once its input ends, so closing must come before reading.
        writer.StandardInput.Close();
        return writer.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The writer failed.");
    }

    public void Dispose()
    {
        writer.Kill();
        // Deletion waits for the exit, or a writer could still be creating files in the folder.
        writer.WaitForExit();
        Directory.Delete(folder, recursive: true);
    }

    public static int RunChild(string folder)
    {
        var clock = Stopwatch.StartNew();
        var stop = Task.Run(Console.In.ReadToEnd);
        var megabytes = 0;
        // Background threads, since their loops never end and would otherwise keep the process
        // alive after RunChild returns.
        for (var i = 0; i < Writers; i++)
            new Thread(WriteOn) { IsBackground = true }.Start(Path.Combine(folder, $"{i}"));

        var small = new List<double>();
        while (!stop.Wait(200))
            small.Add(Samples.Milliseconds(() => Engine.DataFolder.Write(Path.Combine(folder, "small"), [1])));
        Console.WriteLine(
            $"{megabytes / clock.Elapsed.TotalSeconds:0} MB/s written, a small save took {small.Median():0} ms, at most {small.Max():0}"
        );
        return 0;

        void WriteOn(object? path)
        {
            var megabyte = new byte[1 << 20];
            // Random content cannot be made smaller by a compressing file system.
            Random.Shared.NextBytes(megabyte);
            while (true)
            {
                using var file = File.Create((string)path!);
                for (var i = 0; i < MegabytesEachSync; i++)
                    file.Write(megabyte);
                file.Flush(flushToDisk: true);
                // Both writers add to this total, hence the interlocked step. It counts only after
                // the sync, 64 MB at a time.
                Interlocked.Add(ref megabytes, MegabytesEachSync);
            }
        }
    }
}
