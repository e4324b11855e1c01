/*
 * Plays on two devices against one server, with the clock moved on a day between them, and checks
 * that returning to the first device finds the same user and XP.
 */
namespace Brindlex.Play.Tests;

public sealed class SharedServerTests
{
    [Fact]
    public void TwoPlayersOnOneServerEachFindTheirOwnGameADayLater()
    {
        using var game = PlayedGame.Undisturbed(level: 5);
        game.PlayMatch();
        var first = (game.User.Id, game.User.CumulativeXp);

        game.SwitchTo("otis", level: 9);
        game.ComeBack(after: TimeSpan.FromDays(1));
        Assert.Equal((Repeatable.Now.AddDays(1), 9), (SystemTime.Now, game.User.Level));
        Assert.NotEqual(first.Id, game.User.Id);

        game.SwitchTo(PlayedGame.FirstDevice);
        Assert.Equal(first, (game.User.Id, game.User.CumulativeXp));
    }
}
