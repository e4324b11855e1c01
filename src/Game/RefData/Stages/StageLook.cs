namespace Brindlex.RefData;

/// <summary>What a stage lends to the screens of a match. Each list is a pair; a stage without one wears the colours of the house.</summary>
public sealed class StageLook
{
    /// <summary>Top and bottom, as "#RRGGBB".</summary>
    public string[] Border { get; init; } = [];

    /// <summary>The pictures on the board's left and right corner.</summary>
    public string[] Corners { get; init; } = [];

    /// <summary>Far and near, as "#RRGGBB".</summary>
    public string[] Floor { get; init; } = [];

    public (string? Left, string? Right) CornerPictures =>
        Corners is [var left, var right] ? (left, right) : (null, null);
}
