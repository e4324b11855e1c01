namespace Brindlex.GameAnalytics;

/// <summary>A purchase that is priced in dollars, as the till reports it.</summary>
public sealed record IapData(string PurchaseReference, string? OfferChoiceReference = null)
{
    public string TransactionId { get; init; } = "";
    public bool RestoredPurchase { get; init; }

    /// <summary>What the till asks, once that is known.</summary>
    public double? LocalPrice { get; init; }
}
