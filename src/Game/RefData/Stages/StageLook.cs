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

    public (Color Top, Color Bottom) BorderColors => Pair(Border) ?? (Kit.RoseLight, Kit.Plum4);
    public (Color Far, Color Near) FloorColors => Pair(Floor) ?? (Backdrop.HouseFloorFar, Backdrop.HouseFloorNear);
    public (string? Left, string? Right) CornerPictures =>
        Corners is [var left, var right] ? (left, right) : (null, null);

    static (Color, Color)? Pair(string[] colors) =>
        colors is [var a, var b] && Color.TryParse(a, out var first) && Color.TryParse(b, out var second)
            ? (first, second)
            : null;
}
