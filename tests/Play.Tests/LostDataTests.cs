using Brindlex.Data;
using Brindlex.Server;
using Brindlex.Social;

namespace Brindlex.Play.Tests;

public sealed class LostDataTests
{
    [Theory]
    [InlineData("no database at all", true)]
    [InlineData("", false)]
    public void APlayerWhoseFileIsLostGetsTheServersCopyBackEvenIfItIsOutOfReachAtFirst(string file, bool told)
    {
        using var game = PlayedGame.InLobby(level: 4, user => user.GrantHardCurrency(77));
        var before = (game.User.Id, game.User.Level, game.User.HardCurrency);
        game.ExpectedError = "DatabaseDamaged";
        game.Restart(() =>
        {
            File.WriteAllText(Database.DBPath, file);
            game.Server.Faults.Set("", Fault.Gone);
        });
        game.WaitFor("Try again");
        game.Tap("OK");
        game.Step(1);
        Assert.Equal(told, game.Host.Shows("Your saved game was damaged"));

        game.Restart(game.Server.Faults.Clear);
        game.Tap("Play");
        game.WaitForScene("Lobby");
        Assert.Equal(before, (game.User.Id, game.User.Level, game.User.HardCurrency));
        Assert.Equal((true, false), (AuthenticationStore.AuthenticatedAsGuest, RemoteDataStore.Conflict));
    }
}
