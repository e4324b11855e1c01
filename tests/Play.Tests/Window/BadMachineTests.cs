/*
 * Starts the program as a process of its own under staged trouble and reads what it says on
 * standard error. Each test first prepares the folder or the environment, then calls Start,
 * directly or through SaysInAWindow. The process is kept in a field so that Dispose can end it
 * before deleting the folder it uses.
 */
using System.Diagnostics;

namespace Brindlex.Play.Tests;

/// <summary>The real program on a machine that lets it down. It needs no display.</summary>
public sealed class BadMachineTests : IDisposable
{
    /// <summary>
    /// The limit for a single read, so SaysInAWindow allows it anew for each line.
    /// </summary>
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
        // This read ends only when the program closes its standard error, which is why the exit is
        // awaited after it.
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
        // Linux refuses each write to /dev/full for lack of space. The link catches the new
        // version of the preferences, so the saved file must stay as it was.
        File.CreateSymbolicLink(preferences + ".new", "/dev/full");

        await SaysInAWindow("The disk is full. Free some space");
        Assert.Equal(saved, File.ReadAllText(preferences));
    }

    [LinuxFact]
    public async Task ASecondStartSaysThatTheGameIsOpenAndWritesNothing()
    {
        // The open lock file plays the part of the first game. It must also remain the only file
        // in the folder, which shows that the second start wrote nothing.
        using var first = new FileStream(Path.Combine(folder, "brindlex.log.lock"), FileMode.Create);
        await SaysInAWindow("The show is on already.");
        Assert.Single(Directory.GetFiles(folder));
    }

    [LinuxFact]
    public async Task AFolderThatCannotBeMadeIsNamed()
    {
        var home = Path.Combine(folder, "home");
        File.WriteAllText(home, "not a folder");
        await SaysInAWindow($"Your game cannot be kept in {home}/.local/share/Brindlex", home);
    }

    /// <param name="home">Where the game then looks for its data folder by itself.</param>
    async Task SaysInAWindow(string words, string? home = null)
    {
        program = Start("offscreen", home);
        string? line;
        // Other lines are skipped. A null means that the output ended before the words came, which
        // the next check reports.
        do line = await program.StandardError.ReadLineAsync().WaitAsync(Patience);
        while (line != null && !line.Contains(words));
        Assert.NotNull(line);
        Assert.False(program.HasExited);
    }

    /// <summary>
    /// With a home given, no data folder is passed, and the empty XDG_DATA_HOME leaves the program
    /// to look below HOME.
    /// </summary>
    Process Start(string videoDriver, string? home = null) =>
        Process.Start(
            new ProcessStartInfo(
                "dotnet",
                [
                    Path.Combine(AppContext.BaseDirectory, "Brindlex.dll"),
                    .. home == null ? ["--data", folder] : Array.Empty<string>(),
                ]
            )
            {
                RedirectStandardError = true,
                Environment =
                {
                    ["SDL_VIDEO_DRIVER"] = videoDriver,
                    ["SDL_AUDIO_DRIVER"] = "dummy",
                    ["DISPLAY"] = "",
                    ["HOME"] = home ?? Environment.GetEnvironmentVariable("HOME"),
                    ["XDG_DATA_HOME"] = "",
                },
            }
        )!;

    sealed class LinuxFactAttribute : FactAttribute
    {
        public LinuxFactAttribute() =>
            Skip = OperatingSystem.IsLinux() ? null : "The faults are provoked by means of Linux.";
    }
}
