using System.Diagnostics;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>The part of one core that the real program takes in the lobby, with its music and idle motion, while the player does nothing.</summary>
static class IdleLobby
{
    // The compiler is still improving the start's code for some seconds.
    static readonly TimeSpan Settling = TimeSpan.FromSeconds(15),
        Watching = TimeSpan.FromSeconds(60);

    public static Figure InSight() => Measure(mostPercent: 3, minimised: false);

    public static Figure Minimised() => Measure(mostPercent: .5, minimised: true);

    static Figure Measure(double mostPercent, bool minimised)
    {
        var goal = $"under {mostPercent} % of a core";
        if (WindowedGame.Missing is { } reason)
            return new($"not measured: {reason}", goal, false);
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        Veteran.SaveTo(folder);
        var percent = Watch(folder, minimised);
        Directory.Delete(folder, recursive: true);
        return new($"{percent:0.00} %", goal, percent < mostPercent);
    }

    static double Watch(string folder, bool minimised)
    {
        using var game = new WindowedGame(folder);
        new WindowedPlayer(game).SignInAndPlay();
        // A pop-up's rays and a tip's arrow move in every frame, which is not idling.
        for (var round = 0; round < 3; round++)
        {
            Thread.Sleep(Settling / 3);
            game.Until(
                "a lobby without a pop-up",
                seen => WindowedPlayer.Offers(seen, "Play"),
                new WindowedRegular(game, speed: 1).HeadForTheLobby
            );
        }
        if (minimised)
            game.Minimise();
        Thread.Sleep(Settling);
        var before = game.ProcessorTime;
        var clock = Stopwatch.StartNew();
        Thread.Sleep(Watching);
        return (game.ProcessorTime - before) / clock.Elapsed * 100;
    }
}
