namespace Brindlex.Events;

/// <summary>What the room of mountains asks of the lobby.</summary>
public sealed record JourneyCollectionRoomActions
{
    public required IModalCloseAction Close { get; init; }
    public required Action OnClosed { get; init; }
    public required IModalCloseAction GoToSocialPanel { get; init; }
    public required Action ShowInfo { get; init; }

    /// <summary>Takes what is to follow an unlock.</summary>
    public required Action<Action> ShowPremiumRewardsModal { get; init; }
    public required RewardFollowUps FollowUps { get; init; }
}
