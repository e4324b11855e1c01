/*
 * Times the windowed game from outside, by what can be seen on its screen. Each public figure
 * passes a timing method to MedianSeconds, which runs it five times on one folder; WindowFigure
 * supplies that folder and turns the outcome into a figure. What lies in the folder decides what
 * is measured: nothing for a first start, a played tutorial for a returning player, or eight weeks
 * of saved play.
 */
using System.Diagnostics;
using Brindlex.Play.Tests;
using Brindlex.Weeks.Tests;

namespace Brindlex.Bench;

/// <summary>The real program on an X display, from the start of its process to the first thing that a player can do.</summary>
static class StartUp
{
    const int Runs = 5;

    /// <summary>
    /// Needs no preparation, since TimeToSignIn makes an empty place for each run.
    /// </summary>
    public static Figure FirstStart() => Measure(goalSeconds: 1, TimeToSignIn);

    public static Figure ReturningStart() => Measure(goalSeconds: 1, TimeToPlayButton, PlayTutorial);

    public static Figure PlayToLobby() => Measure(goalSeconds: 2, TimeFromPlayToLobby, PlayTutorial);

    /// <summary>The splash of a returning player and the way on from it, on the data of eight weeks of evenings.</summary>
    public static Figure AfterEightWeeks() =>
        WindowFigure.Measure(
            "splash under 1 s, lobby under 2 s",
            folder =>
            {
                // Saved once, before both series, so all ten starts work on the same folder and
                // find what the runs before them wrote.
                Life.SaveAfter(weeks: 8, folder);
                var lobby = MedianSeconds(folder, TimeFromPlayToLobby);
                var splash = MedianSeconds(folder, TimeToPlayButton);
                return ($"playable splash {splash:0.00} s, play to lobby {lobby:0.00} s", splash < 1 && lobby < 2);
            }
        );

    static TimeSpan TimeToSignIn(string folder)
    {
        // Started before the game is created, so the launch of the process counts. The return
        // value is taken before the game is disposed, so closing it doesn't.
        var clock = Stopwatch.StartNew();
        // A new name for each run keeps all five true first starts; in a shared folder the second
        // would find the player of the first.
        using var game = new WindowedGame(Path.Combine(folder, $"{Guid.NewGuid()}"));
        game.Until("the choice of sign-in", seen => WindowedPlayer.Offers(seen, "Play as guest"));
        return clock.Elapsed;
    }

    static TimeSpan TimeToPlayButton(string folder)
    {
        var clock = Stopwatch.StartNew();
        using var game = new WindowedGame(folder);
        game.Until("the play button", seen => WindowedPlayer.Offers(seen, "Play"));
        return clock.Elapsed;
    }

    // Play is pressed the moment it is there, while the update still runs.
    static TimeSpan TimeFromPlayToLobby(string folder)
    {
        using var game = new WindowedGame(folder);
        game.Until("the play button", seen => WindowedPlayer.Offers(seen, "Play"));
        // Started only when the button is visible, which leaves the splash out of this time.
        var clock = Stopwatch.StartNew();
        // The lobby counts only when its scene shows at least one control. Until then the last
        // function clicks whatever control reads exactly "Play" in the view it is given.
        game.Until(
            "a lobby that can be used",
            seen => seen is { Scene: "Lobby", Controls.Count: > 0 },
            seen => seen.Controls.FindAll(control => control.Text == "Play").ForEach(game.Click)
        );
        return clock.Elapsed;
    }

    static void PlayTutorial(string folder)
    {
        using var game = new WindowedGame(folder);
        var player = new WindowedPlayer(game);
        player.SignInAndPlay();
        player.PlayMatchAndGoHome();
        game.Quit();
    }

    static Figure Measure(double goalSeconds, Func<string, TimeSpan> run, Action<string>? prepare = null) =>
        WindowFigure.Measure(
            $"under {goalSeconds} s",
            folder =>
            {
                prepare?.Invoke(folder);
                // The preparation above runs once and outside the clock. The comparison uses the
                // unrounded median, so 0.996 s is shown as 1.00 s and still meets a goal of 1.
                var seconds = MedianSeconds(folder, run);
                return ($"{seconds:0.00} s", seconds < goalSeconds);
            }
        );

    static double MedianSeconds(string folder, Func<string, TimeSpan> run) =>
        Enumerable.Range(0, Runs).Select(_ => run(folder).TotalSeconds).Median();
}
