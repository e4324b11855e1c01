/*
 * Turns the command line into a record of settings, or into null if any part of it is not
 * understood. Parse is recursive: each arm takes one option off the front, has the rest parsed and
 * sets its own property on that result. The empty list ends the recursion with the defaults of the
 * properties. Since the front option is set last, the first of a repeated option wins: "--size
 * 540x960 --size 100x100" gives 540x960.
 */
using System.Globalization;
using Brindlex.App;
using Brindlex.Server;

namespace Brindlex.Desktop;

/// <summary>What the command line asks for.</summary>
sealed record Options
{
    public const string Usage = """
        --data FOLDER         keep the player's data, the server's and the log here
        --size WIDTHxHEIGHT   of the window, such as 540x960; F11 switches to the full screen
        --server URL          play on this server, not on the one inside the program
        --faults LIST         make the inner server misbehave: "gone", or by route, "packs=slow,time=silent,login=wrong"
        --demand-version V    make the inner server ask for an update
        --scene NAME          start in this scene, "Lobby", without the splash; for development
        --time TIME           start the game and its inner server at this universal time, "2026-06-24T12:00"; for development
        --drive               answer a test's questions on standard input
        """;

    public string? DataFolder { get; init; }
    public (int Width, int Height)? Size { get; init; }
    public string? Server { get; init; }
    /// <summary>
    /// Parse only checks this text and keeps it as written; it is handed to the inner server once
    /// that has started.
    /// </summary>
    public string? Faults { get; init; }
    public string? DemandedVersion { get; init; }
    public string Scene { get; init; } = SceneName.Splash;
    /// <summary>
    /// A time given without an offset is taken as universal, and one with an offset is converted:
    /// "2026-06-24T14:00+02:00" means 12:00.
    /// </summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;
    public bool Drive { get; init; }

    /// <returns>Null if anything is not understood.</returns>
    public static Options? Parse(string[] arguments) =>
        arguments switch
        {
            [] => new(),
            ["--data", { Length: > 0 } folder, .. var rest] when Parse(rest) is { } others => others with
            {
                DataFolder = folder,
            },
            ["--size", var text, .. var rest] when SizeOf(text) is { } size && Parse(rest) is { } others => others with
            {
                Size = size,
            },
            ["--server", var url, .. var rest] when IsWebAddress(url) && Parse(rest) is { } others => others with
            {
                Server = url,
            },
            ["--faults", var list, .. var rest] when AreFaults(list) && Parse(rest) is { } others => others with
            {
                Faults = list,
            },
            ["--demand-version", var version, .. var rest] when Parse(rest) is { } others => others with
            {
                DemandedVersion = version,
            },
            ["--scene", var scene, .. var rest] when Parse(rest) is { } others => others with { Scene = scene },
            ["--time", var text, .. var rest]
                when DateTime.TryParse(
                    text,
                    CultureInfo.InvariantCulture,
                    DateTimeStyles.AdjustToUniversal,
                    out var time
                ) && Parse(rest) is { } others => others with
            {
                Clock = new ShiftedClock(time),
            },
            ["--drive", .. var rest] when Parse(rest) is { } others => others with { Drive = true },
            _ => null,
        };

    /// <summary>
    /// Needs two positive whole numbers around a single small x. "540x960" gives (540, 960), while
    /// "540", "540X960" and "0x960" give null, which makes Parse refuse the whole command line.
    /// </summary>
    static (int, int)? SizeOf(string text) =>
        text.Split('x') is [var across, var down]
        && int.TryParse(across, out var width)
        && int.TryParse(down, out var height)
        && width > 0
        && height > 0
            ? (width, height)
            : null;

    /// <summary>
    /// The scheme has to be written out: "localhost:8080" is read as an address whose scheme is
    /// "localhost", and is refused.
    /// </summary>
    static bool IsWebAddress(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var url) && url.Scheme is "http" or "https";

    /// <summary>
    /// Only what follows the last "=" of an entry is compared with the names of Fault, so
    /// "packs=slow" is judged by "slow" and the route is not checked here. An empty list fails, as
    /// it splits into one empty entry.
    /// </summary>
    static bool AreFaults(string list) =>
        list.Split(',').All(entry => Enum.TryParse<Fault>(entry.Split('=')[^1], ignoreCase: true, out _));
}
