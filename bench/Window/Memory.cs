using Brindlex.Engine;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>Resident memory, the server's included, through an hour or more of the game's time: matches, with the lobby between.</summary>
static class Memory
{
    const int Matches = 40,
        SamplesInWindow = 720,
        MostMegabytes = 400;

    static readonly string Goal = $"under {MostMegabytes} MB, the last quarter no higher than the second";

    /// <summary>Every frame is drawn. Run it alone: what other figures leave behind counts too.</summary>
    public static Figure Headless()
    {
        using var game = PlayedGame.InLobby(level: 10);
        var regular = new Regular(game);
        var resident = new List<double>();
        game.Host.FrameTimed = _ => { };
        for (var match = 0; match < Matches; match++)
        {
            regular.PlayMatch();
            resident.Add(Samples.Megabytes(Environment.WorkingSet));
            Console.Error.WriteLine(
                $"  minute {World.Time / 60:0}: {resident[^1]:0} MB resident, {Samples.Megabytes(game.Host.KeptBytes):0} of pictures, "
                    + $"{Samples.Megabytes(GC.GetGCMemoryInfo(GCKind.FullBlocking).PromotedBytes):0.0} of live objects"
            );
        }
        var (value, met) = Judge($"{Matches} matches in {World.Time / 60:0} minutes", resident);
        return new(value, Goal, met);
    }

    /// <summary>The real program on an X display for an hour of the wall clock, at a level where every feature is open.</summary>
    public static Figure InWindow() => OfAnHour(speed: 1);

    /// <summary>Four times the play in the same hour, which shows a slow leak sooner.</summary>
    public static Figure InWindowSpedUp() => OfAnHour(speed: 4);

    static Figure OfAnHour(double speed) =>
        WindowFigure.Measure(
            Goal,
            folder =>
            {
                Veteran.SaveTo(folder);
                // A link would start a browser.
                using var game = new WindowedGame(folder, "env", "BROWSER=true");
                new WindowedPlayer(game).SignInAndPlay();
                var regular = new WindowedRegular(game, speed);
                var resident = new List<double>();
                var sampling = Task.Run(() => SampleAnHour(game, resident));
                var matches = 0;
                while (!sampling.IsCompleted)
                {
                    regular.LookAroundAndPlay();
                    Console.Error.WriteLine(
                        $"  match {++matches}: {Samples.Megabytes(game.ResidentBytes):0} MB resident"
                    );
                }
                sampling.Wait();
                game.Quit();
                return Judge($"{matches} matches and {regular.DifferentControls} different controls", resident);
            }
        );

    static async Task SampleAnHour(WindowedGame game, List<double> resident)
    {
        using var timer = new PeriodicTimer(TimeSpan.FromHours(1) / SamplesInWindow);
        while (resident.Count < SamplesInWindow && await timer.WaitForNextTickAsync())
            resident.Add(Samples.Megabytes(game.ResidentBytes));
    }

    // The first quarter fills the stores of pictures, glyphs and code.
    static (string, bool) Judge(string played, List<double> resident)
    {
        var quarters = resident.Chunk(resident.Count / 4).Select(quarter => quarter.Median()).ToList();
        return (
            $"{played}: at most {resident.Max():0} MB; by quarters {string.Join(", ", quarters.Select(size => $"{size:0.0}"))} MB",
            resident.Max() < MostMegabytes && quarters[3] <= quarters[1]
        );
    }
}
