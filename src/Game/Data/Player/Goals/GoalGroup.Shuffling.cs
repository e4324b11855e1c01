/*
 * Replaces one goal of the current set with another for the same slot. ShuffleGoal gathers
 * candidates that fit the user and the set, narrows them with RecentGoals, and lets
 * PickGoalFromValidCandidates draw a difficulty first and then a goal. The payment, both rows and
 * the record of recent goals change in one transaction, and the Goals list in memory follows only
 * after the commit. A null result means that no swap took place.
 */
namespace Brindlex.Data;

// Swapping one goal of the set for another.
public abstract partial class GoalGroup
{
    public const string SEEN_DIFFICULTY_WEIGHT = "goals_v4.seen_difficulty_weight";

    /// <summary>The same setting, so the draws of a shuffle are uniform.</summary>
    public const string NEW_DIFFICULTY_WEIGHT = SEEN_DIFFICULTY_WEIGHT;

    const string ShuffleError = "GoalShuffleError";

    protected static readonly Goal.DifficultyLevel[] Difficulties =
    [
        Goal.DifficultyLevel.Easy,
        Goal.DifficultyLevel.Medium,
        Goal.DifficultyLevel.Hard,
    ];

    /// <summary>Returns the goal that took the slot; without one, nothing is charged.</summary>
    public PlayerGoal? ShuffleGoal(User user, PlayerGoal playerGoal, long shuffleHardCurrencyCost)
    {
        var old = playerGoal.Goal!;
        if (old.IsMetaGoal)
        {
            Log.Exception(
                ShuffleError,
                "Shuffle attempt on meta-goal! Meta-goals should not have been allowed to shuffled"
            );
            return null;
        }
        // The old goal is still part of the set here, so it and goals with its category and
        // subcategory are ruled out too.
        var candidates = AllValidCandidatesForShuffling(user);
        if (candidates.IsEmpty())
        {
            Log.Exception(
                ShuffleError,
                $"Trying to shuffle {old.Reference}but no goal matches criteria.\nOriginal goals were:\n{Listing}"
            );
            return null;
        }
        // A preference, not a condition: if nothing is left after this step, the full list of
        // candidates stays in use.
        if (RecentGoals.LeftOutOf(candidates) is { Count: > 0 } fresh)
            candidates = fresh;
        if (PickGoalFromValidCandidates(candidates, old.Difficulty, old.Category, old.Subcategory) is not { } goal)
            return null;

        // A row that already holds this goal is taken as it is, with its requirement and
        // appearance count. A new row starts at count 0 because the increment below adds the first
        // appearance.
        var row =
            PlayerGoalStore.GetExistingProgressFor(goal)
            ?? PlayerGoalStore.GetNew().SetNewGoal(goal.Reference, user, PlayerGoal.NoSlot, appearanceCount: 0);
        // Read before ResetPlayerData, which sets the old row's slot to NoSlot.
        var slot = playerGoal.SlotIndex;
        using (var transaction = new Transaction())
        {
            // A free shuffle neither spends currency nor raises the spin count of the slot.
            if (shuffleHardCurrencyCost > 0)
            {
                BrindlexLogger.GoalShufflerSpend(shuffleHardCurrencyCost, old.LoggingReference(), (int)old.Difficulty);
                user.UseHardCurrency(shuffleHardCurrencyCost);
                user.SetPlayerGoalSlotSpinCount(slot, user.GetPlayerGoalSlotSpinCount(slot) + 1);
            }
            row.IncrementAppearanceCountIfApplicable();
            row.SetPlayerGoalToSlot(slot);
            playerGoal.ResetPlayerData();
            RecentGoals.Record([goal]);
            transaction.Commit();
        }
        // The list changes after the commit, so an exception inside the transaction leaves it with
        // the old goal.
        Goals.Remove(playerGoal);
        Goals.Add(row);
        row.LogReceived();
        return row;
    }

    /// <summary>
    /// A goal is dropped only when one held goal matches both its category and its subcategory;
    /// sharing just one of them is allowed. Goals already in the set are also passed to
    /// NewGoalsForUser.
    /// </summary>
    public List<Goal> AllValidCandidatesForShuffling(User user)
    {
        var current = Definitions;
        return GoalStore
            .NewGoalsForUser(user, Interval, StartTime, [.. current])
            .Filter(goal =>
                goal.Shuffleable
                && !current.Exists(held => held.Category == goal.Category && held.Subcategory == goal.Subcategory)
            );
    }

    /// <summary>
    /// The values to avoid only choose which weight setting applies; they exclude nothing. Null is
    /// returned when no candidate fits any of the three levels, as with an empty list.
    /// </summary>
    public static Goal? PickGoalFromValidCandidates(
        List<Goal> candidates,
        Goal.DifficultyLevel difficultyToAvoid,
        string? categoryToAvoid,
        string? subCategoryToAvoid
    )
    {
        var difficulties = Difficulties.Map(level => Weighted(level, seen: level == difficultyToAvoid));
        while (difficulties.Count > 0)
        {
            var level = Tollver.ChooseByWeight(difficulties);
            // A drawn level is not tried again, so the loop ends after three rounds at the latest.
            // If Hard is drawn first and no candidate fits it, the next draw is between Easy and
            // Medium.
            difficulties.RemoveAll(entry => entry.Key == level);
            var kept = candidates.Filter(goal => Fits(goal, level));
            // One shared value is enough to count as seen, and two nulls also match.
            if (kept.Count > 0)
                return Tollver.ChooseByWeight(
                    kept.Map(goal =>
                        Weighted(goal, seen: goal.Category == categoryToAvoid || goal.Subcategory == subCategoryToAvoid)
                    )
                );
        }
        Log.Exception(
            ShuffleError,
            "There are goal candidates available but no goal difficulty have been selected? This should never happen"
        );
        return null;

        static KeyValuePair<T, float> Weighted<T>(T key, bool seen) =>
            new(key, SettingStore.GetInt(seen ? SEEN_DIFFICULTY_WEIGHT : NEW_DIFFICULTY_WEIGHT));
    }

    /// <summary>A goal without a difficulty serves for any.</summary>
    protected static bool Fits(Goal goal, Goal.DifficultyLevel level) =>
        goal.Difficulty == level || goal.Difficulty == Goal.DifficultyLevel.None;
}
