namespace Brindlex.Server;

/// <summary>A numbered day or week: tournaments run by the one, league seasons by the other.</summary>
readonly record struct Period(int Number, DateTime Start, DateTime End)
{
    static readonly DateTime FirstMonday = new(2018, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static Period Day(DateTime now, int fromNow = 0) => Of(now, 1, fromNow);

    public static Period Week(DateTime now, int fromNow = 0) => Of(now, 7, fromNow);

    static Period Of(DateTime now, int days, int fromNow)
    {
        // Rounded down, also for a clock that stands before the first of them.
        var number = (int)Math.Floor((now.Date - FirstMonday).TotalDays / days) + fromNow;
        return new(number, FirstMonday.AddDays(number * days), FirstMonday.AddDays((number + 1) * days));
    }
}
