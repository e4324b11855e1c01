/*
 * Reports collection events, their reward generators and gift boxes, and the sweepstakes. Points,
 * upgrades and rewards are built as debits or credits, given extra fields where they apply, and
 * sent by Dispatch; screens and modals are plain UI events. Methods that look something up or loop
 * do so inside Safely. An event may be missing in several places, so its references can be null or
 * fall back to the text passed in.
 */
namespace Brindlex.GameAnalytics;

// Collection events of both kinds, and the sweepstakes.
public static partial class BrindlexLogger
{
    /// <summary>
    /// Upgrades and gift box rewards both use this item name, so generators gained and spent can be
    /// matched; changing it in only one place would split them.
    /// </summary>
    const string GeneratorItem = "ornament";
    const string CollectionEventClass = "collection_event";

    public static void CollectionEventRoomModalEnter(
        string? eventReference,
        int pointsEarned,
        int rewardTier,
        int pointsToAdd,
        int bucket
    ) =>
        SendUi(
            "collection_event_enter",
            ("event_reference", eventReference),
            ("points_earned", pointsEarned),
            ("event_reward_tier", rewardTier),
            ("amount", pointsToAdd),
            ("tier", bucket)
        );

    /// <summary>
    /// Adding points to the event is recorded as spending them, hence a debit of "event_pts".
    /// "points_earned" is the number seen so far, and "tier" is the bucket.
    /// </summary>
    public static void AddedPointsToCollectionEvent(
        string? eventReference,
        int rewardTier,
        int pointsSeen,
        int bucket,
        int pointsAdded
    ) =>
        Debit(
                "collection_event_add_pts",
                "event_pts",
                pointsAdded,
                eventReference,
                ("event_reward_tier", rewardTier),
                ("points_earned", pointsSeen),
                ("tier", bucket)
            )
            .Dispatch();

    public static void PremiumRewardsUnlocked(
        string eventReference,
        int eventRewardTier,
        int pointsEarned,
        int bucketNumber,
        int unlockCost
    ) =>
        Safely(() =>
        {
            var timed = EventStore.Get(eventReference);
            var log = Debit(
                "premium_event_tier_reward_spend",
                Item.HARD_CURRENCY,
                unlockCost,
                timed.LoggingReference() ?? eventReference,
                ("event_reward_tier", eventRewardTier),
                ("points_earned", pointsEarned)
            );
            // A bucket of 0 or less counts as no bucket, and "tier" is then left out rather than
            // sent as 0.
            if (bucketNumber > 0)
                log.EventData("tier", bucketNumber);
            if (timed != null)
                log.EventData("event_class", timed.ClassLoggingReference());
            log.Dispatch();
        });

    public static void RewardGeneratorModalAppear(string? eventReference) =>
        SendUi("ornament_modal_appear", ("event_reference", eventReference));

    /// <summary>
    /// The amount debited is the cumulative number of generators, while "tier" carries the level.
    /// </summary>
    public static void RewardGeneratorUpgrade(
        string generatorReference,
        int level,
        string? eventReference,
        int cumulativeGenerators
    ) =>
        Debit(
                "event_ornament_upgrade",
                GeneratorItem,
                cumulativeGenerators,
                eventReference,
                ("name", generatorReference),
                ("event_class", CollectionEventClass),
                ("tier", level)
            )
            .Dispatch();

    public static void CollectionRewardSlotOpened(int count) =>
        SendUi("collection_event_slot_reward_open", ("amount", count));

    public static void CollectionRewardSlotClaim(
        string generatorReference,
        string? eventReference,
        Reward reward,
        int collectionTier
    ) =>
        Safely(() =>
        {
            // Collectibles are all credited as "gem", with their own reference added as a separate
            // field below; other rewards use their reference as the item. A generator the player
            // has no record of is reported at tier 0.
            var log = Credit(
                "event_slot_reward_claim",
                reward.IsCollectible ? "gem" : reward.RewardReference,
                reward.Quantity,
                eventReference,
                ("event_reward_tier", PlayerRewardGeneratorStore.Get(generatorReference)?.Level ?? 0),
                ("tier", collectionTier),
                ("name", generatorReference),
                ("event_class", CollectionEventClass)
            );
            if (reward.IsCollectible)
                log.EventData("collectible_reference", reward.RewardReference);
            log.Dispatch();
        });

    /// <summary>
    /// The caller chooses the direction through isCredit, and the fields are the same for both. The
    /// event may be null, as may the references taken from it.
    /// </summary>
    public static void ConvertToGiftbox(
        Event? timedEvent,
        int cost,
        string giftBoxReference,
        string source,
        bool isCredit
    ) =>
        GetTransaction("convert_to_giftbox", Item.HARD_CURRENCY, cost, source, isCredit)
            .With(
                ("event_class", timedEvent.ClassLoggingReference()),
                ("event_reference", timedEvent.LoggingReference()),
                ("name", giftBoxReference)
            )
            .Dispatch();

    public static void RewardGeneratorGiftboxRewardReceive(
        Event? timedEvent,
        string giftBoxReference,
        Dictionary<RewardGenerator, int> granted,
        bool isCredit,
        string placement
    ) =>
        Safely(() =>
        {
            // Sends one transaction for each generator: 2 of one and 1 of another give two events,
            // with quantities 2 and 1. An empty dictionary sends none. Safely surrounds the whole
            // loop, so an exception on one generator leaves the later ones unsent.
            foreach (var (generator, quantity) in granted)
                GetTransaction("giftbox_reward_receive", GeneratorItem, quantity, giftBoxReference, isCredit)
                    .With(
                        ("event_reference", timedEvent.LoggingReference()),
                        ("event_class", timedEvent.ClassLoggingReference()),
                        ("name", generator.Reference),
                        ("placement", placement)
                    )
                    .Dispatch();
        });

    public static void SweepstakeModalAppear() => SendUi("sweepstake_modal_appear");

    public static void SweepstakeScreenEnter(string source) => SendUi("sweepstake_screen_enter", ("source", source));

    /// <summary>
    /// The claim is only a UI event; no credit is recorded here for the quantity.
    /// </summary>
    public static void SweepstakeRewardClaim(string goalReference, int quantity) =>
        SendUi("sweepstake_reward_claim", ("name", goalReference), ("quantity", quantity));
}
