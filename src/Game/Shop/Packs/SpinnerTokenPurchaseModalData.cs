namespace Brindlex.Shop;

/// <param name="ItemReference">The kind of token.</param>
/// <param name="PurchaseReferences">In the order in which they are shown.</param>
public sealed record SpinnerTokenPurchaseModalData(
    string ItemReference,
    IReadOnlyList<string> PurchaseReferences,
    Action<PurchaseFlowData> PurchaseAction
);
