/*
 * Holds the progress and claim state of one placement goal, with its definition found through
 * Reference. Initialize starts a goal, the small methods move it along, and Reset empties the row
 * for PlayerGoalProStore to reuse. None of these methods saves: they change the object in memory,
 * and storing it is a separate call, as Recycle does with Write after Reset.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The player's side of one goal of a placement (ad theatre, sweepstakes). A row kept for reuse has no reference.</summary>
[SQLiteTableName("player_goal_pros")]
public sealed class PlayerGoalPro : RemoteData
{
    [SQLiteColumnName("reference"), JsonPropertyName("reference")]
    public string Reference { get; set; } = "";

    [SQLiteColumnName("placement_reference"), JsonPropertyName("placement_reference")]
    public string PlacementReference { get; set; } = "";

    [SQLiteColumnName("progress_reference"), JsonPropertyName("progress_reference")]
    public string ProgressReference { get; set; } = "";

    [SQLiteColumnName("progress_requirement"), JsonPropertyName("progress_requirement")]
    public int ProgressRequirement { get; set; }

    /// <summary>Not capped at the requirement.</summary>
    [SQLiteColumnName("current_progress"), JsonPropertyName("current_progress")]
    public int CurrentProgress { get; set; }

    [SQLiteColumnName("progress_last_seen"), JsonPropertyName("progress_last_seen")]
    public int ProgressLastSeen { get; set; }

    [SQLiteColumnName("reward_claimed"), JsonPropertyName("reward_claimed")]
    public bool RewardClaimed { get; set; }

    /// <summary>
    /// An emptied row also counts as completed, since 0 reaches a requirement of 0.
    /// </summary>
    [JsonIgnore]
    public bool Completed => CurrentProgress >= ProgressRequirement;

    /// <summary>
    /// Differs from Completed until the player has seen the final step: at 3 of 3 with 2 last seen,
    /// Completed is true and this is false.
    /// </summary>
    [JsonIgnore]
    public bool LastSeenCompleted => ProgressLastSeen >= ProgressRequirement;

    [JsonIgnore]
    public GoalPro? BackingGoal => GoalProStore.Get(Reference);

    /// <summary>
    /// Overwrites all stored fields, so nothing of the former goal survives in a reused row. The
    /// progress reference is emptied too and must be set after this call.
    /// </summary>
    public void Initialize(string reference, string placementReference, int progressRequirement)
    {
        Reference = reference;
        PlacementReference = placementReference;
        ProgressRequirement = progressRequirement;
        ProgressReference = "";
        CurrentProgress = ProgressLastSeen = 0;
        RewardClaimed = false;
    }

    /// <summary>
    /// The empty reference is what makes PlayerGoalProStore.Add file the row under the reusable
    /// ones.
    /// </summary>
    public void Reset() => Initialize("", "", 0);

    /// <summary>
    /// Adds to the count, while SetProgress replaces it: from 4, an amount of 3 gives 7 here and 3
    /// there.
    /// </summary>
    public void AddProgress(int amount) => CurrentProgress += amount;

    public void SetProgress(int amount) => CurrentProgress = amount;

    /// <summary>
    /// Call it after the progress has changed, as it copies the value of that moment.
    /// </summary>
    public void MarkProgressSeen() => ProgressLastSeen = CurrentProgress;

    public void MarkRewardClaimed() => RewardClaimed = true;
}
