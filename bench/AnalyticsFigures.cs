/*
 * Registers two figures about the game's analytics events. Hour plays matches with a collector
 * watching the server, then lets an audit of game and collector decide by its faults. Cost times
 * the logging of a transaction, first soon after the queue file is deleted and again once more
 * events have been logged, and judges the slower median.
 */
using Brindlex.Engine;
using Brindlex.GameAnalytics;
using Brindlex.Services.Tests;

namespace Brindlex.Bench;

sealed class AnalyticsFigures : IBenchArea
{
    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["analytics-hour"] = Hour;
        figures["analytics-cost"] = Cost;
    }

    static Figure Hour()
    {
        var collector = new Collector();
        using var game = PlayedGame.Undisturbed(
            level: 3,
            user =>
            {
                user.GrantSoftCurrency(20_000);
                user.GrantHardCurrency(2000);
            },
            server: options => collector.Watch(options with { Timetables = null })
        );
        using var audit = new AnalyticsAudit(game, collector);
        var matches = 0;
        // The limit is tested between matches, so the last match may run past the 3600 seconds.
        for (var end = World.Time + 3600; World.Time < end; matches++)
        {
            var began = World.Time;
            game.PlayMatch(knowledge: .7);
            game.DismissPopUps();
            // Carries the seconds that the match and its pop-ups took in World.Time over to the
            // game's clock.
            game.Clock.Now += TimeSpan.FromSeconds(World.Time - began);
        }
        var faults = audit.Close().Distinct().ToList();
        faults.ForEach(Console.Error.WriteLine);
        return new(
            $"{audit.Count} events of {matches} matches, {faults.Count} faults",
            "all arrive valid, once, in order, and add up to the balances",
            faults.Count == 0
        );
    }

    // Nobody is at the collector's address, so the queue fills and stays full.
    static Figure Cost()
    {
        const int Goal = 50;
        using var game = new TestGame();
        // The result is dropped: these events run before the queue file is deleted, so they warm
        // up the code without counting.
        Microseconds(20_000);
        game.Restart(() => File.Delete(DataFolder.File(Analytics.EventQueue.FileName)));
        var filling = Microseconds(900);
        // Also dropped. The second measurement starts after 900 + 200 = 1100 events.
        Microseconds(200);
        var full = Microseconds(900);
        return new($"{filling:F1} µs, {full:F1} µs with a full queue", $"{Goal} µs", Math.Max(filling, full) < Goal);
    }

    /// <summary>
    /// The world's step stays outside the timed call. Milliseconds times 1000 give microseconds, so
    /// 0.02 ms counts as 20, and the median keeps a few slow calls from deciding.
    /// </summary>
    static double Microseconds(int events) =>
        Enumerable
            .Range(0, events)
            .Select(_ =>
            {
                World.Step();
                return 1000
                    * Samples.Milliseconds(() =>
                        BrindlexLogger.Transaction("pot_claim", "soft_currency", 250, "pot", isCredit: true)
                    );
            })
            .Median();
}
