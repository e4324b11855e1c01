/*
 * Plays journey matches through SimulatedPlayer on a TestGame and holds the player's balances,
 * stage statistics and error reports against what each match recorded. The test framework builds a
 * new instance for each case, so the constructor's coins and the game's state are not shared
 * between cases. The long test takes a Ledger before each match and checks it afterwards, then
 * restarts the game to see that the totals were stored. The others call the charger, the
 * statistics updater and the message makers directly.
 */
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class JourneyMatchTests : IDisposable
{
    readonly TestGame game = new();

    public JourneyMatchTests() => game.User.GrantSoftCurrency(100_000);

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(0.0, 0)]
    [InlineData(0.5, 0)]
    [InlineData(0.8, 2)]
    [InlineData(1.0, 0)]
    public void BalancesChangeByExactlyWhatTheRecordsSay(double rightAnswerRate, int betTier)
    {
        var player = new SimulatedPlayer(rightAnswerRate) { NoAnswerRate = 0.2, PowerUpRate = 0.3 };
        var user = game.User;
        for (var played = 1; played <= 25; played++)
        {
            var ledger = new Ledger(user);
            // Level, stage and count are read before the match, because its experience can raise
            // the level and open another stage.
            var level = user.Level;
            var stage = user.HighestUnlockedStage;
            var matchesOnStage = stage.Stats.GamesPlayed;
            var bet = BetTierFactory.Get(BetScale.StageTypes.JourneyHUS, betTier);

            var match = player.Play(Parameters.Journey(stage, Parameters.LaunchLocations.Carousel, bet));

            var results = match.Results;
            // The first match is free; later ones cost what the stage asked at the level held
            // before playing.
            Assert.Equal(played == 1 ? 0 : stage.Cost(level, bet).Amount, match.Fee.Amount);
            Assert.Equal(results.PlayerRank == 1 && results.Score > 0, results.WinRewardCurrencyAmount > 0);
            ledger.AssertAddsUp(match);
            Assert.Equal(played, user.NumberOfJourneyModeGamesCompleted);
            // The first two matches leave the stage's count unchanged, and counting starts with
            // the third.
            Assert.Equal(matchesOnStage + (played <= 2 ? 0 : 1), stage.Stats.GamesPlayed);
            Assert.Empty(game.Reports);
        }

        var before = (user.SoftCurrency, user.HardCurrency, user.CumulativeXp, Ledger.Copies());
        game.Restart();
        Assert.Equal(before, (game.User.SoftCurrency, game.User.HardCurrency, game.User.CumulativeXp, Ledger.Copies()));
    }

    [Fact]
    public void AFeeThatCouldNotBePaidIsNotReportedAsTaken()
    {
        // One coin is left against a cost of 100, so the charge must return 0 and leave that coin.
        game.User.UseSoftCurrency(game.User.SoftCurrency - 1);

        var taken = new SimpleGameCharger(new GameCost(100, "soft_currency")).Charge(new CurrencySpender(game.User));

        Assert.Equal((0, 1), (taken.Amount, game.User.SoftCurrency));
    }

    [Fact]
    public void AFreeMatchLeavesTheAverageReturnAlone()
    {
        var match = new SimulatedPlayer(1).PlayJourney();
        var stats = match.Mode.Stage.Stats;
        // Set after the match, so that its own end cannot overwrite the figures.
        stats.GamesPlayed = 50;
        stats.AverageRtp = 1.25f;

        new StageStatsUpdater(
            match.Mode.Stage,
            new CurrencySpender(game.User),
            match.Mode.Rewards,
            new GameCost(0, "soft_currency")
        ).EndGame(match.Model);

        Assert.Equal(1.25f, stats.AverageRtp, 4);
    }

    [Fact]
    public void TheHostHasASentenceForEveryMomentOfTheResults()
    {
        // Two makers, two outcomes and seven moments give 28 keys; a failure prints the missing
        // key.
        foreach (var maker in new IResultsMessageMaker[] { new RankfulMessageMaker(), new RanklessMessageMaker() })
        foreach (var (rank, score) in new[] { (1, 200), (2, 0) })
            Assert.All(
                [
                    maker.AfterBrindlexRound(rank, score, true),
                    maker.AfterBrindlexRound(rank, score, false),
                    maker.AfterDoubleBrindlexGoingToFinal(rank, score),
                    maker.BeforeRewardsAfterDoubleBrindlex(rank, score),
                    maker.BeforeRewardsAfterFinalBrindlex(rank, score),
                    maker.VeryEndOfGameAfterDoubleBrindlex(rank, score),
                    maker.VeryEndOfGameAfterFinalBrindlex(rank, score),
                ],
                key => Assert.True(TranslationStore.HasTranslation(key), key)
            );
    }
}
