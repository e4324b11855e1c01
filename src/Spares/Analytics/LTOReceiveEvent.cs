/*
 * Builds the "lto"/"lto_receive" event from two names, which the getters read back and
 * ValidateChild requires to be non-empty. The data's properties are init-only, so the names stay
 * as the constructor set them.
 */
namespace Brindlex.Analytics;

public sealed class LTOReceiveEvent(string? ltoName, string? productName)
    : TypedEvent<LTOReceiveEventData>("lto", "lto_receive", new() { Name = ltoName, ProductName = productName })
{
    public string? GetLtoName() => Data.Name;

    public string? GetProductName() => Data.ProductName;

    protected override bool ValidateChild() =>
        Check(NotEmpty(Data.Name) && NotEmpty(Data.ProductName), "IsLTOReceiveEventValid");
}

public sealed class LTOReceiveEventData : EventData
{
    public string? Name { get; init; }
    public string? ProductName { get; init; }

    private protected override void WriteFields(RecordWriter data) =>
        data.Always("name", Name).Always("product_name", ProductName);
}
