using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Server;

namespace Brindlex.Play.Tests;

public sealed class StartUpTests
{
    const string NoConnection = "The line went dead", Offline = "No connection, but the show goes on. Your game is saved on this device.";

    [Fact]
    public void AFirstStartWithoutServerCanBeTriedAgain()
    {
        using var game = new PlayedGame();
        game.Server.Faults.Set("", Fault.Gone);
        game.Tap("Play as guest");
        game.Tap("Play as guest");
        game.WaitFor(NoConnection);
        game.Host.Press(Key.Escape);

        game.Server.Faults.Set("create_account", Fault.None);
        game.Tap("Play as guest");
        game.Tap("Play as guest");
        game.WaitFor(NoConnection);
        game.Tap("OK");
        game.Tap("Try again");
        game.Tap("OK");

        game.Server.Faults.Clear();
        game.Until(() => game.Host.CanTap("Try again"));
    }

    [Fact]
    public void AServerThatDemandsANewerVersionLeadsToTheUpdateAndNowhereElse()
    {
        using var game = new PlayedGame(demandedVersion: "99.0");
        game.SignInAsGuest();
        game.Tap("Play");
        game.Tap("Get the update");
        Assert.Equal([$"{game.Server.Url}/download"], game.Host.OpenedLinks);
        game.Host.Press(Key.Escape);
        Assert.Equal(("ForceUpdate", true), (game.Scene, game.Host.QuitAsked));
    }
}
