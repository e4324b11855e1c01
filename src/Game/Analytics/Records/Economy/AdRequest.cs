namespace Brindlex.Analytics;

public sealed class AdRequest(AdType type, string? provider, string? adId) : BaseEvent("ad", "request")
{
    public string? RewardType { get; set; }
    public int? RewardQuantity { get; set; }
    public string? Placement { get; set; }
    public string? ProviderPlacementId { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("type", Snake(type))
            .Always("provider", provider)
            .Always("vorn_ad_id", adId)
            .WhenSet("reward_type", RewardType)
            .WhenSet("reward_quantity", RewardQuantity)
            .WhenSet("placement", Placement)
            .WhenSet("provider_placement_id", ProviderPlacementId);

    protected override bool ValidateChild() => Check(NotEmpty(Type) && NotEmpty(provider), "IsAdRequestValid");
}
