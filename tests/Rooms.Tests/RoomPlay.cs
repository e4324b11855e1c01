namespace Brindlex.EventRooms.Tests;

/// <summary>A player in the lobby of a server that follows the rooms' timetable.</summary>
public static class RoomPlay
{
    // A Monday on which the four weeks begin.
    static readonly DateTime FirstDay = new(2026, 6, 15, 0, 0, 0, DateTimeKind.Utc);

    /// <summary>Noon of that day of the programme.</summary>
    public static DateTime Day(int day) => FirstDay.AddDays(day - .5);

    public static PlayedGame OnDay(int day, int level = 18, Action<User>? prepare = null) =>
        PlayedGame.Undisturbed(level, Endow + prepare, Day(day), options => options with { Timetables = ["rooms"] });

    /// <summary>Through the events panel and the room's card.</summary>
    public static T OpenRoom<T>(this PlayedGame game, string stage)
        where T : RoomModal
    {
        if (!game.Host.Shows(nameof(EventBannerList)))
            game.Tap(nameof(GridTournamentsAndEventsButton));
        var list = game.WaitFor<EventBannerList>();
        var card = list.FindAll<StageMini>().Single(card => card.Reference == stage);
        list.Find<ScrollArea>()!.ScrollTo(card, 0);
        game.Tap(card.Find<ZButton>()!);
        return game.WaitFor<T>();
    }

    public static void PressPlay(this PlayedGame game)
    {
        game.Tap(game.WaitFor<RoomPlayButton>());
        game.WaitForScene(SceneName.Game);
    }

    /// <summary>Plays the match that is on the screen until its results show that modal.</summary>
    public static void FinishMatchUntil<T>(this PlayedGame game, double knowledge = 1)
    {
        var contestant = new Contestant { Knowledge = knowledge };
        for (var began = World.Time; !game.Host.Shows(typeof(T).Name); game.Step(.25))
        {
            Assert.True(World.Time - began < 900 && !Contestant.AtTheEnd, $"No {typeof(T).Name} came.");
            if (contestant.NextTap() is { } control)
                game.Host.Tap(control);
        }
    }

    static void Endow(User user)
    {
        user.GrantSoftCurrency(100_000);
        user.GrantHardCurrency(500);
        PlayerAchievementStore.Add(AchievementType.StageFactSeen(user.HighestUnlockedStage), completed: true);
    }
}
