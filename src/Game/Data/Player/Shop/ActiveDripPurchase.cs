using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>A running drip, as the user data keeps it.</summary>
/// <param name="ItemRawQuantity">The whole quantity, without bonuses.</param>
/// <param name="LastClaimDateString">Empty before the first portion is collected.</param>
public sealed record ActiveDripPurchase(
    string ItemReference,
    int ItemRawQuantity,
    int DripCount,
    string OriginalPurchaseReference,
    string StartDateString,
    string LastClaimDateString
)
{
    /// <summary>With the bonuses that apply now.</summary>
    [JsonIgnore]
    public int ItemQuantity => new PurchaseBonuses(ItemReference, ItemRawQuantity).Apply();

    [JsonIgnore]
    public DateTime? StartDate => StoredDate.Read(StartDateString);

    [JsonIgnore]
    public DateTime? LastClaimDate => StoredDate.Read(LastClaimDateString);
}
