namespace Brindlex.Analytics;

public sealed class AdResponse(AdType type, string? provider, AdStatus status, string? adId)
    : BaseEvent("ad", "response")
{
    public int RewardQuantity { get; set; }
    public string? Message { get; set; }
    public string? RewardType { get; set; }
    public string? ProviderPlacementId { get; set; }
    public string? Placement { get; set; }
    public int? EstUsdRevenue { get; set; }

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
