/*
 * Checks that timestamps saved while the clock was a month ahead do not block daily features once
 * it is set back.
 */
namespace Brindlex.Daily.Tests;

public sealed class ClockTests
{
    /// <summary>The server inside the program has the same clock, and corrects nothing.</summary>
    [Fact]
    public void AnEveningWithTheClockAMonthAheadHoldsBackNothingThatComesDaily()
    {
        using var game = PlayedGame.Undisturbed(level: 16);
        var start = game.Clock.Now;
        game.ComeBack(TimeSpan.FromDays(30));
        SpinnerStore.DailySpinner!.LastFreeSpinTime = SystemTime.Now;
        ChallengeEnergyStore.Spend(4);

        // The span is negative, about 29 days back, so the spin and the spent energy now lie in
        // the future, yet both must be available again.
        game.ComeBack(start.AddDays(1) - game.Clock.Now);
        UserStatsHelper.UpdateLastGamePlayedDate();
        Assert.True(SpinnerStore.DailySpinner.AllFreeSpinConditionsMet);
        Assert.True(ChallengeEnergyStore.EnergyCapped);
        Assert.InRange(PlayerGoalStore.DailyGoals.TimeRemaining, TimeSpan.Zero, TimeSpan.FromDays(1));
        Assert.InRange(PlayerGoalStore.WeeklyGoals.TimeRemaining, TimeSpan.Zero, TimeSpan.FromDays(7));
    }
}
