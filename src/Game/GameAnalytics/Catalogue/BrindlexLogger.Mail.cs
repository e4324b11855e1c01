/*
 * Records goods when the player claims them from a mailbox message. LogMailboxMessageRewardClaimed
 * is the entry point: it switches on the message type, reads the loosely typed message data and
 * hands over to a method that writes the credit. In-app purchases take two steps, one for the
 * bought goods and one for the VIP bonus, which together make up the full quantity. The purchase
 * and club methods are public and can also be called directly with a message.
 */
using MessageTypes = Brindlex.Data.MailboxMessage.MessageTypes;

namespace Brindlex.GameAnalytics;

// Goods that are claimed from the mailbox.
public static partial class BrindlexLogger
{
    public static void LogMailboxMessageRewardClaimed(MailboxMessage message) =>
        Safely(() =>
        {
            // Missing text falls back to an empty string, which the tournament test below depends
            // on.
            string Text(string key) => message.Data.SafeGetString(key, "");
            var quantity = message.Data.SafeGetInt("quantity", 0);
            // A message type without a case here logs nothing.
            switch (message.MessageType)
            {
                case MessageTypes.LeaderboardReward:
                    var tournament = Text("tournament_logging_reference");
                    // A tournament reference takes precedence as the source, and the event class
                    // is then null. Without one, the stage reference is the source and the event
                    // class is read from the message. A missing id or rank is given as -1.
                    LeaderboardReward(
                        message.Data.SafeGetInt("leaderboard_id", -1),
                        Text("leaderboard_type"),
                        tournament.IsEmpty() ? Text("stage_reference") : tournament,
                        Text("reference"),
                        quantity,
                        message.Data.SafeGetInt("final_rank", -1),
                        tournament.IsEmpty() ? message.Data.SafeGetString("event_class", null) : null
                    );
                    break;
                case MessageTypes.SoftCurrencyPurchase:
                    PurchaseClaim(message);
                    break;
                case MessageTypes.AdminGrantItem:
                    // The message data is itself the single reward, so it is cast and wrapped in a
                    // list of one. The title's translation key serves as the source.
                    AdminRewardReceive([message.CastData<MailboxReward>()], Text("title_translation_key"));
                    break;
                case MessageTypes.Iap:
                    // Both calls are needed, as PurchaseClaim leaves out the VIP bonus. For a
                    // quantity of 1200 with a bonus of 200, the first credits 1000 and the second
                    // 200.
                    PurchaseClaim(message);
                    IapVipBonusPointsClaim(message);
                    break;
                case MessageTypes.FbConnectReward:
                    Credit("fb_incent_reward_claim", Text("reference"), quantity, "system").Dispatch();
                    break;
                case MessageTypes.FriendInviteReward:
                    Credit("fb_reward_receive", Text("reference"), quantity, Text("invite_reward_reference"))
                        .Dispatch();
                    break;
                case MessageTypes.ClubGiftBoxReward or MessageTypes.ClubLtoReward:
                    ClubRewardClaim(message);
                    break;
            }
        });

    /// <summary>
    /// The source is a tournament or a stage, as chosen by the caller. eventClass may be null and
    /// is therefore added through WhenSet, apart from the fixed fields.
    /// </summary>
    public static void LeaderboardReward(
        int id,
        string type,
        string source,
        string item,
        long quantity,
        int rank,
        string? eventClass
    ) =>
        Credit(
                "leaderboard_reward_claim",
                item,
                quantity,
                source,
                ("leaderboard_id", id),
                ("leaderboard_type", type),
                ("rank", rank)
            )
            .WhenSet("event_class", eventClass)
            .Dispatch();

    /// <summary>
    /// The goods are part of the event name: "gems" gives "convert_to_gems", or
    /// "mini_store_convert_to_gems" for the impulse store. The in-app purchase reference is the
    /// source.
    /// </summary>
    public static void PurchaseClaim(MailboxMessage message, PurchaseSource source = PurchaseSource.Store) =>
        Safely(() =>
        {
            var goods = message.CastData<PurchaseMailboxData>();
            // The VIP bonus has a transaction of its own, and would be counted twice.
            Credit(
                    $"{(source == PurchaseSource.ImpulseStore ? "mini_store_" : "")}convert_to_{goods.Reference}",
                    goods.Reference,
                    goods.Quantity - goods.VipBonusQuantity,
                    goods.IapReference
                )
                .Dispatch();
        });

    /// <summary>
    /// Writes the share that PurchaseClaim subtracts, and nothing if the bonus is zero or less. The
    /// context becomes the source, and extra lets a caller add fields of its own.
    /// </summary>
    public static void IapVipBonusPointsClaim(
        MailboxMessage message,
        string context = "store",
        Dictionary<string, object?>? extra = null
    ) =>
        Safely(() =>
        {
            var goods = message.CastData<PurchaseMailboxData>();
            if (goods.VipBonusQuantity <= 0)
                return;
            // The cost is looked up in the current store, and a purchase no longer found there
            // counts as 0. The name prefers the chosen option over the offer, but is null whenever
            // OfferReference is null, even if a choice is present.
            Credit(
                    "iap_vip_reward",
                    goods.Reference,
                    goods.VipBonusQuantity,
                    context,
                    ("iap_reference", goods.IapReference),
                    ("cash_spent", PurchaseStore.Get(goods.IapReference)?.DollarCost ?? 0)
                )
                .WhenSet(
                    "name",
                    goods.OfferReference == null ? null : goods.OfferChoiceReference ?? goods.OfferReference
                )
                .With(extra)
                .Dispatch();
        });

    public static void ClubRewardClaim(MailboxMessage message) =>
        Safely(() =>
        {
            // Only a ClubLtoReward message is cast to an offer. It then supplies the source and
            // the purchase reference; for a gift box the offer is null and the source comes from
            // "logging_source".
            var offer = message.MessageType == MessageTypes.ClubLtoReward ? message.CastData<ClubLtoReward>() : null;
            var source = offer != null ? offer.OfferReference : message.Data.SafeGetString("logging_source", null);
            // One credit per reward, with the message's own fields repeated on each. The club
            // level is the player's level at claim time.
            foreach (var reward in message.Rewards)
                Credit(
                        "club_reward_claim",
                        reward.Reference,
                        reward.Quantity,
                        source,
                        ("club_level", PlayerClub.Level),
                        ("club_identifier", message.Data.SafeGetInt("club_id", 0)),
                        ("tier", message.Data.SafeGetInt("unique_id", 0))
                    )
                    .WhenSet("iap_reference", offer?.PurchaseReference)
                    .Dispatch();
        });
}
