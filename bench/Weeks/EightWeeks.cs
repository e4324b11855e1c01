/*
 * Lets a simulated player live through eight weeks of planned evenings and judges the diary that
 * this leaves. Measure feeds the plans one by one to a Life, then checks the number of pop-ups on
 * each return, the level at which selling starts, and whether each feature was taken up. A fault
 * on the way ends the run and becomes the result itself.
 */
using Brindlex.Weeks.Tests;

namespace Brindlex.Bench;

/// <summary>A <see cref="Life"/> of eight weeks. LIFE_SEED in the environment gives another player, on other dates.</summary>
sealed class EightWeeks : IBenchArea
{
    const int Weeks = 8,
        MostPopUps = 2,
        MostPopUpsFirstOfTheDay = 4,
        FirstLevelToSellAt = 5;

    public void Register(Dictionary<string, Func<Figure>> figures) => figures["eight-weeks"] = Measure;

    static Figure Measure()
    {
        // Defaults to 1 when the variable is unset; a text that is no whole number throws.
        var seed = int.Parse(Environment.GetEnvironmentVariable("LIFE_SEED") ?? "1");
        var goal =
            $"no fault, every feature used; at most {MostPopUps} pop-ups a return, {MostPopUpsFirstOfTheDay} on the first of a day, "
            + $"none selling before level {FirstLevelToSellAt}";
        // Seed 1 begins on the base date and each further seed 9 days later, so seed 3 begins
        // after 18 days, at 19:00.
        using var life = new Life(seed, Repeatable.Now.Date.AddDays(9 * (seed - 1)).AddHours(19));
        try
        {
            foreach (var plan in EveningPlan.ForWeeks(Weeks, seed))
                life.Live(plan);
        }
        catch (InvalidOperationException fault)
        {
            // The details go to the error output, while the figure names only the day. Other kinds
            // of exception are not caught.
            Console.Error.WriteLine(fault);
            return new($"a fault on day {life.Diary.Day}", goal, Met: false);
        }

        var diary = life.Diary;
        // The limits themselves are allowed: four pop-ups on a day's first return pass and five
        // don't, while on later returns three are already too many.
        var tooMany = diary.Returns.FindAll(visit =>
            visit.PopUps.Count > (visit.FirstOfTheDay ? MostPopUpsFirstOfTheDay : MostPopUps)
        );
        var tooEarly = diary.Returns.FindAll(visit => visit.Sells && visit.Level < FirstLevelToSellAt);
        // Union prints a visit that breaks both rules just once.
        foreach (var visit in tooMany.Union(tooEarly))
            Console.WriteLine($"  {(visit.FirstOfTheDay ? "first return" : "return")} of {visit}");
        Console.WriteLine($"  {string.Join(", ", diary.Counts.Select(count => $"{count.Key}: {count.Value}"))}");
        // For information only: unseen screens don't affect the verdict, unlike unused features.
        Console.WriteLine($"  never seen: {string.Join(", ", diary.NeverSeen.Select(type => type.Name))}");
        var unused = Features.NotTakenUp(diary).ToList();
        return new(
            $"{diary.Evenings} evenings to level {life.Level}, no fault, {(unused.Count == 0 ? "every feature used" : $"never used {string.Join(", ", unused)}")}, {Screens.All.Count - diary.NeverSeen.Count()} of {Screens.All.Count} screens; "
                + $"in {diary.Returns.Count} returns at most {Most(firstOfTheDay: false)} pop-ups, {Most(firstOfTheDay: true)} on the first of a day, "
                + $"{tooEarly.Count} selling before level {FirstLevelToSellAt}",
            goal,
            unused.Count + tooMany.Count + tooEarly.Count == 0
        );

        // Needs at least one return of the asked kind, since Max throws on an empty list of
        // numbers.
        int Most(bool firstOfTheDay) =>
            diary.Returns.Where(visit => visit.FirstOfTheDay == firstOfTheDay).Max(visit => visit.PopUps.Count);
    }
}
