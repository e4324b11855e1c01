/*
 * Sets up a game in which the collection events are running, and gives the tests their way in and
 * out of the collection rooms. Start creates the player some days early and lets those days pass,
 * then waits until the running events have their assets and the pop-ups are gone. Enter and Leave
 * build on that state: Enter needs the matching event to be current, and Leave needs an open room.
 */
namespace Brindlex.Collections.Tests;

/// <summary>A player in the weeks after their first, when the programme's own collections have begun.</summary>
static class Season
{
    /// <summary>The kites have run for a day, the sweet shop for three.</summary>
    public static readonly DateTime Kites = new(2026, 6, 20, 12, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The result is null while no such event runs, despite the exclamation mark; tests wait for it
    /// or assert on it.
    /// </summary>
    public static Event Mountains => JourneyCollectionStore.CurrentInstantRewardEvent()!;
    public static Event Street => JourneyCollectionStore.CurrentRewardGeneratorEvent()!;

    public static PlayedGame Start(
        int level = 14,
        DateTime? at = null,
        string timetable = "collections",
        int daysAsPlayer = 8
    )
    {
        // The account begins daysAsPlayer before the wanted moment and the return covers the same
        // span. By default that is 12 June, then 8 days later 20 June.
        var game = PlayedGame.Undisturbed(
            level,
            user => user.GrantSoftCurrency(20_000),
            (at ?? Kites).AddDays(-daysAsPlayer),
            server => server with { Timetables = [timetable] }
        );
        game.ComeBack(after: TimeSpan.FromDays(daysAsPlayer));
        // Only events that are running now can hold up the start; those still to come or already
        // over may go on lacking their bundle.
        game.Until(() =>
            EventStore
                .All()
                .TrueForAll(timed =>
                    !timed.WaitingForAssetBundle || timed.Start > SystemTime.Now || timed.Finish < SystemTime.Now
                )
        );
        game.Step(TimedFeatureHelper.SafeEndingTime.TotalSeconds);
        game.DismissPopUps();
        return game;
    }

    /// <summary>By banner or tile, past the rules that a first visit shows.</summary>
    public static T Enter<T>(this PlayedGame game)
        where T : CollectionRoomModal
    {
        var mountains = typeof(T) == typeof(JourneyCollectionEventModal);
        // Read before the tap, so that it tells of earlier visits and not of the one about to
        // begin.
        var firstVisit = !ZPlayerPrefs.HasKey((mountains ? Mountains : Street).Reference + "_collection_room_opened");
        game.Tap(mountains ? Mountains.JourneyCollection!.Name : Street.JourneyCollection!.InfoModalTitle());
        if (firstVisit)
        {
            game.WaitFor<CollectionInfoModal>();
            game.Tap("Got it");
        }
        return game.WaitFor<T>();
    }

    public static void Leave(this PlayedGame game)
    {
        // Single throws unless the room has exactly one back button, so a changed layout fails
        // here and not later.
        game.Tap(World.Find<CollectionRoomModal>()!.FindAll<IconButton>().Single(button => button.Name == "back"));
        game.Until(() => World.Find<CollectionRoomModal>() == null);
    }
}
