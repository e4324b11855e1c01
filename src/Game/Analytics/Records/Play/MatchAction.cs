/*
 * Reports one named action within a match; the match id is the key that it shares with the start
 * and end records.
 */
namespace Brindlex.Analytics;

public sealed class MatchAction(Guid matchId, string? actionName)
    : TypedEvent<MatchActionEventData>("match", "action", new() { MatchId = matchId, ActionName = actionName });

public sealed class MatchActionEventData : EventData
{
    public Guid MatchId { get; set; }
    public string? ActionName { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("match_id", MatchId).Always("action_name", ActionName);
}
