/*
 * Ties a themed set to its reward groups, offer groups and event, which are looked up by reference
 * when read. The title, board, stamp and frame are picked from the set's rewards by item type.
 * GetPlayerOffers goes through the offer groups, provides offers where they are missing and aligns
 * their expiry with the event.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>A themed set of offers, sold while its event runs, whose tiers end in a set of decorations.</summary>
public sealed class SetLto : ReferenceRecord, IEventTargetModel
{
    /// <summary>One group for each tier.</summary>
    [JsonPropertyName("reward_groups")]
    public List<string> RewardGroupsReferences { get; init; } = [];

    [JsonPropertyName("offer_groups")]
    public List<string> OfferGroupsReferences { get; init; } = [];
    public string? AssetBundleName { get; init; }
    public int AssetBundleVersion { get; init; }
    public int LevelRequirement { get; init; }

    public bool Disabled => false;
    public List<RewardGroup> RewardGroups => RewardGroupStore.AllByReference(RewardGroupsReferences);
    public List<OfferGroup> OfferGroups => OfferGroupStore.AllByReference(OfferGroupsReferences);
    public List<Reward> Rewards => RewardGroups.Map(group => group.Rewards).Flatten();
    public Reward? TitleReward => FindReward("limited_time_title");
    public Reward? BoardReward => FindReward("board");
    public Reward? StampReward => FindReward("stamp");
    public Reward? FrameReward => FindReward("frame");

    public Event? Event() => EventStore.Find(timed => timed.TargetReference == Reference);

    /// <summary>
    /// The tier counts from 0, and one outside the list throws.
    /// </summary>
    public List<Reward> GetRewards(int rewardTier) => RewardGroups[rewardTier].Rewards;

    /// <summary>
    /// The first match wins; a reward whose item is unknown is passed over.
    /// </summary>
    public Reward? FindReward(string itemType) =>
        Rewards.Find(reward => ItemStore.Get(reward.RewardReference)?.Type == itemType);

    /// <summary>The player's offer of each group, made now if need be, to expire with the event.</summary>
    public List<PlayerOffer> GetPlayerOffers(User user)
    {
        // Without an event, the offers are set to expire at once.
        var expiry = Event()?.Finish ?? SystemTime.Now;
        var offers = new List<PlayerOffer>();
        foreach (var group in OfferGroups)
        {
            // An offer the player already has is kept, even if another now ranks higher.
            if (
                !PlayerOfferStore.ContainsKey(group.Reference)
                && group.GetEligibleOffers(user).FirstOrDefault() is { } best
            )
                OfferManager.ProvideSetLtoOffer(best);
            // Read after the attempt above, as a group without an eligible offer still has no
            // entry and is left out.
            if (PlayerOfferStore.Get(group.Reference) is not { } offer)
                continue;
            offer.SetExpiry(expiry);
            offers.Add(offer);
        }
        return offers;
    }
}
