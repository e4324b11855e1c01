namespace Brindlex.RefData;

public sealed class Translation : ReferenceRecord
{
    /// <summary>May hold the placeholders {0}, {1} and so on.</summary>
    public string Value { get; init; } = "";
}
