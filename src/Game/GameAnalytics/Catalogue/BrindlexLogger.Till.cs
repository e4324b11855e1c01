/*
 * Reports purchases made with real money, from request to success or failure, along with the
 * periods of the subscription and a few claims and refills. IapRequest stores a generated id under
 * the store's transaction id, IapEvent puts it into each record of that transaction, and Iap or
 * IapFailure removes it after reporting. WithSpender adds where the purchase began, taken from
 * Held.IapSourceSink, which a purchase button or SetIapSourceSink must have set beforehand.
 */
namespace Brindlex.GameAnalytics;

// Purchases that are priced in dollars, and the membership.
public static partial class BrindlexLogger
{
    public static void SetIapSourceSink(string? source) => Held.IapSourceSink = source;

    public static void IapRequest(IapData data) =>
        Safely(() =>
        {
            // Must come before IapEvent, which looks the id up. A second request for the same
            // transaction replaces the earlier id.
            Held.IapTransactionIds[data.TransactionId] = Guid.NewGuid().ToString();
            WithSpender(IapEvent("iap_request", data), data).Dispatch();
        });

    public static void Iap(IapData data) =>
        Safely(() =>
        {
            var purchase = PurchaseStore.Get(data.PurchaseReference)!;
            // Keeps the id made by IapRequest, so that request and purchase can be joined; one is
            // made here only when no request came first, as may happen with a restored purchase.
            Held.IapTransactionIds.TryAdd(data.TransactionId, Guid.NewGuid().ToString());
            // Leaves out what brings in no money: a price of zero or less, and a subscription that
            // is on trial or close to its expiry. The price reported with the transaction is
            // preferred over the catalogue's.
            if (
                (data.LocalPrice ?? purchase.LocalizedPrice()) <= 0
                || (purchase.Subscription && IsTrialOrAboutToEnd(new(purchase)))
            )
                return;
            WithSpender(IapEvent(data.RestoredPurchase ? "iap_restore" : "iap_purchase", data), data)
                .With(("status", "success"), ("iap_reference", purchase.Reference), ("cash_spent", purchase.DollarCost))
                .Dispatch();
            // Cleared only after dispatch, because WithSpender and IapEvent read both values while
            // building the record. A later purchase with no source of its own then falls back to
            // store.
            Held.IapSourceSink = null;
            Held.IapTransactionIds.Remove(data.TransactionId);
        });

    /// <param name="status">"cancel" or "server_fail".</param>
    public static void IapFailure(IapData data, string status) =>
        Safely(() =>
        {
            // Adds no spender fields and makes no id, so without an earlier request
            // vorn_transaction_id is null. The id is removed after the record has been built from
            // it.
            IapEvent("iap_purchase_fail", data)
                .With(("status", status), ("iap_reference", data.PurchaseReference))
                .Dispatch();
            Held.IapTransactionIds.Remove(data.TransactionId);
        });

    public static void SubscriptionStart(bool freeTrial, DateTime expiry) => SendPeriod(freeTrial, "start", expiry);

    public static void SubscriptionActive(bool freeTrial, DateTime expiry) => SendPeriod(freeTrial, "active", expiry);

    public static void SubscriptionRenew(bool freeTrial, DateTime expiry) => SendPeriod(freeTrial, "renew", expiry);

    /// <summary>
    /// Sends no expiry, unlike the other three changes, and so does not use SendPeriod.
    /// </summary>
    public static void SubscriptionEnd(bool freeTrial) =>
        SendApplication(freeTrial ? "free_trial_end" : "subscription_end");

    public static void ImpulsePurchaseIapAmountClaim(
        Logic? model,
        MailboxMessage message,
        StorePurchaseContext context,
        MatchContextData match
    ) =>
        Safely(() =>
        {
            Dictionary<string, object?> extra = new()
            {
                ["game_id"] = Held.GameId,
                ["location"] = Snake(context),
                ["round_reference"] = GetRoundReferenceForStorePurchase(context, model),
            };
            // Given the dictionary before the claim is sent, so the match's fields go out together
            // with the three set above.
            match.AttachLoggingDataToEventData(extra);
            IapVipBonusPointsClaim(message, MiniStore, extra);
        });

