/*
 * Runs the simulated player of Fortnight for two evenings and plays the calendar's first days
 * through the screens.
 */
namespace Brindlex.Daily.Tests;

public sealed class FortnightTests
{
    [Fact]
    public void EachEveningHasItsPresentItsSpinAndItsOwnGoals()
    {
        using var player = new Fortnight();
        player.PlayDay();
        player.PlayDay();

        // Twelve daily goals are six an evening, with one present, one spin and one clean sweep
        // each time.
        Assert.Equal(
            (2, 2, 12, 2),
            (player.CalendarDays, player.FreeSpins, player.DailyGoalsClaimed, player.CleanSweeps)
        );
        Assert.NotEqual(player.DailySets[0], player.DailySets[1]);
    }

    [Fact]
    public void TheCalendarComesAfterTheVeryFirstMatchAndAgainFromTheMailboxWhenItsTimeIsUp()
    {
        using var game = new PlayedGame(signedIn: true);
        game.Tap("Play");
        game.FinishMatch();
        Assert.Equal(1, ShortDailyCalendarHelper.LastClaimedDay);
        game.GoHome();
        game.SkipTutorial();
        ShortDailyCalendarHelper.OnlyShowCalendarIfUserIsNew(playerJustStarted: true);
        game.ComeBack();
        game.DismissPopUps();

        game.Open<MailboxModal>("Mail");
        game.Open<ShortDailyCalendarModal>("View");
        game.WaitFor("Next present in");
        // The calendar is open while the day passes, so its countdown has to turn into a claim
        // button without reopening.
        game.Clock.Now += TimeSpan.FromDays(1);
        game.Tap("Claim");
        game.WaitFor<DecorationReceivedModal>();
    }
}
