/*
 * Follows a win streak through a win, a loss that is bought back and the next showing.
 */
namespace Brindlex.EventRooms.Tests;

public sealed class StreakRoomTests
{
    /// <summary>
    /// Looks the stage up at each call, so it reads the stats as they stand after the latest match.
    /// </summary>
    static int Streak => StageStore.GetWinStreakStage()!.Stats.WinLossStreak;

    [Fact]
    public void AWinIsClaimedALossCanBeBoughtBackAndTheNextShowingStartsFromNothing()
    {
        using var game = RoomPlay.OnDay(10);
        game.OpenRoom<WinStreakEventModal>(StageStore.WIN_STREAK);
        game.WaitFor("At 1 win, up to");
        game.Tap("info");
        game.WaitFor<WinStreakEventInfoModal>();
        game.Host.Press(Key.Escape);
        game.PressPlay();
        game.FinishMatchUntil<WinStreakEventModal>();
        game.WaitFor("Streak: 1. You won");
        game.Tap("Claim");
        game.GoHome();

        game.WaitFor("At 2 wins, up to");
        game.PressPlay();
        // With no knowledge the contestant loses, which brings up the offer to save the streak.
        // Keeping it must leave the 1 from the first win.
        game.FinishMatchUntil<SaveWinStreakModal>(knowledge: 0);
        game.WaitFor("Your next win: up to");
        game.Tap("Keep it");
        game.GoHome();
        Assert.Equal(1, Streak);

        game.ComeBack(after: TimeSpan.FromDays(14));
        game.DismissPopUps();
        game.OpenRoom<WinStreakEventModal>(StageStore.WIN_STREAK);
        game.WaitFor("At 1 win, up to");
    }
}
