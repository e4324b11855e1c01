/*
 * Keeps the player's goal rows and deals them into a daily and a weekly group by the interval of
 * each row's goal. A load runs Fill, which starts with empty groups, then OnLoad, which clears
 * rows that fit no group, adds the others and repairs the daily slots in the V4 format.
 * UpdateGoals renews expired sets afterwards, and ClaimAndReplace pays a reward and may swap in a
 * new goal. Rows are reused: clearing one frees it for GetNew. Interface code follows changes
 * through OnUpdate, raised on load, write and replacement.
 */
namespace Brindlex.Data;

/// <summary>The rows of the player's goals, and the two groups that hold the current daily and weekly set.</summary>
public sealed class PlayerGoalStore : PlayerStore<PlayerGoalStore, PlayerGoal>
{
    const string VersionKey = "goals_version";

    List<PlayerGoal> goals = [];
    DailyGoalGroup dailyGoals = new();
    WeeklyGoalGroup weeklyGoals = new();

    public static event Action? OnUpdate;

    public static DailyGoalGroup DailyGoals => Held.dailyGoals;
    public static WeeklyGoalGroup WeeklyGoals => Held.weeklyGoals;

    /// <summary>Every row, free ones included.</summary>
    public static List<PlayerGoal> AllGoals => [.. Held.goals];

    /// <summary>The daily set, then the weekly one.</summary>
    public static List<PlayerGoal> CurrentGoals => [.. DailyGoals.Goals, .. WeeklyGoals.Goals];

    public static int CurrentGoalVersion
    {
        // With no stored version the player counts as V3, so CanShuffleGoals, which asks for V5,
        // stays false.
        get => UserDataStore.GetInt(VersionKey, GoalStore.GOALS_V3_VERSION);
        set => UserDataStore.Set(VersionKey, value);
    }

    public static bool CanShuffleGoals =>
        CurrentGoalVersion == GoalStore.GOALS_V5_VERSION && Feature.Enabled(Feature.GoalsV4WithShuffle);
    public static int NumberOfUnclaimedCompletedGoals => DailyGoals.ClaimableGoalCount + WeeklyGoals.ClaimableGoalCount;

    public static void UpdateSubscribers() => OnUpdate?.Invoke();

    public static void ValidateColumnsForBackend() => AllGoals.ForEach(goal => goal.ValidateColumnsForBackend());

    /// <summary>A free row, or a new one that is stored when it gets its goal.</summary>
    public static PlayerGoal GetNew()
    {
        if (Held.goals.Find(goal => goal.Reference == "") is { } free)
            return free;
        // The row count is tried first, as it is the next number while the numbers run without
        // gaps. With rows 0, 1 and 3 the count 3 is taken, so the search from 0 finds 2.
        var number = Held.goals.Count;
        if (IsTaken(number))
        {
            number = 0;
            while (IsTaken(number))
                number++;
        }
        Held.goals.Add(new PlayerGoal { Number = number });
        return Held.goals[^1];

        static bool IsTaken(int number) => Held.goals.Exists(goal => goal.Number == number);
    }

    public static GoalGroup? GroupWithInterval(GoalInterval interval) =>
        interval switch
        {
            GoalInterval.Daily => DailyGoals,
            GoalInterval.Weekly => WeeklyGoals,
            _ => null,
        };

    /// <summary>
    /// False for a completed goal once its group has expired, and for a row that belongs to no
    /// group.
    /// </summary>
    public static bool RewardClaimable(PlayerGoal goal) =>
        GroupOf(goal) is { AreExpired: false } && goal.ProgressCompleted && !goal.RewardClaimed;

    /// <returns>The goal that takes its place for free, if one does.</returns>
    public static PlayerGoal? ClaimAndReplace(PlayerGoal goal, User user)
    {
        // The claim, the completion count and the replacement are committed together.
        using var transaction = new Transaction();
        PlayerGoal? newGoal = null;
        goal.ClaimReward();
        if (Feature.Enabled(Feature.GoalsV4) && goal is { IsV4PlayerGoal: true, Goal.Shuffleable: true })
        {
            // Counted before the check below, so that the check sees this claim included.
            user.DailyGoalCompletionQuantity++;
            if (DailyGoals.CanGenerateNewGoalForFreeAfterClaim(user))
                newGoal = DailyGoals.ShuffleGoal(user, goal, 0);
        }
        transaction.Commit();
        return newGoal;
    }

