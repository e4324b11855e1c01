namespace Brindlex.Analytics;

public sealed class AdRequest(AdType type, string? provider, string? adId) : BaseEvent("ad", "request")
{
    public string? RewardType { get; private set; }
    public int? RewardQuantity { get; private set; }
    public string? Placement { get; private set; }
    public string? ProviderPlacementId { get; private set; }

    public AdRequest SetRewardType(string? value)
    {
        RewardType = value;
        return this;
    }

    public AdRequest SetRewardQuantity(int value)
    {
        RewardQuantity = value;
        return this;
    }

    public AdRequest SetPlacement(string? value)
    {
        Placement = value;
        return this;
    }

    public AdRequest SetProviderPlacementId(string? value)
    {
        ProviderPlacementId = value;
        return this;
    }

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
