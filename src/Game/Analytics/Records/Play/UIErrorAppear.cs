/*
 * Reports an error shown in the interface, with both keys written even when null.
 */
namespace Brindlex.Analytics;

public sealed class UIErrorAppear(string? subName, string? source) : BaseEvent("ui", "error_appear")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("subname", subName).Always("source", source);
}
