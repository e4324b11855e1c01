/*
 * Extends a mailbox reward with who bought it, the offer it came from and the club it belongs to.
 * Item, reward type and quantity are handed to the base class.
 */
using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>A gift that a member bought for the whole club.</summary>
public sealed class ClubLtoReward : MailboxReward
{
    [JsonPropertyName("purchaser_name")]
    public string? PurchaserName { get; set; }

    [JsonPropertyName("lto_name")]
    public string? LtoName { get; set; }

    [JsonPropertyName("purchase_reference")]
    public string? PurchaseReference { get; set; }

    [JsonPropertyName("offer_reference")]
    public string? OfferReference { get; set; }

    [JsonPropertyName("purchaser_user_id")]
    public int PurchaserId { get; set; }

    [JsonPropertyName("club_name")]
    public string? ClubName { get; set; }

    [JsonPropertyName("club_icon")]
    public string? ClubIcon { get; set; }

    /// <summary>
    /// With two public constructors, System.Text.Json takes this one and then fills the properties
    /// through their setters.
    /// </summary>
    public ClubLtoReward() { }

    /// <summary>
    /// Seven strings stand in a row here, so the compiler does not notice two that are swapped.
    /// Note that ltoName comes after the club's name and icon.
    /// </summary>
    public ClubLtoReward(
        string? purchaserName,
        int purchaserId,
        string? purchaseReference,
        string? offerReference,
        string? clubName,
        string? clubIcon,
        string? ltoName,
        string? itemReference,
        string? rewardType,
        int quantity
    )
        : base(itemReference, rewardType, quantity)
    {
        PurchaserName = purchaserName;
        PurchaserId = purchaserId;
        PurchaseReference = purchaseReference;
        OfferReference = offerReference;
        LtoName = ltoName;
        ClubName = clubName;
        ClubIcon = clubIcon;
    }
}
