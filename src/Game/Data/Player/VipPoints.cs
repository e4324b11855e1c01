namespace Brindlex.Data;

/// <summary>Adds points to the player's VIP tier, pays the rewards of new tiers, and answers what the tier is worth.</summary>
public sealed class VipPoints
{
    public const string AD_FREE_LEVEL_KEY = "vip.ad_free_level";

    sealed class Latest
    {
        public int Gems { get; set; }
    }

    readonly IntUserData maxVipTierReached = new("max_vip_tier_reached", 0);
    readonly IPlayerLevel vipTier = LevelFactory.GetVipTier();
    readonly VipExpiry vipExpiry;
    readonly IVipLogger? logger;

    public VipPoints(IVipLogger? logger = null)
    {
        this.logger = logger;
        vipExpiry = new VipExpiry(vipTier);
    }

    public static int VipAdFreeLevel => SettingStore.GetInt(AD_FREE_LEVEL_KEY);
    public static bool ShouldBePermanentlyAdFree => Bonus?.InviteOnly == true;
    public static bool ShouldBeAdFree => BonusGrantingLevel >= VipAdFreeLevel || ShouldBePermanentlyAdFree;

    public static bool ShouldBeAdFreeBasedOnBonusGrantingLevelOnly =>
        BonusGrantingLevel >= VipAdFreeLevel && LevelFactory.GetVipTier().GetLevel() < VipAdFreeLevel;

    static int BonusGrantingLevel => LevelFactory.GetVipTier().GetBonusGrantingLevel();
    static VipTierBonus? Bonus => VipTierBonusStore.GetTier(BonusGrantingLevel);

    public float BonusHardCurrencyMultiplier => Bonus?.HardCurrencyMultiplier ?? 0;
    public float BonusXPMultiplier => Bonus?.XpMultiplier ?? 0;
    public float BonusCollectiblesMultiplier => Bonus?.CollectiblesMultiplier ?? 0;
    public int BonusCurrencyPotBuckets => Bonus?.CurrencyPotBuckets ?? 0;

    public int CalculateBonusHardCurrencyFromVip(string? itemReference, long baseAmount) =>
        itemReference == Item.HARD_CURRENCY ? CurrencyBonus(baseAmount) : 0;

    public int CalculateBonusSoftCurrencyFromVip(string? itemReference, long baseAmount) =>
        itemReference == Item.SOFT_CURRENCY ? CurrencyBonus(baseAmount) : 0;

    /// <summary>Gives the rewards of the tiers reached, by tier, without granting them.</summary>
    public Dictionary<int, List<Reward>> GrantXp(long amount)
    {
        var oldTier = vipTier.GetLevel();
        vipTier.GrantXp(amount, new VipTierBonusLevelCurveInfo());
        var newTier = vipTier.GetLevel();
        logger?.LevelUp(oldTier, newTier);
        vipExpiry.TryToStartPeriod();
        return GetRewards(oldTier, newTier);
    }

    /// <summary>Nothing up to the highest tier ever reached; passing it pays the tiers on the way again.</summary>
    public Dictionary<int, List<Reward>> GetRewards(int oldTier, int newTier)
    {
        var rewards = new Dictionary<int, List<Reward>>();
        if (maxVipTierReached.Get() >= newTier)
            return rewards;
        maxVipTierReached.Set(newTier);
        for (var tier = oldTier + 1; tier <= newTier; tier++)
            if (VipTierBonusStore.GetTier(tier) is { } bonus)
                rewards[tier] = bonus.Rewards;
        return rewards;
    }

    /// <summary>What the latest points paid in gems, for the screen that announces a new tier.</summary>
    public static int GemsOfLatestTier => Lifetime.Player.Of<Latest>().Gems;

    public void GrantXpAndGiveRewards(long points)
    {
        using var transaction = new Transaction();
        var rewards = GrantXp(points);
        // The stores pay for tiers that a changed curve has given before they make the run's first user.
        foreach (var reward in rewards.Values.Flatten())
            reward.Grant(1, Vesker.HasUser ? Vesker.User : new User());
        UserDataStore.Set(UserDataStore.AD_FREE_USERDATA_UNLOCKED, UserDataStore.IsAdFreeOrShouldBePermanently());
        transaction.Commit();
        Lifetime.Player.Of<Latest>().Gems = rewards
            .Values.Flatten()
            .Filter(reward => reward.RewardReference == Item.HARD_CURRENCY)
            .Sum(reward => reward.Quantity);
        logger?.ReceiveRewards(rewards);
    }

    public void GrantXpAndGiveRewards(Purchase purchase)
    {
        var points = purchase.TotalVipPoints;
        GrantXpAndGiveRewards(points);
        logger?.ReceivePoints(purchase, points);
    }

    public void ResetMaxVipTierReachedForTest() => maxVipTierReached.Set(0);

    // One multiplier serves both currencies.
    int CurrencyBonus(long baseAmount) =>
        (int)(BonusHardCurrencyMultiplier * baseAmount).RoundTo(SettingStore.GetInt("purchase_round_to_amount"));
}
