/*
 * Serves the visible purchases by item, price, reward model or kind, and scales soft currency by a
 * bonus that depends on a collectible tier. Load fills the level table behind that bonus and loads
 * the stores behind the reward lookups, so it has to run before the queries. Lists of regular
 * purchases go through RegularByCost, which drops limited deals and subscriptions and sorts the
 * rest by price. The two static subscription flags, which Load resets, decide whether
 * subscriptions are offered for sale.
 */
namespace Brindlex.RefData;

/// <summary>The visible purchases, and the bonus on soft currency that grows with the player's collection.</summary>
public abstract class PurchaseStore : ReferenceStore<Purchase>
{
    static List<float> currencyConversionLevels = [];

    public static bool SubscriptionsOniOS { get; set; }
    public static bool SubscriptionsCompatible { get; set; }
    public static float CurrencyConversionBonus => ConversionBonusAt(PlayerCollectibleStore.HighestCompleteTier);

    /// <summary>Needs the database: it loads the player's collectibles.</summary>
    public static new void Load(bool force = false)
    {
        if (Loaded && !force)
            return;
        ReferenceDataStore.Load();
        PlayerCollectibleStore.Load(force);
        CollectibleTierStore.Load(force);
        RewardStore.Load(force);
        // The position in this list is the tier number that ConversionBonusAt looks up, so the
        // order of the levels matters.
        currencyConversionLevels = CollectibleTierStore.AllByLevel().Map(tier => tier.SoftCurrencyConversionBonus);
        ReferenceStore<Purchase>.Load(force);
        AddFromList(All(purchase => purchase.Visible));
        SubscriptionsCompatible = true;
        SubscriptionsOniOS = false;
    }

    public static HashSet<string> AllItemReferences() =>
        [.. All(purchase => purchase.IsRegular).Map(ItemOf).RemoveNull()];

    public static List<Purchase> GetAllForItem(string itemReference) =>
        RegularByCost(All(purchase => ItemOf(purchase) == itemReference));

    public static List<Purchase> GetItemsWithRefs(IEnumerable<string> purchaseRefs) =>
        RegularByCost(AllByReference(purchaseRefs));

    public static List<Purchase> GetPurchasesWithRewardModel(Reward.Model rewardModel) =>
        All(purchase => purchase.RewardReference?.RewardModel == rewardModel);

    /// <summary>
    /// The cost is in cents, since only real-money purchases match: 499 finds a pack priced 4.99.
    /// </summary>
    public static Purchase? GetIAPWithCost(int cost) =>
        Find(purchase => purchase.Cost == cost && purchase.InAppPurchase && !purchase.LimitedDeal);

    public static List<Purchase> AllDrips() => All(purchase => purchase.IsRegular && purchase.IsPurchaseDrip);

    public static List<Purchase> AllSubscriptions() => All(purchase => purchase.Subscription);

    public static Purchase? GetSubscription() => Find(purchase => purchase.Subscription);

    public static List<Purchase> AllPurchaseableSubscriptions() =>
        SubscriptionsCompatible && (!SubscriptionsOniOS || Feature.Enabled(Feature.SubscriptionsiOS))
            ? AllSubscriptions()
            : [];

    /// <summary>
    /// A bonus of 0.25 turns 100 into 125.
    /// </summary>
    public static float ApplyCurrencyConversionBonus(float value) => (CurrencyConversionBonus + 1) * value;

    public static float ApplyCurrencyConversionBonus(float value, int tier) => (ConversionBonusAt(tier) + 1) * value;

    /// <summary>
    /// The tier is a direct index, so one outside the list throws, as does a call before Load has
    /// filled it.
    /// </summary>
    static float ConversionBonusAt(int tier) => currencyConversionLevels[tier];

    static string? ItemOf(Purchase purchase) => purchase.RewardReference?.RewardReference;

    /// <summary>
    /// Filters and sorts the given list itself and returns the same instance, so pass only a list
    /// that may be changed.
    /// </summary>
    static List<Purchase> RegularByCost(List<Purchase> purchases)
    {
        purchases.RemoveAll(purchase => !purchase.IsRegular);
        purchases.Sort();
        return purchases;
    }
}
