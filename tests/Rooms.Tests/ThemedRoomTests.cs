/*
 * Plays themed events across their ends: prizes earned in a match, prizes sent by mail, rooms that
 * close and showings that follow. Tests seed the participation or play matches, then move the
 * clock or come back later. What was paid must not be paid again, and a new showing must not
 * inherit points.
 */
namespace Brindlex.EventRooms.Tests;

public sealed class ThemedRoomTests
{
    /// <summary>
    /// Looked up at each use, so after a return it can be another showing. Tests that need the
    /// earlier one keep it in a variable.
    /// </summary>
    static Event Jazz => StageStore.Get("jazz_week")!.Event!;

    [Fact]
    public void AnEventIsPlayedToItsLastPrizeAndItsNextShowingStartsFromNothing()
    {
        using var game = RoomPlay.OnDay(2);
        var first = Jazz;
        first.GetPlayerParticipation().AddPointsEarned(590);
        // Tiers up to 500 count as paid, so the match may grant just 600 and 700. From 590 it has
        // to earn at least 110 points to reach both.
        first.GetPlayerParticipation().SetLastTierClaimed(500);
        game.OpenRoom<EventRoomModal>("jazz_week");
        game.Tap("Got it");
        game.Tap("plus");
        game.Tap("plus");
        game.PressPlay();
        var results = game.FinishMatch();

        Assert.Equal(3, results.Bet!.TierIndex);
        Assert.Equal([600, 700], results.EventRewardsGranted!.Keys);
        Assert.All(World.Find<EventProgression>()!.EventRewardViews, marker => Assert.True(marker.Claimed));
        Assert.Equal(1, PlayerItemStore.Get("stamp_jazz_week")!.Quantity);
        Assert.False(first.GetPlayerParticipation().HasUnseenPoints());

        game.GoHome();
        game.WaitFor<EventRoomModal>();
        Assert.False(game.Host.Shows(nameof(EventRoomInfoOverlayModal)));

        // Four weeks bring the programme round to the same day, with the next showing of the same
        // stage.
        game.ComeBack(after: TimeSpan.FromDays(28));
        game.DismissPopUps();
        var track = game.OpenRoom<EventRoomModal>("jazz_week").Find<EventProgression>()!;
        Assert.NotEqual(first.Reference, Jazz.Reference);
        Assert.Equal("0", track.EventPoints.Text);
        Assert.DoesNotContain(track.EventRewardViews, marker => marker.Claimed);
        Assert.True(Jazz.GetRewards()[^1].GetReward()!.IsHardCurrency);
    }

    [Fact]
    public void AnEventThatEndsDuringItsMatchPaysItsPrizesOnceAndLeadsToAFreeLobby()
    {
        using var game = RoomPlay.OnDay(7);
        var timed = Jazz;
        timed.GetPlayerParticipation().AddPointsEarned(260);
        timed.GetPlayerParticipation().SetLastTierClaimed(200);
        game.OpenRoom<EventRoomModal>("jazz_week");
        game.Tap("Got it");
        game.PressPlay();
        // The clock passes the finish while the match is still being played, so its points arrive
        // after the event has ended.
        game.Clock.Now = timed.Finish.AddMinutes(1);
        game.FinishMatch();
        game.GoHome();
        game.DismissPopUps();
        // A return after a crash is where a prize could be handed out a second time; the single
        // letter below rules that out.
        game.ComeBack(after: TimeSpan.FromHours(3), crash: true);
        game.DismissPopUps();

        var letter = Assert.Single(MailboxMessageStore.AllMessagesOfType(MailboxMessage.MessageTypes.SponsoredReward));
        MessageLinks.Open(letter.Data.SafeGetString("hyperlink", null));
        Assert.Equal([Settings.URLFor("/sponsors/moonbeam")], game.Host.OpenedLinks);
        game.OpenRoom<EventRoomModal>("movie_night");
    }

    [Fact]
    public void AnEventThatEndsWhileTheGameIsClosedMailsItsBoardsPrizeOnce()
    {
        using var game = RoomPlay.OnDay(7);
        var player = new SimulatedPlayer(1);
        for (var match = 0; match < 20; match++)
        {
            // The seeded player earns points without the screens, enough over twenty matches to
            // win a place on the board that carries a prize.
            player.Play(Parameters.ThemedEvent(Jazz.Stage!, Jazz.Reference, new ThemedEventBetTier(3), default));
            game.Step(1);
        }

        // The first return is on day 17 and the second on day 27, before the stage's next showing
        // on day 30. The second must still find one letter.
        for (var start = 0; start < 2; start++)
        {
            game.ComeBack(after: TimeSpan.FromDays(10));
            game.DismissPopUps();
            Assert.True(Assert.Single(BoardPrizes()).AwardsItem());
        }
    }

    [Theory]
    [InlineData(4, "jazz_week")]
    [InlineData(4, StageStore.TURBO_Z)]
    [InlineData(11, StageStore.WIN_STREAK)]
    public void ARoomWhoseEventEndsClosesItselfAndLeavesTheLobbyToThePlayer(int day, string stage)
    {
        using var game = RoomPlay.OnDay(day);
        var room = game.OpenRoom<RoomModal>(stage);
        // The event ends while the room is open, and for the rooms that explain themselves the
        // explanation still covers it.
        game.Clock.Now = StageStore.Get(stage)!.Event!.Finish.AddSeconds(1);
        if (stage != StageStore.WIN_STREAK)
            game.Tap("Got it");

        game.Until(() => !room.ActiveInScene);
        game.DismissPopUps();
        game.Until(() => World.Find<EventBannerList>()!.FindAll<StageMini>().All(card => card.Reference != stage));
        game.Tap("back");
        game.WaitFor<GridTournamentsAndEventsButton>();
    }

    [Fact]
    public void TheFirstTimeEventRunsFromTheAccountsFirstDayOnCluesOfItsOwn()
    {
        using var game = RoomPlay.OnDay(2, level: 8);
        game.OpenRoom<EventRoomModal>("opening_night");
        game.Tap("Got it");
        game.PressPlay();
        var results = game.FinishMatch();

        Assert.True(CategoryAndQuestionStore.UseableCategoriesLeft("stage_opening_night") > 0);
        // The total must be more than eleven questions bring at the rate for questions outside the
        // theme.
        Assert.True(results.EventCurrentTotalPoints > 11 * EventStore.PointsForNonThemedQuestion());
        game.ComeBack(after: TimeSpan.FromDays(7));
        Assert.Null(StageStore.Get("opening_night")!.ActiveEvent);
    }

    /// <summary>
    /// Matches on the text of the letter's data, so prizes from other boards are not counted.
    /// </summary>
    static List<MailboxMessage> BoardPrizes() =>
        MailboxMessageStore
            .AllMessagesOfType(MailboxMessage.MessageTypes.LeaderboardReward)
            .FindAll(letter => $"{letter.Data}".Contains("jazz_week"));
}
