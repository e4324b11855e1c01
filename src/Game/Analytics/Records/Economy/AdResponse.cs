namespace Brindlex.Analytics;

public sealed class AdResponse(AdType type, string? provider, AdStatus status, string? adId)
    : BaseEvent("ad", "response")
{
    public int RewardQuantity { get; private set; }
    public string? Message { get; private set; }
    public string? RewardType { get; private set; }
    public string? ProviderPlacementId { get; private set; }
    public string? Placement { get; private set; }
    public int? EstUsdRevenue { get; private set; }

    public AdResponse SetRewardQuantity(int value)
    {
        RewardQuantity = value;
        return this;
    }

    public AdResponse SetMessage(string? value)
    {
        Message = value;
        return this;
    }

    public AdResponse SetRewardType(string? value)
    {
        RewardType = value;
        return this;
    }

    public AdResponse SetProviderPlacementId(string? value)
    {
        ProviderPlacementId = value;
        return this;
    }

    public AdResponse SetPlacement(string? value)
    {
        Placement = value;
        return this;
    }

    public AdResponse SetEstUsdRevenue(int value)
    {
        EstUsdRevenue = value;
        return this;
    }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("type", Snake(type))
            .Always("provider", provider)
            .Always("status", Snake(status))
            .Always("vorn_ad_id", adId)
            .Always("reward_quantity", RewardQuantity)
            .WhenSet("message", Message)
            .WhenSet("reward_type", RewardType)
            .WhenSet("provider_placement_id", ProviderPlacementId)
            .WhenSet("placement", Placement)
            .WhenSet("est_usd_revenue", EstUsdRevenue);

    protected override bool ValidateChild() => Check(NotEmpty(Type) && NotEmpty(provider), "IsAdResponseValid");
}
