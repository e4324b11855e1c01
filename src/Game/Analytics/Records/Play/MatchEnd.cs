/*
 * Reports the end of a match, carrying only the id that MatchStart and MatchAction also write.
 */
namespace Brindlex.Analytics;

public sealed class MatchEnd(Guid matchId) : TypedEvent<MatchEndEventData>("match", "end", new() { MatchId = matchId });

public sealed class MatchEndEventData : EventData
{
    public Guid MatchId { get; set; }

    private protected override void WriteFields(RecordWriter data) => data.Always("match_id", MatchId);
}
