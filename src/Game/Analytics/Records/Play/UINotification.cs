/*
 * Reports a notification under the name that UIEvent's Notification also gives, but with a
 * required rank.
 */
namespace Brindlex.Analytics;

public sealed class UINotification(string? subName, string? status, int rank, string? item)
    : BaseEvent("ui", "notification")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("subname", subName).Always("status", status).Always("rank", rank).Always("item", item);
}
