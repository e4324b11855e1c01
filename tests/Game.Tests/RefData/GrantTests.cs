/*
 * Checks what reaches the player when rewards are granted by achievements, VIP tiers, event tiers,
 * purchases and the currency pot. Each test has a fresh game, puts the rewards or tiers it needs
 * into the stores, triggers the grant and reads the item count or the level. Some restart the game
 * in between, to show that a grant was saved or that a missed one is made up for.
 */
using Brindlex.Data;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class GrantTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    static long Held(string item) => PlayerItemStore.Get(item)!.Quantity;

    /// <summary>
    /// 3 times 1.5 is 4.5 and gives 4. 2.9 becomes 2 before it is doubled to 4, where cutting only
    /// at the end would give 5. A multiplier of 0 gives nothing but still counts as granted.
    /// </summary>
    [Theory]
    [InlineData(3f, 1.5f, 4)]
    [InlineData(2.9f, 2f, 4)]
    [InlineData(3f, 0f, 0)]
    public void AnItemRewardTruncatesBeforeAndAfterItsMultiplier(float quantity, float multiplier, int expected)
    {
        Assert.True(new Reward("r", Reward.Model.Item, Item.HARD_CURRENCY, quantity).Grant(multiplier));

        game.Restart();
        Assert.Equal(expected, Held(Item.HARD_CURRENCY));
    }

    [Fact]
    public void AnAchievementThatPaysExperienceReachesThePlayer()
    {
        // The amount is just what level 2 asks for, so a new player must arrive there exactly.
        RewardStore.Add(new Reward("lesson", Reward.Model.PlayerData, "xp", LevelDataStore.XpForLevel(2)));

        new Achievement { RawRewardReference = "lesson" }.GrantReward();

        Assert.Equal(2, game.User.Level);
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void AVipTierThatPaysExperienceReachesThePlayer()
    {
        var tier = VipTierBonusStore.GetTier(1)!;
        // The reward takes the reference of the tier's first one, so the tier pays experience in
        // its place.
        RewardStore.Add(
            new Reward(tier.Rewards[0].Reference, Reward.Model.PlayerData, "xp", LevelDataStore.XpForLevel(2))
        );

        new VipPoints().GrantXpAndGiveRewards(tier.CumulativePoints);

        Assert.Equal(2, game.User.Level);
    }

    [Fact]
    public void AVipTierAddedAboveThePlayersPaysAtTheNextStart()
    {
        var tier = VipTierBonusStore.GetTier(1)!;
        var vip = LevelFactory.GetVipTier();
        // The points are set directly, without the grant that would pay the tier, and the progress
        // is marked as having no next level. The restart then has to find the tier that has since
        // come within reach and pay it.
        vip.SetCumulativeXp(tier.CumulativePoints);
        vip.SetProgressPercent(XpCurveUpdater.NoNextLevel);

        game.Restart();

        Assert.Equal(1, vip.GetLevel());
        Assert.All(tier.Rewards, reward => Assert.Equal(reward.Quantity, Held(reward.RewardReference)));
    }

    [Fact]
    public void AnEventTierPaysOnceAndALockedPremiumTierNotAtAll()
    {
        var party = new Event { Reference = "party" };
        EventStore.Add(party);
        RewardStore.Add(new Reward("gems", Reward.Model.Item, Item.HARD_CURRENCY, 5));
        EventRewardStore.AddFromList([Tier("premium", 100, premium: true), Tier("first", 100), Tier("second", 101)]);
        party.GetPlayerParticipation().PointsEarned = 100;

        // The list is walked twice, so each tier gets a second chance to pay. At 100 points the
        // first tier is reached exactly, the second is one point short and the premium one stays
        // locked, which leaves 5 in all.
        foreach (var tier in party.GetRewards().Concat(party.GetRewards()))
            tier.GrantIfClaimable(game.User);

        Assert.Equal(5, Held(Item.HARD_CURRENCY));
        Assert.Equal("second", party.NextReward?.Reference);

        static EventReward Tier(string reference, int points, bool premium = false) =>
            new()
            {
                Reference = reference,
                EventReference = "party",
                PointThreshold = points,
                RewardsReferenceReference = "gems",
                IsPremium = premium,
            };
    }

    [Fact]
    public void AGeneratorPurchaseWithNothingLeftToDrawChargesNothing()
    {
        // The purchase limit would still allow it, but no rewards are set up for the generator to
        // draw from. The charge is refused and all 10 stay with the player.
        RewardGeneratorPurchaseStore.Add(
            new RewardGeneratorPurchase
            {
                Reference = "box",
                Quantity = 1,
                PurchaseLimit = 5,
            }
        );
        RewardStore.Add(new Reward("box", Reward.Model.RewardGeneratorPurchase, "box", 1));
        PlayerItemStore.Grant(Item.HARD_CURRENCY, 10);

        Assert.False(
            new Purchase
            {
                InputItemReference = Item.HARD_CURRENCY,
                Cost = 10,
                RewardReferenceReference = "box",
            }.ChargeFor()
        );
        Assert.Equal(10, Held(Item.HARD_CURRENCY));
    }

    [Fact]
    public void ThePotStartsFullAndFillsAgainByTheSecond()
    {
        Flags.Set(Feature.ContinuousBankClaiming, true);
        // The settings must be in place before the pot is loaded again below.
        SettingStore.Set(CurrencyPotStore.LONG_TIME_TO_FILL, 3600);
        CollectibleTierStore.Set(new CollectibleTier { Reference = "0", CurrencyPotCapacity = 900 });
        CurrencyPotStore.Unload();
        CurrencyPotStore.Load();
        SystemTime.SetServerTime(Repeatable.Now);
        // With the clock frozen, no time passes between the two claims, so the second finds
        // nothing.
        SystemTime.Freeze();

        Assert.Equal(900, CurrencyPotStore.Claim());
        Assert.Equal(0, CurrencyPotStore.Claim());
        // At 900 in 3600 seconds, half the time gives 450. A whole day stops at the capacity of
        // 900 and counts as one full pot.
        SystemTime.Travel(TimeSpan.FromSeconds(1800));
        Assert.Equal((450, 0), (CurrencyPotStore.ClaimablePotAmount, CurrencyPotStore.NumberOfFullPots));
        SystemTime.Travel(TimeSpan.FromDays(1));
        Assert.Equal((900, 1), (CurrencyPotStore.ClaimablePotAmount, CurrencyPotStore.NumberOfFullPots));
        // Looking at the amount claims nothing, so only the first claim was paid.
        Assert.Equal(900, Held(Item.SOFT_CURRENCY));
    }
}
