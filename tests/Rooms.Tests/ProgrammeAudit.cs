/*
 * Builds the server's document for a given day and fails through its assertions when the day's
 * events do not fit together. Check parses what Document returns, has it checked for completeness,
 * and then steps through the days ahead to see which events overlap. Catalogue and Programme are
 * loaded once from the same content folder and shared by each call.
 */
using System.Text;
using Brindlex.Server;

namespace Brindlex.EventRooms.Tests;

/// <summary>Holds the documents that the server makes of the shipped programme against what the game needs of them.</summary>
public sealed class ProgrammeAudit
{
    static readonly string Content = Path.Combine(AppContext.BaseDirectory, "content");

    readonly Catalogue catalogue = new(Content);

    public Programme Programme { get; } = Programme.Load(Content);

    public static IEnumerable<DateTime> TenYears =>
        Enumerable.Range(0, 3653).Select(day => Repeatable.Now.Date.AddDays(day));

    public string Document(DateTime now) => catalogue.For(_ => null, Programme.Announced(now)).Json;

    /// <returns>The document's length.</returns>
    public int Check(DateTime day)
    {
        var document = Document(day);
        var data = ReferenceData.Parse(Encoding.UTF8.GetBytes(document));
        ReferenceDataCheck.EnsureComplete(data);

        var events = data.All<Event>().FindAll(timed => !timed.FtueEvent);
        var themed = data.All<Stage>()
            .Where(stage => stage.MaximumThemedCategories > 0 && stage.Special)
            .Select(stage => stage.Reference)
            .ToList();
        var collections = data.All<JourneyCollection>().ToDictionary(collection => collection.Reference);
        for (var time = day; time < day.AddDays(Programme.DaysAhead); time = time.AddHours(6))
        {
            // Both ends are inclusive, so an event that finishes at the very moment another starts
            // counts as running beside it, and the checks below would see two.
            var running = events.FindAll(timed => timed.Start <= time && time <= timed.Finish);
            Assert.Single(running, timed => timed.IsStageEvent && themed.Contains(timed.TargetReference));
            var kinds = running
                .Where(timed => timed.IsJourneyCollectionEvent)
                .Select(timed => collections[timed.TargetReference].IsRewardGenerationEvent)
                .ToList();
            Assert.NotEmpty(kinds);
            // The kinds are booleans, so this allows at most two collections at a time, one that
            // generates rewards and one that does not.
            Assert.Distinct(kinds);
            Assert.True(running.Count(timed => timed.TargetModel == Event.PROMOTION_MODEL) <= 1);
        }
        return document.Length;
    }
}
