/*
 * Checks the amounts paid for a match, away from any played clue: the payout curve, boosts,
 * collectible rewards, bet tiers and the seeded generator. The tests share a plain stage with a
 * multiplier of 1 and 5 experience, so that expected numbers can be worked out by hand. Settings
 * are written before the amounts are asked for, since they choose the curve.
 */
using Brindlex.Match;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class RewardTests : IDisposable
{
    readonly TestGame game = new();
    readonly Stage stage = new()
    {
        Reference = "plain",
        RewardMultiplier = 1,
        RewardCurrencyType = "soft_currency",
        XpReward = 5,
    };

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, 1, 4100, 4100)]
    [InlineData(false, 2, 4100, 0)]
    [InlineData(true, 1, 5000, 5850)]
    [InlineData(true, 1, 10000, 10000)]
    [InlineData(true, 1, 30000, 15000)]
    [InlineData(true, 1, -20000, 0)]
    public void TheJourneyPaysTheWinnerAlongItsCurve(bool logarithmic, int rank, int score, long pay)
    {
        // Off, the winner is paid the score itself. On, 5000 points match 10000 × log2(1.5), about
        // 5850, while 30000 points bring 15000. Second place and negative scores get nothing.
        SettingStore.Set("ab_test.zd_payout_curve_logarithm", logarithmic ? 1 : 0);
        SettingStore.Set("zd_payout_log_score_base", 10000);
        SettingStore.Set("zd_payout_log_constant", 5000);
        SettingStore.Set("zd_payout_curve_log_base_less", 2);
        SettingStore.Set("zd_payout_curve_log_max_greater", 1);

        Assert.Equal(pay, new JourneyRewardAmounts(stage, null).SoftCurrencyQuantity(rank, score));
    }

    [Fact]
    public void CurrencyBoostsCompoundAndExperienceBoostsDoNot()
    {
        SettingStore.Set("ab_test.zd_payout_curve_logarithm", 0);
        var boosts = new BoostRetriever([
            new Boost(RewardSource.VIPBonus, 0.5f),
            new Boost(RewardSource.ClubBoosts, 0.5f),
        ]);
        var rewards = new Rewards(game.User, stage, new JourneyRewardAmounts(stage, null), boosts);

        rewards.GrantRewardsOnGameEnd(1, 1000);

        // 1000 × 1.5 × 1.5 = 2250, of which the club's half of 1500 is 750.
        Assert.Equal((2250, 750), (game.User.SoftCurrency, rewards.TotalSoftCurrencyGrantedFromClubBoosts));
        // Each boost takes half of the base 5 and is cut to 2 separately, giving 9.
        Assert.Equal(5 + 2 + 2, game.User.CumulativeXp);
    }

    [Fact]
    public void ASubjectThatIsNoCollectibleEarnsNothing()
    {
        var table = new CollectibleRewardsTable();
        // Not a known subject, so its 2 are left out and the total is 3, not 5.
        table.Add(new CollectibleReward("knitting", 1, 2, RewardSource.AnsweredQuestion));
        table.Add(new CollectibleReward(CollectibleStore.AllKeys()[0], 1, 3, RewardSource.AnsweredQuestion));

        Assert.Equal(3, table.GetTotalQuantity());
    }

    [Fact]
    public void ABetTierThatTheCatalogueLacksPlaysAsTheBaseStake()
    {
        // An unknown tier must give a usable bet with a multiplier of 1 and leave a report.
        var bet = BetTierFactory.Get(BetScale.StageTypes.JourneyHUS, 99);

        Assert.Equal((true, 1f), (bet.HasBaseMultipliers, bet.CostMultiplier));
        Assert.NotEmpty(game.Reports);
    }

    [Fact]
    public void TheClubBoardGeneratorKeepsItsSequence()
    {
        var generator = new BoardGenerator(42);

        // Pins the numbers for one seed, so a change to the generator's arithmetic or order of
        // draws shows here.
        Assert.Equal([668, 140, 125, 522, 168], Enumerable.Range(0, 5).Select(_ => generator.Next(1000)));
    }

    /// <summary>
    /// The fraction is what is added on top: 0.5 means half as much again. Sources other than coins
    /// and experience get nothing.
    /// </summary>
    sealed class Boost(RewardSource source, float fraction) : IRewardBoost
    {
        public RewardSource Source => source;
        public float XpMultiplier => fraction;
        public float SoftCurrencyMultiplier => fraction;
        public float RewardGeneratorMultiplier => 0;
        public float EventPointsMultiplier => 0;
        public float ClubActivityPointsMultiplier => 0;

        public float CollectibleMultiplier(string subject) => 0;
    }
}
