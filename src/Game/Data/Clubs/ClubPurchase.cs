using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>How often the club has bought a club item.</summary>
public sealed class ClubPurchase
{
    [JsonPropertyName("club_item_reference")]
    public string ClubItemReference { get; set; } = "";

    [JsonPropertyName("purchases")]
    public int Purchases { get; set; }

    /// <summary>An item that the reference data does not know counts as sold out; a maximum of 0 is no limit.</summary>
    [JsonIgnore]
    public bool ExceededMaxPurchases =>
        ClubItemStore.Get(ClubItemReference) is not { } item
        || item.MaxPurchases != 0 && Purchases >= item.MaxPurchases;

    public ClubPurchase() { }

    public ClubPurchase(string itemReference, int purchases)
    {
        ClubItemReference = itemReference;
        Purchases = purchases;
    }
}
