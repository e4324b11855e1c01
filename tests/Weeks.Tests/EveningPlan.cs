namespace Brindlex.Weeks.Tests;

public enum Mishap
{
    None,
    KilledInAMatch,
    KilledInTheLobby,
    ServerGoneAtTheStart,
    ServerGoneMidway,
    RepliesLostMidway,

    /// <summary>Minimised in the middle of something, and taken up again the next morning.</summary>
    LeftOpenOvernight,
}

/// <param name="Day">Counted from the first start, which is day 0.</param>
/// <param name="Matches">On the journey. Those in rooms and against friends come on top.</param>
public sealed record EveningPlan(int Day, int Matches, Mishap Mishap = Mishap.None)
{
    const int WeekAway = 3;

    /// <summary>Set for an evening that begins just before midnight, when days, weeks and events end.</summary>
    public int? MinutesBeforeMidnight { get; init; }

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
            // The last evening is plain, so that it ends on its own day.
            if (day == weeks * 7 - 1)
                yield return new(day, Matches: 4);
            else if (evenings % 3 == 0)
                yield return new(day, random.Next(3, 8), mishaps[(evenings / 3 + seed) % mishaps.Length]);
            else
                yield return new(day, random.Next(3, 8))
                {
                    MinutesBeforeMidnight = random.Next(3) == 0 ? random.Next(1, 15) : null,
                };
        }
    }
}
