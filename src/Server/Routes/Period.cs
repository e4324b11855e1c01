namespace Brindlex.Server;

/// <summary>A numbered day or week: tournaments run by the one, league seasons by the other.</summary>
readonly record struct Period(int Number, DateTime Start, DateTime End)
{
    static readonly DateTime FirstMonday = new(2018, 1, 1, 0, 0, 0, DateTimeKind.Utc);

    public static Period Day(int fromNow = 0) => Of(1, fromNow);
    public static Period Week(int fromNow = 0) => Of(7, fromNow);

    static Period Of(int days, int fromNow)
    {
        var number = (DateTime.UtcNow - FirstMonday).Days / days + fromNow;
        return new(number, FirstMonday.AddDays(number * days), FirstMonday.AddDays((number + 1) * days));
    }
}
