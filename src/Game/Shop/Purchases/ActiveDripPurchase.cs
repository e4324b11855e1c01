namespace Brindlex.Shop;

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
);
