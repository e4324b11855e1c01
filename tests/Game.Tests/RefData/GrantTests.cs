using Brindlex.App;
using Brindlex.Data;
using Brindlex.RefData;

namespace Brindlex.Game.Tests.RefData;

public sealed class GrantTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    static long Held(string item) => PlayerItemStore.Get(item)!.Quantity;

    [Theory]
    [InlineData(3f, 1.5f, 4)]
    [InlineData(2.9f, 2f, 4)]
    [InlineData(3f, 0f, 0)]
    public void An_item_reward_truncates_before_and_after_its_multiplier(float quantity, float multiplier, int expected)
    {
        Assert.True(new Reward("r", Reward.Model.Item, Item.HARD_CURRENCY, quantity).Grant(multiplier));

        game.Restart();
        Assert.Equal(expected, Held(Item.HARD_CURRENCY));
    }

    [Fact]
    public void An_achievement_that_pays_experience_reaches_the_player()
    {
        RewardStore.Add(new Reward("lesson", Reward.Model.PlayerData, "xp", LevelDataStore.XpForLevel(2)));

        new Achievement { RawRewardReference = "lesson" }.GrantReward();

        Assert.Equal(2, game.User.Level);
        Assert.Empty(game.Reports);
    }

    [Fact]
    public void A_vip_tier_that_pays_experience_reaches_the_player()
    {
        var tier = VipTierBonusStore.GetTier(1)!;
        RewardStore.Add(new Reward(tier.Rewards[0].Reference, Reward.Model.PlayerData, "xp", LevelDataStore.XpForLevel(2)));

        new VipPoints().GrantXpAndGiveRewards(tier.CumulativePoints);

        Assert.Equal(2, game.User.Level);
    }

    [Fact]
    public void An_event_tier_pays_once_and_a_locked_premium_tier_not_at_all()
    {
        var party = new Event { Reference = "party" };
        EventStore.Add(party);
        RewardStore.Add(new Reward("gems", Reward.Model.Item, Item.HARD_CURRENCY, 5));
        EventRewardStore.AddFromList([Tier("premium", 100, premium: true), Tier("first", 100), Tier("second", 101)]);
        party.GetPlayerParticipation().PointsEarned = 100;

        foreach (var tier in party.GetRewards().Concat(party.GetRewards())) tier.GrantIfClaimable(game.User);

        Assert.Equal(5, Held(Item.HARD_CURRENCY));
        Assert.Equal("second", party.NextReward?.Reference);

        static EventReward Tier(string reference, int points, bool premium = false) => new()
        {
            Reference = reference, EventReference = "party", PointThreshold = points, RewardsReferenceReference = "gems", IsPremium = premium,
        };
    }

    [Fact]
    public void A_generator_purchase_with_nothing_left_to_draw_charges_nothing()
    {
        RewardGeneratorPurchaseStore.Add(new RewardGeneratorPurchase { Reference = "box", Quantity = 1, PurchaseLimit = 5 });
        RewardStore.Add(new Reward("box", Reward.Model.RewardGeneratorPurchase, "box", 1));
        PlayerItemStore.Grant(Item.HARD_CURRENCY, 10);

        Assert.False(new Purchase { InputItemReference = Item.HARD_CURRENCY, Cost = 10, RewardReferenceReference = "box" }.ChargeFor());
        Assert.Equal(10, Held(Item.HARD_CURRENCY));
    }

    [Fact]
    public void The_pot_starts_full_and_fills_again_by_the_second()
    {
        SettingStore.Set(Feature.Prefix + Feature.ContinuousBankClaiming, 1);
        SettingStore.Set(CurrencyPotStore.LONG_TIME_TO_FILL, 3600);
        CollectibleTierStore.Set(new CollectibleTier { Reference = "0", CurrencyPotCapacity = 900 });
        CurrencyPotStore.Unload();
        CurrencyPotStore.Load();
        SystemTime.SetServerTime(Repeatable.Now);
        SystemTime.Freeze();

        Assert.Equal(900, CurrencyPotStore.Claim());
        Assert.Equal(0, CurrencyPotStore.Claim());
        SystemTime.Travel(TimeSpan.FromSeconds(1800));
        Assert.Equal((450, 0), (CurrencyPotStore.ClaimablePotAmount, CurrencyPotStore.NumberOfFullPots));
        SystemTime.Travel(TimeSpan.FromDays(1));
        Assert.Equal((900, 1), (CurrencyPotStore.ClaimablePotAmount, CurrencyPotStore.NumberOfFullPots));
        Assert.Equal(900, Held(Item.SOFT_CURRENCY));
    }
}
