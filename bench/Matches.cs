/*
 * Plays 20 seeded evenings of ten matches each and reports faults and speed. An exception ends
 * only its own evening, and the next seed goes on with a new one; a single fault still fails the
 * figure.
 */
using System.Diagnostics;
using Brindlex.Engine;
using Brindlex.Play.Tests;

namespace Brindlex.Bench;

/// <summary>
/// Whole matches through the real screens, by players of every temper, with walk-outs in between.
/// A fault ends its evening and is written out.
/// </summary>
static class Matches
{
    const int Evenings = 20,
        MatchesAnEvening = 10,
        LeastSpeed = 50;

    public static Figure Soak()
    {
        var played = 0;
        var impatient = 0;
        var withoutServer = 0;
        var faults = 0;
        var gameSeconds = 0.0;
        var clock = Stopwatch.StartNew();
        for (var seed = 1; seed <= Evenings; seed++)
        {
            try
            {
                using var evening = new Evening(seed);
                for (var match = 0; match < MatchesAnEvening; match++, played++)
                {
                    // Matches 1, 4 and 7, counted from 0, are preceded by one that is abandoned,
                    // which is not counted as played.
                    if (match % 3 == 1)
                        evening.AbandonMatch();
                    evening.PlayMatch();
                }
                impatient += evening.ImpatientMatches;
                withoutServer += evening.MatchesWithoutServer;
                // Reached only by an evening without a fault. The clock runs on through a failed
                // one, which therefore lowers the speed.
                gameSeconds += World.Time;
            }
            catch (Exception fault)
            {
                faults++;
                Console.Error.WriteLine($"Evening {seed}: {fault}");
            }
        }
        var speed = gameSeconds / clock.Elapsed.TotalSeconds;
        return new(
            $"{played} matches ({impatient} impatient, {withoutServer} losing the server), {faults} faults, {speed:0} times speed",
            $"{Evenings * MatchesAnEvening} matches, no fault, {LeastSpeed} times speed",
            faults == 0 && speed >= LeastSpeed
        );
    }
}
