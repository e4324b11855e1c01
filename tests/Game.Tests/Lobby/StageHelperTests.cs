/*
 * Checks which stages and event rewards the lobby shows, and in what state. The range test works
 * on plain data; the others create a TestGame, place events around SystemTime.Now with AddEvent
 * and ask StageHelper for the result. The card test also moves the clock and steps the world, so
 * that a card already on screen has to react.
 */
using Brindlex.Data;
using Brindlex.Engine;
using Brindlex.Lobby;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class StageHelperTests
{
    [Theory]
    [InlineData(7, 50, 0, 3)]
    [InlineData(7, 250, 2, 5)]
    [InlineData(7, 450, 3, 6)]
    [InlineData(7, 9000, 3, 6)]
    [InlineData(3, 250, 0, 2)]
    [InlineData(0, 250, 0, -1)]
    public void FourEventRewardsAreShownFromTheNextOne(int count, int points, int first, int last)
    {
        var rewards = Enumerable.Range(1, count).Select(i => new EventReward { PointThreshold = i * 100 }).ToList();
        var range = StageHelper.RewardRangeForPoints(rewards, points);
        Assert.Equal((first, last), (range.First, range.Second));
    }

    [Fact]
    public void AnEventRoomIsOnTheEventsPanelAndNotOnTheCarousel()
    {
        using var game = new TestGame();
        // Clears the store so that only the events added below can show up.
        EventStore.RemoveAll();
        AddEvent(StageStore.WIN_STREAK, startsInHours: 1, endsInHours: 2);
        AddEvent(StageStore.TURBO_Z, startsInHours: -2, endsInHours: 9);
        AddEvent(StageStore.JACKPOT, startsInHours: -1, endsInHours: 5);

        Assert.Equal(
            StageStore.AllNonSpecial(),
            StageHelper.JourneyCarouselStages(game.User, StageStore.AllPlusLimitedTimeStages())
        );
        // Running rooms precede the one yet to start, and the room with 5 hours left precedes the
        // one with 9, whatever the order of adding.
        Assert.Equal(
            [StageStore.JACKPOT, StageStore.TURBO_Z, StageStore.WIN_STREAK],
            StageHelper.StageMinisForEventsPanel(game.User, null, null).Select(mini => mini.GetReference())
        );
    }

    [Fact]
    public void AnEventCardWakesWhenItsEventStartsAndGoesWhenItEnds()
    {
        using var game = new TestGame();
        // The level is raised before the card exists, so the button's later change from off to on
        // comes from time alone.
        game.User.GrantXp(LevelDataStore.XpForLevel(20));
        EventStore.RemoveAll();
        AddEvent(StageStore.TURBO_Z, startsInHours: 1, endsInHours: 2);
        var list = World.Add(new EventBannerList());
        list.Initialize(StageHelper.StageMinisForEventsPanel(game.User, null, null), () => { });
        var card = list.Find<StageMini>()!;
        // The text node is found once by its first wording and kept, so the later check reads the
        // same node after its text has changed.
        var clock = card.FindAll<Brindlex.Ui.ZText>().Single(text => text.Text == "Starts in");
        var play = card.Find<Brindlex.Ui.ZButton>()!;
        Assert.Equal(("Starts in", false), (clock.Text, play.Active));

        // The event runs from hour 1 to hour 2: 90 minutes lands inside it, and one more hour
        // lands at 2.5, past its end.
        SystemTime.Travel(TimeSpan.FromMinutes(90));
        World.Step(1.5);
        Assert.Equal(("Ends in", true), (clock.Text, play.Active));

        SystemTime.Travel(TimeSpan.FromHours(1));
        World.Step(1.5);
        Assert.False(card.Exists());
    }

    [Theory]
    [InlineData("tulips", "tulips")]
    [InlineData(StageStore.TURBO_Z, "tulips")]
    [InlineData("home", "home")]
    public void AnUnlockStartsFromTheLastJourneyStage(string lastPlayed, string focused)
    {
        using var game = new TestGame();
        game.User.GrantXp(LevelDataStore.XpForLevel(StageStore.Get("sweets")!.UnlockLevel));
        UserStatsHelper.SetLastPlayedStage(lastPlayed);
        Assert.Equal(focused, StageHelper.StageToFocusAfterUnlockingNewStage(game.User));
    }

    /// <summary>
    /// Hours count from the current game time, and a negative start means already running.
    /// EventType is Active even for events still ahead, so only the dates tell them apart.
    /// </summary>
    static void AddEvent(string stage, int startsInHours, int endsInHours) =>
        EventStore.Add(
            new()
            {
                Reference = stage + "_event",
                TargetModel = Event.STAGE_MODEL,
                TargetReference = stage,
                EventType = Event.EventTypes.Active,
                Start = SystemTime.Now.AddHours(startsInHours),
                Finish = SystemTime.Now.AddHours(endsInHours),
            }
        );
}
