using Brindlex.GameAnalytics;

namespace Brindlex.Fixtures;

/// <summary>The analytics events from now on, each as its type and, for a transaction, "credit" or "debit".</summary>
public sealed class Logged : List<string>, IDisposable
{
    public Logged() => BrindlexLogger.Dispatched += Hear;

    public void Dispose() => BrindlexLogger.Dispatched -= Hear;

    void Hear(CormetEvent heard, IReadOnlyDictionary<string, object?> context) =>
        Add($"{heard["event_type"]}{(heard["event_category"] is "transaction" ? $" {heard["type"]}" : "")}");
}
