namespace Brindlex.GameAnalytics;

/// <summary>The fields of one analytics event, in the order in which they were first set.</summary>
public sealed class CormetEvent : OrderedDictionary<string, object?>
{
    public string Category => (string)this["event_category"]!;
    public string Type => (string)this["event_type"]!;

    public CormetEvent EventData(string key, object? value)
    {
        this[key] = value;
        return this;
    }
}
