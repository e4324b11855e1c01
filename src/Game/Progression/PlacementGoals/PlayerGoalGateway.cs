/*
 * Stands between the store's rows and the views that screens use, for one placement. Reading can
 * write: a row whose goal is gone is emptied on the way and left out of the result.
 */
namespace Brindlex.Progression;

/// <summary>The stored goals of one placement. One that has left the reference data is recycled as it is read.</summary>
public sealed class PlayerGoalGateway(string placementReference, User user)
{
    public List<PlayerGoalProViewData> GetExistingGoals() =>
        [
            .. PlayerGoalProStore
                .AllByPlacement(placementReference)
                .Select(ViewOrRecycle)
                .OfType<PlayerGoalProViewData>(),
        ];

    /// <summary>
    /// Searches the live goals of all placements; the reference alone is enough, as a goal has one
    /// live row.
    /// </summary>
    public PlayerGoalProViewData? GetGoalByReference(string reference) =>
        PlayerGoalProStore.Get(reference) is { } record ? ViewOrRecycle(record) : null;

    public void RecycleExistingGoals() =>
        PlayerGoalProStore.AllByPlacement(placementReference).ForEach(PlayerGoalProStore.Recycle);

    public void AssignNewGoals(IEnumerable<PlayerGoalData> playerGoalData)
    {
        foreach (var data in playerGoalData)
        {
            var record = PlayerGoalProStore.GetNew();
            // Must come before Add, which files a row without a reference among the reusable ones.
            record.Initialize(data.Reference, data.PlacementReference, data.ProgressRequirement);
            // A goal is live in one placement at a time.
            if (PlayerGoalProStore.Get(data.Reference) is { } elsewhere)
                PlayerGoalProStore.Recycle(elsewhere);
            // Must come after the check above. The store returns the last live row with a
            // reference, so a row added sooner would be found there and recycled itself.
            PlayerGoalProStore.Add(record);
            PlayerGoalProStore.Write(record);
        }
    }

    PlayerGoalProViewData? ViewOrRecycle(PlayerGoalPro record)
    {
        if (record.BackingGoal is not { } goal)
        {
            PlayerGoalProStore.Recycle(record);
            return null;
        }
        // The requirement comes from the row, but the texts and the reward from the reference
        // data, the reward for the player's present level.
        return new()
        {
            Reference = record.Reference,
            Type = goal.Type,
            Name = goal.Name?.Value ?? "",
            Description = goal.Description?.Value ?? "",
            Reward = goal.GetReward(user.Level),
            ProgressRequirement = record.ProgressRequirement,
            ProgressLastSeen = record.ProgressLastSeen,
            CurrentProgress = record.CurrentProgress,
            RewardClaimed = record.RewardClaimed,
        };
    }
}
