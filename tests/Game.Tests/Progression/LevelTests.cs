/*
 * Checks how points become levels, how saved points follow a changed curve, and how VIP tiers
 * expire or are restored. Curve loads a set of thresholds and returns the info that GrantXp and
 * XpCurveUpdater work with. The VIP tests keep two values apart: the level reached by points and
 * the level that grants bonuses.
 */
using Brindlex.Data;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class LevelTests : RulesTest
{
    readonly IPlayerLevel level = LevelFactory.GetPlayerLevel();

    /// <summary>
    /// The position gives the level, so with 0, 100, 300 level 2 starts at 100 points. The store
    /// must be filled before the info is created.
    /// </summary>
    static PlayerLevelCurveInfo Curve(params long[] thresholds)
    {
        LevelDataStore.AddFromList(
            thresholds.Select((xp, i) => new LevelData { Reference = $"{i + 1}", CumulativeXp = xp })
        );
        return new PlayerLevelCurveInfo();
    }

    /// <summary>
    /// The share is the way to the next level: 150 gives (150 - 100) / (300 - 100) = .25. A
    /// negative grant leaves 0 points, and points past the last threshold are kept.
    /// </summary>
    [Theory]
    [InlineData(-5, 1, 0, 0)]
    [InlineData(150, 2, 150, .25f)]
    [InlineData(300, 3, 300, 0)]
    [InlineData(5000, 4, 5000, XpCurveUpdater.NoNextLevel)]
    public void PointsRaiseTheLevelAsFarAsTheyReach(long granted, int reached, long points, float share)
    {
        level.GrantXp(granted, Curve(0, 100, 300, 600));
        // Reads the user data again, so the values below must have been saved.
        UserDataStore.Load(force: true);
        Assert.Equal((reached, points, share), (level.GetLevel(), level.GetCumulativeXp(), level.GetProgressPercent()));
    }

    /// <summary>
    /// The player starts level 2 with 200 points. Half of the new level is 200 + .5 * 400 = 400.
    /// From 101 to 301, 200 points are already .495 of the way, and they stay. A full share stops
    /// at 599, one short of level 3, and without a share the points rise to the new threshold of
    /// 250.
    /// </summary>
    [Theory]
    [InlineData(200, 600, .5f, 400)]
    [InlineData(101, 301, .5f, 200)]
    [InlineData(200, 600, 1, 599)]
    [InlineData(250, 600, XpCurveUpdater.NoNextLevel, 250)]
    public void AChangedCurveMovesThePointsAndKeepsTheShare(long second, long third, float share, long points)
    {
        level.GrantXp(200, Curve(0, 100, 300));
        level.SetProgressPercent(share);
        new XpCurveUpdater(Curve(0, second, third), level).UpdateXpIfCurveChanged();
        Assert.Equal((2, points), (level.GetLevel(), level.GetCumulativeXp()));
    }

    [Fact]
    public void AVipTierLastsForThePeriodAfterTheOneThatEarnedIt()
    {
        Flags.Set(Feature.VIPExpiration, true);
        Set((VipExpiry.NUMBER_OF_DAYS_IN_PERIOD, 30));
        var tier = LevelFactory.GetVipTier();
        var expiry = new VipExpiry();
        new VipPoints().GrantXp(VipTierBonusStore.GetTier(2)!.CumulativePoints);
        SystemTime.Travel(TimeSpan.FromDays(31));
        // The 30 days are over, but the period does not end until the server time is known.
        Assert.False(expiry.CheckForEndOfPeriod().PeriodEnded);

        SystemTime.SetServerTime(Repeatable.Now);
        Assert.Equal(new(true, 2, 2), expiry.CheckForEndOfPeriod());
        // The points start again at level 0, while the bonuses of tier 2 last for one more period.
        Assert.Equal((0, 2, false), (tier.GetLevel(), tier.GetBonusGrantingLevel(), expiry.HasPeriodEnded()));

        SystemTime.Travel(TimeSpan.FromDays(31));
        // A second period without points takes the bonuses away too, and no expiry date is left.
        Assert.Equal(new(true, 2, 0), expiry.CheckForEndOfPeriod());
        Assert.Equal((0, null), (tier.GetBonusGrantingLevel(), expiry.ExpirationDate));
    }

    [Fact]
    public void WithoutExpiryTheTierOfTheBonusesComesBackAndTheTopOneKeepsItsPoints()
    {
        Flags.Set(Feature.VIPExpiration, false);
        var tier = new VipLevel();
        // Only the bonus level is set, with no points behind it. The update must lift the points
        // to the threshold of tier 2.
        tier.SetBonusGrantingLevel(2);
        XpCurveUpdater.UpdateVipTierIfCurveChanged();
        Assert.Equal((2, VipTierBonusStore.GetTier(2)!.CumulativePoints), (tier.GetLevel(), tier.GetCumulativeXp()));

        // Far more than the top tier needs. The second update must not cut the surplus back to the
        // threshold.
        tier.GrantXp(1_000_000, new VipTierBonusLevelCurveInfo());
        var points = tier.GetCumulativeXp();
        XpCurveUpdater.UpdateVipTierIfCurveChanged();
        Assert.Equal((VipTierBonusStore.MaxStandardTier, points), (tier.GetLevel(), tier.GetCumulativeXp()));
    }
}
