/*
 * Turns what a finished or running match has granted into log entries. The public methods shape
 * the data, MatchReward, ClubBonus and JourneyMultiplierBonusReceive build the entries that
 * several of them share, and an entry leaves only when Dispatch is called on it. Most of the work
 * runs inside Safely, and the game id comes from the shared Held. Call these methods after the
 * grants have been applied: the balance before a grant is worked out backwards, as the present
 * balance less the grant, and never below 0.
 */
namespace Brindlex.GameAnalytics;

// All that a match granted, one credit for each grant.
public static partial class BrindlexLogger
{
    const string GameEndReward = "game_end_reward";

    /// <summary>
    /// EndGameBonusReceive is the other half of the account: this method logs the XP that the VIP
    /// and club bonuses gave, that one their collectibles and the club's coins. The rank is asked
    /// of rankGetter once, so the entries built by Granted share it whichever way the mode counts
    /// rank.
    /// </summary>
    public static void EndGameRewards(
        Logic model,
        Rewards rewards,
        int betTierIndex,
        MatchContextData context,
        ILoggingRankGetter rankGetter,
        Dictionary<MasteryItem, StageMasteryHelper.RewardedMasteryItemInfo>? masteryItems = null
    ) =>
        Safely(() =>
        {
            var stage = context.LoggingStageReference;
            var xp = rewards.XPForGame;
            var rank = rankGetter.Get(model);
            BrindlexLog Granted(string name, string item, long quantity) =>
                MatchReward(name, item, quantity, model, rank, betTierIndex, context);
            // CumulativeXp must already hold the XP of this match: with 1200 now and a Total of
            // 200, the amount before is 1000. The XP entries built here carry that same figure,
            // not a running balance.
            BrindlexLog Xp(string name, long amount) =>
                Granted(name, "xp", amount)
                    .EventData("amount_before_event", Math.Max(0L, model.User.CumulativeXp - xp.Total));

            Xp(GameEndReward, xp.BaseAmount).Dispatch();
            Xp("vip_bonus_receive", xp.VipBonus).With(ReceiveType(stage)).Dispatch();
            // The club's share of the coins has a transaction of its own, and would be counted twice.
            var clubCoins = PlayerClub.Details == null ? 0 : rewards.TotalSoftCurrencyGrantedFromClubBoosts;
            // Of 500 coins with 50 from club boosts, 450 are logged here and 50 by
            // EndGameBonusReceive. Without a club ClubBonus builds no entry, so clubCoins is 0 and
            // the full 500 stay here.
            foreach (var (item, quantity) in rewards.ItemsGranted)
                Granted(GameEndReward, item, item == Item.SOFT_CURRENCY ? quantity - clubCoins : quantity).Dispatch();

            // Mastery items can be paid out as items, as XP or as both. The XP is summed over the
            // items and sent as one entry: two items at 50 XP and one at 100 make 200. A null
            // masteryItems counts as none.
            var xpForItems = 0L;
            foreach (var (item, info) in masteryItems ?? [])
            {
                if (info.Granted > 0)
                    Granted(GameEndReward, item.Reference, info.Granted).Dispatch();
                xpForItems += info.XpPerItem * info.RewardedAsXp;
            }
            if (xpForItems > 0)
                Xp(GameEndReward, xpForItems).Dispatch();

            ClubBonus("xp", xp.ClubBoostBonus, "xp_boost", stage)?.Dispatch();
            // This return leaves the whole lambda, so a step that does not depend on the journey
            // multiplier has to stand above it.
            if (rewards.JourneyMultiplierBoost is not { } boost)
                return;
            // The multiplier decides whether an entry is sent, the granted XP what it says: with
            // no amount recorded for this source, the entry carries 0.
            if (boost.XpMultiplier > 0)
                JourneyMultiplierBonusReceive(
                    "XpMultiplier",
                    "xp",
                    xp.AdditionalAmounts.GetValueOrDefault(RewardSource.JourneyMultiplier),
                    stage
                );
            // Only the multiplier for all collectibles is looked at. At 0 or less the grants below
            // are not searched at all.
            if (boost.CollectibleMultiplier(JourneyMultiplierBoost.ALL_COLLECTIBLES_REFERENCE) <= 0)
                return;
            // One entry for each grant, not a sum, since the collectible it went to is logged with
            // it.
            foreach (
                var grant in rewards
                    .CollectiblesGranted.GetAllRewards()
                    .Where(grant => grant.Source == RewardSource.JourneyMultiplier)
            )
                JourneyMultiplierBonusReceive(
                    "CollectibleMultiplier",
                    "collectible",
                    grant.Quantity,
                    stage,
                    grant.Subject
                );
        });

