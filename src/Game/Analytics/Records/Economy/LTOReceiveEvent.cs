/*
 * Reports an "lto_receive" event with two names, which are written even when null but must both be
 * non-empty to pass.
 */
namespace Brindlex.Analytics;

public sealed class LTOReceiveEvent(string? ltoName, string? productName) : BaseEvent("lto", "lto_receive")
{
    private protected override void WriteFields(RecordWriter data) =>
        data.Always("name", ltoName).Always("product_name", productName);

    protected override bool ValidateChild() =>
        Check(NotEmpty(ltoName) && NotEmpty(productName), "IsLTOReceiveEventValid");
}
