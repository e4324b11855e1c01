/*
 * Plays one match in the speed room and checks that its winnings reach the player's row on the
 * board.
 */
namespace Brindlex.EventRooms.Tests;

public sealed class SpeedRoomTests
{
    [Fact]
    public void TheRoomExplainsItselfOnceAndItsWinningsStandOnItsBoard()
    {
        using var game = RoomPlay.OnDay(3);
        game.OpenRoom<TurboZRoomModal>(StageStore.TURBO_Z);
        game.Tap("Got it");
        game.Tap("plus");
        game.PressPlay();
        var results = game.FinishMatch();
        game.GoHome();

        // The room comes back without being opened again, and its rows may arrive later, hence the
        // wait for the player's own row before anything is read from it.
        var room = game.WaitFor<TurboZRoomModal>();
        game.Until(() => room.FindAll<EventLeaderboardEntry>().Exists(row => row.You));
        Assert.False(game.Host.Shows(nameof(TurboZInfoOverlayModal)));
        Assert.Equal(1, results.Bet!.TierIndex);
        Assert.Equal(
            ("coin", TextFormatter.Cash(results.WinRewardCurrencyAmount!.Value)),
            room.FindAll<EventLeaderboardEntry>().First(row => row.You).Score
        );
    }
}