    /// <summary>
    /// Logs what EndGameRewards leaves out: the collectibles from VIP and club bonuses, and the
    /// club's coins that were taken off the soft currency there. Change the two together, or coins
    /// are counted twice or lost.
    /// </summary>
    public static void EndGameBonusReceive(Rewards rewards, MatchContextData context) =>
        Safely(() =>
        {
            var stage = context.LoggingStageReference;
            // The quantities arrive already summed by collectible, and those below 1 are dropped.
            // The credit function picks the kind of entry; when it returns null, as ClubBonus does
            // without a club, the ?. skips the rest of the chain, Dispatch included.
            void Collectibles(RewardSource source, Func<int, BrindlexLog?> credit)
            {
                foreach (
                    var (subject, quantity) in rewards
                        .CollectiblesGranted.GetQuantityBySource(source)
                        .Where(entry => entry.Value >= 1)
                )
                    credit(quantity)
                        ?.With(
                            ("collectible_reference", subject),
                            ("collectible_level", 1),
                            ("gained_collectible_level", 1)
                        )
                        .With(ContextKeys(context, transaction: true))
                        .Dispatch();
            }

            Collectibles(
                RewardSource.VIPBonus,
                quantity =>
                    Credit("vip_bonus_receive", "collectible", quantity, stage, ("game_id", Held.GameId))
                        .With(ReceiveType(stage))
            );
            Collectibles(
                RewardSource.ClubBoosts,
                quantity => ClubBonus("collectible", quantity, "collectible_boost", stage)
            );
            if (rewards.TotalSoftCurrencyGrantedFromClubBoosts is >= 1 and var soft)
                ClubBonus("soft_currency", soft, "soft_currency_boost", stage)?.Dispatch();
        });

    /// <summary>
    /// Logs collectibles won through clues and power-ups. The totals are taken over the grants of
    /// all sources first, because the balance before the match must leave out every one of them.
    /// </summary>
    public static void CollectiblesGranted(Logic model, Rewards rewards, int betTierIndex, string? stageReference) =>
        Safely(() =>
        {
            var totals = rewards.CollectiblesGranted.GetQuantityByCollectible();
            foreach (var grant in rewards.CollectiblesGranted.GetAllRewards())
            {
                // With 12 held now and grants of 3 and 2 for the same collectible, both entries
                // say 7. This runs for each grant, logged or not, so PlayerCollectible must be set
                // on all of them and its Quantity must include the grants.
                var before = Math.Max(0L, grant.PlayerCollectible!.Quantity - totals.TotalQuantity(grant.Subject));
                BrindlexLog Granted(string name) =>
                    Credit(
                            name,
                            "collectible",
                            grant.Quantity,
                            stageReference,
                            ("game_id", Held.GameId),
                            ("collectible_level", grant.Level),
                            ("collectible_reference", grant.Subject),
                            ("amount_before_event", before),
                            ("bet_type", betTierIndex)
                        )
                        .With(ReceiveType(stageReference));

                // Grants of other sources pass without an entry here; those from VIP, club boosts
                // and the journey multiplier are logged by EndGameBonusReceive and EndGameRewards.
                // A power-up that gave nothing is skipped too.
                if (grant.Source == RewardSource.AnsweredQuestion)
                    Granted("collectible_receive_from_clue").With(ClueKeys(model)).Dispatch();
                else if (grant is { Source: RewardSource.PowerUp, Quantity: > 0 })
                    Granted("powerup_bonus_receive")
                        .EventData("powerup_reference", string.Join(',', grant.PowerUpUsed))
                        .Dispatch();
            }
        });

