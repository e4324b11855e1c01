using Brindlex.Engine;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>Resident memory, the server's included, through an hour or more of the game's time: matches, with the lobby between.</summary>
static class Memory
{
    const int Matches = 40,
        MostMegabytes = 400,
        MostGrowth = 15;

    static readonly string Goal = $"under {MostMegabytes} MB, the last quarter within {MostGrowth} MB of the second";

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
            resident.Add(Megabytes(Environment.WorkingSet));
            Console.Error.WriteLine(
                $"  minute {World.Time / 60:0}: {resident[^1]:0} MB resident, {Megabytes(game.Host.KeptBytes):0} of pictures, "
                    + $"{Megabytes(GC.GetGCMemoryInfo(GCKind.FullBlocking).PromotedBytes):0.0} of live objects"
            );
        }
        return Judge($"{Matches} matches in {World.Time / 60:0} minutes", resident);
    }

    /// <summary>The real program on an X display, with its time sped up.</summary>
    public static Figure InWindow()
    {
        if (WindowedGame.Missing is { } reason)
            return new($"not measured: {reason}", Goal, false);
        var folder = Directory.CreateTempSubdirectory("brindlex-").FullName;
        var resident = new List<double>();
        using (var game = new WindowedGame(folder))
        {
            var player = new WindowedPlayer(game);
            player.SignInAndPlay();
            for (var match = 1; match <= Matches; match++)
            {
                player.StartMatch();
                if (!player.PlayMatchAndGoHome())
                    throw new InvalidOperationException("A match ended without an answer.");
                resident.Add(Megabytes(game.ResidentBytes));
                Console.Error.WriteLine($"  match {match}: {resident[^1]:0} MB resident");
            }
            game.Quit();
        }
        Directory.Delete(folder, recursive: true);
        return Judge($"{Matches} matches", resident);
    }

    // The first quarter fills the stores of pictures, glyphs and code.
    static Figure Judge(string played, List<double> resident)
    {
        var quarters = resident.Chunk(resident.Count / 4).Select(quarter => quarter.Median()).ToList();
        return new(
            $"{played}: at most {resident.Max():0} MB after one; by quarters {string.Join(", ", quarters.Select(size => $"{size:0}"))} MB",
            Goal,
            resident.Max() < MostMegabytes && quarters[3] - quarters[1] < MostGrowth
        );
    }

    static double Megabytes(long bytes) => bytes / 1048576.0;
}
