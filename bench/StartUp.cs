/*
 * Times the windowed game up to the sign-in, the play button and the lobby. Each figure gives
 * Median a goal in seconds and a function that plays one run and returns its time. Median creates
 * the folder, lets PlayTutorial fill it where a returning player is needed, repeats the run and
 * deletes the folder again.
 */
using System.Diagnostics;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>The real program on an X display, from the start of its process to the first thing that a player can do.</summary>
static class StartUp
{
    const int Runs = 5;

    public static Figure FirstStart() =>
        Median(
            1.5,
            folder =>
            {
                var clock = Stopwatch.StartNew();
                // Each run gets a folder of its own below the shared one, so none finds the player
                // of an earlier run. The clock already runs while it is created.
                using var game = new WindowedGame(
                    Directory.CreateDirectory(Path.Combine(folder, $"{Guid.NewGuid()}")).FullName
                );
                game.Until("the choice of sign-in", seen => WindowedPlayer.Offers(seen, "Play as guest"));
                return clock.Elapsed;
            }
        );

    public static Figure ReturningStart() =>
        Median(
            1.5,
            folder =>
            {
                var clock = Stopwatch.StartNew();
                // Uses the shared folder as it is, with the player that PlayTutorial left in it.
                using var game = new WindowedGame(folder);
                game.Until("the play button", seen => WindowedPlayer.Offers(seen, "Play"));
                return clock.Elapsed;
            },
            PlayTutorial
        );

    /// <summary>Play is pressed the moment it is there, while the update still runs.</summary>
    public static Figure PlayToLobby() =>
        Median(
            3,
            folder =>
            {
                using var game = new WindowedGame(folder);
                game.Until("the play button", seen => WindowedPlayer.Offers(seen, "Play"));
                // The time begins at the visible button, so the start of the process is not in it,
                // but the whole of SignInAndPlay is.
                var clock = Stopwatch.StartNew();
                new WindowedPlayer(game).SignInAndPlay();
                game.Until("a lobby that can be used", seen => seen.Controls.Count > 0);
                return clock.Elapsed;
            },
            PlayTutorial
        );

    public static void PlayTutorial(string folder)
    {
        using var game = new WindowedGame(folder);
        var player = new WindowedPlayer(game);
        player.SignInAndPlay();
        player.PlayMatchAndGoHome();
        game.Quit();
    }

    static Figure Median(double goalSeconds, Func<string, TimeSpan> run, Action<string>? prepare = null)
    {
        var goal = $"under {goalSeconds} s";
        // Without the means to open a window the figure counts as not met and gives the reason; no
        // folder has been created by then.
        if (WindowedGame.Missing is { } reason)
            return new($"not measured: {reason}", goal, false);
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        // Runs once for all the runs, and its time is not measured.
        prepare?.Invoke(folder);
        // The middle of five: times of 1.2, 1.3, 1.4, 1.9 and 2.5 s give 1.4 s, so one slow start
        // doesn't spoil the figure.
        var seconds = Enumerable.Range(0, Runs).Select(_ => run(folder).TotalSeconds).Median();
        Directory.Delete(folder, recursive: true);
        return new($"{seconds:0.00} s", goal, seconds < goalSeconds);
    }
}
