/*
 * Tests the daily and weekly goals through their life: drawn as a set, moved on by matches,
 * claimed, shuffled and replaced at the roll-over. The clock is frozen at a Monday, 09:00 UTC, and
 * moves only when a test travels. Renew draws sets that are due, while Hold puts one chosen goal
 * straight into the daily set. Progress from a match is first recorded as pending and reaches the
 * goal through Apply. A forced Load reads the rows again, to show what was really stored.
 */
using Brindlex.App;
using Brindlex.Data;
using Brindlex.RefData;
using static Brindlex.Data.PlayerGoalStore;
using static Brindlex.Match.CurrentGoalHelper;

namespace Brindlex.Game.Tests;

public sealed class GoalTests : RulesTest
{
    static User User => Vesker.User;

    public GoalTests()
    {
        // Sets roll over at 08:00, the weekly one on Monday, with four daily and three weekly
        // goals. The expected counts and hours below rest on these numbers.
        Set(
            ("goals.roll_over_hour", 8),
            ("goals.roll_over_day", 1),
            ("goals.daily_amount", 4),
            ("goals.weekly_amount", 3)
        );
        Flags.Set(Feature.GoalsV4WithShuffle, false);

        // Freezing comes first, or the clock would run on between reading Now and travelling. The
        // start lies one hour after both roll-overs.
        SystemTime.Freeze();
        SystemTime.Travel(Monday(hour: 9) - SystemTime.Now);
    }

    /// <summary>
    /// Hours may run past 24: 32 is Tuesday 08:00 and 176, or 7 * 24 + 8, is the following Monday
    /// 08:00.
    /// </summary>
    static DateTime Monday(double hour) => new DateTime(2030, 1, 7, 0, 0, 0, DateTimeKind.Utc).AddHours(hour);

    /// <summary>
    /// Sorted, so that two sets compare equal whatever order their goals are in.
    /// </summary>
    static List<string> References(GoalGroup group) => [.. group.Goals.Select(goal => goal.Reference).Order()];

    static bool Renew() => UpdateCurrentGoalsAndLog(User, updateSubscribers: true);

    static void UnlockGoals() => User.GrantXp(LevelDataStore.XpForLevel(GoalStore.MinLevelForGoals()));

    /// <summary>
    /// Does what the end of a match does: turns pending progress into real progress.
    /// </summary>
    static void Apply() => CurrentGoals.ForEach(goal => ApplyPendingProgressIfApplicable(goal, null));

    /// <summary>
    /// Bypasses the draw, so no level or roll-over is needed. The type doubles as the reference, so
    /// a test can hold a type only once.
    /// </summary>
    static PlayerGoal Hold(string type, int requirement)
    {
        var goal = new Goal
        {
            Reference = type,
            Type = type,
            ProgressRequirement = requirement,
            Duration = 24,
            RewardReference = "prize",
        };
        GoalStore.Add(goal);
        DailyGoals.Goals.Add(GetNew().SetNewGoal(type, User, DailyGoals.Goals.Count, 1));
        return DailyGoals.Goals[^1];
    }

    /// <summary>
    /// Just before 08:00 on Monday both sets end at that hour. At 08:00 exactly they already belong
    /// to the next interval, so the boundary counts as passed.
    /// </summary>
    [Theory]
    [InlineData(7.99, 8, 8)]
    [InlineData(8, 32, 176)]
    [InlineData(31, 32, 176)]
    public void SetsExpireAtTheNextRollOver(double now, double daily, double weekly) =>
        Assert.Equal(
            (Monday(daily), Monday(weekly)),
            (DailyGoals.NextIntervalExpiration(Monday(now)), WeeklyGoals.NextIntervalExpiration(Monday(now)))
        );

