namespace Brindlex.Analytics;

public sealed class MatchAction(Guid matchId, string? actionName) : BaseEvent("match", "action")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("match_id", matchId).Always("action_name", actionName);
}
