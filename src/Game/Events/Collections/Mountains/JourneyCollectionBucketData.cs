namespace Brindlex.Events;

/// <summary>One bucket of a collection, and what its mountain asks of the room.</summary>
public sealed record JourneyCollectionBucketData
{
    /// <summary>By rising threshold. A premium collection has a premium one beside each regular one.</summary>
    public required List<EventReward> Rewards { get; init; }
    public required PlayerEventParticipation Participation { get; init; }

    /// <summary>The last threshold of the bucket before.</summary>
    public required int MinBucketPoints { get; init; }
    public required bool ShouldShowPremiumRewards { get; init; }
    public required string? PointsIcon { get; init; }

    /// <summary>The pour is over; takes the points that did not fit.</summary>
    public required Action<int> OnFillUp { get; init; }

    /// <summary>Counts the room's points from one value to another.</summary>
    public required Action<long, long> UpdateText { get; init; }
    public required Action<Action> ShowPremiumRewardsModal { get; init; }
    public required RewardFollowUps FollowUps { get; init; }
}
