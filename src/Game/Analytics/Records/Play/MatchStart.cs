/*
 * Reports the start of a match, with its id under "match_id" as in the match's other records.
 */
namespace Brindlex.Analytics;

public sealed class MatchStart(Guid matchId)
    : TypedEvent<MatchStartEventData>("match", "start", new() { MatchId = matchId });

public sealed class MatchStartEventData : EventData
{
    public Guid MatchId { get; set; }

    private protected override void WriteFields(RecordWriter data) => data.Always("match_id", MatchId);
}
