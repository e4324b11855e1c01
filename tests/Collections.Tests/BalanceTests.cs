/*
 * Simulates two weeks of daily play and checks how much of each collection an average player gets.
 * Mountains is measured by its free reward tiers after the first week, Street by its copies after
 * both, so the two calls of Play must keep their order.
 */
namespace Brindlex.Collections.Tests;

public sealed class BalanceTests
{
    const int MatchesADay = 6;

    [Fact]
    public void AnAveragePlayerWhoPlaysDailyGetsAboutTwoThirdsOfEitherCollection()
    {
        using var game = Season.Start();
        var player = new SimulatedPlayer(.65);
        Play(days: 7);
        var tiers = Season.Mountains.GetRewards().Filter(tier => !tier.IsPremium);
        var points = Season.Mountains.GetPlayerParticipation().PointsEarned;
        Play(days: 7);
        var copies = Season.Street.GetPlayerRewardGenerators().Sum(owned => owned.Quantity);
        var allCopies = RewardGeneratorStore
            .GetByEvent(Season.Street.Reference)
            .Sum(generator => generator.MaxCumulativeGenerators);

        Assert.InRange(tiers.Count(tier => tier.PointThreshold <= points) / (double)tiers.Count, .55, .8);
        Assert.InRange(copies / (double)allCopies, .5, .85);

        void Play(int days)
        {
            // Seven days make 42 matches. Each entry cost is granted beforehand, so running out of
            // coins can't end the run.
            for (var match = 0; match < days * MatchesADay; match++)
            {
                game.User.GrantSoftCurrency(game.User.HighestUnlockedStage.Cost(game.User.Level).Amount);
                player.PlayJourney();
            }
        }
    }
}
