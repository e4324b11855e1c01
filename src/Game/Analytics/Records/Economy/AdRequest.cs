/*
 * Reports that an ad was asked for. The constructor takes the kind of ad, the provider and the
 * ad's id, and chained setters add the reward and the placement. The data object writes the first
 * three always and the others only when set.
 */
namespace Brindlex.Analytics;

public sealed class AdRequest(AdType type, string? provider, string? adId)
    : TypedEvent<AdRequestEventData>(
        "ad",
        "request",
        new()
        {
            Type = type,
            Provider = provider,
            AdId = adId,
        }
    )
{
    public string? GetProvider() => Data.Provider;

    public AdRequest SetRewardType(string? value)
    {
        Data.RewardType = value;
        return this;
    }

    public AdRequest SetRewardQuantity(int value)
    {
        Data.RewardQuantity = value;
        return this;
    }

    public AdRequest SetPlacement(string? value)
    {
        Data.Placement = value;
        return this;
    }

    public AdRequest SetProviderPlacementId(string? value)
    {
        Data.ProviderPlacementId = value;
        return this;
    }

    // Type is the inherited type of the record, "ad", and not the kind of ad in Data.Type. The
    // provider therefore decides the verdict.
    protected override bool ValidateChild() => Check(NotEmpty(Type) && NotEmpty(Data.Provider), "IsAdRequestValid");
}

public sealed class AdRequestEventData : EventData
{
    public AdType Type { get; set; }
    public string? Provider { get; set; }
    public string? AdId { get; set; }
    public string? RewardType { get; set; }
    /// <summary>
    /// Nullable, so a quantity set to 0 differs from one that was never set.
    /// </summary>
    public int? RewardQuantity { get; set; }
    public string? Placement { get; set; }
    public string? ProviderPlacementId { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("type", Snake(Type))
            .Always("provider", Provider)
            .Always("vorn_ad_id", AdId)
            .WhenSet("reward_type", RewardType)
            .WhenSet("reward_quantity", RewardQuantity)
            .WhenSet("placement", Placement)
            .WhenSet("provider_placement_id", ProviderPlacementId);
}
