using System.Diagnostics;

namespace Brindlex.Server.Tests;

/// <summary>The server as a program of its own. It ends by being killed.</summary>
public sealed class ServerProcess : IDisposable
{
    readonly Process process;

    public ServerProcess(string folder, string faults = "")
    {
        string[] arguments =
        [
            typeof(GameServer).Assembly.Location,
            "--port",
            "0",
            "--data",
            Path.Combine(folder, "server.sqlite"),
            $"--faults={faults}",
        ];
        process = Process.Start(new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true })!;
        Url =
            process.StandardOutput.ReadLine()?.Split(' ')[^1]
            ?? throw new InvalidOperationException("The server did not start.");
    }

    public string Url { get; }

    /// <summary>The most that it has held at a time, in megabytes.</summary>
    public long MostMemory
    {
        get
        {
            process.Refresh();
            return process.PeakWorkingSet64 / 1_000_000;
        }
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }
}
