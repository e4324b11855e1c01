/*
 * Decides whether a player may buy something now, and on what terms. Find takes the purchase from
 * the catalogue and then goes one of three ways: a limited deal needs a running offer that holds
 * it, a plain pack is sold as it stands, and a subscription must not be running already and is
 * free the first time. The resulting Sale carries the price, and Items lists the pack's goods for
 * delivery.
 */
using System.Globalization;

namespace Brindlex.Server;

/// <summary>What the server's own catalogue says about something that a player asks for at the till.</summary>
sealed record Sale(Sale.PurchaseRecord Purchase, Sale.ChoiceRecord? Choice, bool FreeTrial)
{
    public sealed record PurchaseRecord(
        string Reference,
        string InputItemReference = "",
        long Cost = 0,
        string? RewardReference = null,
        bool Visible = false,
        bool LimitedDeal = false,
        bool Subscription = false
    );

    /// <param name="OfferName">The key of its offer's name.</param>
    public sealed record ChoiceRecord(
        string Reference,
        string Purchase,
        string? ClubMembersReward = null,
        string OfferName = ""
    );

    sealed record OfferRecord(string Reference, List<ChoiceRecord> OfferChoices);

    sealed record OfferGroupRecord(string Reference, List<OfferRecord> Offers, string? Translation = null);

    sealed record RewardRecord(string Reference, string RewardReference = "", double RewardQuantity = 0);

    public long Price => FreeTrial ? 0 : Purchase.Cost;

    /// <summary>None for what is not priced in dollars, or is not on offer to this player now.</summary>
    public static Sale? Find(Db db, long account, string purchaseReference, string? choiceReference)
    {
        if (
            Records<PurchaseRecord>(db, "purchase").FirstOrDefault(sold => sold.Reference == purchaseReference)
            is not { Visible: true, InputItemReference: "real_money" } purchase
        )
            return null;
        // Without a choice reference the first held choice for this purchase is taken; with one,
        // only that choice will do, and only while its offer runs.
        if (purchase.LimitedDeal)
            return
                HeldChoices(db, account)
                    .FirstOrDefault(held =>
                        held.Purchase == purchaseReference && (choiceReference ?? held.Reference) == held.Reference
                    )
                    is { } choice
                ? new(purchase, choice, FreeTrial: false)
                : null;
        if (choiceReference != null)
            return null;
        if (!purchase.Subscription)
            return new(purchase, null, FreeTrial: false);

        // The expiry date comes from the player's own data; none, or one already past, lets the
        // sale go on.
        if (IsAhead(db, new PlayerCopy(db, account).Value("subscription_expiry_date_" + purchaseReference)))
            return null;
        // Trials leave an order too, at price 0, so the first order is free and the second costs
        // the full Cost.
        var hadOne =
            db.Number("SELECT 1 FROM till_orders WHERE account = $1 AND purchase = $2", account, purchaseReference)
            != null;
        return new(purchase, null, FreeTrial: !hadOne);
    }

    /// <summary>The goods of a pack. Those of an offer the game reads from the choice.</summary>
    public List<object> Items(Db db) =>
        [
            .. Records<RewardRecord>(db, "reward")
                .Where(reward => reward.Reference == Purchase.RewardReference)
                .Select(reward => new { reference = reward.RewardReference, quantity = (long)reward.RewardQuantity }),
        ];

    /// <summary>
    /// Standing content comes before that of the showings now on, so FirstOrDefault in Find prefers
    /// it when both have the same reference.
    /// </summary>
    static IEnumerable<T> Records<T>(Db db, string type) =>
        db.Content.Records<T>(type).Concat(db.Programme.At(db.Now).SelectMany(showing => showing.Records<T>(type)));

    // The game starts its offers itself, so only its uploaded data tells which are running.
    static IEnumerable<ChoiceRecord> HeldChoices(Db db, long account)
    {
        // Appending '' turns a JSON number into text and coalesce covers a missing field, so
        // GetString gets a string for both columns.
        var running = db.Rows(
                row => (Offer: row.GetString(0), ExpiresAt: row.GetString(1)),
                "SELECT coalesce(json ->> 'offer', '') || '', coalesce(json ->> 'expires_at', '') || '' FROM player_rows WHERE account = $1 AND list = 'player_offers'",
                account
            )
            .Where(held => IsAhead(db, held.ExpiresAt))
            .Select(held => held.Offer)
            .ToHashSet();
        return Records<OfferGroupRecord>(db, "offer_group")
            .Where(group => !SetOffers.IsOutOfTurn(db, account, group.Reference))
            .SelectMany(group =>
                group
                    .Offers.Where(offer => running.Contains(offer.Reference))
                    .SelectMany(offer => offer.OfferChoices)
                    .Select(choice => choice with { OfferName = group.Translation ?? "clubs.chat_default_lto_name" })
            );
    }

    /// <summary>
    /// Null or unreadable text counts as past, a time without a zone is taken as UTC, and one equal
    /// to db.Now is no longer ahead.
    /// </summary>
    static bool IsAhead(Db db, string? time) =>
        DateTimeOffset.TryParse(time, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var parsed)
        && parsed.UtcDateTime > db.Now;
}
