/*
 * Records goods and VIP progress that a player gains or loses outside a match. Gains go through
 * Credit and removals through Debit, each chain ending in Dispatch, while club rewards and VIP
 * level changes go out as plain events through Send. Callers pick the method for what has just
 * happened, and the methods here hold no state between calls. Where a list, purchase or event has
 * to be read first, that reading happens inside the delegate given to Safely.
 */
namespace Brindlex.GameAnalytics;

// Goods that reach the player outside a match.
public static partial class BrindlexLogger
{
    /// <summary>
    /// Writes one credit for each reward, and none for a null or empty list. The mailbox methods
    /// use it too, for admin grants and for rewards to churned players, so a change of event name
    /// or fields reaches them as well.
    /// </summary>
    public static void AdminRewardReceive(List<MailboxReward>? rewards, string source) =>
        Safely(() =>
        {
            foreach (var reward in rewards ?? [])
                Credit("admin_reward_receive", reward.Reference, reward.Quantity, source).Dispatch();
        });

    /// <summary>
    /// Uses Send, not Credit, so item and quantity are plain fields of a club event. The credit for
    /// club goods is written by ClubRewardClaim when the mailbox message is claimed. Both put the
    /// unique id under "tier" and the club level under "club_level".
    /// </summary>
    public static void ClubRewardReceive(string? source, List<MailboxReward>? rewards, int uniqueId) =>
        Safely(() =>
        {
            foreach (var reward in rewards ?? [])
                Send(
                    "clubs",
                    "club_reward_receive",
                    ("club_level", PlayerClub.Level),
                    ("source", source),
                    ("item", reward.Reference),
                    ("quantity", reward.Quantity),
                    ("tier", uniqueId)
                );
        });

    public static void InitialGrantedItemsReceipt(Dictionary<string, long> granted) =>
        Safely(() =>
        {
            // Entries with a quantity of zero or less, or with a reference that ItemStore does not
            // know, are skipped. The item has to be found because its type forms the event name.
            foreach (var (reference, quantity) in granted)
                if (quantity > 0 && ItemStore.Get(reference) is { } item)
                    Credit($"initial_{item.Type.Underscore()}_receive", reference, quantity, "admin_new_user")
                        .Dispatch();
        });

    public static void SubscriptionRewardReceive(string item, long quantity) =>
        Credit("subscription_reward_receive", item, quantity, "subscription").Dispatch();

    /// <summary>
    /// Counterpart of SubscriptionRewardReceive with the same source. The quantity is passed on
    /// unchanged, so the direction comes from Debit alone.
    /// </summary>
    public static void SubscriptionRewardRemove(string item, long quantity) =>
        Debit("subscription_reward_remove", item, quantity, "subscription").Dispatch();

    /// <summary>
    /// The credited item is itemType, while the title reached goes into "name" and its tier into
    /// "tier".
    /// </summary>
    public static void VipLevelUpRewardReceive(
        int tier,
        string titleReference,
        string? itemType,
        long amount,
        string source = "vip_pts"
    ) =>
        Credit("vip_levelup_reward_receive", itemType, amount, source, ("name", titleReference), ("tier", tier))
            .Dispatch();

    /// <summary>
    /// The points are the credited quantity and the dollar cost is only a side field. A purchase
    /// without an offer gets an empty name.
    /// </summary>
    public static void VipPointsReceive(Purchase purchase, long points) =>
        Safely(() =>
            Credit(
                    "vip_pts_receive",
                    "vip_pts",
                    points,
                    "store",
                    ("iap_reference", purchase.Reference),
                    ("cash_spent", purchase.DollarCost),
                    ("name", purchase.Offer?.Reference ?? "")
                )
                .Dispatch()
        );

    public static void VipLevelUp(int oldLevel, int newLevel)
    {
        // Only a rise counts: 3 to 4 is sent, while 4 to 4 and 4 to 3 are not. VipChange has no
        // such test and reports whatever levels it is given.
        if (oldLevel < newLevel)
            Send("vip", "vip_level_complete", ("old_level", oldLevel), ("new_level", newLevel));
    }

