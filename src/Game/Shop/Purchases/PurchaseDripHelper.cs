namespace Brindlex.Shop;

/// <summary>A drip is a purchase of currency that is paid out in portions, one a day.</summary>
public static class PurchaseDripHelper
{
    /// <summary>Starts the drip, in place of any earlier one of that currency.</summary>
    public static void SetActiveDripPurchase(Purchase purchase)
    {
        var reward = purchase.PurchaseReward!;
        var drip = new ActiveDripPurchase(
            reward.RewardReference,
            reward.RawQuantity,
            purchase.DripCount,
            purchase.Reference,
            Tollver.StringFromDate(SystemTime.Now),
            ""
        );
        UserDataStore.Set(string.Format(UserDataStore.ACTIVE_PURCHASE_DRIP, drip.ItemReference), Json.Write(drip));
    }
}
