/*
 * Names the item types as strings and sorts them into groups for lookups.
 */
namespace Brindlex.Data;

public static class ItemType
{
    public const string Currency = "currency";
    public const string Title = "title";
    public const string Frame = "frame";
    public const string Board = "board";
    public const string Stamp = "stamp";
    public const string LimitedTimeTitle = "limited_time_title";
    public const string MasteryItem = "mastery_item";

    public static bool IsTitle(string? type) => type is Title or LimitedTimeTitle;

    /// <summary>All but the mastery items.</summary>
    public static List<string> All() => [Currency, Title, Frame, Board, Stamp, LimitedTimeTitle];

    /// <summary>
    /// Leaves out limited-time titles, although IsTitle accepts them, so the two can't stand in for
    /// each other.
    /// </summary>
    public static List<string> AllDecorations() => [Title, Frame, Board, Stamp];
}
