/*
 * Reports how an ad request ended. The constructor takes the kind of ad, the provider, the outcome
 * and the ad's id; chained setters add the reward, a message, the placement and the estimated
 * revenue. AdRequest takes an ad id as well, and both write it as "vorn_ad_id", so the two records
 * can be matched.
 */
namespace Brindlex.Analytics;

public sealed class AdResponse(AdType type, string? provider, AdStatus status, string? adId)
    : TypedEvent<AdResponseEventData>(
        "ad",
        "response",
        new()
        {
            AdType = type,
            Provider = provider,
            AdStatus = status,
            AdId = adId,
        }
    )
{
    public string? GetProvider() => Data.Provider;

    public AdResponse SetRewardQuantity(int value)
    {
        Data.RewardQuantity = value;
        return this;
    }

    public AdResponse SetMessage(string? value)
    {
        Data.Message = value;
        return this;
    }

    public AdResponse SetRewardType(string? value)
    {
        Data.RewardType = value;
        return this;
    }

    public AdResponse SetProviderPlacementId(string? value)
    {
        Data.ProviderPlacementId = value;
        return this;
    }

    public AdResponse SetPlacement(string? value)
    {
        Data.Placement = value;
        return this;
    }

    public AdResponse SetEstUsdRevenue(int value)
    {
        Data.EstUsdRevenue = value;
        return this;
    }

    // As in AdRequest, Type is the record's own "ad", so the provider decides the verdict. An
    // unsuccessful status does not make the record invalid.
    protected override bool ValidateChild() => Check(NotEmpty(Type) && NotEmpty(Data.Provider), "IsAdResponseValid");
}

public sealed class AdResponseEventData : EventData
{
    public AdType AdType { get; set; }
    public string? Provider { get; set; }
    public AdStatus AdStatus { get; set; }
    public string? AdId { get; set; }
    /// <summary>
    /// Not nullable, unlike in AdRequest: without a call to SetRewardQuantity the record says 0.
    /// </summary>
    public int RewardQuantity { get; set; }
    public string? Message { get; set; }
    public string? RewardType { get; set; }
    public string? ProviderPlacementId { get; set; }
    public string? Placement { get; set; }
    /// <summary>
    /// Stays null until set, and is then left out. It holds whole numbers only.
    /// </summary>
    public int? EstUsdRevenue { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("type", Snake(AdType))
            .Always("provider", Provider)
            .Always("status", Snake(AdStatus))
            .Always("vorn_ad_id", AdId)
            .Always("reward_quantity", RewardQuantity)
            .WhenSet("message", Message)
            .WhenSet("reward_type", RewardType)
            .WhenSet("provider_placement_id", ProviderPlacementId)
            .WhenSet("placement", Placement)
            .WhenSet("est_usd_revenue", EstUsdRevenue);
}
