using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using Brindlex.Engine;

namespace Brindlex.Play.Tests;

/// <summary>
/// One run of the real program on the X display. It is asked what it shows, and is played with the display's own pointer and keys.
/// The only limits in real time are there to end a run that hangs.
/// </summary>
public sealed class WindowedGame : IDisposable
{
    const string UsualSize = "540x960";
    static readonly TimeSpan Patience = TimeSpan.FromMinutes(3);

    readonly Process process;
    readonly Task<string> errorStream;
    readonly string folder;
    string? window;

    /// <param name="through">A command that becomes the program, such as "env" with its arguments.</param>
    public WindowedGame(string dataFolder, params string[] through)
        : this(dataFolder, through, UsualSize, options: []) { }

    WindowedGame(string dataFolder, string[] through, string size, string[] options)
    {
        folder = dataFolder;
        var program = Path.Combine(AppContext.BaseDirectory, "Brindlex.dll");
        string[] command = [.. through, "dotnet", program, "--drive", "--data", folder, "--size", size, .. options];
        process = Process.Start(
            new ProcessStartInfo(command[0], command[1..])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
                Environment = { ["SDL_VIDEO_DRIVER"] = "x11", ["SDL_AUDIO_DRIVER"] = "dummy" },
            }
        )!;
        errorStream = process.StandardError.ReadToEndAsync();
    }

    /// <summary>What this machine lacks for it; null if nothing.</summary>
    public static string? Missing =>
        string.IsNullOrEmpty(Environment.GetEnvironmentVariable("DISPLAY"))
            ? "There is no X display; .ci/run provides one."
        : !(Environment.GetEnvironmentVariable("PATH") ?? "")
            .Split(Path.PathSeparator)
            .Any(dir => File.Exists(Path.Combine(dir, "xdotool")))
            ? "xdotool is not installed; .ci/run installs it."
        : null;

    /// <summary>How fast the game's time runs from the next look on.</summary>
    public double Speed { get; set; } = 1;

    public long ResidentBytes => Read(now => now.WorkingSet64);
    public TimeSpan ProcessorTime => Read(now => now.TotalProcessorTime);

    string Window => window ??= Xdotool("search", "--sync", "--onlyvisible", "--pid", $"{process.Id}").Split('\n')[0];

    public static WindowedGame At(DateTime time, string dataFolder, string size = UsualSize) =>
        new(dataFolder, [], size, ["--time", time.ToString("s")]);

    /// <summary>Before the first look.</summary>
    public void WaitForFirstPicture() =>
        Assert.NotNull(process.StandardOutput.ReadLineAsync().WaitAsync(Patience).Result);

    public Glance Look()
    {
        process.StandardInput.WriteLine(Speed.ToString(CultureInfo.InvariantCulture));
        while (process.StandardOutput.ReadLineAsync().WaitAsync(Patience).Result is { } line)
            if (line.StartsWith('{'))
                return JsonSerializer.Deserialize<Glance>(line)!;
        throw new InvalidOperationException($"The program has ended: {errorStream.Result}");
    }

    /// <summary>Looks until the goal is in sight, making a move after every look that is not there yet.</summary>
    public void Until(string what, Func<Glance, bool> goal, Action<Glance>? move = null, double minutes = 3)
    {
        var waited = Stopwatch.StartNew();
        for (var seen = Look(); !goal(seen); seen = Look())
        {
            FailOnErrors();
            Assert.True(waited.Elapsed.TotalMinutes < minutes, $"Never came: {what}. {seen}");
            move?.Invoke(seen);
        }
    }

    /// <summary>A control may have moved on since it was seen, so whoever clicks looks again and repeats if need be.</summary>
    public void Click(Glance.Control control) =>
        Xdotool("mousemove", "--window", Window, $"{control.X}", $"{control.Y}", "click", "1");

    /// <param name="key">As X names it: "Return", "Escape".</param>
    public void Press(string key) => Xdotool("windowfocus", "--sync", Window, "key", key);

    /// <summary>A minimised program answers no look.</summary>
    public void Minimise() => Xdotool("windowunmap", "--sync", Window);

    public void Restore() => Xdotool("windowmap", "--sync", Window);

    /// <summary>Has the program close its window, and fails unless it ends well with a clean log.</summary>
    public void Quit()
    {
        process.StandardInput.Close();
        Assert.True(process.WaitForExit(Patience), "The program did not end.");
        Assert.True(process.ExitCode == 0, $"The program ended with {process.ExitCode}: {errorStream.Result}");
        FailOnErrors();
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
    }

    // From any thread: a Process keeps the figures that it has read once.
    T Read<T>(Func<Process, T> figure)
    {
        using var now = Process.GetProcessById(process.Id);
        return figure(now);
    }

    void FailOnErrors()
    {
        using var file = new FileStream(
            Path.Combine(folder, "brindlex.log"),
            FileMode.Open,
            FileAccess.Read,
            FileShare.ReadWrite
        );
        var log = new StreamReader(file).ReadToEnd();
        Assert.False(log.Contains($" {LogLevel.Error}: "), log);
    }

    static string Xdotool(params string[] arguments)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", arguments) { RedirectStandardOutput = true })!;
        if (!tool.WaitForExit(Patience))
            tool.Kill();
        tool.WaitForExit();
        Assert.True(tool.ExitCode == 0, $"xdotool {string.Join(' ', arguments)} failed.");
        return tool.StandardOutput.ReadToEnd();
    }
}