    /// <summary>
    /// Searches the whole store, so it also finds a row that is outside the current sets.
    /// </summary>
    public static PlayerGoal? GetExistingProgressFor(Goal goal) =>
        Held.goals.Find(row => row.Reference == goal.Reference);

    /// <summary>
    /// A row without a goal has a null duration and never matches.
    /// </summary>
    public static List<PlayerGoal> GetByDuration(int hours) => Held.goals.Filter(row => row.Goal?.Duration == hours);

    public static List<string> AllInProgressGoalReferences() => CurrentGoals.Map(goal => goal.Reference);

    public static float GetRewardMultiplier(string itemReference, GoalInterval interval) =>
        GroupWithInterval(interval)?.GetRewardMultiplier(itemReference) ?? 1;

    /// <summary>
    /// Daily goals share the stage held by their group; a goal of another interval follows the
    /// player's highest unlocked stage.
    /// </summary>
    public static string GetStageProgressReference(Goal goal, User user) =>
        goal.Interval == GoalInterval.Daily ? DailyGoals.StageReference : user.HighestUnlockedStage.Reference;

    /// <summary>Renews the sets that have expired, and tells whether one was. Daily types are redrawn with the weekly set.</summary>
    public static bool UpdateGoals(User user, bool updateSubscribers)
    {
        // While goals are locked nothing is renewed and subscribers are not told.
        if (!user.GoalsUnlocked)
            return false;
        var now = SystemTime.Now;
        // The weekly set goes first because its result decides whether the daily types are
        // redrawn. Both results are kept in variables so that a weekly renewal can't short-circuit
        // the daily one.
        var weeklyRenewed = WeeklyGoals.Update(user, now, updateGoalTypes: true);
        var dailyRenewed = DailyGoals.Update(user, now, updateGoalTypes: weeklyRenewed);
        // Subscribers are told even when neither set was renewed.
        if (updateSubscribers)
            UpdateSubscribers();
        return weeklyRenewed || dailyRenewed;
    }

    /// <summary>Goals that count winnings or gems ask for more of a player who earns more.</summary>
    public static int GetProgressRequirement(Goal goal, User user)
    {
        // A goal whose interval has no group keeps its plain requirement, unscaled.
        if (GroupWithInterval(goal.Interval) is not { } group)
            return goal.ProgressRequirement;
        switch (goal.Type)
        {
            case GoalTypes.WinZd:
                var stats = user.HighestUnlockedStage.Stats;
                // A multiplier of 2, a requirement of 5, an average score of 300 and a win rate of
                // 0.2 give 600, which the floor below lifts to 1000.
                var winnings = (int)(
                    group.SoftCurrencyRequirementMultiplier(user)
                    * goal.ProgressRequirement
                    * stats.AverageScore
                    * stats.WinRate
                );
                return Math.Max(1000, winnings.RoundTo(1000));
            case GoalTypes.CollectGems or GoalTypes.CollectSpecificGems:
                // The cast drops the fraction: 1.5 times 5 asks for 7 gems.
                return (int)(group.GemRequirementMultiplier(user) * goal.ProgressRequirement);
            default:
                return goal.ProgressRequirement;
        }
    }

    /// <summary>Frees the rows of that duration, and returns them.</summary>
    public static List<PlayerGoal> ClearPlayerGoalsOfDuration(int hours)
    {
        var rows = GetByDuration(hours);
        using (var transaction = new Transaction())
        {
            foreach (var row in rows)
                row.Clear();
            transaction.Commit();
        }
        // Worked out again after the commit, since the cleared rows may have been the V4 ones.
        PlayerGoalFormatHelper.UpdateWhetherStoreContainsV4PlayerGoals();
        return rows;
    }

