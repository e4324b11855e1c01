/*
 * Covers what the player has paid and when to offer a subscription. Amounts and counters are read
 * from the user data at each call, and their setters write straight back. The constructor of User
 * runs CheckAdFree, which settles the ad-free flag from past spending and the rule in
 * UserDataStore.
 */
namespace Brindlex.Data;

public sealed partial class User
{
    /// <summary>
    /// Reads as DateTime.MinValue until a payment is stored.
    /// </summary>
    readonly BackwardsCompatibleDateTimeUserData lastPaymentDate = new("last_payment_date", DateTime.MinValue);

    public int TotalAmountSpent
    {
        get => UserDataStore.GetInt(UserDataStore.TOTAL_AMOUNT_SPENT, 0);
        set => UserDataStore.Set(UserDataStore.TOTAL_AMOUNT_SPENT, value);
    }

    public int TotalPurchaseCount
    {
        get => UserDataStore.GetInt(UserDataStore.TOTAL_PURCHASE_COUNT, 0);
        set => UserDataStore.Set(UserDataStore.TOTAL_PURCHASE_COUNT, value);
    }

    /// <summary>A moving average of what the player's purchases cost.</summary>
    public float UserValue => UserDataStore.GetFloat(UserDataStore.USER_VALUE, 0);
    public int LifetimeHighestPurchaseKey => UserDataStore.GetInt(UserDataStore.LIFETIME_HIGHEST_PURCHASE, 0);
    public bool HasSpent => TotalAmountSpent > 0;
    /// <summary>
    /// The divisor is at least 1, so no purchases cannot cause a division by zero. A total of 30
    /// over 4 purchases gives 7.5; the cast keeps the fraction.
    /// </summary>
    public float AverageAmountSpent => (float)TotalAmountSpent / Math.Max(1, TotalPurchaseCount);
    public bool PermanentlyAdFree => UserDataStore.GetBool(UserDataStore.AD_FREE_USERDATA_UNLOCKED, false);

    public DateTime LastPaymentDate => lastPaymentDate.Get();

    public void SetLastPaymentDate(DateTime date) => lastPaymentDate.Set(date);

    public int SubscriptionPromotionViewCount
    {
        get => UserDataStore.GetInt("subscription_promo_counter", 0);
        set => UserDataStore.Set("subscription_promo_counter", value);
    }

    public int SubscriptionPromotionSessionCount
    {
        get => UserDataStore.GetInt("subscription_promo_session_counter", 0);
        set => UserDataStore.Set("subscription_promo_session_counter", value);
    }

    /// <summary>Since the lobby last offered a subscription.</summary>
    public static int SubscriptionLobbyModalSessionCount
    {
        get => UserDataStore.GetInt("subscription_lobby_modal_session_counter", 0);
        set => UserDataStore.Set("subscription_lobby_modal_session_counter", value);
    }

    /// <summary>
    /// Needs something to sell, a high enough level, enough sessions since the last offer and a
    /// player who never subscribed.
    /// </summary>
    public bool ShouldShowLobbySubscriptionModal =>
        PurchaseStore.AllPurchaseableSubscriptions().Count > 0
        && Level >= SettingStore.GetInt("subscription.min_level")
        && SubscriptionLobbyModalSessionCount >= SettingStore.GetInt("subscription.modal_session_interval")
        && !PlayerSubscriptionHelper.HasBeenSubscribedEver;

    /// <summary>
    /// Unlike the lobby offer this has no level check, but both the session counter and the view
    /// counter must reach their settings.
    /// </summary>
    public bool ShouldShowGameSubscriptionModal =>
        PurchaseStore.AllPurchaseableSubscriptions().Count > 0
        && !PlayerSubscriptionHelper.HasBeenSubscribedEver
        && SubscriptionPromotionSessionCount >= SettingStore.GetInt("subscription.promotion_session_interval")
        && SubscriptionPromotionViewCount >= SettingStore.GetInt("subscription.promotion.game_interval");

    void CheckAdFree()
    {
        // Must come before the write below, which creates the key. A player without the flag
        // starts from whether they have spent anything.
        if (!UserDataStore.Exists(UserDataStore.AD_FREE_USERDATA_UNLOCKED))
            UserDataStore.Set(UserDataStore.AD_FREE_USERDATA_UNLOCKED, HasSpent);
        // Runs at each start, so the flag follows the store's rule even when it already existed.
        UserDataStore.Set(UserDataStore.AD_FREE_USERDATA_UNLOCKED, UserDataStore.IsAdFreeOrShouldBePermanently());
    }
}
