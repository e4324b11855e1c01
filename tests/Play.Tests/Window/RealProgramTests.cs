/*
 * Runs the real program twice on one data folder: first from the guest sign-in through the
 * tutorial to the lobby, then from the play button to the lobby. The first run quits before the
 * second starts, since the second depends on what it saved.
 */
namespace Brindlex.Play.Tests;

public sealed class RealProgramTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("brindlex-window-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [WindowFact]
    public void AFirstRunLeadsThroughTheTutorialToTheLobbyAndTheNextOneStraightThere()
    {
        using (var first = new WindowedGame(folder))
        {
            first.Until("the choice of sign-in", seen => WindowedPlayer.Offers(seen, "Play as guest"));
            var player = new WindowedPlayer(first);
            player.SignInAndPlay();
            Assert.Equal("Game", first.Look().Scene);
            Assert.True(player.PlayMatchAndGoHome());
            first.Until("a lobby that can be used", seen => seen is { Scene: "Lobby", Controls.Count: > 0 });
            first.Quit();
        }

        using var next = new WindowedGame(folder);
        // Being offered "Play" rather than the choice of sign-in shows that the player was
        // remembered.
        next.Until("the play button", seen => WindowedPlayer.Offers(seen, "Play"));
        new WindowedPlayer(next).SignInAndPlay();
        next.Until("a lobby that can be used", seen => seen is { Scene: "Lobby", Controls.Count: > 0 });
        next.Quit();
    }
}
