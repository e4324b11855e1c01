/*
 * Describes one rung of an event's ladder and pays it out. The stored reward is found by
 * reference, GetReward turns it into a copy scaled from the player's participation, and
 * GrantIfClaimable checks the points, grants that copy and moves the ladder on. The participation
 * record is shared by the tiers of an event, so a grant here changes what the other tiers answer.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>One tier of an event's ladder of rewards.</summary>
public sealed class EventReward : ReferenceRecord, IEquatable<EventReward>
{
    [JsonPropertyName("event")]
    public string EventReference { get; init; } = "";

    /// <summary>The group under which the event's room shows the tier.</summary>
    public int BucketNumber { get; init; }

    public int PointThreshold { get; init; }

    [JsonPropertyName("rewards_reference")]
    public string? RewardsReferenceReference { get; init; }

    /// <summary>Only for a player who has unlocked the event's premium rewards. Never advances the ladder.</summary>
    public bool IsPremium { get; init; }

    public Event? Event => EventStore.Get(EventReference);

    /// <summary>The stored reward, unscaled.</summary>
    public Reward? RewardsReference => RewardStore.Get(RewardsReferenceReference);

    /// <summary>
    /// Reading this creates the record when the player has none.
    /// </summary>
    public PlayerEventParticipation PlayerParticipation => PlayerEventParticipationStore.Get(EventReference);

    /// <summary>A new copy of the reward, scaled for the player.</summary>
    public Reward? GetReward()
    {
        if (RewardsReference is not { } reward)
            return null;
        // Instant-reward collections scale by the level noted at the event's start, so levelling
        // up during the event does not change the reward. Other events scale by the highest
        // complete collectible tier.
        return Event is { IsJourneyCollectionInstantRewardEvent: true }
            ? new HusScalingReward(reward, PlayerParticipation.UserLevelAtEventStart)
            : new EventRewardOutput(reward, PlayerParticipation.HighestCompleteCollectibleTier);
    }

    /// <summary>
    /// Reads the stored reward, so it needs neither scaling nor a participation record.
    /// </summary>
    public bool DoesGrantRewardModel(Reward.Model model) => RewardsReference?.RewardModel == model;

    public bool IsClaimable() => IsClaimable(PlayerParticipation.PointsEarned, PlayerParticipation.LastTierClaimed);

    /// <summary>
    /// Reaching the threshold exactly is enough. A regular tier at 50 is claimable with 50 points
    /// and 20 last claimed, and no longer once 50 is recorded as claimed.
    /// </summary>
    public bool IsClaimable(int totalPoints, int lastTierClaimed) =>
        !PlayerParticipation.LockedReward(this) && totalPoints >= PointThreshold && lastTierClaimed < PointThreshold;

    public void GrantIfClaimable(User? user = null)
    {
        if (!IsClaimable() || GetReward() is not { } reward)
            return;
        // The grant, its side effects and the ladder's advance share one transaction, and Commit
        // is reached only when none of them has thrown.
        using var transaction = new Transaction();
        reward.Grant(1, user ?? Vesker.User);
        if (reward.IsSponsoredMessage)
            GenerateSponsoredRewardMailBoxMessage(reward);
        if (reward.IsDecoration)
            AlternateAestheticRewardsHelper.MarkDecorationReceived(EventReference, reward.RewardReference);
        if (!IsPremium)
            PlayerParticipation.SetLastTierClaimed(PointThreshold);
        transaction.Commit();
    }

    public void GenerateSponsoredRewardMailBoxMessage(Reward reward) =>
        EventPromotionRewardMailGenerator.GenerateMailBoxMessageForPromotionReward(EventReference, reward);

    public bool Equals(EventReward? other) =>
        other is not null && Reference == other.Reference && PointThreshold == other.PointThreshold;

    public override bool Equals(object? obj) => Equals(obj as EventReward);

    /// <summary>
    /// Uses the same two fields as Equals, so equal tiers get equal hashes.
    /// </summary>
    public override int GetHashCode() => HashCode.Combine(Reference, PointThreshold);

    public static bool operator ==(EventReward? a, EventReward? b) => a?.Equals(b) ?? b is null;

    public static bool operator !=(EventReward? a, EventReward? b) => !(a == b);
}
