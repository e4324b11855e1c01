namespace Brindlex.Weeks.Tests;

public enum Mishap
{
    None,
    KilledInAMatch,
    KilledInTheLobby,
    ServerGoneAtTheStart,
    ServerGoneMidway,
}

/// <param name="Day">Counted from the first start, which is day 0.</param>
/// <param name="Matches">On the journey. Those in rooms and against friends come on top.</param>
public sealed record EveningPlan(int Day, int Matches, Mishap Mishap = Mishap.None)
{
    const int WeekAway = 3;

    /// <summary>Whether the player also plays once in each open room.</summary>
    public bool PlaysInRooms { get; init; } = true;

    /// <summary>One evening in four is off and one in three has a mishap. The fourth week is spent away.</summary>
    public static IEnumerable<EveningPlan> ForWeeks(int weeks, int seed)
    {
        var random = new Random(seed);
        var mishaps = Enum.GetValues<Mishap>()[1..];
        var evenings = 0;
        for (var day = 0; day < weeks * 7; day++)
        {
            var off = random.Next(4) == 0 || day / 7 == WeekAway;
            if (off && day != 0 && day != weeks * 7 - 1)
                continue;
            evenings++;
            var mishap = evenings % 3 == 0 ? mishaps[(evenings / 3 + seed) % mishaps.Length] : Mishap.None;
            yield return new(day, random.Next(3, 8), mishap);
        }
    }
}
