/*
 * Reports a "ui"/"error_appear" event with a sub-name and a source; both go through Always, so a
 * null is handed to the writer too.
 */
namespace Brindlex.Analytics;

public sealed class UIErrorAppear(string? subName, string? source)
    : TypedEvent<UIErrorAppearEventData>("ui", "error_appear", new() { SubName = subName, Source = source });

public sealed class UIErrorAppearEventData : EventData
{
    public string? SubName { get; set; }
    public string? Source { get; set; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("subname", SubName).Always("source", Source);
}
