/*
 * Describes one choice of an offer and turns its reward and currency fields into a single list of
 * outputs. That list is rebuilt on each read, and the currency flags and sums are worked out by
 * filtering it on the reward reference. Purchases, rewards and the owning offer are looked up in
 * their stores when read.
 */
using System.Text.Json.Serialization;

namespace Brindlex.RefData;

/// <summary>One thing that the player can buy of an offer. Choices sort by price.</summary>
public sealed class OfferChoice : ReferenceRecord, IComparable<OfferChoice>
{
    public bool Enabled { get; init; }

    [JsonPropertyName("purchase")]
    public string PurchaseReference { get; init; } = "";

    /// <summary>The purchase whose price is shown as the former one.</summary>
    [JsonPropertyName("old_purchase")]
    public string? OldPurchaseReference { get; init; }

    [JsonPropertyName("reward")]
    public string? RewardReference { get; init; }
    public int VipPointsOverride { get; init; }
    public int SoftCurrency { get; init; }
    public int HardCurrency { get; init; }

    [JsonPropertyName("club_members_reward")]
    public string? ClubMembersRewardReference { get; init; }

    public Purchase? Purchase => PurchaseStore.Get(PurchaseReference);
    public Purchase? OldPurchase => PurchaseStore.Get(OldPurchaseReference);
    public Reward? Reward => RewardStore.Get(RewardReference);
    public Reward? ClubMembersReward => RewardStore.Get(ClubMembersRewardReference);
    public Offer? Offer => OfferGroupStore.FindOffer(offer => offer.OfferChoices.Contains(this));

    public List<OfferOutput> Outputs
    {
        get
        {
            var outputs = new List<OfferOutput>();
            if (Reward is { } reward)
                outputs.Add(new OfferOutput(reward));
            // An amount of zero or less adds no output, so a choice with neither reward nor
            // currency gives an empty list.
            if (SoftCurrency > 0)
                outputs.Add(CurrencyOutput(Item.SOFT_CURRENCY, SoftCurrency));
            if (HardCurrency > 0)
                outputs.Add(CurrencyOutput(Item.HARD_CURRENCY, HardCurrency));
            return outputs;
        }
    }

    public bool OutputsSoftCurrency => OutputsOf(Item.SOFT_CURRENCY).Count > 0;
    public bool OutputsHardCurrency => OutputsOf(Item.HARD_CURRENCY).Count > 0;
    public int OutputSoftCurrencyAmount => OutputsOf(Item.SOFT_CURRENCY).Map(output => output.Quantity).Sum();
    public int OutputHardCurrencyAmount => OutputsOf(Item.HARD_CURRENCY).Map(output => output.Quantity).Sum();
    /// <summary>
    /// VIP points are not part of Outputs, so the override is tested by itself; an override of 0
    /// makes this false.
    /// </summary>
    public bool OutputVipPointsOnly => !OutputsSoftCurrency && !OutputsHardCurrency && VipPointsOverride > 0;
    /// <summary>
    /// A choice that no offer contains gives null here, which the comparison turns into false.
    /// </summary>
    public bool IsSubscriberSpecial => Offer?.HasCriteria(OfferCriteria.CriteriaType.SubscriptionActive) == true;
    public ClubLtoGiftOutput? ClubLtoGiftOutput => ClubMembersReward is { } gift ? new ClubLtoGiftOutput(gift) : null;

    /// <summary>
    /// Compares the purchases found, not their references. A missing purchase sorts before a
    /// present one, and two missing ones are equal.
    /// </summary>
    public int CompareTo(OfferChoice? other) => Comparer<Purchase>.Default.Compare(Purchase, other?.Purchase);

    /// <summary>
    /// Wraps a bare amount in a reward made on the spot, so that currency fits the same list as a
    /// stored reward.
    /// </summary>
    static OfferOutput CurrencyOutput(string currency, int amount) =>
        new(new Reward("lto", Reward.Model.Item, currency, amount));

    List<OfferOutput> OutputsOf(string currency) => Outputs.Filter(output => output.RewardReference == currency);
}
