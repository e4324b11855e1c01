using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

/// <summary>Builds one kind of record from a game event. Most copy the fields that they have not used into its free entries.</summary>
abstract class EventConverter
{
    protected const string GameId = "game_id";

    /// <exception cref="FormatException">A field is missing, or not of the very type that the record needs.</exception>
    public abstract BaseEvent Convert(CormetEvent happened);

    /// <summary>Category and type are never copied.</summary>
    protected static BaseEvent AddAllEventData(
        BaseEvent record,
        CormetEvent happened,
        params ReadOnlySpan<string> exceptions
    )
    {
        foreach (var (key, value) in happened)
            if (key is not ("event_category" or "event_type") && !exceptions.Contains(key))
                record.AddEventData(key, value);
        return record;
    }

    protected static Guid MatchId(CormetEvent happened) => Guid.Parse(happened.Exactly<string>(GameId));
}
