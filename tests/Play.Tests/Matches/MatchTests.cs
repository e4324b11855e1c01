namespace Brindlex.Play.Tests;

public sealed class MatchTests
{
    [Fact]
    public void ANewPlayerGetsThroughTheTutorial()
    {
        using var game = new PlayedGame();
        game.SignInAsGuest();
        game.Tap("Play");
        Assert.True(new MatchPlay(game, new Contestant()).ToTheEnd().PlayerWon);
    }
}
