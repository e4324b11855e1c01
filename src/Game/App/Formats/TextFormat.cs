namespace Brindlex.App;

/// <summary>How a view writes a number.</summary>
public enum TextFormat
{
    Cash,
    Commas,
    Count,
    PointsFormattedLikeCash,
    PointsFormattedWithCommas,
    None,
}
