/*
 * Tracks how often a power-up was used in a match and prices the next use. Uses is one counter for
 * all contexts, so a use on a regular clue also raises the price on a daily double. Apart from
 * that, a player may have a free purchase per context, recorded as an achievement that outlasts
 * this object. Read the cost before calling Use, which changes both.
 */
namespace Brindlex.Match;

/// <summary>A power-up in one match. It is free once on a regular clue; each use bought after that raises its price.</summary>
public sealed class GamePowerUp(PowerUp powerUp)
{
    public enum UsageContext
    {
        Regular = 0,
        DailyDouble = 1,
        FinalBrindlex = 2,
    }

    public PowerUp PowerUp => powerUp;
    public int Uses { get; set; }
    public bool Used => Uses > 0;

    public int NumberOfFreeNonImpulseUsages(UsageContext context) => context == UsageContext.Regular ? 1 : 0;

    public int BaseCost(UsageContext context) =>
        context == UsageContext.Regular ? powerUp.ImpulseCost : powerUp.PowerupDDAndFZCost;

    /// <summary>
    /// The free use is taken off the count, so the first paid use on a regular clue costs the base
    /// price. Other contexts have none to take off.
    /// </summary>
    public int Cost(UsageContext context) =>
        FreeUsageAllowed(context) ? 0 : CostForUses(Uses - NumberOfFreeNonImpulseUsages(context), BaseCost(context));

    /// <summary>
    /// For 2 uses, a base of 10 and a multiplier of 5, the linear price is 20 and the doubling one
    /// 40.
    /// </summary>
    public int CostForUses(int uses, int baseCost) =>
        Feature.Enabled(Feature.LinearPowerupCost)
            ? (powerUp.LinearMultiplier * uses + baseCost).RoundToNearestInt()
            : (int)(baseCost * Math.Pow(2, uses));

    public bool FreeUsageAllowed(UsageContext context) => HasOwnUseLeft(context) || FreeImpulseAvailable(context);

    public bool IsFreeImpulsePurchase(UsageContext context) => Cost(context) == 0 && !HasOwnUseLeft(context);

    /// <summary>
    /// The price for 0 uses, whatever the count is now.
    /// </summary>
    public int OldCostForFreeImpulsePurchase(UsageContext context) => CostForUses(0, BaseCost(context));

    public bool CanAfford(UsageContext context, User user) => user.CanAffordHardCurrency(Cost(context));

    /// <summary>Completed by the one purchase in that context that a player ever gets free.</summary>
    public string GetAchievementReference(UsageContext context) =>
        context switch
        {
            UsageContext.DailyDouble => AchievementType.FreeDailyDoubleImpulsePowerupUsed,
            UsageContext.FinalBrindlex => AchievementType.FreeFinalBrindlexImpulsePowerupUsed,
            _ => AchievementType.FreeRegularImpulsePowerupUsed,
        };

    public bool MarkFreeFirstImpulseUsed(UsageContext context)
    {
        // The match's own free use goes first, so the one-time offer is kept for a use that would
        // otherwise cost something.
        if (HasOwnUseLeft(context) || !FreeImpulseAvailable(context))
            return false;
        PlayerAchievementStore.Add(GetAchievementReference(context), true);
        return true;
    }

    public void Use(UsageContext context)
    {
        // A use covered by the one-time offer is not counted and so does not raise the next price.
        if (!MarkFreeFirstImpulseUsed(context))
            Uses++;
    }

    bool HasOwnUseLeft(UsageContext context) => Uses < NumberOfFreeNonImpulseUsages(context);

    /// <summary>
    /// A missing achievement fails the pattern, so the offer then counts as unavailable.
    /// </summary>
    bool FreeImpulseAvailable(UsageContext context) =>
        Feature.Enabled(FeatureOf(context))
        && PlayerAchievementStore.Get(GetAchievementReference(context)) is { Completed: false };

    static string FeatureOf(UsageContext context) =>
        context switch
        {
            UsageContext.DailyDouble => Feature.FreeDailyDoubleImpulsePowerUp,
            UsageContext.FinalBrindlex => Feature.FreeFinalBrindlexImpulsePowerUp,
            _ => Feature.FreeRegularImpulsePowerUp,
        };
}
