/*
 * Checks the event rooms over long stretches of play: ten years of programme documents, the days a
 * player needs for a themed event's last prize, and the coins each room pays back. Apart from the
 * documents, the results come from SimulatedPlayer matches in a game set up for each run. The
 * clock and the running events belong to that game, so a room's parameters have to be built after
 * it.
 */
using System.Diagnostics;
using Brindlex.EventRooms.Tests;
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Bench;

sealed class RoomFigures : IBenchArea
{
    /// <summary>
    /// The same share as the middle skill of the opponents' figures.
    /// </summary>
    const double AverageKnowledge = .65;

    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["programme-ten-years"] = TenYears;
        figures["themed-track"] = ThemedTrack;
        figures["room-returns"] = Returns;
    }

    /// <summary>
    /// Acceptance is shown by Check returning a length for each document; there is no count of
    /// refusals. Growth is the longest document of the last 364 days minus the longest of the first
    /// 364, a span of 52 whole weeks, so both ends cover each weekday equally. The list must hold
    /// at least 364 entries.
    /// </summary>
    static Figure TenYears()
    {
        var audit = new ProgrammeAudit();
        var watch = Stopwatch.StartNew();
        var lengths = ProgrammeAudit.TenYears.Select(audit.Check).ToList();
        var growth = lengths[^364..].Max() - lengths[..364].Max();
        return new(
            $"{lengths.Count} documents accepted in {watch.Elapsed.TotalSeconds:0} s, of {lengths.Min() / 1024} to {lengths.Max() / 1024} KB; {growth} bytes more in the last year",
            "all accepted, no growth",
            growth <= 0
        );
    }

    // Three of the evening's six matches in the room, at the lowest bet, with no eye for its categories.
    static Figure ThemedTrack()
    {
        // Two events with four seeds each give eight results, and the slowest of them decides.
        var days = new[] { (Stage: "jazz_week", Monday: 1), (Stage: "movie_night", Monday: 8) }
            .SelectMany(week =>
                Enumerable.Range(1, 4).Select(seed => DaysToTheLastPrize(week.Stage, week.Monday, seed))
            )
            .ToList();
        return new($"last prize on days {string.Join(' ', days)}", "within the event's 7 days", days.Max() <= 7);
    }

    /// <summary>
    /// Returns the day on which the track was completed, or 8 if it was not. A player who finishes
    /// on day 3 leaves the loop before the counter rises again, so 3 is returned; after a seventh
    /// day without the last prize the counter goes to 8, ends the loop and misses the goal.
    /// </summary>
    static int DaysToTheLastPrize(string reference, int monday, int seed)
    {
        using var game = RoomPlay.OnDay(monday, level: 10);
        var stage = StageStore.Get(reference)!;
        var timed = stage.ActiveEvent!;
        var player = new SimulatedPlayer(AverageKnowledge, seed);
        var day = 0;
        while (!timed.PlayerHasCompleted() && ++day <= 7)
        {
            // The claim comes before each day's three matches, and the clock moves on only after
            // them, so each day has one claim.
            new CategoryPurchaseHelper(timed.Reference, avoidInitialClaim: false).Claim();
            for (var match = 0; match < 3; match++)
                player.Play(Parameters.ThemedEvent(stage, timed.Reference, new ThemedEventBetTier(1), default));
            game.Clock.Now += TimeSpan.FromDays(1);
        }
        return day;
    }

    static Figure Returns()
    {
        // Functions rather than finished parameters: ReturnOf creates its game first, and stages
        // and events must be looked up in that game. They are called again for each match.
        Func<Parameters>[] rooms =
        [
            () =>
                Parameters.ThemedEvent(
                    StageStore.Get("safari")!,
                    Running("safari"),
                    new ThemedEventBetTier(1),
                    default
                ),
            () => Parameters.TurboZ(StageStore.Get(StageStore.TURBO_Z)!, Running(StageStore.TURBO_Z), null),
            () =>
                Parameters.Jackpot(new BetScaleHelper(BetScale.StageTypes.Jackpot).GetDefaultTier(StageStore.JACKPOT)),
        ];
        var returns = rooms.Select(ReturnOf).ToList();
        return new(
            $"themed {returns[0]:0.00}, speed {returns[1]:0.00}, jackpot {returns[2]:0.00}",
            "0.9 to 1.6 coins won for each coin paid",
            returns.TrueForAll(share => share is >= .9 and <= 1.6)
        );

        // Uses the event already running and starts one only when there is none, so 400 matches do
        // not start 400 events.
        static string Running(string stage) =>
            (StageStore.Get(stage)!.ActiveEvent ?? Rooms.RunEventOn(StageStore.Get(stage)!)).Reference;
    }

    // At the last stage, so that the stakes stay as they are.
    static double ReturnOf(Func<Parameters> room)
    {
        using var game = new TestGame();
        StagedResults.SkipTheTutorial(level: 50);
        var player = new SimulatedPlayer(AverageKnowledge) { ReckoningRate = .5 };
        // Enough coins that the stakes of the whole run do not depend on how the matches end.
        game.User.GrantSoftCurrency(1_000_000_000);
        // These 40 journey matches come before the counting and do not enter the result.
        for (var match = 0; match < 40; match++)
            player.PlayJourney();
        var matches = Enumerable.Range(0, 400).Select(_ => Play()).ToList();
        // Divides the sum of winnings by the sum of fees instead of averaging each match's share:
        // 480,000 coins won for 400,000 paid give 1.2. A match without a reward adds 0. The fees
        // are summed as long because an int sum throws on overflow.
        return (double)matches.Sum(match => match.Results.WinRewardCurrencyAmount ?? 0)
            / matches.Sum(match => (long)match.Fee.Amount);

        PlayedMatch Play()
        {
            JackpotHelper.ResetJackpotAmountAndTimeIfApplicable(false);
            return player.Play(room());
        }
    }
}
