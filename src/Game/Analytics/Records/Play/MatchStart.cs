namespace Brindlex.Analytics;

public sealed class MatchStart(Guid matchId) : BaseEvent("match", "start")
{
    private protected override void WriteFields(RecordWriter data) => data.Always("match_id", matchId);
}
