using System.Diagnostics;

namespace Brindlex.Bench;

static class OwnProcess
{
    /// <summary>Starts the bench again, with its input and output in the caller's hands.</summary>
    public static Process Start(params string[] arguments) =>
        Process.Start(
            new ProcessStartInfo("dotnet", [typeof(OwnProcess).Assembly.Location, .. arguments])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                Environment = { ["SDL_VIDEO_DRIVER"] = "x11", ["SDL_AUDIO_DRIVER"] = "dummy" },
            }
        )!;
}