    /// <summary>
    /// Two dates travel in general-purpose fields: "type" holds the current day and "placement" the
    /// day of the next expiry, or null when there is none.
    /// </summary>
    public static void VipChange(int oldLevel, int newLevel, DateTime? nextExpiry) =>
        Send(
            "vip",
            "vip_change",
            ("old_level", oldLevel),
            ("new_level", newLevel),
            ("type", $"{SystemTime.Now:yyyy-MM-dd}"),
            ("placement", nextExpiry?.ToString("yyyy-MM-dd"))
        );

    public static void CollectTierBonusZDPot(long amount, int tier)
    {
        // A zero bonus would be an empty transaction, so it is left out. The tier becomes part of
        // the source, for example "gem_tier_3".
        if (amount != 0)
            Credit("tier_bonus_collect", Item.SOFT_CURRENCY, amount, $"gem_tier_{tier}").Dispatch();
    }

    /// <summary>Split into the base amount and what stage mastery and VIP status have added.</summary>
    /// <param name="fullPots">Before they were emptied.</param>
    public static void CollectZDPot(
        long amount,
        long baseAmount,
        long potAmount,
        TimeSpan untilNextPot,
        int fullPots
    ) =>
        Safely(() =>
        {
            const string source = "soft_currency_pot";
            if (amount == 0)
                return;
            var continuous = Feature.Enabled(Feature.ContinuousBankClaiming);
            // Whatever exceeds a single pot is the VIP part. With amount 300 and potAmount 100 it
            // is 200, and with amount 80 it is 0.
            var vipPart = Math.Max(0, amount - potAmount);
            // The base amount of a continuous pot spans all pots, so the parts are kept from overlapping.
            var masteryPart = Math.Clamp((continuous ? amount : potAmount) - baseAmount, 0, amount - vipPart);
            // The three credits add up to amount. Not continuous, with amount 300, potAmount 100
            // and baseAmount 80: VIP 200, mastery 20, base 80. Continuous, with baseAmount 240:
            // VIP 200, mastery 60 and 40 left here.
            Credit("soft_currency_pot_collect", Item.SOFT_CURRENCY, amount - masteryPart - vipPart, source).Dispatch();
            if (masteryPart > 0)
                Credit(
                        "stage_mastery_pot_bonus_collect",
                        Item.SOFT_CURRENCY,
                        masteryPart,
                        source,
                        ("tier", StageMasteryHelper.GetTotalStars().Earned)
                    )
                    .Dispatch();
            // Nothing is left to credit once the VIP part is empty.
            if (vipPart < 1)
                return;
            // Counts the pots beyond the first. Three full continuous pots give 2, and otherwise
            // 200 over a pot of 100 gives 2. The zero test has to come before the integer
            // division, which would throw.
            var pots =
                continuous ? fullPots - 1
                : potAmount == 0 ? 0
                : (int)(vipPart / potAmount);
            Credit(
                    "vip_pot_bonus_collect",
                    Item.SOFT_CURRENCY,
                    vipPart,
                    source,
                    ("bonus_level", pots),
                    ("tier", untilNextPot.TotalMinutes)
                )
                .Dispatch();
        });

    /// <summary>
    /// Only the exact text "collect" selects the collect event. Any other value is logged as a
    /// conversion, and the text itself becomes the source in both cases.
    /// </summary>
    public static void ThemedCategoryPurchaseReceive(
        Event? timedEvent,
        string reward,
        string purchase,
        int owned,
        int leftToBuy,
        int amount
    ) =>
        Safely(() =>
            Credit(
                    purchase == "collect" ? "themed_categories_collect" : "convert_to_themed_categories",
                    reward,
                    amount,
                    purchase,
                    ("event_class", timedEvent.ClassLoggingReference()),
                    ("event_reference", timedEvent.LoggingReference()),
                    ("tier", owned),
                    ("clue_num", leftToBuy)
                )
                .Dispatch()
        );
}
