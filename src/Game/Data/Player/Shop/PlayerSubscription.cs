namespace Brindlex.Data;

/// <summary>The player's subscription to one subscription purchase, kept in the user data. It does not renew itself.</summary>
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

    public bool HasBeenSubscribed => !expiry.GetAsString().IsEmpty();
    public bool Active => Status == SubscriptionStatus.Subscribed;
    public bool IsFreeTrial => freeTrial.Get();
    public DateTime? Expiry => HasBeenSubscribed ? StoredDate.Read(expiry.GetAsString()) : null;

    public SubscriptionStatus Status =>
        !HasBeenSubscribed ? SubscriptionStatus.NotSubscribed
        : Expiry > SystemTime.Now ? SubscriptionStatus.Subscribed
        : SubscriptionStatus.Expired;

    static bool HasFrame => PlayerItemStore.Get(FrameReference) is { Quantity: > 0 };

    public static int DaysOfPeriod(bool isFreeTrial) =>
        SettingStore.GetInt(isFreeTrial ? "subscription.free_trial_days" : "subscription.period_days");

    public bool TryRegisterNew(bool isFreeTrial = false)
    {
        if (!purchase.Subscription)
            return false;
        BrindlexLogger.SubscriptionStart(isFreeTrial, StartPeriod(isFreeTrial));
        return true;
    }

    /// <summary>A paid period follows the one that runs, or starts now.</summary>
    public void Refresh() => BrindlexLogger.SubscriptionRenew(false, StartPeriod(isFreeTrial: false));

    /// <summary>Takes back what a subscription that has run out had lent. Tells whether there was anything.</summary>
    public bool WithdrawBenefitsIfEnded()
    {
        // Only by the server's time: a device's clock that runs ahead must not take the member's avatar frame away.
        if (Status != SubscriptionStatus.Expired || !HasFrame || !SystemTime.HasServerTime)
            return false;
        using (var transaction = new Transaction())
        {
            if (PlayerDecorationHelper.GetActiveFrame() == FrameReference)
                PlayerDecorationHelper.Unequip(ItemType.Frame);
            PlayerItemStore.ConsumeAll(FrameReference);
            transaction.Commit();
        }
        PlayerSubscriptionHelper.AdjustThemedEventTimes(extend: false);
        BrindlexLogger.SubscriptionRewardRemove(FrameReference, 1);
        BrindlexLogger.SubscriptionEnd(IsFreeTrial);
        return true;
    }

    DateTime StartPeriod(bool isFreeTrial)
    {
        var end = (Active ? Expiry!.Value : SystemTime.Now).AddDays(DaysOfPeriod(isFreeTrial));
        expiry.Set(end);
        freeTrial.Set(isFreeTrial);
        PlayerSubscriptionHelper.AdjustThemedEventTimes(extend: true);
        if (HasFrame)
            return end;
        PlayerItemStore.Grant(FrameReference, 1);
        BrindlexLogger.SubscriptionRewardReceive(FrameReference, 1);
        return end;
    }
}
