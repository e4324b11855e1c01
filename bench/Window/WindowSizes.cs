/*
 * Measures the real program's memory and its idle processor use at three window sizes. Register
 * only stores the functions, and a window opens when one is called. Measure then samples memory
 * while SeeEverything plays through the screens, and afterwards watches the processor on the
 * club's screen where that tour ends. Both limits must hold for the figure to be met.
 */
using Brindlex.Clubs;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>The real program in a window of some size: through all its screens and a match, and then left alone in the club.</summary>
sealed class WindowSizes : IBenchArea
{
    const double MostPercent = 3;

    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["evening-640x1136"] = () => Measure("640x1136", mostMegabytes: 400);
        figures["evening-1920x1080"] = () => Measure("1920x1080", mostMegabytes: 400);
        figures["evening-3840x2160"] = () => Measure("3840x2160", mostMegabytes: 500);
    }

    static Figure Measure(string size, int mostMegabytes) =>
        WindowFigure.Measure(
            $"under {mostMegabytes} MB, the untouched club under {MostPercent} % of a core",
            folder =>
            {
                Tour.SaveMemberTo(folder);
                using var game = WindowedGame.At(Tour.Day, folder, size);
                var megabytes = MostMegabytes(game, () => SeeEverything(game));
                var percent = WindowFigure.PercentOfACore(game, TimeSpan.FromSeconds(30));
                return (
                    $"{megabytes:0} MB, the untouched club {percent:0.0} % of a core",
                    megabytes < mostMegabytes && percent < MostPercent
                );
            }
        );

    static void SeeEverything(WindowedGame game)
    {
        var player = new WindowedPlayer(game);
        player.SignInAndPlay();
        player.StartMatch();
        player.PlayMatchAndGoHome();
        Tour.VisitAll(player);
        player.Visit<ClubHomeView>("Clubs");
        // Back to normal time, because the idle measurement that follows should not count a
        // sped-up game.
        game.Speed = 1;
        game.Look();
    }

    /// <summary>
    /// Samples ten times a second on a timer's thread while play runs on the caller's, so a peak
    /// between two samples goes unseen.
    /// </summary>
    static double MostMegabytes(WindowedGame game, Action play)
    {
        var most = 0L;
        using (new Timer(_ => most = Math.Max(most, game.ResidentBytes), null, TimeSpan.Zero, TimeSpan.FromSeconds(.1)))
            play();
        return Samples.Megabytes(most);
    }
}
