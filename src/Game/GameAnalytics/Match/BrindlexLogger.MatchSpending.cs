/*
 * Logs what a match costs the player: the fee to enter, then purchases and wagers during play, and
 * the refund after a crash. Most methods go through MatchSpend, which adds the game id, stage and
 * context keys to a debit; HardCurrencySpend is the short way there when the currency is fixed.
 * Those without a MatchContextData build their entry directly from Debit or Credit. The helpers
 * only build, so the public method adds its own keys and calls Dispatch. ReceiveType also serves
 * the reward half of the class.
 */
namespace Brindlex.GameAnalytics;

// The fee of a match and all that is bought during it.
public static partial class BrindlexLogger
{
    /// <summary>
    /// A fee below 1 is no spend and logs nothing. A negative betTierIndex means that there is no
    /// tier, and "bet_type" is then null; 0 is a real tier and is logged.
    /// </summary>
    public static void JourneyGameCostCharged(
        GameCost cost,
        int betTierIndex,
        Parameters.LaunchLocations launchLocation,
        MatchContextData context
    ) =>
        Safely(() =>
        {
            if (cost.Amount < 1)
                return;
            MatchSpend("game_start_soft_currency_spend", cost, context)
                .WhenSet("location", LocationName(launchLocation))
                .WhenSet("bet_type", betTierIndex >= 0 ? betTierIndex : null)
                .Dispatch();
        });

    public static void SocialGameCostCharged(
        GameCost cost,
        Parameters.LaunchLocations launchLocation,
        MatchContextData context
    ) =>
        Safely(() =>
        {
            // Soft currency is logged under the same event as a journey game, with -1 for the
            // missing bet tier. That method checks the amount itself, so the check here is for
            // other currencies only.
            if (cost.IsSoftCurrency)
                JourneyGameCostCharged(cost, -1, launchLocation, context);
            else if (cost.Amount >= 1)
                MatchSpend("match_start_spend", cost, context)
                    .WhenSet("location", LocationName(launchLocation))
                    .Dispatch();
        });

    /// <summary>
    /// The amount is not checked, so a fee of 0 reaches Dispatch as well.
    /// </summary>
    public static void EventGameCostCharged(
        GameCost cost,
        IBetTier betTier,
        MatchContextData context,
        Parameters.LaunchLocations launchLocation
    ) =>
        Safely(() =>
            MatchSpend("event_game_start_currency_spend", cost, context, ("bet_type", betTier.TierIndex))
                .WhenSet("location", LocationName(launchLocation))
                .Dispatch()
        );

    /// <summary>
    /// Shares its event name with EventGameCostCharged, but has only a stage reference to go by:
    /// there are no context keys, location or bet type in the entry.
    /// </summary>
    public static void TournamentGameCostCharged(GameCost cost, string? stageReference) =>
        Debit(
                "event_game_start_currency_spend",
                cost.ItemReference,
                cost.Amount,
                stageReference,
                ("game_id", Held.GameId)
            )
            .With(ReceiveType(stageReference))
            .Dispatch();

    /// <summary>
    /// Expects left as it is after the spend, since the balance before is rebuilt from the two: 3
    /// spent and 5 left give 8. The cast widens spent before the addition, so the sum cannot
    /// overflow an int.
    /// </summary>
    public static void EventGameCategoriesSpent(
        IBetTier betTier,
        MatchContextData context,
        int spent,
        int left,
        Logic.RoundType round
    ) =>
        Safely(() =>
        {
            if (spent < 1)
                return;
            Debit(
                    "themed_category_spend",
                    "themed_category",
                    spent,
                    context.LoggingStageReference,
                    ("game_id", Held.GameId),
                    ("bet_type", betTier.TierIndex),
                    ("amount_before_event", (long)spent + left),
                    ("round_reference", round.ToString())
                )
                .With(ContextKeys(context, transaction: true))
                .Dispatch();
        });

    public static void ShufflerHardCurrencySpend(Logic model, int amount, MatchContextData context) =>
        Safely(() => HardCurrencySpend("shuffler_hard_currency_spend", amount, context, RoundOf(model)).Dispatch());

    /// <summary>
    /// A free shuffle is logged under the same event, with the reason in "name"; for
    /// FreeReason.None the name is null. A roundOverride is handed to RoundOf along with the model.
    /// </summary>
    public static void PremiumShufflerHardCurrencySpend(
        Logic model,
        int amount,
        string subjectReference,
        CategoryShuffleLogic.FreeReason freeReason,
        MatchContextData context,
        string? roundOverride = null
    ) =>
        Safely(() =>
            HardCurrencySpend(
                    "premium_shuffler_hard_currency_spend",
                    amount,
                    context,
                    RoundOf(model, roundOverride),
                    ("subject_reference", subjectReference)
                )
                .WhenSet("name", freeReason == CategoryShuffleLogic.FreeReason.None ? null : freeReason.ToString())
                .Dispatch()
        );

    public static void DailyDoubleFinderHardCurrencySpend(
        Logic model,
        int amount,
        MatchContextData context,
        string? roundOverride = null
    ) =>
        Safely(() =>
            HardCurrencySpend("finder_hard_currency_spend", amount, context, RoundOf(model, roundOverride)).Dispatch()
        );

