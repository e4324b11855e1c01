using System.Diagnostics;
using Brindlex.Clubs;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>The real program in a window of some size: through all its screens and a match, and then left alone in the club.</summary>
sealed class WindowSizes : IBenchArea
{
    static readonly TimeSpan Settling = TimeSpan.FromSeconds(15),
        Watching = TimeSpan.FromSeconds(30);

    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["evening-640x1136"] = () => Measure("640x1136", mostMegabytes: 400);
        figures["evening-1920x1080"] = () => Measure("1920x1080", mostMegabytes: 400);
        figures["evening-3840x2160"] = () => Measure("3840x2160", mostMegabytes: 500);
    }

    static Figure Measure(string size, int mostMegabytes)
    {
        const double mostPercent = 3;
        var goal = $"under {mostMegabytes} MB, the untouched club under {mostPercent} % of a core";
        if (WindowedGame.Missing is { } reason)
            return new($"not measured: {reason}", goal, false);
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        Tour.SaveMemberTo(folder);
        double megabytes,
            percent;
        using (var game = WindowedGame.At(Tour.Day, folder, size))
        {
            megabytes = MostMegabytes(game, () => SeeEverything(game));
            percent = PercentOfACore(game);
        }
        Directory.Delete(folder, recursive: true);
        return new(
            $"{megabytes:0} MB, the untouched club {percent:0.0} % of a core",
            goal,
            megabytes < mostMegabytes && percent < mostPercent
        );
    }

    static void SeeEverything(WindowedGame game)
    {
        var player = new WindowedPlayer(game);
        player.SignInAndPlay();
        player.StartMatch();
        player.PlayMatchAndGoHome();
        Tour.VisitAll(player);
        player.Visit<ClubHomeView>("Clubs");
        game.Speed = 1;
        game.Look();
    }

    static double MostMegabytes(WindowedGame game, Action play)
    {
        var most = 0L;
        using (new Timer(_ => most = Math.Max(most, game.ResidentBytes), null, TimeSpan.Zero, TimeSpan.FromSeconds(.1)))
            play();
        return most / 1048576.0;
    }

    static double PercentOfACore(WindowedGame game)
    {
        Thread.Sleep(Settling);
        var before = game.ProcessorTime;
        var clock = Stopwatch.StartNew();
        Thread.Sleep(Watching);
        return (game.ProcessorTime - before) / clock.Elapsed * 100;
    }
}