    [Fact]
    public void InTheOldFormatTheSameDailyGoalsStartAgainInTheSameRows()
    {
        UnlockGoals();
        Flags.Set(Feature.GoalsV4, false);
        Assert.True(Renew());
        // A second call within the same interval finds nothing due and reports no change.
        Assert.False(Renew());
        var daily = References(DailyGoals);
        var weekly = References(WeeklyGoals);
        // Claiming everything makes it visible below which set has started again.
        foreach (var goal in CurrentGoals)
            goal.RecordRewardClaimed();

        SystemTime.Travel(TimeSpan.FromDays(1));
        Assert.True(Renew());
        PlayerGoalStore.Load(force: true);
        Assert.Equal([daily, weekly], [References(DailyGoals), References(WeeklyGoals)]);
        // One day ends only the daily set, so its claims are gone while the three weekly ones
        // remain. Seven rows, 4 + 3, show that the daily goals reuse their rows instead of adding
        // new ones.
        Assert.Equal(
            (0, 3, 7),
            (
                DailyGoals.Goals.Count(g => g.RewardClaimed),
                WeeklyGoals.Goals.Count(g => g.RewardClaimed),
                AllGoals.Count
            )
        );
    }

    [Fact]
    public void SetsWhoseGoalsAnUpdateHasRenamedAreDrawnAnewAtOnce()
    {
        UnlockGoals();
        Renew();
        foreach (var goal in CurrentGoals)
        {
            // The new reference is not in the catalogue, so the stored row no longer matches a
            // goal and is dropped by the load.
            goal.Reference = $"renamed_{goal.Number}";
            PlayerGoalStore.Write(goal);
        }
        PlayerGoalStore.Load(force: true);
        Assert.Empty(CurrentGoals);

        // The sets are drawn again although their interval has not run out, because they are
        // empty.
        Assert.True(Renew());
        Assert.Equal((4, 3), (DailyGoals.Goals.Count, WeeklyGoals.Goals.Count));
        Assert.False(Renew());
    }

    [Fact]
    public void TheNewFormatDrawsOneGoalOfEachDifficultyAndNoneOfYesterdays()
    {
        UnlockGoals();
        Flags.Set(Feature.GoalsV4, true);
        Renew();
        var yesterday = References(DailyGoals);
        SystemTime.Travel(TimeSpan.FromDays(1));
        Renew();

        // The three difficulties take slots 0 to 2. The fourth goal has no difficulty and stays
        // outside the slots, at -1.
        Assert.Equal(
            ["Easy 0", "Medium 1", "Hard 2", "None -1"],
            DailyGoals.Goals.Select(goal => $"{goal.Goal!.Difficulty} {goal.SlotIndex}")
        );
        // Only this last goal may return from the day before.
        Assert.Equal([DailyGoals.Goals[^1].Reference], References(DailyGoals).Intersect(yesterday));
        Assert.Empty(Errors);
    }

    [Fact]
    public void AShuffleTakesTheSlotChargesAndDoublesItsPrice()
    {
        UnlockGoals();
        Flags.Set(Feature.GoalsV4, true);
        Set(("goalsV4.shuffle_cost", 5));
        // Brings the balance to exactly 20, whatever the player started with.
        User.GrantHardCurrency(20 - User.HardCurrency);
        Renew();
        var old = DailyGoals.Goals[1];

        var taken = DailyGoals.ShuffleGoal(User, old, old.ShuffleCost(User))!;
        // The new goal takes over slot 1 and the old one drops to -1. The shuffle costs 5, leaving
        // 15, and the next would cost 10.
        Assert.Equal((1, -1, 15, 10), (taken.SlotIndex, old.SlotIndex, User.HardCurrency, taken.ShuffleCost(User)));
        // The meta goal cannot be shuffled: the call gives null, takes no gems and logs the one
        // error expected at the end.
        Assert.Null(DailyGoals.ShuffleGoal(User, DailyGoals.Goals.Single(goal => goal.Goal!.IsMetaGoal), 5));
        Assert.Equal(15, User.HardCurrency);

        var held = References(DailyGoals);
        PlayerGoalStore.Load(force: true);
        Assert.Equal(held, References(DailyGoals));
        Assert.StartsWith("GoalShuffleError", Assert.Single(Errors));
    }

