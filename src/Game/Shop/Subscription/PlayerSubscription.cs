/*
 * Derives the state of a subscription from a stored expiry date and a free trial flag, both under
 * keys that end in the purchase's reference. TryRegisterNew starts the first period through
 * Refresh and then grants the frame, while Refresh alone renews.
 */
namespace Brindlex.Shop;

/// <summary>The player's subscription to one subscription purchase, kept in the user data.</summary>
public sealed class PlayerSubscription(Purchase purchase)
{
    public const string FrameReference = "frame_subscription";

    public enum SubscriptionStatus
    {
        Subscribed,
        Expired,
        NotSubscribed,
    }

    readonly DateTimeUserData expiry = new("subscription_expiry_date_" + purchase.Reference, null);
    readonly BoolUserData freeTrial = new("subscription_free_trial_" + purchase.Reference, false);

    public bool HasBeenSubscribed => expiry.Exists;
    public bool Active => Status == SubscriptionStatus.Subscribed;
    public bool IsFreeTrial => freeTrial.Get();

    /// <summary>
    /// A stored date stays after it has passed, which tells Expired from NotSubscribed. The
    /// comparison is strict, so a date equal to now is already Expired.
    /// </summary>
    public SubscriptionStatus Status =>
        !HasBeenSubscribed ? SubscriptionStatus.NotSubscribed
        : StoredDate.Read(expiry.GetAsString()) > SystemTime.Now ? SubscriptionStatus.Subscribed
        : SubscriptionStatus.Expired;

    /// <summary>Starts the first period and hands over the subscriber's frame.</summary>
    public bool TryRegisterNew()
    {
        if (!purchase.Subscription)
            return false;
        Refresh();
        PlayerItemStore.Grant(FrameReference, 1);
        BrindlexLogger.SubscriptionRewardReceive(FrameReference, 1);
        return true;
    }

    /// <summary>A paid period starts now.</summary>
    public void Refresh()
    {
        // Counted from now, not from the old expiry: a 30 day period begun with 10 days left ends
        // in 30 days, not 40.
        expiry.Set(SystemTime.Now.AddDays(SettingStore.GetInt("subscription.period_days")));
        freeTrial.Set(false);
        PlayerSubscriptionHelper.AdjustThemedEventTimes(extend: true);
    }
}
