namespace Brindlex.Shop.Tests;

/// <summary>Each purchase request and result that is logged from now on, with its request's place among them.</summary>
sealed class PurchaseLog : List<string>, IDisposable
{
    readonly List<object?> requests = [];

    public PurchaseLog() => BrindlexLogger.Dispatched += Hear;

    public void Dispose() => BrindlexLogger.Dispatched -= Hear;

    void Hear(CormetEvent heard, IReadOnlyDictionary<string, object?> context)
    {
        if (!heard.TryGetValue("vorn_transaction_id", out var id) || !heard.Type.StartsWith("iap_"))
            return;
        if (heard.Type == "iap_request")
            requests.Add(id);
        Add($"{heard.Type} {requests.IndexOf(id) + 1}");
    }
}
