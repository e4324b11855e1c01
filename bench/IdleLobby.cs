using System.Diagnostics;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>The part of one core that the real program takes in the lobby, with its music and idle motion, while the player does nothing.</summary>
static class IdleLobby
{
    const double MostPercent = 5;

    // The compiler is still improving the start's code for some seconds.
    static readonly TimeSpan Settling = TimeSpan.FromSeconds(15),
        Watching = TimeSpan.FromSeconds(20);

    public static Figure Measure()
    {
        var goal = $"under {MostPercent} % of a core";
        if (WindowedGame.Missing is { } reason)
            return new($"not measured: {reason}", goal, false);
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        StartUp.PlayTutorial(folder);
        var percent = Watch(folder);
        Directory.Delete(folder, recursive: true);
        return new($"{percent:0.0} %", goal, percent < MostPercent);
    }

    static double Watch(string folder)
    {
        using var game = new WindowedGame(folder);
        new WindowedPlayer(game).SignInAndPlay();
        Thread.Sleep(Settling);
        // A tip's arrow bobs in every frame, which is not idling.
        game.Until(
            "a lobby without a tip",
            seen => WindowedPlayer.Offers(seen, "Play"),
            seen => seen.Controls.ForEach(game.Click)
        );
        Thread.Sleep(Settling);
        var before = game.ProcessorTime;
        var clock = Stopwatch.StartNew();
        Thread.Sleep(Watching);
        return (game.ProcessorTime - before) / clock.Elapsed * 100;
    }
}
