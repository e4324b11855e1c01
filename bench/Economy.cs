/*
 * Simulates long careers to see whether stages open at a good pace and stay affordable. Measure
 * runs Live once for each of five Habits, prints a line for each, and judges the Career records
 * that come back. Live plays match after match in a fresh game, passing time and claiming the pot
 * in between, and picks stage and stake through DearestAffordable and Stake. Those two are public
 * and depend on nothing but the user and habits passed in and the stores.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.Game.Tests;
using Brindlex.Match;
using Brindlex.RefData;
using Brindlex.Util;

namespace Brindlex.Bench;

/// <summary>
/// Five kinds of player from their first match on: evenings of six matches, the pot claimed before each match, always on the
/// highest stage that they can pay for. Nobody watches an advertisement or spends money.
/// </summary>
static class Economy
{
    const int Matches = 500,
        MatchesAnEvening = 6;
    /// <summary>
    /// Matches is itself a milestone, so the printed line ends with the state after the last match.
    /// </summary>
    static readonly int[] Milestones = [10, 25, 50, 100, 200, 300, Matches];

    /// <param name="Cushion">Raises the stake when holding this many times the raised fee.</param>
    public sealed record Habits(double Skill, int Cushion, double BuyingRate);

    /// <param name="Openings">The match after which each further stage opened.</param>
    /// <param name="LongestDry">Most matches in a row that the newest stage was too dear.</param>
    /// <param name="Waits">How often no stage at all could be paid for.</param>
    /// <param name="FirstRepeat">The match in which a clue first came a second time.</param>
    sealed record Career(List<int> Openings, int LongestDry, int Waits, int? FirstRepeat);

    /// <summary>
    /// Pace and first repeat are judged on the middle player, careers[2], with a skill of .65. Dry
    /// runs and waits are judged over all five.
    /// </summary>
    public static Figure Measure()
    {
        Console.WriteLine(
            $"  right answers | level, stage, coins and gems after match {string.Join(" | ", Milestones)}"
        );
        Habits[] kinds = [new(.35, 40, .3), new(.5, 30, .2), new(.65, 20, .2), new(.8, 15, .1), new(.9, 10, .1)];
        var careers = kinds.Select(Live).ToList();

        var openings = careers[2].Openings;
        // Pairs each opening with the one before it, and the first with 0: openings after matches
        // 5, 11 and 20 give gaps of 5, 6 and 9.
        var gaps = openings.Zip([0, .. openings], (at, before) => at - before).ToList();
        var early = gaps.Take(5).Average();
        var late = gaps.TakeLast(10).Average();
        var dry = careers.Max(career => career.LongestDry);
        var waits = careers.Sum(career => career.Waits);
        var firstRepeat = careers[2].FirstRepeat;
        return new(
            $"a stage every {early:0.0} matches at first, {late:0.0} later, the last after {openings[^1]}; "
                + $"too dear for at most {dry} matches; {waits} waits for the pot; "
                + $"the first clue repeats in match {firstRepeat}",
            "4 to 8, 10 to 20, some hundreds; at most 2; after the last stage",
            early is >= 4 and <= 8
                && late is >= 10 and <= 20
                && openings[^1] >= 200
                && dry <= 2
                && waits == 0
                && !(firstRepeat <= openings[^1])
        );
    }

    static Career Live(Habits habits)
    {
        using var game = new TestGame();
        var user = game.User;
        var player = new SimulatedPlayer(habits.Skill)
        {
            NoAnswerRate = .4,
            PowerUpRate = .3,
            ReckoningRate = .5,
            BuyingRate = habits.BuyingRate,
        };
        user.GrantStartingItemsIfApplicable();
        // Each career starts at the same moment, so the results do not hang on when the bench is
        // run.
        SystemTime.SetServerTime(Repeatable.Now);
        List<int> openings = [];
        int dry = 0,
            longestDry = 0,
            waits = 0;
        int? firstRepeat = null;
        StagePacks.Import(user.HighestUnlockedStage);
        var line = $"  {habits.Skill:P0}";
        for (var played = 1; played <= Matches; played++)
        {
            var newest = user.HighestUnlockedStage;
            Stage? stage;
            // Matches 1, 7, 13 and so on begin an evening and come 20 hours after the last; the
            // others follow after four minutes.
            Pass(played % MatchesAnEvening == 1 ? TimeSpan.FromHours(20) : TimeSpan.FromMinutes(4));
            // Each hour waited adds one to waits, and Pass claims the pot, which is what can end
            // the loop.
            for (; (stage = DearestAffordable(user)) == null; waits++)
                Pass(TimeSpan.FromHours(1));
            // Playing the newest stage ends the run; any other stage lengthens it by one.
            dry = stage == newest ? 0 : dry + 1;
            longestDry = Math.Max(longestDry, dry);

            player.Play(
                Parameters.Journey(
                    stage,
                    Parameters.LaunchLocations.Carousel,
                    stage == newest ? Stake(user, habits) : null
                )
            );

            if (firstRepeat == null && player.Asked.GetDuplicateElements().Count > 0)
                firstRepeat = played;
            // newest was read before the match, so a difference means that this match opened a
            // stage. Its packs are imported before the next match can be played there.
            if (user.HighestUnlockedStage != newest)
            {
                StagePacks.Import(user.HighestUnlockedStage);
                user.GrantSoftCurrency(user.HighestUnlockedStage.GetUnlockRewardAmount(user.Level));
                openings.Add(played);
            }
            // The first stage is open from the start and is not in openings, hence the one added.
            if (Milestones.Contains(played))
                line += $" | L{user.Level} S{openings.Count + 1} {user.SoftCurrency:N0} {user.HardCurrency:N0}";
        }
        Console.WriteLine(line);
        return new(openings, longestDry, waits, firstRepeat);
    }

    /// <summary>
    /// Time moves first, so the claim covers what the pot gathered meanwhile.
    /// </summary>
    static void Pass(TimeSpan time)
    {
        SystemTime.Travel(time);
        CurrencyPotStore.Claim();
    }

    /// <summary>
    /// Reckons with the fee at the lowest stake. "Dearest" goes by unlock level, not by price. Null
    /// when the coins do not reach for any unlocked stage.
    /// </summary>
    public static Stage? DearestAffordable(User user) =>
        StageStore
            .All()
            .Where(stage =>
                !stage.Special && stage.UnlockLevel <= user.Level && stage.Cost(user.Level).Amount <= user.SoftCurrency
            )
            .MaxBy(stage => stage.UnlockLevel);

    /// <summary>
    /// Takes the highest of tiers 1 to 3 whose fee, times the cushion, the player holds: with a
    /// cushion of 20, a raised fee of 500 needs 10,000 coins. Null, below the unlock level or when
    /// no tier fits, leaves the stake unraised.
    /// </summary>
    public static IBetTier? Stake(User user, Habits habits) =>
        user.Level < SettingStore.GetInt(BetScaleHelper.BET_SCALE_UNLOCK_LEVEL)
            ? null
            : Enumerable
                .Range(1, 3)
                .Select(tier => BetTierFactory.Get(BetScale.StageTypes.JourneyHUS, tier))
                .LastOrDefault(bet =>
                    user.HighestUnlockedStage.Cost(user.Level, bet).Amount * habits.Cushion <= user.SoftCurrency
                );
}
