/*
 * Picks the purchases that a player sees for an item and works out how much each saves. With
 * segmented purchases on, the list depends on the player's segment, and the savings follow it,
 * because the base pack is looked up in that same list. GetSavings handles ordinary packs and gift
 * boxes itself and sends drips to GetDripSavings. Savings are fractions, and those that can't be
 * computed become 0.
 */
namespace Brindlex.Shop;

/// <summary>Which purchases a player is offered, and what they save.</summary>
public static class PurchaseHelper
{
    /// <summary>The cheapest first.</summary>
    public static List<Purchase> RetrievePurchasesWithItemReference(string itemReference, User user)
    {
        var all = PurchaseStore.GetAllForItem(itemReference);
        if (Feature.Disabled(Feature.SegmentedIAP))
            return all;
        var ofSegment = PurchaseStore
            .GetItemsWithRefs(IAPSegmentHelper.RetrievePurchaseRefsOfSegment(user))
            .Where(purchase => purchase.RewardReference?.RewardReference == itemReference)
            .ToList();
        // Gems come wholly from the segment. Coins keep each ordinary pack and gain at most one
        // drip, the segment's first, which is put at the end whatever its price. Other items
        // ignore the segment.
        return itemReference switch
        {
            Item.HARD_CURRENCY => ofSegment,
            Item.SOFT_CURRENCY =>
            [
                .. all.Where(purchase => !purchase.IsPurchaseDrip),
                .. ofSegment.Where(purchase => purchase.IsPurchaseDrip).Take(1),
            ],
            _ => all,
        };
    }

    /// <summary>How much more it gives for its price than the base purchase of its kind: 0.25 is a quarter more. 0 without a base.</summary>
    public static double GetSavings(Purchase purchase, User user)
    {
        var item = purchase.RewardReference?.RewardReference ?? "";
        // A drip whose item has no helper is compared like an ordinary pack below.
        if (purchase.IsPurchaseDrip && PurchaseDripHelper.GetHelperFor(item) != null)
            return GetDripSavings(purchase, item, user);

        // Gift boxes are compared only with boxes of the same event, other purchases with the
        // packs offered for the same item.
        var kind = purchase.IsRewardGeneratorPurchase
            ? PurchaseStore
                .GetPurchasesWithRewardModel(Reward.Model.RewardGeneratorPurchase)
                .Where(other =>
                    other.RewardGeneratorPurchase?.EventReference == purchase.RewardGeneratorPurchase?.EventReference
                )
            : RetrievePurchasesWithItemReference(item, user);
        // The base is the first purchase in the list paid for in the same way, so the order of the
        // list matters. The base itself saves nothing.
        if (
            kind.FirstOrDefault(other => other.InputItemReference == purchase.InputItemReference)
                is not { } basePurchase
            || basePurchase == purchase
        )
            return 0;
        // If the base gives 100 for 1.00, a unit costs 0.01. A pack of 500 for 4.00 would give 400
        // at that price, and 500 / 400 - 1 = 0.25.
        var pricePerUnit = basePurchase.LocalizedPrice() / basePurchase.HighestRewardQuantity;
        return OrZero(purchase.HighestRewardQuantity / (purchase.LocalizedPrice() / pricePerUnit) - 1);
    }

    /// <summary>Each purchase with the badge at its position.</summary>
    public static OrderedDictionary<Purchase, Purchase.BadgeType> CreatePurchaseBadgeDictionary(
        List<Purchase> purchaseList,
        List<Purchase.BadgeType> purchaseBadgeList
    ) =>
        new(
            purchaseList.Select((purchase, i) => KeyValuePair.Create(purchase, purchaseBadgeList.ElementAtOrDefault(i)))
        );

    public static List<Purchase.BadgeType> RetrieveSegmentBadges(User user) =>
        IAPSegmentHelper.RetrievePurchaseBadgesOfSegment(user);

    public static string GetPurchaseNameFromRef(string reference) =>
        TranslationStore.GetTranslation("purchase." + reference);

    public static bool NoDisplayableShopBadge(Purchase.BadgeType badgeType) =>
        badgeType == Purchase.BadgeType.None || Feature.Disabled(Feature.ShopBadges);

    /// <summary>Coins are compared with what the gems of the base pack buy, whatever the drip's own price.</summary>
    static double GetDripSavings(Purchase drip, string item, User user)
    {
        if (BasePack(Item.HARD_CURRENCY, Purchase.REAL_MONEY) is not { } gems)
            return 0;
        // Compares gems per unit of price: a drip of 600 for 10 gives 60, a base pack of 100 for 2
        // gives 50, so the saving is 60 / 50 - 1 = 0.2.
        if (item == Item.HARD_CURRENCY)
            return OrZero(
                drip.HighestRewardQuantity
                    / drip.LocalizedPrice()
                    / (gems.HighestRewardQuantity / gems.LocalizedPrice())
                    - 1
            );
        if (BasePack(Item.SOFT_CURRENCY, Item.HARD_CURRENCY) is not { } coins)
            return 0;
        // With 1000 coins for 50 gems a coin costs 0.05 gems, a fraction that the cast keeps. A
        // base pack of 100 gems then buys 2000 coins, and a drip of 3000 saves 3000 / 2000 - 1 =
        // 0.5.
        var hardPerSoft = (float)coins.Cost / coins.HighestRewardQuantity;
        return OrZero(drip.HighestRewardQuantity / (gems.HighestRewardQuantity / (double)hardPerSoft) - 1);

        // Drips are left out so that a drip is never measured against itself or another drip.
        Purchase? BasePack(string sold, string paidWith) =>
            RetrievePurchasesWithItemReference(sold, user)
                .Find(pack => pack.InputItemReference == paidWith && !pack.IsPurchaseDrip);
    }

    /// <summary>
    /// A price or quantity of zero makes the division infinite or not a number, which must not
    /// reach the savings label.
    /// </summary>
    static double OrZero(double savings) => double.IsFinite(savings) ? savings : 0;
}
