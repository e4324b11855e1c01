namespace Brindlex.Analytics;

public sealed class MatchEnd(Guid matchId) : BaseEvent("match", "end")
{
    private protected override void WriteFields(RecordWriter data) => data.Always("match_id", matchId);
}
