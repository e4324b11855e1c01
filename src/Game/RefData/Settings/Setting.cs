namespace Brindlex.RefData;

public sealed class Setting : ReferenceRecord
{
    public string? Value { get; init; }

    /// <summary>The server's name for the type of the value; the game never reads it.</summary>
    public string? ValueType { get; init; }
}