    public static void PurchaseDripClaim(DripClaimResult result) =>
        Safely(() => Credit("drip_claim", result.ItemReference, result.Quantity, result.PurchaseReference).Dispatch());

    /// <summary>
    /// One refill makes two transactions, the energy gained and the item paid. Both use the same
    /// text as type and as counterpart, which ties them together.
    /// </summary>
    public static void ChallengeEnergyRefilled(int energyGained, string costItemReference, int cost)
    {
        const string refill = "challenge_energy_refill";
        Credit(refill, ChallengeEnergyStore.ITEM_REFERENCE, energyGained, refill).Dispatch();
        Debit(refill, costItemReference, cost, refill).Dispatch();
    }

    /// <summary>
    /// Joins the kind of period to the change, for example free_trial_renew or subscription_start.
    /// Each of the six results is a key in the converter's type table.
    /// </summary>
    static void SendPeriod(bool freeTrial, string change, DateTime expiry) =>
        SendApplication(
            $"{(freeTrial ? "free_trial" : "subscription")}_{change}",
            ("receive_type", LoggedTime(expiry))
        );

    /// <summary>
    /// Without an expiry the answer is false. Otherwise a trial is true whatever its date, and a
    /// paid period is true when it ends sooner than the padding from now: with a padding of 24, an
    /// expiry 23 hours ahead is true and one 25 hours ahead is false.
    /// </summary>
    static bool IsTrialOrAboutToEnd(PlayerSubscription subscription) =>
        subscription.Expiry is { } expiry
        && (
            subscription.IsFreeTrial
            || expiry < SystemTime.Now.AddHours(SettingStore.GetInt("subscription.free_trial_hour_expiry_padding"))
        );

    /// <summary>
    /// Builds the fields that request, purchase, restore and failure share. The purchase reference
    /// must be known to PurchaseStore. Only a limited deal gets a name: the chosen offer's
    /// reference if the data has one, otherwise that of the purchase's offer.
    /// </summary>
    static BrindlexLog IapEvent(string type, IapData data)
    {
        var purchase = PurchaseStore.Get(data.PurchaseReference)!;
        var name = purchase.LimitedDeal ? data.OfferChoiceReference ?? purchase.Offer?.Reference : null;
        return Event(
                "application",
                type,
                ("vorn_transaction_id", Held.IapTransactionIds.GetValueOrDefault(data.TransactionId)),
                ("transaction_id", data.TransactionId),
                ("product_name", purchase.Name),
                ("product_id", purchase.Reference),
                ("usd_price", purchase.DollarCost),
                ("local_currency", "USD"),
                ("local_price", data.LocalPrice ?? purchase.LocalizedPrice())
            )
            .WhenSet("name", name);
    }

    /// <summary>
    /// Adds the player's side of the purchase. A user without a spender tier is sent as -1. Rank is
    /// the points earned in the event behind a set offer; if any link from choice to group to event
    /// is missing, it is passed as null.
    /// </summary>
    static BrindlexLog WithSpender(BrindlexLog log, IapData data)
    {
        var setEvent = OfferGroupStore.GetOfferForChoice(data.OfferChoiceReference)?.OfferGroup?.GetSetLto()?.Event();
        return log.With(
                ("game_id", Held.GameId),
                ("source_sink", Held.IapSourceSink ?? "store"),
                ("tier", IAPSegmentHelper.GetSpenderTier(Vesker.User) ?? -1)
            )
            .WhenSet(
                "rank",
                setEvent == null ? null : PlayerEventParticipationStore.Get(setEvent.Reference).PointsEarned
            );
    }
}
