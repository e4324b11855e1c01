/*
 * Builds the daily goal set and keeps its counters in UserDataStore. GetNewGoals first settles the
 * goal format; format 3 is left to the base class. Otherwise it picks one goal per difficulty from
 * the candidates, may swap in a club goal, adds the meta goal, and then replaces the old set and
 * resets the counters. RecentGoals links one set to the next, so that fresh goals are preferred.
 */
namespace Brindlex.Data;

/// <summary>From format 4 on: an easy, a medium and a hard goal of different categories, and a meta goal for completing them.</summary>
public sealed class DailyGoalGroup : GoalGroup
{
    const string GenerationError = "DailyGoalGroupGenerationError";
    const string StageKey = "daily_goal_stage_reference";
    const string GamesPlayedKey = "daily_goal_games_played";
    const string IntroducedKey = "daily_goal_introduced";

    public override int DurationInDays => 1;
    public override GoalInterval Interval => GoalInterval.Daily;
    public override string ExpirationUserDataKey => "daily_goal_expiration";
    public override string GoalAmountSettingsKey => "goals.daily_amount";

    /// <summary>The stage whose multipliers the set uses.</summary>
    public string StageReference
    {
        // Arguments are evaluated before the call, so the check keeps the first stage from being
        // looked up when a value is already stored.
        get =>
            UserDataStore.GetString(
                StageKey,
                UserDataStore.Exists(StageKey) ? null : StageStore.FirstNonSpecialStage().Reference
            );
        set => UserDataStore.Set(StageKey, value);
    }

    public int GamesPlayed
    {
        get => UserDataStore.GetInt(GamesPlayedKey, 0);
        set => UserDataStore.Set(GamesPlayedKey, value);
    }

    public bool IntroducedToUser
    {
        get => UserDataStore.GetBool(IntroducedKey, false);
        set => UserDataStore.Set(IntroducedKey, value);
    }

    public void RecordGamePlayed() => GamesPlayed++;

    public void RecordGoalIntroducedToUser() => IntroducedToUser = true;

    public override DateTime NextIntervalExpiration(DateTime from) =>
        GoalExpiryCalculator.NextDailyIntervalExpiration(from);

    /// <summary>
    /// Only soft currency is scaled by the stage; other items, and a stage that is not found, give
    /// 1.
    /// </summary>
    public override float GetRewardMultiplier(string itemReference) =>
        itemReference == Item.SOFT_CURRENCY ? StageStore.Get(StageReference)?.RewardMultiplier ?? 1 : 1;

    /// <summary>
    /// Completed goals plus the shuffleable ones still in the set must stay within the cap. With a
    /// cap of 6, 3 completed and 3 in the set pass (6 &gt;= 6), while 4 and 3 do not.
    /// </summary>
    public bool CanGenerateNewGoalForFreeAfterClaim(User user) =>
        SettingStore.GetInt("goals_v4.daily_goal_cap")
        >= user.DailyGoalCompletionQuantity + Definitions.Count(goal => goal.Shuffleable);

    public override void GetNewGoals(User user, DateTime startTime, bool updateGoalTypes)
    {
        // A change of format waits for a new weekly set, except the way back to 3.
        var desired = DesiredVersion();
        if (desired != PlayerGoalStore.CurrentGoalVersion && (desired == GoalStore.GOALS_V3_VERSION || updateGoalTypes))
        {
            PlayerGoalStore.CurrentGoalVersion = desired;
            // A new format calls for new goal types even if the caller did not ask; the base class
            // receives this value for format 3.
            updateGoalTypes = true;
        }
        if (PlayerGoalStore.CurrentGoalVersion == GoalStore.GOALS_V3_VERSION)
        {
            base.GetNewGoals(user, startTime, updateGoalTypes);
            return;
        }

        // Noted when the set is made, so unlocking a higher stage during the day does not itself
        // change the set's multiplier.
        StageReference = user.HighestUnlockedStage.Reference;
        var candidates = GoalStore.NewGoalsForUser(
            user,
            Interval,
            startTime,
            [.. Definitions.Filter(goal => !goal.IsMetaGoal)]
        );
        var newGoals = PickRegularGoals(candidates);
        // Must come before the meta goal is added: a club goal may replace a random entry, which
        // could otherwise be the meta goal.
        TryToAddClubDailyGoal(newGoals, candidates);
        TryToAddMetaGoal(newGoals, candidates);

        // The completion count, spin counts, games played and introduction belong to one set, so
        // each starts over with the new one.
        user.DailyGoalCompletionQuantity = 0;
        for (var slot = 0; slot < newGoals.Count; slot++)
            user.SetPlayerGoalSlotSpinCount(slot, 0);
        ReplaceGoals(user, newGoals);
        // Recorded only after picking, so these goals count as recent for the next set and not for
        // this one.
        RecentGoals.Record(newGoals);
        GamesPlayed = 0;
        IntroducedToUser = false;
    }

