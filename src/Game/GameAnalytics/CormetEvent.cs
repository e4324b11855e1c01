using Brindlex.Analytics;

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

    /// <summary>Hands it to the analytics client, unless it cannot be converted.</summary>
    internal void Dispatch(OrderedDictionary<string, object?> context)
    {
        var analytics = CormetAnalytics.Instance;
        analytics.UpdateEventContext(context);
        try
        {
            if (CormetEventConverter.Convert(this) is { } record)
                analytics.Send(record);
            else
                Logger.Warning($"Dropped {Category}/{Type}: no record is made of it.");
        }
        catch (FormatException error)
        {
            Logger.Warning($"Dropped {Category}/{Type}: {error.Message}");
        }
    }
}
