using System.Text.Json.Serialization;

namespace Brindlex.Data;

/// <summary>The content of a message that holds bought goods. It also reads as one <see cref="MailboxReward"/>.</summary>
public sealed record PurchaseMailboxData(
    [property: JsonPropertyName("reward_type")] string? RewardType,
    [property: JsonPropertyName("reference")] string? Reference,
    [property: JsonPropertyName("iap_reference")] string? IapReference,
    [property: JsonPropertyName("quantity")] int Quantity,
    [property: JsonPropertyName("vip_bonus_quantity")] int VipBonusQuantity,
    [property: JsonPropertyName("lto_reference")] string? OfferReference,
    [property: JsonPropertyName("offer_choice_reference")] string? OfferChoiceReference
);
