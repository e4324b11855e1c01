/*
 * Holds the optional references that identify a match in analytics and copies them into an event's
 * dictionary on request. The properties stay settable, so AttachLoggingDataToEventData writes the
 * values current at the time of the call.
 */
namespace Brindlex.Match;

/// <summary>The stage and events that every analytics event of a match names.</summary>
public sealed class MatchContextData(
    string? stageReference = null,
    string? eventClass = null,
    string? eventReference = null,
    string? rewardGeneratorEventReference = null
)
{
    public string? LoggingStageReference { get; set; } = stageReference;
    public string? LoggingEventClass { get; set; } = eventClass;
    public string? LoggingEventReference { get; set; } = eventReference;
    public string? LoggingRewardGeneratorEventReference { get; set; } = rewardGeneratorEventReference;

    public void AttachLoggingDataToEventData(Dictionary<string, object?>? eventData, bool transactionLog = false)
    {
        Attach("event_class", LoggingEventClass);
        Attach("event_reference", LoggingEventReference);
        Attach("ornament_event_reference", LoggingRewardGeneratorEventReference);
        // Transaction logs go out without the stage; the event entries are attached either way.
        if (!transactionLog)
            Attach("stage_reference", LoggingStageReference);

        void Attach(string key, string? value)
        {
            // A null dictionary makes the whole call a no-op. An empty value leaves its key
            // untouched, while a set one overwrites an entry already there.
            if (eventData != null && !string.IsNullOrEmpty(value))
                eventData[key] = value;
        }
    }
}
