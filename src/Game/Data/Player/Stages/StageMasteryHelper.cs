namespace Brindlex.Data;

/// <summary>
/// The stars of a stage. They are earned either by right answers on it (clue mastery) or by collecting its pieces (item mastery);
/// a star earned under one rule is kept under the other.
/// </summary>
public static class StageMasteryHelper
{
    /// <summary>What a match gave of one item: pieces, and pieces no longer needed that became experience.</summary>
    public record struct RewardedMasteryItemInfo(int XpPerItem)
    {
        public int Granted { get; set; }
        public int RewardedAsXp { get; set; }
        public readonly int TotalRewarded => Granted + RewardedAsXp;
    }

    public readonly record struct TotalStarInfo(int Earned, int Max);

    sealed class State
    {
        public TotalStarInfo? TotalStarInfo { get; set; }
    }

    static State Held => Lifetime.Player.Of<State>();

    public static float PercentagePotBonus => SettingStore.GetFloat("stage_mastery.currency_pot_bonus_per_star");

    static bool ByItems => Feature.Enabled(Feature.StageMasteryV3);

    /// <summary>Also tops up the record of the rule in force when it lags behind the tier.</summary>
    public static int GetTier(Stage stage)
    {
        var stats = stage.Stats;
        if (!stats.MigratedMasteryTier)
            StageMasteryTierMigrater.CreateMigrater(stage.Reference).Migrate();

        var clueTier = stats.MasteryTierCompleted;
        var itemTier = MasteryItemStore.GetMasteryTier(stage.Reference);
        var tier = Math.Max(Math.Max(clueTier, itemTier), stats.MasteryTier);
        if (ByItems)
        {
            if (itemTier < tier)
                GrantEnoughItemsForTier(stage.Reference, tier);
        }
        else if (clueTier < tier)
            GrantEnoughCorrectCluesForTier(stage, stats, tier);
        return tier;
    }

    public static void GrantEnoughItemsForTier(string stageReference, int tier) =>
        TopUp(MasteryItemStore.GetMasteryItems(stageReference), tier);

    public static void GrantEnoughCorrectCluesForTier(Stage stage, StageStats stats, int tier)
    {
        tier = Math.Min(tier, stage.MasteryTiers.Length);
        if (tier < 1)
            return;
        var missing = stage.MasteryTiers[tier - 1] - stats.CorrectlyAnsweredClues;
        if (missing > 0)
            stats.UpdateCorrectlyAnsweredClues(missing);
    }

    /// <param name="tier">The stage's tier before the match.</param>
    public static Dictionary<MasteryItem, RewardedMasteryItemInfo> GrantMasteryItems(
        int count,
        Stage stage,
        int tier,
        User user
    )
    {
        ClearCache();
        var rewarded = new Dictionary<MasteryItem, RewardedMasteryItemInfo>();
        if (MasteryItemStore.GetMasteryItems(stage.Reference).Exists(item => tier >= item.Requirements.Length))
            return rewarded;

        var weights = MasteryItemStore.GetWeightedValidRewardItems(stage.Reference, tier);
        var xp = XpPerExcessItem(user, stage);
        for (var i = 0; i < count && Tollver.ChooseByWeight(weights) is { } item; i++)
        {
            var info = rewarded.GetValueOrDefault(item, new RewardedMasteryItemInfo(xp));
            if (item.Quantity < item.TotalRequirementForTier(tier + 1))
            {
                item.Grant(1);
                info.Granted++;
            }
            else
            {
                user.GrantXp(xp);
                info.RewardedAsXp++;
            }
            rewarded[item] = info;
        }
        return rewarded;
    }

    public static int XpPerExcessItem(User user, Stage stage)
    {
        var xp = SettingStore.GetFloat("stage_mastery.base_xp_per_excess_item") * stage.XpReward;
        return xp is >= 1 and < int.MaxValue ? (int)xp : 1;
    }

    public static int GetItemCount(Dictionary<MasteryItem, RewardedMasteryItemInfo> rewardedItems) =>
        rewardedItems.Values.Map(info => info.TotalRewarded).Sum();

    /// <summary>Right answers or pieces still missing. Surplus pieces of one item offset missing ones of another.</summary>
    public static int AmountRequiredForNextTier(Stage stage)
    {
        var tier = stage.MasteryTier;
        if (ByItems)
            return MasteryItemStore.GetMasteryItems(stage.Reference).Map(item => item.RequiredForTier(tier + 1)).Sum();
        return stage.IsMastered ? 0 : stage.MasteryTiers[tier] - stage.Stats.CorrectlyAnsweredClues;
    }

    public static TotalStarInfo GetTotalStars()
    {
        if (Held.TotalStarInfo is { } known)
            return known;
        var stages = StageStore.All(stage => stage.IsEligibleForStageMastery);
        var stars = new TotalStarInfo(stages.Map(GetTier).Sum(), stages.Map(stage => stage.MasteryTiers.Length).Sum());
        Held.TotalStarInfo = stars;
        return stars;
    }

    public static void ClearCache() => Held.TotalStarInfo = null;

    public static bool BankBonusIsEnabled() => ByItems && Feature.Disabled(Feature.StageMasteryV4);

    /// <summary>The fraction that the stars add to the bank's capacity.</summary>
    public static float GetMasteryCurrencyPotBonus() =>
        BankBonusIsEnabled() ? PercentagePotBonus * GetTotalStars().Earned : 0;

    public static string GetMasteryCurrencyPotBonusDescription() =>
        TextFormatter.BonusPercent(PercentagePotBonus, true);

    internal static void TopUp(List<MasteryItem> items, int tier)
    {
        foreach (var item in items)
            if (item.RequiredForTier(tier) is > 0 and var missing)
                item.Grant(missing);
    }
}