    /// <summary>Gives every regular daily goal a slot of its own, and fills a short set up from the goals shuffled out.</summary>
    public static void AssignSlotsToDailyGoals(List<PlayerGoal> dailyGoals, int expectedAmount)
    {
        // A row without a goal counts as regular too; only meta goals are left out.
        var regular = dailyGoals.Filter(goal => goal.Goal is not { IsMetaGoal: true });
        var padding = SafetyPadDailyGoals(regular, expectedAmount - regular.Count);
        regular.AddRange(padding);
        // Padding goes into the group's list as well, so that the added goals become part of the
        // current set. OnLoad passes that same list as the argument.
        DailyGoals.Goals.AddRange(padding);
        // Slots must lie below the number of regular goals, because they index the array below.
        // With three goals, a slot of 3 stops the assignment, though padding has already been
        // placed.
        if (regular.Exists(goal => goal.SlotIndex >= regular.Count))
        {
            Log.Exception("PlayerGoalException", "User is clearly in a bad goal state");
            return;
        }

        var taken = new bool[regular.Count];
        // A negative index means that the goal has no slot yet.
        var unslotted = regular.Filter(goal => goal.SlotIndex < 0);
        foreach (var goal in regular.Filter(goal => goal.SlotIndex >= 0))
        {
            // The first goal in a slot keeps it, and a later one there is moved. Slots 0, 0 and -1
            // end as 0, 2 and 1, since the goal without a slot is served before the duplicate.
            if (taken[goal.SlotIndex])
                unslotted.Add(goal);
            taken[goal.SlotIndex] = true;
        }
        foreach (var goal in unslotted)
        {
            // A free slot is always found: there are as many slots as goals, and each goal still
            // waiting leaves one open.
            goal.SetPlayerGoalToSlot(Array.IndexOf(taken, false));
            taken[goal.SlotIndex] = true;
        }
    }

    public static List<PlayerGoal> SafetyPadDailyGoals(List<PlayerGoal> currentDailyGoals, int padding)
    {
        // An empty set is not padded, however many goals are expected.
        if (padding < 1 || currentDailyGoals.IsEmpty())
            return [];
        var candidates = Held.goals.Filter(row =>
            !currentDailyGoals.Contains(row) && row.Goal is { Interval: GoalInterval.Daily, IsMetaGoal: false }
        );
        var freeSlots = new List<int>();
        // Looks through the slots of the padded set. Goals in slots 0 and 2 with a padding of 1
        // leave slot 1 free.
        for (var slot = 0; slot < currentDailyGoals.Count + padding; slot++)
            if (!currentDailyGoals.Exists(goal => goal.SlotIndex == slot))
                freeSlots.Add(slot);

        // All or nothing: with too few candidates no row is changed.
        if (candidates.Count < padding || freeSlots.Count < padding)
        {
            Log.Exception("PlayerGoalException", "Could not safety pad goals");
            return [];
        }
        for (var i = 0; i < padding; i++)
            candidates[i].SetPlayerGoalToSlot(freeSlots[i]);
        return candidates.GetRange(0, padding);
    }

    protected override void LoadSources(bool force)
    {
        GoalStore.Load(force);
        StageStore.Load(force);
        StageStatsStore.Load(force);
    }

    protected override void Fill(List<PlayerGoal> records)
    {
        // New groups keep the goals of an earlier load from staying beside those that OnLoad adds.
        dailyGoals = new();
        weeklyGoals = new();
        goals = records;
    }

    protected override void OnLoad()
    {
        // Rows without a usable goal are cleared first, so that they can't influence the V4 check
        // below.
        foreach (var goal in goals)
            if (GroupOf(goal) == null)
                goal.Clear();

        PlayerGoalFormatHelper.UpdateWhetherStoreContainsV4PlayerGoals();
        foreach (var goal in goals)
        {
            if (GroupOf(goal) is not { } group)
                continue;
            // Without V4 rows each grouped row joins its set; otherwise only the active ones do,
            // and the others remain as candidates for padding.
            if (!PlayerGoalFormatHelper.StoreHasV4PlayerGoals)
                goal.IncrementAppearanceCountIfApplicable();
            else if (!goal.IsActiveInGoalGroup)
                continue;
            group.Goals.Add(goal);
        }

        UpdateSubscribers();
        ValidateColumnsForBackend();
        // The amount counts the meta goal, which has no slot.
        if (PlayerGoalFormatHelper.ShouldUpdatePlayerGoalsInV4Format)
            AssignSlotsToDailyGoals(DailyGoals.Goals, DailyGoals.AmountPerInterval - 1);
    }

    /// <summary>
    /// The event is static and outlives the instance, so listeners must subscribe again after an
    /// unload.
    /// </summary>
    protected override void OnUnload() => OnUpdate = null;

    protected override void OnWrite(PlayerGoal goal) => UpdateSubscribers();

    protected override void OnReplace(List<PlayerGoal> records) => UpdateSubscribers();

    static GoalGroup? GroupOf(PlayerGoal row) => row.Goal is { } goal ? GroupWithInterval(goal.Interval) : null;
}
