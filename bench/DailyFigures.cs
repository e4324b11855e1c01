/*
 * Checks the daily rewards in two ways. PlayFortnight plays a run of days through Fortnight and
 * compares its counts with exact targets. Spin makes many premium spins, compares how often each
 * tile won with its weight through WorstDeviation, and compares the balances with the sum of the
 * tiles won.
 */
using Brindlex.Daily.Tests;
using Brindlex.Data;
using Brindlex.Progression;
using Brindlex.RefData;

namespace Brindlex.Bench;

/// <summary>What brings a player back tomorrow.</summary>
sealed class DailyFigures : IBenchArea
{
    const int Days = 14;
    const int Spins = 100_000;
    /// <summary>
    /// Pure chance takes a single tile beyond four deviations about once in 16,000 checks, so a
    /// result above this points to the draw and not to luck.
    /// </summary>
    const double MostDeviations = 4;

    public void Register(Dictionary<string, Func<Figure>> figures)
    {
        figures["fortnight"] = PlayFortnight;
        figures["spins"] = Spin;
    }

    static Figure PlayFortnight()
    {
        using var player = new Fortnight();
        for (var day = 0; day < Days; day++)
            player.PlayDay();
        // Joining a day's goals into one string lets Distinct compare whole sets by content. Order
        // counts: "a b" and "b a" are two draws.
        var sets = player.DailySets.Select(set => string.Join(' ', set)).Distinct().Count();
        var goals = player.DailySets.SelectMany(set => set).Distinct().Count();
        return new(
            $"{player.CalendarDays} calendar days, {player.FreeSpins} free spins, {player.DailyGoalsClaimed} daily goals, "
                + $"{player.CleanSweeps} clean sweeps, {player.Shuffles} shuffles, {player.WeeklyGoalsClaimed} goals of {player.WeeklySets.Count} weekly sets; "
                + $"{sets} different first draws of {goals} different goals",
            $"7 calendar days; a spin, a sweep and a draw of its own on each of {Days} days; 3 weekly sets",
            (player.CalendarDays, player.FreeSpins, player.CleanSweeps, sets, player.WeeklySets.Count)
                == (7, Days, Days, Days, 3)
        );
    }

    // Premium spins, since each draws from both rings.
    static Figure Spin()
    {
        using var game = new TestGame();
        // One token for each spin of the loop, which is why the expected balances below start with
        // none left.
        PlayerItemStore.Grant(Item.PREMIUM_SPINNER_TOKEN, Spins);
        var rings = new SpinnerRings();
        var outer = new int[rings.Outer.Count];
        var inner = new int[rings.Inner.Count];
        var expected = Balances.Now with { PremiumTokens = 0 };
        for (var spin = 0; spin < Spins; spin++)
        {
            var result = rings.SpinPremium()!;
            outer[result.OuterIndex]++;
            inner[result.InnerIndex!.Value]++;
            // A premium spin pays both tiles, so both are added to what the balances should be at
            // the end.
            foreach (var tile in new[] { rings.Outer[result.OuterIndex], rings.Inner[result.InnerIndex.Value] })
                expected = expected.Plus(tile.RewardReference, tile.Quantity);
        }
        var worst = Math.Max(WorstDeviation(rings.Regular, outer), WorstDeviation(rings.Premium, inner));
        var paid = expected == Balances.Now;
        return new(
            $"at most {worst:0.0} standard deviations from its weight; balances {(paid ? "equal" : "differ from")} the won tiles",
            $"under {MostDeviations} in {Spins:n0} spins, and equal",
            worst < MostDeviations && paid
        );
    }

    /// <summary>
    /// Example: a tile with a tenth of the weight should win 10,000 of 100,000 spins, with a
    /// standard deviation of about 95, so 10,190 wins are 2.0 deviations off. Wins are counted by
    /// ring index, so the weights must be in slot order for Zip to pair them rightly.
    /// </summary>
    static double WorstDeviation(Spinner spinner, int[] wins)
    {
        var weights = spinner
            .GetAllPrizes()
            .OrderBy(prize => prize.SlotIndex)
            .Select(prize => (double)prize.Weight)
            .ToList();
        return weights
            .Select(weight => weight / weights.Sum())
            .Zip(wins, (chance, won) => Math.Abs(won - Spins * chance) / Math.Sqrt(Spins * chance * (1 - chance)))
            .Max();
    }
}