    /// <summary>
    /// The multiplier is logged as "tier" and keeps its fraction, such as 1.5.
    /// </summary>
    public static void EventPointMultiplierUsed(
        Logic model,
        int amount,
        MatchContextData context,
        float multiplier,
        string? roundOverride
    ) =>
        Safely(() =>
            HardCurrencySpend(
                    "points_multiplier_hard_currency_spend",
                    amount,
                    context,
                    RoundOf(model, roundOverride),
                    ("tier", multiplier)
                )
                .Dispatch()
        );

    /// <summary>
    /// The method text becomes part of the event name: "respin" gives
    /// "powerup_respin_hard_currency_spend". A new value therefore starts a new event. "rank" holds
    /// the index of the slot here, not the player's rank.
    /// </summary>
    public static void PowerupRespinOrUnlock(
        PowerUp previous,
        int amount,
        int slotIndex,
        string rewardReference,
        MatchContextData context,
        string method
    ) =>
        Safely(() =>
            HardCurrencySpend(
                    $"powerup_{method}_hard_currency_spend",
                    amount,
                    context,
                    ("powerup_reference", previous.Reference),
                    ("rank", slotIndex),
                    ("reward_reference", rewardReference)
                )
                .Dispatch()
        );

    /// <summary>
    /// As with a respin, "rank" is the slot's index.
    /// </summary>
    public static void PowerupPurchase(
        PowerUp powerUp,
        int amount,
        int slotIndex,
        bool isDailyDouble,
        string roundReference,
        MatchContextData context
    ) =>
        Safely(() =>
            HardCurrencySpend(
                    "powerup_purchase_hard_currency_spend",
                    amount,
                    context,
                    ("powerup_reference", powerUp.Reference),
                    ("rank", slotIndex),
                    ("round_reference", roundReference),
                    ("is_daily_double", isDailyDouble)
                )
                .Dispatch()
        );

    /// <summary>
    /// Goes to MatchSpend directly because the caller names the currency. The event name stays the
    /// same whichever currency that is, so read the currency from the item.
    /// </summary>
    public static void QuestionRetryPurchase(
        string roundReference,
        bool isDailyDouble,
        int amount,
        string currency,
        int rank,
        MatchContextData context
    ) =>
        Safely(() =>
            MatchSpend(
                    "retry_purchase_hard_currency_spend",
                    new GameCost(amount, currency),
                    context,
                    ("powerup_reference", "powerup_retry"),
                    ("round_reference", roundReference),
                    ("is_daily_double", isDailyDouble),
                    ("rank", rank)
                )
                .Dispatch()
        );

    /// <summary>
    /// The cost in hard currency is the amount of the debit, and the points wagered go into
    /// "score". With no context passed in, the stage supplies the references.
    /// </summary>
    public static void PremiumWager(
        int premiumWagerAmount,
        int cost,
        Stage stage,
        int playerScore,
        Logic.RoundType round,
        bool isDailyDouble,
        int rank
    ) =>
        Safely(() =>
        {
            // A stage with an event is logged under the event's reference, one without under its
            // own, and the two event keys are then null. The receive type is looked up by the
            // stage in both cases.
            var evt = stage.Event;
            Debit(
                    "additional_points_wager",
                    "hard_currency",
                    cost,
                    evt?.LoggingReference() ?? stage.Reference,
                    ("match_id", Held.GameId),
                    ("player_score", playerScore),
                    ("round_reference", round.ToString()),
                    ("is_daily_double", isDailyDouble),
                    ("rank", rank),
                    ("score", premiumWagerAmount)
                )
                .With(ReceiveType(stage.Reference))
                .WhenSet("event_class", evt?.ClassLoggingReference())
                .WhenSet("event_reference", evt?.LoggingReference())
                .Dispatch();
        });

    /// <summary>
    /// The game id comes from the caller instead of Held.GameId, and takes the place where other
    /// entries give the stage. Zero and negative amounts log nothing.
    /// </summary>
    public static void Refund(string item, long amount, string? crashedGameId)
    {
        if (amount > 0)
            Credit("crash_refund_receive", item, amount, crashedGameId).Dispatch();
    }

    static BrindlexLog HardCurrencySpend(
        string name,
        int amount,
        MatchContextData context,
        params ReadOnlySpan<(string, object?)> extra
    ) => MatchSpend(name, new GameCost(amount, "hard_currency"), context, extra);

    /// <summary>
    /// The span in extra cannot be captured by a lambda, so Safely has to be wrapped around the
    /// call, as the callers do, and not put in here.
    /// </summary>
    static BrindlexLog MatchSpend(
        string name,
        GameCost cost,
        MatchContextData context,
        params ReadOnlySpan<(string, object?)> extra
    ) =>
        Debit(name, cost.ItemReference, cost.Amount, context.LoggingStageReference, ("game_id", Held.GameId))
            .With(extra)
            .With(ReceiveType(context.LoggingStageReference))
            .With(ContextKeys(context, transaction: true));

    /// <summary>
    /// Makes a new dictionary for each call. It stays empty when no receive type applies to the
    /// stage, and adding it to an entry then changes nothing.
    /// </summary>
    static Dictionary<string, object?> ReceiveType(string? stageReference)
    {
        Dictionary<string, object?> keys = [];
        AddReceiveTypeIfApplicable(stageReference, keys);
        return keys;
    }
}