    /// <summary>
    /// Generators share the item "ornament" and are told apart by "name". The rank is the model's
    /// own, not one from a rank getter.
    /// </summary>
    public static void RewardGeneratorsGranted(
        Dictionary<RewardGenerator, int> generators,
        Logic model,
        int betTierIndex,
        MatchContextData context
    ) =>
        Safely(() =>
        {
            foreach (var (generator, count) in generators)
                MatchReward(GameEndReward, "ornament", count, model, model.PlayerRank, betTierIndex, context)
                    .EventData("name", generator.Reference)
                    .Dispatch();
        });

    public static void EventPointsGrantedAtEndOfGame(
        Logic model,
        int betTierIndex,
        EventPoints points,
        MatchContextData context
    ) =>
        Safely(() =>
        {
            // TotalPointsWon has to include this match: 340 in total with 90 multiplied points
            // gives 250 before the event.
            MatchReward(
                    GameEndReward,
                    EventPoints.REFERENCE,
                    points.MultipliedPoints,
                    model,
                    model.PlayerRank,
                    betTierIndex,
                    context
                )
                .EventData("amount_before_event", Math.Max(0L, points.TotalPointsWon - points.MultipliedPoints))
                .Dispatch();
            // The tiers that these points unlocked are logged after the points, one entry each. No
            // rewards at all, given as null, is fine.
            foreach (var (_, reward) in points.RewardsGranted ?? [])
                EventRewardGiven(reward);
            if (points.GetPointsBySource(RewardSource.JourneyMultiplier) is >= 1 and var bonus)
                JourneyMultiplierBonusReceive(
                    "CollectionEventPointsMultiplier",
                    EventPoints.REFERENCE,
                    bonus,
                    context.LoggingStageReference
                );
        });

    public static void EventPointsGrantedForClue(
        Logic model,
        int pointsEarned,
        string clueType,
        string eventReference,
        MatchContextData context
    ) =>
        Safely(() =>
        {
            // A player with no participation counts as holding 0, and the clamp below then keeps
            // the amount before at 0. Otherwise the stored points must already include the ones
            // earned: 130 held and 30 earned give 100.
            var held = PlayerEventParticipationStore.Exists(eventReference)
                ? PlayerEventParticipationStore.Get(eventReference).PointsEarned
                : 0;
            Credit(
                    "event_reward_receive_from_clue",
                    EventPoints.REFERENCE,
                    pointsEarned,
                    context.LoggingStageReference,
                    ("game_id", Held.GameId)
                )
                .With(ClueKeys(model))
                .With(("clue_type", clueType), ("amount_before_event", Math.Max(0L, held - pointsEarned)))
                .With(ReceiveType(context.LoggingStageReference))
                .With(ContextKeys(context, transaction: true))
                .Dispatch();
        });

    public static void EventRewardGiven(GrantedEventReward reward) =>
        Safely(() =>
        {
            // The event may no longer be found. The reward's own EventReference then stands in for
            // the logging reference, and the event class is null.
            var evt = EventStore.Get(reward.EventReference);
            // The first arm that fits wins. A currency is logged under its own reference, which is
            // why "name" is null for it further down; the other kinds log a general type here and
            // their reference in "name".
            var item = reward switch
            {
                { IsCurrency: true } => reward.ItemReference,
                { IsRewardGenerator: true } => "reward_generator",
                { IsEventGeneratorSlot: true } => "event_generator_slot",
                _ => reward.ItemType,
            };
            // The event's reference takes the place where match entries give the stage.
            // RewardTierIndex counts from 0 and the log from 1, so index 0 becomes tier 1, while
            // "points_earned" is filled from RewardTier as it is.
            Credit(
                    reward.IsPremium ? "premium_event_tier_reward_claim" : "event_tier_reward_claim",
                    item,
                    reward.Quantity,
                    evt?.LoggingReference() ?? reward.EventReference,
                    ("event_reward_tier", reward.RewardTierIndex + 1),
                    ("points_earned", reward.RewardTier)
                )
                .WhenSet("tier", reward.RewardBucket > 0 ? reward.RewardBucket : null)
                .WhenSet("name", reward.IsCurrency ? null : reward.ItemReference)
                .WhenSet("event_class", evt?.ClassLoggingReference())
                .Dispatch();
        });

