namespace Brindlex.GameAnalytics;

// What the player gained and spent.
public static partial class BrindlexLogger
{
    public static void Transaction(string eventName, string itemReference, long quantity, string? sourceOrSink, bool isCredit,
        Dictionary<string, object?>? extraData = null)
    {
        List<(string, object?)> fields =
        [
            ("item", itemReference), ("type", isCredit ? "credit" : "debit"), ("amount", Math.Abs(quantity)),
            ("source_sink", sourceOrSink),
        ];
        foreach (var (key, value) in extraData ?? []) fields.Add((key, value));
        Record(eventName, fields.ToArray());
    }
}