    /// <summary>
    /// int.MinValue stands for a break in the streak. After 2, break, 3 only the last 3 count, but
    /// 5 + 5 reaches the requirement of 10 and a later break cannot undo it. High scores do not add
    /// up: 9 and 9 leave 0, while a single 12 completes the goal, capped at 10.
    /// </summary>
    [Theory]
    [InlineData(GoalTypes.CorrectCluesInRow, 5, new[] { 1, int.MinValue, 1, int.MinValue }, 0)]
    [InlineData(GoalTypes.CorrectCluesInRow, 5, new[] { 2, int.MinValue, 3 }, 3)]
    [InlineData(GoalTypes.CorrectCluesInRow, 5, new[] { 5, int.MinValue }, 10)]
    [InlineData(GoalTypes.HighScore, 0, new[] { 9, 9 }, 0)]
    [InlineData(GoalTypes.HighScore, 0, new[] { 12 }, 10)]
    public void WhatAMatchRecordsCountsAtItsEnd(string type, int before, int[] recorded, int after)
    {
        var goal = Hold(type, requirement: 10);
        goal.Progress = before;
        foreach (var amount in recorded)
            RecordPendingProgressIfApplicable(type, amount);
        // Recording alone leaves the goal untouched until Apply.
        Assert.Equal(before, goal.Progress);
        Apply();
        Assert.Equal(after, goal.Progress);
    }

    [Fact]
    public void WhatAMatchRecordedForAGoalIsLostWhenTheSetRollsOver()
    {
        UnlockGoals();
        Renew();
        // Enough to complete any goal, so progress that outlived the roll-over would show at once.
        foreach (var goal in CurrentGoals)
            goal.RecordPendingProgress(goal.Goal!.Type, int.MaxValue, goal.ProgressReference);
        // Seven days from Monday 09:00 is past the next Monday 08:00, so both sets have expired.
        SystemTime.Travel(TimeSpan.FromDays(7));
        Renew();
        Apply();
        Assert.All(CurrentGoals, goal => Assert.Equal(0, goal.Progress));
    }

    [Fact]
    public void WalkingOutBreaksTheStreakThatIsBoundToTheHighestStage()
    {
        var goal = Hold(GoalTypes.WinHusGamesInRow, requirement: 3);
        goal.Progress = 2;
        ResetGoalStreaksIfApplicable(wasHUSgame: true);
        Apply();
        Assert.Equal(0, goal.Progress);
    }

    [Fact]
    public void ACompletedGoalMovesTheMetaGoalFirstAndPaysEvenExperience()
    {
        // Both goals name this prize but only one is claimed, so experience ends at 7 and not 14,
        // and one completed goal remains unclaimed.
        RewardStore.Add(new Reward("prize", Reward.Model.PlayerData, "xp", 7));
        var goal = Hold(GoalTypes.CollectBank, 1);
        var meta = Hold(GoalTypes.CompleteDailyGoal, 1);
        var completed = new List<PlayerGoal>();
        RecordBankCollectedIfApplicable(result => completed.Add(result.Goal));
        // The meta goal is reported before the goal that completed it, though it was added second.
        Assert.Equal([meta, goal], completed);

        goal.ClaimReward();
        Assert.Equal((7, 1), (User.CumulativeXp, NumberOfUnclaimedCompletedGoals));
    }

    /// <summary>
    /// In 0, 0, 2 the second goal moves to the free slot 1 without an error. In 0, 1, 3 the last
    /// slot lies outside the three expected, so it is left as it is and logged.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 2 }, new[] { 0, 1, 2 }, 0)]
    [InlineData(new[] { 0, 1, 3 }, new[] { 0, 1, 3 }, 1)]
    public void SlotsAreRepairedOnlyWhenThereIsRoom(int[] stored, int[] repaired, int errors)
    {
        foreach (
            var (type, slot) in new[] { GoalTypes.WinGames, GoalTypes.CollectBank, GoalTypes.ClubJoin }.Zip(stored)
        )
            Hold(type, 1).SetPlayerGoalToSlot(slot);
        AssignSlotsToDailyGoals(DailyGoals.Goals, expectedAmount: 3);
        Assert.Equal(repaired, DailyGoals.Goals.Select(goal => goal.SlotIndex));
        Assert.Equal(errors, Errors.Count);
    }

    [Fact]
    public void AGoalThatHasLeftTheCatalogueFreesItsRow()
    {
        var number = Hold(GoalTypes.WinGames, 1).Number;
        PlayerGoalStore.Load(force: true);
        Assert.Empty(CurrentGoals);
        // The row's number is handed out again, so rows of dropped goals do not pile up.
        Assert.Equal(number, GetNew().Number);
    }
}