    /// <summary>
    /// Shared by XP, collectibles and event points, of which only collectibles name a target. The
    /// event reference is put together from the bonus type and the device's date, so bonuses of one
    /// type on one day share it. It has no Safely of its own; the calls above are made inside
    /// theirs.
    /// </summary>
    public static void JourneyMultiplierBonusReceive(
        string bonusType,
        string itemReference,
        long quantity,
        string? stageReference,
        string? bonusTargetReference = null
    ) =>
        Credit(
                "flash_event_bonus_receive",
                itemReference,
                quantity,
                stageReference,
                ("event_class", "flash_event"),
                ("event_reference", $"bonus_{bonusType}_{Tollver.StringFromDate(SystemTime.DeviceNow)}"),
                ("match_id", Held.GameId),
                ("collectible_reference", bonusTargetReference)
            )
            .Dispatch();

    /// <summary>
    /// Take oldHighestTier before the collectibles are granted, as the store is read only now. A
    /// jump from tier 2 to 4 sends one event, with 4.
    /// </summary>
    public static void CollectibleTierImprovement(int oldHighestTier) =>
        Safely(() =>
        {
            var tier = PlayerCollectibleStore.HighestCompleteTier;
            if (tier > oldHighestTier)
                Send("collectibles", "full_set_bonus_receive", ("bonus_level", tier));
        });

    /// <summary>
    /// The length of the streak is logged as "tier".
    /// </summary>
    public static void WinStreakRewardsGiven(Stage stage, int winStreak, string rewardReference, long amount) =>
        Safely(() =>
            Credit(
                    "game_end_streak_reward",
                    rewardReference,
                    amount,
                    stage.Reference,
                    ("game_id", Held.GameId),
                    ("tier", winStreak)
                )
                .Dispatch()
        );

    public static void LevelUp(string? stageReference, int oldLevel, int newLevel) =>
        Safely(() =>
        {
            // The old level is left out and the new one counted: going from 3 to 5 pays for levels
            // 4 and 5. If newLevel is not above oldLevel nothing matches, both sums are 0 and Paid
            // sends nothing.
            var gained = LevelDataStore.All().Where(data => data.Level > oldLevel && data.Level <= newLevel);
            void Paid(string currency, int sum)
            {
                if (sum <= 0)
                    return;
                Credit(
                        "player_levelup",
                        currency,
                        sum,
                        stageReference,
                        ("game_id", Held.GameId),
                        ("old_level", oldLevel),
                        ("new_level", newLevel)
                    )
                    .With(ReceiveType(stageReference))
                    .Dispatch();
            }

            // The rewards of several levels are added up, so a level-up makes at most one entry
            // for each currency.
            Paid("soft_currency", gained.Select(data => data.SoftCurrencyReward).Sum());
            Paid("hard_currency", gained.Select(data => data.HardCurrencyReward).Sum());
        });

    /// <summary>
    /// The common base of rewards tied to a match result. The rank is a parameter because
    /// EndGameRewards takes it from a rank getter, while the other callers pass model.PlayerRank.
    /// The caller may still add data, and must call Dispatch.
    /// </summary>
    static BrindlexLog MatchReward(
        string name,
        string item,
        long quantity,
        Logic model,
        int rank,
        int betTierIndex,
        MatchContextData context
    ) =>
        Credit(
                name,
                item,
                quantity,
                context.LoggingStageReference,
                ("game_id", Held.GameId),
                ("player_won", model.PlayerWon()),
                ("rank", rank),
                ("bet_type", betTierIndex)
            )
            .With(ContextKeys(context, transaction: true));

    /// <summary>Null for a player without a club.</summary>
    static BrindlexLog? ClubBonus(string item, long quantity, string boosterType, string? stageReference) =>
        PlayerClub.Details is { } club
            ? Credit(
                    "club_bonus_receive",
                    item,
                    quantity,
                    stageReference,
                    ("game_id", Held.GameId),
                    ("club_level", club.Level),
                    ("boost_equip_1", club.HighestPurchasedBoosterReferenceOfType(boosterType)?.Reference ?? "")
                )
                .With(ReceiveType(stageReference))
            : null;
}
