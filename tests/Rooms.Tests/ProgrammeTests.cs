/*
 * Checks the timetable over ten years and the document made from it, through one ProgrammeAudit
 * for each test.
 */
namespace Brindlex.EventRooms.Tests;

public sealed class ProgrammeTests
{
    readonly ProgrammeAudit audit = new();

    // The bench makes the document of every one of those days.
    [Fact]
    public void DaysAllOverTenYearsHaveTheirEventsInADocumentThatTheGameAcceptsAndThatDoesNotGrow()
    {
        // A step that shares no factor with 28 meets every day of the programme.
        var lengths = ProgrammeAudit.TenYears.Where((_, day) => day % 129 == 0).Select(audit.Check).ToList();

        // Of the 3653 days, those from 0 to 3612 in steps of 129 are taken, 29 in all. Day 3612 is
        // 129 whole rounds of 28 after day 0, so the first and last lengths belong to the same
        // place in the four weeks.
        Assert.Equal(lengths[0], lengths[28]);
    }

    [Fact]
    public void EveryShowingHasAReferenceOfItsOwnByWhichItIsFoundAndANumberWithoutGaps()
    {
        var showings = audit.Programme.Between(ProgrammeAudit.TenYears.First(), ProgrammeAudit.TenYears.Last());

        Assert.Distinct(showings.Select(showing => showing.Reference));
        Assert.All(showings, showing => Assert.Equal(showing, audit.Programme.Find(showing.Reference)));
        // Numbers must follow on in the order in which Between gives the showings: a group that
        // starts at 7 and has three must read 7, 8, 9.
        foreach (var numbers in showings.GroupBy(showing => showing.Name, showing => (int)showing.Number))
            Assert.Equal(Enumerable.Range(numbers.First(), numbers.Count()), numbers);
    }

    [Fact]
    public void TheDocumentIsTheSameAllDayAndTellsOfComingShowingsBeforeEndedOnes()
    {
        var day = RoomPlay.Day(9).Date;
        var turbo = audit.Programme.Announced(day).Where(showing => showing.Name == StageStore.TURBO_Z);

        Assert.Equal(audit.Document(day), audit.Document(day.AddDays(1).AddTicks(-1)));
        Assert.Equal(["turbo_z_2026w27d3", "turbo_z_2026w25d3"], turbo.Select(showing => showing.Reference));
    }
}
