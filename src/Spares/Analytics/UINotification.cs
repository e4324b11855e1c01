/*
 * Reports a "ui"/"notification" event with a sub-name, status, rank and item. All four go through
 * Always. The rank is a plain int that the constructor demands, so unlike in UIEvent it has no
 * unset state, and 0 is handed over as a number.
 */
namespace Brindlex.Analytics;

public sealed class UINotification(string? subName, string? status, int rank, string? item)
    : TypedEvent<UINotificationEventData>(
        "ui",
        "notification",
        new()
        {
            SubName = subName,
            Status = status,
            Rank = rank,
            Item = item,
        }
    );

public sealed class UINotificationEventData : EventData
{
    public string? SubName { get; set; }
    public string? Status { get; set; }
    public int Rank { get; set; }
    public string? Item { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("subname", SubName).Always("status", Status).Always("rank", Rank).Always("item", Item);
}
