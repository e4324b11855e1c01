namespace Brindlex.Progression;

/// <summary>A goal of a placement as it stood when it was asked for.</summary>
public sealed record PlayerGoalProViewData
{
    public required string Reference { get; init; }
    public required GoalPro.FulfillmentType Type { get; init; }
    public required string Name { get; init; }
    public required string Description { get; init; }

    /// <summary>For the player's level. None if the reference data lacks it.</summary>
    public required Reward? Reward { get; init; }
    public required int ProgressRequirement { get; init; }
    public required int ProgressLastSeen { get; init; }
    public required int CurrentProgress { get; init; }
    public required bool RewardClaimed { get; init; }

    public bool Completed => CurrentProgress >= ProgressRequirement;
    public bool LastSeenCompleted => ProgressLastSeen >= ProgressRequirement;
}
