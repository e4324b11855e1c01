using System.Globalization;

namespace Brindlex.Server;

/// <summary>The board of an event's room. A score names only its stage, so the clock says which showing it is for.</summary>
static class StageBoards
{
    sealed record EventRecord(
        string TargetModel = "",
        string TargetReference = "",
        bool FtueEvent = false,
        string? Value = null,
        DateTime Start = default,
        DateTime Finish = default
    );

    public const string SpeedStage = "turbo_z";

    const int ResidentCount = 100;

    /// <summary>A member may play on for some minutes, and then finish the match.</summary>
    public static TimeSpan SettledAfter(Db db) =>
        TimeSpan.FromMinutes(db.Content.Number("subscription.themed_event_duration_bonus_minutes"))
        + Board.LongestMatch;

    /// <summary>The one that takes scores now; else the next, else the last. None for a stage without an event.</summary>
    public static Board? Find(Db db, long account, string stage)
    {
        var showings = db
            .Programme.Between(db.Now.AddDays(-Programme.DaysBack), db.Now.AddDays(Programme.DaysAhead))
            .Where(showing => showing.TargetModel == "Stage" && showing.TargetReference == stage)
            .Select(showing => (showing.Start, showing.End))
            .Concat(FirstTimeShowings(db, account, stage))
            .Select(showing => new Board(Board.Stage, stage, "", showing.Start, showing.End))
            .ToList();
        var board =
            showings.FindLast(showing => showing.Start <= db.Now && db.Now < showing.End + SettledAfter(db))
            ?? showings.Find(showing => showing.Start > db.Now)
            ?? showings.LastOrDefault();
        if (board == null)
            return null;
        return Boards.Find(db, board)
            ?? board with
            {
                Residents = db
                    .Residents.Draw(db.Chance(board.Key), ResidentCount)
                    .ConvertAll(resident => resident.Account),
            };
    }

    // As the game lines them up: one after the other from the day on which the account was made.
    static IEnumerable<(DateTime Start, DateTime End)> FirstTimeShowings(Db db, long account, string stage)
    {
        var day = Accounts.CreatedAt(db, account)!.Value.Date;
        var events = db
            .Content.Records<EventRecord>("event")
            .Where(timed => timed is { FtueEvent: true, TargetModel: "Stage" });
        foreach (var timed in events.OrderBy(timed => int.Parse(timed.Value!, CultureInfo.InvariantCulture)))
        {
            var start = day + timed.Start.TimeOfDay;
            var duration = timed.Finish - timed.Start;
            if (timed.TargetReference == stage)
                yield return (start, start + duration);
            day += duration;
        }
    }
}
