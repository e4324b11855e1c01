using System.Diagnostics;
using Brindlex.Play.Tests;
using Brindlex.Weeks.Tests;

namespace Brindlex.Bench;

/// <summary>The real program on an X display, from the start of its process to the first thing that a player can do.</summary>
static class StartUp
{
    const int Runs = 5;

    public static Figure FirstStart() =>
        Median(
            1,
            folder =>
            {
                var clock = Stopwatch.StartNew();
                using var game = new WindowedGame(
                    Directory.CreateDirectory(Path.Combine(folder, $"{Guid.NewGuid()}")).FullName
                );
                game.Until("the choice of sign-in", seen => WindowedPlayer.Offers(seen, "Play as guest"));
                return clock.Elapsed;
            }
        );

    public static Figure ReturningStart() => Median(1, TimeToPlayButton, PlayTutorial);

    public static Figure PlayToLobby() => Median(2, TimeFromPlayToLobby, PlayTutorial);

    /// <summary>The splash of a returning player and the way on from it, on the data of eight weeks of evenings.</summary>
    public static Figure AfterEightWeeks()
    {
        if (WindowedGame.Missing is { } reason)
            return new($"not measured: {reason}", "under 1 s; under 2 s", false);
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        Life.SaveAfter(weeks: 8, folder);
        var lobby = Median(2, _ => TimeFromPlayToLobby(folder));
        var splash = Median(1, _ => TimeToPlayButton(folder));
        Directory.Delete(folder, recursive: true);
        return new(
            $"playable splash {splash.Value}; play to lobby {lobby.Value}",
            $"{splash.Goal}; {lobby.Goal}",
            splash.Met && lobby.Met
        );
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
        var clock = Stopwatch.StartNew();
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

    static Figure Median(double goalSeconds, Func<string, TimeSpan> run, Action<string>? prepare = null)
    {
        var goal = $"under {goalSeconds} s";
        if (WindowedGame.Missing is { } reason)
            return new($"not measured: {reason}", goal, false);
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        prepare?.Invoke(folder);
        var seconds = Enumerable.Range(0, Runs).Select(_ => run(folder).TotalSeconds).Median();
        Directory.Delete(folder, recursive: true);
        return new($"{seconds:0.00} s", goal, seconds < goalSeconds);
    }
}
