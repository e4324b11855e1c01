/*
 * Plays whole matches from search to results and checks how they end, what they cost and who takes
 * part. MatchPlay does the playing and fails by itself on a hang or a wrong balance, so the tests
 * add only what is particular to them. Conditions that arise during a match are watched or set
 * through its Meanwhile callback, which runs before every look at the screen.
 */
using Brindlex.App;
using Brindlex.Engine;
using Brindlex.Match;
using Brindlex.MatchScene;
using Brindlex.MatchViews;
using Brindlex.RefData;
using Brindlex.Server;

namespace Brindlex.Play.Tests;

public sealed class MatchTests
{
    [Theory]
    [InlineData(1, false)]
    [InlineData(0, true)]
    public void EveryNewPlayerReachesTheFinalRoundAndThenTheLobby(double knowledge, bool needsRescue)
    {
        using var game = new PlayedGame();
        game.SignInAsGuest();
        game.Tap("Play");
        // Collected with |= over the whole match, so a rescue seen at one look is not lost at the
        // next; while there is no model yet, the pattern yields false.
        var rescued = false;
        var results = new MatchPlay(game, new Contestant { Knowledge = knowledge })
        {
            Impatient = true,
            Meanwhile = scene => rescued |= scene.Model is { BailedOutPlayer: true },
        }.ToTheEnd();
        Assert.Equal((needsRescue, false), (rescued, results.PlayerDisqualifiedEarly));
        game.Tap("Home");
        game.WaitForScene("Lobby");
    }

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    [InlineData(5)]
    public void AnEveningOfWalkingOutAndPlayingOnLeavesNothingBroken(int seed)
    {
        // The seed also picks the level, as seed modulo six: 1 gives level 5, 3 gives 13 and 5
        // gives 45. The abandoned match comes first, so the full one has to start from whatever it
        // left behind.
        using var evening = new Evening(seed);
        evening.AbandonMatch();
        evening.PlayMatch();
    }

    [Fact]
    public void TheFeeIsTakenWhenTheSearchEndsAndLeavingDoesNotRefundIt()
    {
        using var game = PlayedGame.InLobby(level: 5);
        game.EnterMatch();
        // Read while the search is still on; cancelling then must leave it unchanged.
        var before = game.User.SoftCurrency;
        var fee = Vesker.CurrentStage.Cost(5, null).Amount;
        game.Tap("Cancel");
        game.WaitForScene("Lobby");
        Assert.Equal(before, game.User.SoftCurrency);

        game.EnterMatch();
        // Read again during the second search. Leaving later must cost exactly the fee, neither
        // refunded nor taken twice.
        before = game.User.SoftCurrency;
        new MatchPlay(game, new Contestant()).LeaveAfter(20);
        Assert.Equal(before - fee, game.User.SoftCurrency);
    }

    [Fact]
    public void AServerThatGoesAwayInTheMiddleOfAMatchChangesNothing()
    {
        // Both runs use the same level and the same default seed of MatchPlay, so the fault is the
        // only difference the test makes between them.
        Assert.Equal(Play(Fault.None), Play(Fault.Gone));

        static (int Score, int Rank, long Coins, long Xp) Play(Fault fault)
        {
            using var game = PlayedGame.InLobby(level: 5);
            game.EnterMatch();
            // The fault waits for the scene to have a model, so the match is set up with the
            // server present. It is not cleared afterwards, so the way home is taken without the
            // server too.
            var results = new MatchPlay(game, new Contestant())
            {
                Meanwhile = scene => game.Server.Faults.Set("", scene.Model == null ? Fault.None : fault),
            }.ToTheEnd();
            var outcome = (results.Score, results.PlayerRank, game.User.SoftCurrency, game.User.CumulativeXp);
            game.Tap("Home");
            game.WaitForScene("Lobby");
            return outcome;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void TheSearchEndsWhateverTheNumberOfSeats(int players)
    {
        using var game = PlayedGame.InLobby(level: 5);
        // After the change of scene has begun, which may load the settings anew.
        game.Until(() => !LevelManager.Instance.IsTransitioning);
        BaseController.TransitionToScene("Game");
        SettingStore.Set("number_of_players", $"{players}");
        game.WaitFor(nameof(PregamePowerUpSlotsView));
        Assert.Equal(players, World.Find<GameController>()!.Model!.Players.Count);
    }

    [Fact]
    public void AChallengeShowsTheFriendAndIsPlayedAlone()
    {
        using var game = PlayedGame.InLobby(level: 5);
        Vesker.CurrentGameParameters = Parameters.SendChallenge(StageStore.StageForSocialMatches(5), ["1001"]);
        BaseController.TransitionToScene("Game");
        game.WaitFor("Rufus");
        Assert.False(game.Host.Shows("Cancel"));
        // The model is read only after the search view has gone, when the players are settled; the
        // friend is shown but takes no seat.
        game.Until(() => World.Find<GameController>()!.Find<MatchmakingView>() == null);
        Assert.Single(World.Find<GameController>()!.Model!.Players);
    }
}
