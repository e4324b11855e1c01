/*
 * Decides from the purchase that PurchaseStore.GetSubscription returns whether the player
 * subscribes, and from that what the energy bonus, the longer themed events and the free shuffle
 * are worth. The checks build a new PlayerSubscription over the stored user data.
 * PlayerSubscription calls AdjustThemedEventTimes once it has stored a new expiry or found the old
 * one passed, because the method reads Active again.
 */
namespace Brindlex.Data;

/// <summary>Whether the player subscribes, and what each benefit is worth.</summary>
public static class PlayerSubscriptionHelper
{
    static readonly DateTimeUserData lastFreeShuffle = new(
        "subscription_last_free_premium_shuffle_used",
        DateTime.MinValue
    );

    public static bool Active => Subscription is { Active: true };
    public static bool HasBeenSubscribedEver => Subscription is { HasBeenSubscribed: true };
    /// <summary>
    /// Active is true only when there is a subscription, which is why the second read may assume
    /// one.
    /// </summary>
    public static string LoggingState =>
        !Active ? "none"
        : Subscription!.IsFreeTrial ? "free_trial"
        : "subscription";

    /// <summary>
    /// Goes through all subscription purchases, while Active looks at a single one.
    /// </summary>
    public static List<Purchase> AllSubscribed =>
        PurchaseStore.AllSubscriptions().Filter(purchase => new PlayerSubscription(purchase).Active);

    public static List<Purchase> AllPurchasable =>
        PurchaseStore.AllPurchaseableSubscriptions().Filter(purchase => !new PlayerSubscription(purchase).Active);

    public static Reward? SignOnReward => RewardStore.Get("subscription_incentive");
    public static int BonusChallengeEnergy => Active ? SettingStore.GetInt("subscription.bonus_challenge_energy") : 0;

    public static TimeSpan BonusThemedEventDuration =>
        Active ? SettingStore.GetInt("subscription.themed_event_duration_bonus_minutes").Minutes() : TimeSpan.Zero;

    /// <summary>One for each calendar day of the game's clock.</summary>
    public static bool FreePremiumShuffleAvailable =>
        Active
        && (Tollver.UnlessFurtherAhead(lastFreeShuffle.Get(), 1.Days()) ?? DateTime.MinValue) < SystemTime.LastMidnight;

    static PlayerSubscription? Subscription =>
        PurchaseStore.GetSubscription() is { } purchase ? new PlayerSubscription(purchase) : null;

    public static void MarkFreeShuffleUsed()
    {
        // A shuffle without a subscription is not recorded, so it does not use up the free one of
        // a player who subscribes later that day.
        if (Active)
            lastFreeShuffle.Set(SystemTime.Now);
    }

    public static string GetSubscriptionTermsText() => TranslationStore.GetTranslation("subscription.terms.android");

    public static bool IsSuitableThemedEvent(Event themedEvent) =>
        themedEvent is { IsStageEvent: true, FtueEvent: false }
        && StageStore.Get(themedEvent.TargetReference) is { IsThemedEventStage: true };

    /// <summary>True during the extra minutes that only subscribers have.</summary>
    public static bool ShouldShowSubscriptionFlag(Event themedEvent) =>
        Active
        && IsSuitableThemedEvent(themedEvent)
        && Tollver.TimeUntil(themedEvent.Finish) <= BonusThemedEventDuration;

    /// <summary>Extends themed events in memory while a subscription is active, and reverts them while none is.</summary>
    public static void AdjustThemedEventTimes(bool extend)
    {
        // Extending needs an active subscription and reverting needs none; a call that does not
        // match the state changes nothing.
        if (extend != Active)
            return;
        foreach (var themedEvent in EventStore.All(IsSuitableThemedEvent))
        {
            // Extending an extended event would make the longer end its original one.
            themedEvent.RevertStartAndEndTimes();
            var end = themedEvent.Finish + BonusThemedEventDuration;
            // An event that would be over even with the bonus keeps its own times. With 120 bonus
            // minutes, one that finished an hour ago opens again for an hour, and one that
            // finished three hours ago does not.
            if (extend && end > SystemTime.Now)
                themedEvent.AdjustStartAndEndTimes(themedEvent.Start, end);
        }
    }
}
