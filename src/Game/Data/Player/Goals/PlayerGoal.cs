/*
 * Carries one goal from its draw to its reward. SetNewGoal fills the row from the definition that
 * Reference finds. During a match RecordPendingProgress gathers progress in memory, which
 * ApplyPendingProgress adds to the stored progress and ResetPendingProgress throws away.
 * ClaimReward then marks the row and grants the reward in one transaction. The methods that alter
 * stored progress, slot, claim or requirement end with Save, which passes the row to
 * PlayerGoalStore.Write; setting a property directly, or calling ClearLastAppearanceDate, stores
 * nothing.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>One daily or weekly goal of the player. Rows are reused, never deleted: a free one has an empty reference.</summary>
[SQLiteTableName("player_goals")]
public sealed class PlayerGoal : RemoteData
{
    public const int NoSlot = -1;

    /// <summary>Recorded during a match and applied at its end, so that a streak can still break. Never stored.</summary>
    int pendingProgress;

    [SQLiteColumnName("number"), JsonPropertyName("number")]
    public int Number { get; init; }

    [SQLiteColumnName("reference"), JsonPropertyName("reference")]
    public string Reference { get; set; } = "";

    [SQLiteColumnName("progress"), JsonPropertyName("progress")]
    public int Progress { get; set; }

    /// <summary>
    /// HasUnseenProgress of the group is true while this is below Progress.
    /// </summary>
    [SQLiteColumnName("progress_last_seen"), JsonPropertyName("progress_last_seen")]
    public int ProgressLastSeen { get; set; }

    [SQLiteColumnName("progress_requirement"), JsonPropertyName("progress_requirement")]
    public int ProgressRequirement { get; set; }

    /// <summary>The collectible, power-up or stage that alone counts; empty when all do.</summary>
    [SQLiteColumnName("progress_reference"), JsonPropertyName("progress_reference")]
    public string ProgressReference { get; set; } = "";

    [SQLiteColumnName("claimed"), JsonPropertyName("claimed")]
    public bool RewardClaimed { get; set; }

    /// <summary>
    /// Stays 0 in the older format, which is how IsV4PlayerGoal tells the two apart.
    /// </summary>
    [SQLiteColumnName("appearance_count"), JsonPropertyName("appearance_count")]
    public int AppearanceCount { get; set; }

    [SQLiteColumnName("last_appearance_date"), JsonPropertyName("last_appearance_date")]
    public string LastAppearanceDateString { get; set; } = "";

    /// <summary>
    /// Meta-goals have NoSlot although they belong to the set, so a negative slot alone does not
    /// mean that a goal is out.
    /// </summary>
    [SQLiteColumnName("slot_index"), JsonPropertyName("slot_index")]
    public int SlotIndex { get; set; } = NoSlot;

    [JsonIgnore]
    public Goal? Goal => GoalStore.Get(Reference);

    /// <summary>
    /// SetNewGoal gives a requirement of 0 when Reference finds no goal, and such a row counts as
    /// completed.
    /// </summary>
    [JsonIgnore]
    public bool ProgressCompleted => Progress >= ProgressRequirement;

    /// <summary>
    /// A row that a shuffle has just created becomes one only when its appearance count rises from
    /// 0 to 1.
    /// </summary>
    [JsonIgnore]
    public bool IsV4PlayerGoal => Goal is { Interval: GoalInterval.Daily } && AppearanceCount != 0;

    /// <summary>False for a goal that was shuffled out of the daily set.</summary>
    [JsonIgnore]
    public bool IsActiveInGoalGroup => Goal is { } goal && (!IsV4PlayerGoal || SlotIndex >= 0 || goal.IsMetaGoal);

    /// <summary>
    /// A text that cannot be read gives the earliest date instead of an error.
    /// </summary>
    [JsonIgnore]
    public DateTime LastAppearanceDate
    {
        get => StoredDate.Read(LastAppearanceDateString) ?? DateTime.MinValue;
        set => LastAppearanceDateString = Tollver.StringFromDate(value);
    }

    /// <summary>
    /// Built anew at each read with the multiplier of that moment; null when the goal or its reward
    /// is missing.
    /// </summary>
    [JsonIgnore]
    public GoalRewardOutput? ScaledRewardOutput =>
        Goal is { Reward: { } reward } goal
            ? new GoalRewardOutput(reward, PlayerGoalStore.GetRewardMultiplier(reward.RewardReference, goal.Interval))
            : null;

    [JsonIgnore]
    public string? Title => Goal?.Title;

    [JsonIgnore]
    public string TitleAndDescription => $"{Title}:\n{Description}";

    [JsonIgnore]
    public string? Description =>
        Goal is { } goal
            ? TranslationStore.GetTranslation(
                goal.Description.Key,
                TextFormatter.Cash(ProgressRequirement, 2),
                ProgressTypeTranslation ?? ""
            )
            : null;

    /// <summary>
    /// Null for types that are not tied to one thing; Description then fills in an empty text.
    /// </summary>
    [JsonIgnore]
    public string? ProgressTypeTranslation =>
        Goal?.Type switch
        {
            GoalTypes.UseSpecificPowerUp => ProgressReference.ParseEnum<PowerUpType>().Name(),
            var type when GoalTypes.IsBoundToCollectible(type) => CollectibleStore.Get(ProgressReference)?.Name,
            var type when GoalTypes.IsBoundToStage(type) => StageStore.Get(ProgressReference)?.Name,
            _ => null,
        };

    /// <summary>
    /// Reference has to be set first, because Goal is looked up through it, and both the
    /// requirement and the progress reference are worked out from Goal.
    /// </summary>
    public PlayerGoal SetNewGoal(string reference, User? user, int slotIndex, int appearanceCount)
    {
        Reference = reference;
        // Also the pending progress: a set can roll over in the middle of a match.
        pendingProgress = Progress = ProgressLastSeen = 0;
        RewardClaimed = false;
        ProgressRequirement = Goal is { } goal ? PlayerGoalStore.GetProgressRequirement(goal, user ?? Vesker.User) : 0;
        ProgressReference = DrawProgressReference(user);
        // The older format keeps 0 whatever the caller passes, so the row is not taken for one
        // with slots.
        AppearanceCount = PlayerGoalFormatHelper.ShouldUpdatePlayerGoalsInV4Format ? appearanceCount : 0;
        LastAppearanceDate = SystemTime.Now;
        SlotIndex = slotIndex;
        Save();
        return this;
    }

    /// <summary>Frees the row.</summary>
    public void Clear() => SetNewGoal("", null, NoSlot, 0);

    /// <param name="progressDiff">The smallest integer breaks a streak: the goal goes back to 0, however often that is recorded.</param>
    public void RecordPendingProgress(string goalType, int progressDiff, string? progressRef)
    {
        if (goalType != Goal?.Type)
            return;
        // Where the goal is tied to one item, events for another item, or for none, are left out.
        if (!string.IsNullOrEmpty(ProgressReference) && ProgressReference != progressRef)
            return;
        // Once stored and pending progress reach the requirement, later events are ignored, a
        // broken streak included. With 3 stored and 2 pending of 5, a loss later in the match
        // takes nothing away.
        if ((long)Progress + pendingProgress >= ProgressRequirement)
            return;
        // With a requirement of 1000, a score of 800 is dropped rather than added to the next one.
        if (progressDiff < ProgressRequirement && GoalTypes.NeedsSingleValue(goalType))
            return;
        // The sum is made in long because adding the smallest integer could overflow an int. The
        // lower bound keeps progress from falling below 0: with 3 stored and 1 pending, a break
        // gives -3, and applying it gives 0.
        pendingProgress = (int)Math.Clamp((long)pendingProgress + progressDiff, -Progress, int.MaxValue);
    }

    /// <summary>Returns the change of progress, which is negative after a broken streak.</summary>
    public int ApplyPendingProgress()
    {
        var before = Progress;
        // Capped at the requirement: 4 stored and 3 pending of 5 become 5, and the method returns
        // 1.
        Progress = (int)Math.Min(ProgressRequirement, (long)Progress + pendingProgress);
        pendingProgress = 0;
        Save();
        return Progress - before;
    }

    public void ResetPendingProgress() => pendingProgress = 0;

    public void RecordProgressSeenByUser()
    {
        ProgressLastSeen = Progress;
        Save();
    }

    /// <summary>Callers ask <see cref="PlayerGoalStore.RewardClaimable"/> first.</summary>
    public void ClaimReward()
    {
        // Taken before the claim, so that the grant and the log entry use the same reward object.
        var reward = ScaledRewardOutput;
        var wasClaimed = RewardClaimed;
        try
        {
            using var transaction = new Transaction();
            // Recorded even when the goal has no reward to grant.
            RecordRewardClaimed();
            reward?.Grant(1, Vesker.User);
            transaction.Commit();
        }
        catch
        {
            // A transaction that fails does not reset this object's property, so it is put back by
            // hand; otherwise the goal would look claimed in memory without its reward.
            RewardClaimed = wasClaimed;
            throw;
        }
        // Logged only after the commit, so a failed grant leaves no entry.
        if (reward != null && Goal is { } goal)
            BrindlexLogger.GoalRewardReceive(
                reward.RewardReference,
                reward.Quantity,
                goal.LoggingReference(),
                (int)goal.Difficulty,
                goal.StartDateString()
            );
    }

    /// <summary>
    /// The stage reference comes from the daily group, for weekly goals too.
    /// </summary>
    public void LogReceived()
    {
        if (Goal is { } goal)
            BrindlexLogger.GoalReceive(
                goal.LoggingReference(),
                goal.StartDateString(),
                ProgressRequirement,
                (int)goal.Difficulty,
                PlayerGoalStore.DailyGoals.StageReference
            );
    }

    public void RecordRewardClaimed()
    {
        RewardClaimed = true;
        Save();
    }

    public void SetPlayerGoalToSlot(int slotIndex)
    {
        SlotIndex = slotIndex;
        Save();
    }

    /// <summary>
    /// Changes only the requirement; progress already made stays, so the goal may become completed
    /// or open again.
    /// </summary>
    public void SetProgressRequirement(int requirement)
    {
        ProgressRequirement = requirement;
        Save();
    }

    /// <summary>
    /// Does nothing for goals that are not daily or while the older format is in use. A row brought
    /// back by a shuffle with count 2 goes to 3.
    /// </summary>
    public void IncrementAppearanceCountIfApplicable()
    {
        if (!PlayerGoalFormatHelper.ShouldUpdatePlayerGoalsInV4Format || Goal?.Interval != GoalInterval.Daily)
            return;
        AppearanceCount++;
        LastAppearanceDate = SystemTime.Now;
        Save();
    }

    /// <summary>Takes the goal out of the set. The row keeps it, to remember how often it has appeared.</summary>
    public void ResetPlayerData()
    {
        // Reference, requirement, progress reference and appearance count are left alone, so the
        // row can return with the same task but from zero.
        pendingProgress = Progress = ProgressLastSeen = 0;
        RewardClaimed = false;
        SlotIndex = NoSlot;
        Save();
    }

    /// <summary>
    /// The price follows the slot and not the goal, so a newly shuffled goal does not bring its own
    /// price with it.
    /// </summary>
    public long ShuffleCost(User user) => user.GetShuffleCostFor(SlotIndex);

    /// <summary>The server refuses a row whose date it cannot read.</summary>
    public void ValidateColumnsForBackend()
    {
        if (Tollver.IsDateParseable(LastAppearanceDateString))
            return;
        ClearLastAppearanceDate();
        Save();
    }

    /// <summary>
    /// Only sets the property; ValidateColumnsForBackend saves the row afterwards.
    /// </summary>
    public void ClearLastAppearanceDate() => LastAppearanceDate = DateTime.MinValue.SetKind(DateTimeKind.Utc);

    /// <summary>
    /// Without a user, power-ups are drawn as for level 1 and stages for Vesker.User. The power-up
    /// is stored by its enum name, which ProgressTypeTranslation parses back.
    /// </summary>
    string DrawProgressReference(User? user) =>
        Goal switch
        {
            { Type: GoalTypes.UseSpecificPowerUp } => PowerUpStore
                .AllAvailableTypes(user?.Level ?? 1)
                .PickOne()
                .ToString(),
            { } goal when GoalTypes.IsBoundToCollectible(goal.Type) => CollectibleStore.RandomReference(),
            { } goal when GoalTypes.IsBoundToStage(goal.Type) => PlayerGoalStore.GetStageProgressReference(
                goal,
                user ?? Vesker.User
            ),
            _ => "",
        };

    void Save() => PlayerGoalStore.Write(this);
}
