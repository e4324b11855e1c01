using System.Diagnostics;

namespace Brindlex.Play.Tests;

/// <summary>The real program on a machine that lets it down. It needs no display.</summary>
public sealed class BadMachineTests : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    readonly string folder = Directory.CreateTempSubdirectory("brindlex-machine-").FullName;
    Process? program;

    public void Dispose()
    {
        program?.Kill();
        program?.WaitForExit();
        Directory.Delete(folder, recursive: true);
    }

    [LinuxFact]
    public async Task WithoutADisplayItSaysSoInOneLineAndFails()
    {
        program = Start("x11");
        var said = await program.StandardError.ReadToEndAsync().WaitAsync(Patience);
        await program.WaitForExitAsync();
        Assert.StartsWith("Brindlex needs a display", Assert.Single(said.Trim().Split('\n')));
        Assert.Equal(1, program.ExitCode);
    }

    [LinuxFact]
    public async Task OnAFullDiskItSaysSoAndLeavesWhatWasSaved()
    {
        const string saved = """{"music muted":"1"}""";
        var preferences = Path.Combine(folder, "preferences.json");
        File.WriteAllText(preferences, saved);
        File.CreateSymbolicLink(preferences + ".new", "/dev/full");

        program = Start("offscreen");
        string? line;
        do line = await program.StandardError.ReadLineAsync().WaitAsync(Patience);
        while (line != null && !line.Contains("The disk is full. Free some space"));
        Assert.NotNull(line);
        Assert.Equal(saved, File.ReadAllText(preferences));
    }

    Process Start(string videoDriver) =>
        Process.Start(
            new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Brindlex.dll"), "--data", folder])
            {
                RedirectStandardError = true,
                Environment =
                {
                    ["SDL_VIDEO_DRIVER"] = videoDriver,
                    ["SDL_AUDIO_DRIVER"] = "dummy",
                    ["DISPLAY"] = "",
                },
            }
        )!;

    sealed class LinuxFactAttribute : FactAttribute
    {
        public LinuxFactAttribute() =>
            Skip = OperatingSystem.IsLinux() ? null : "The faults are provoked by means of Linux.";
    }
}