    /// <summary>
    /// Null when nothing fits. A null category in the exceptions shuts out goals without a category
    /// as well.
    /// </summary>
    public static Goal? PickDifficulty(
        List<Goal> goalPool,
        Goal.DifficultyLevel level,
        List<string?> categoryExceptions
    )
    {
        var fitting = goalPool.Filter(goal =>
            !categoryExceptions.Contains(goal.Category) && goal.Shuffleable && Fits(goal, level)
        );
        return fitting.IsEmpty() ? null : fitting.PickOne();
    }

    /// <summary>When no goal has that difficulty, a random one gives way.</summary>
    public static void ForceReplaceGoalByDifficulty(List<Goal> goals, Goal newGoal, Goal.DifficultyLevel difficulty)
    {
        if (goals.IsEmpty())
            return;
        if (!goals.Exists(goal => goal.Difficulty == difficulty))
        {
            // Next excludes its upper bound, so the index is in range; an empty list has already
            // returned above.
            goals[Tollver.Rand.Next(goals.Count)] = newGoal;
            return;
        }
        for (var i = 0; i < goals.Count; i++)
            if (goals[i].Difficulty == difficulty)
                goals[i] = newGoal;
    }

    /// <summary>
    /// The format check comes first: while version 4 is not written, the shuffle feature has no
    /// say.
    /// </summary>
    static int DesiredVersion() =>
        !PlayerGoalFormatHelper.ShouldWriteNewPlayerGoalsInV4Format ? GoalStore.GOALS_V3_VERSION
        : Feature.Enabled(Feature.GoalsV4WithShuffle) ? GoalStore.GOALS_V5_VERSION
        : GoalStore.GOALS_V4_VERSION;

    List<Goal> PickRegularGoals(List<Goal> candidates)
    {
        var picked = new List<Goal>();
        var fresh = RecentGoals.LeftOutOf(candidates);
        foreach (var level in Difficulties)
        {
            // Worked out anew for each level, so a category taken by one goal is closed to the
            // levels after it.
            var taken = picked.Map(string? (goal) => goal.Category);
            // Goals not used recently come first; the full list is the fallback, so a repeat is
            // preferred to a gap. If that fails too, the level is logged and the set is one goal
            // shorter.
            if ((PickDifficulty(fresh, level, taken) ?? PickDifficulty(candidates, level, taken)) is { } goal)
                picked.Add(goal);
            else
                Log.Exception(
                    GenerationError,
                    $"Unable to generate goal with difficulty: {level}\nOriginal goals were:{Listing}"
                );
        }
        return picked;
    }

    static void TryToAddClubDailyGoal(List<Goal> newGoals, List<Goal> candidates)
    {
        // Any one of these is enough to leave the set alone: the feature is off, the player has
        // been in a club before, or clubs are joined automatically.
        if (
            Feature.Disabled(Feature.AlwaysAddClubDailyGoals)
            || PlayerClub.HasBeenMember
            || Feature.Enabled(Feature.ClubsAutoJoin)
        )
            return;
        var clubGoals = candidates.Filter(goal => goal.IsClubGoal);
        // A club goal that was picked in the normal way is enough; no second one is forced in.
        if (clubGoals.IsEmpty() || newGoals.Exists(goal => goal.IsClubGoal))
            return;
        ForceReplaceGoalByDifficulty(newGoals, clubGoals.PickOne(), Goal.DifficultyLevel.Easy);
    }

    void TryToAddMetaGoal(List<Goal> newGoals, List<Goal> candidates)
    {
        // If there is none, this is logged and the set goes out without a meta goal.
        var metaGoals = candidates.Filter(goal => goal.IsMetaGoal);
        if (metaGoals.IsEmpty())
            Log.Exception(GenerationError, $"Unable to generate metagoal.\nOriginal goals were:{Listing}");
        else
            newGoals.Add(metaGoals.PickOne());
    }
}
