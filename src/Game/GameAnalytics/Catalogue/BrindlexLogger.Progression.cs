/*
 * Reports progress through goals, the calendar, achievements and stage mastery. A goal goes from
 * receive through progress to complete or end, and its events share the name, the start date and
 * the difficulty so that they can be joined. Rewards are written as credits; the goal shuffler's
 * cost and the items that a finished mastery tier requires are debits. Progress events take the
 * match from Held.GameId, so they must be sent while it is still set.
 */
namespace Brindlex.GameAnalytics;

// Goals, the calendar, achievements and stage mastery.
public static partial class BrindlexLogger
{
    /// <summary>
    /// The start date is sent as "receive_type" in all goal events. Together with the name it tells
    /// one run of a goal from a later run of the same goal.
    /// </summary>
    public static void GoalReceive(string goal, string startDate, int requirement, int difficulty, string? stage) =>
        Send(
            "goals",
            "goal_receive",
            ("name", goal),
            ("receive_type", startDate),
            ("tier", difficulty),
            ("amount", requirement),
            ("stage_reference", stage)
        );

    /// <summary>
    /// Sends the game id, which the other goal events do not. "amount" is the requirement and
    /// "quantity" the progress, so 3 of 10 is quantity 3, amount 10.
    /// </summary>
    public static void GoalProgress(
        string goal,
        string startDate,
        int requirement,
        int progress,
        int difficulty,
        string? stage
    ) =>
        Send(
            "goals",
            "goal_progress",
            ("name", goal),
            ("receive_type", startDate),
            ("game_id", Held.GameId),
            ("amount", requirement),
            ("quantity", progress),
            ("tier", difficulty),
            ("stage_reference", stage)
        );

    /// <summary>
    /// "quantity" here is the number of games played, whereas in GoalProgress and GoalEnd it is
    /// progress. The figures must not be added up across these events.
    /// </summary>
    public static void GoalComplete(
        string goal,
        string startDate,
        int requirement,
        int difficulty,
        int gamesPlayed,
        string? stage
    ) =>
        Send(
            "goals",
            "goal_complete",
            ("name", goal),
            ("receive_type", startDate),
            ("amount", requirement),
            ("tier", difficulty),
            ("quantity", gamesPlayed),
            ("stage_reference", stage)
        );

    /// <summary>
    /// Has the same fields as GoalComplete, except that "quantity" holds the progress reached at
    /// the end.
    /// </summary>
    public static void GoalEnd(
        string goal,
        string startDate,
        int requirement,
        int difficulty,
        int finalProgress,
        string? stage
    ) =>
        Send(
            "goals",
            "goal_end",
            ("name", goal),
            ("receive_type", startDate),
            ("amount", requirement),
            ("tier", difficulty),
            ("quantity", finalProgress),
            ("stage_reference", stage)
        );

    /// <summary>
    /// The goal is the source of the credit, so its rewards can be grouped by goal without another
    /// field.
    /// </summary>
    public static void GoalRewardReceive(string item, long quantity, string goal, int difficulty, string startDate) =>
        Credit("goal_reward_receive", item, quantity, goal, ("receive_type", startDate), ("tier", difficulty))
            .Dispatch();

    public static void GoalShufflerSpend(long cost, string goal, int difficulty)
    {
        // A free shuffle costs nothing and leaves no transaction.
        if (cost > 0)
            Debit("goal_shuffler_hard_currency_spend", Item.HARD_CURRENCY, cost, goal, ("tier", difficulty)).Dispatch();
    }

    public static void GoalClaimButtonClicked(string goal) => SendUi("goal_claim_button_click", ("name", goal));

    public static void GoalGoButtonClicked(string goal) => SendUi("goal_go_button_click", ("name", goal));

    public static void CalendarRewardReceive(string item, Reward.Model model, long quantity, int day, string source)
    {
        // Collectibles are credited under the common item name "collectible", with the actual
        // reference in a field of its own. For other models the item is credited directly and that
        // field is null.
        var collectible = model == Reward.Model.Collectible;
        Credit(
                "calendar_reward_claim",
                collectible ? "collectible" : item,
                quantity,
                source,
                ("collectible_reference", collectible ? item : null),
                ("rank", day)
            )
            .Dispatch();
    }

    public static void AchievementProgress(List<AchievementProgress>? progresses)
    {
        // A null list sends nothing. An entry gives one progress event, plus a completion event if
        // it is finished.
        foreach (var progress in progresses ?? [])
        {
            // Builds a new event on each call, so the amount added to the progress event does not
            // end up on the completion event.
            BrindlexLog Named(string type) =>
                Event("achievement", type, ("name", progress.Reference)).WhenSet("tier", progress.Tier);
            Named("achievement_progress").EventData("amount", progress.ProgressAdded).Dispatch();
            if (progress.IsCompleted)
                Named("achievement_complete").Dispatch();
        }
    }

    public static void AchievementReward(AchievementReward achieved) =>
        Safely(() =>
        {
            // Only rewards of the Item model are logged here; a missing reward or another model
            // ends the method.
            if (achieved.Reward is not { RewardModel: Reward.Model.Item } reward)
                return;
            // The earlier amount is worked out backwards from the current one, so this has to run
            // after the reward was added. Holding 150 after a reward of 50 gives 100. The lower
            // limit of 0 keeps the figure from going negative.
            Credit(
                    "achievement_reward_receive",
                    reward.RewardReference,
                    reward.Quantity,
                    achieved.Reference,
                    ("amount_before_event", Math.Max(0, QuantityOf(reward.RewardReference) - reward.Quantity))
                )
                .WhenSet("tier", achieved.Tier)
                .Dispatch();
        });

    /// <summary>For the items that crossed the tier by what this match granted.</summary>
    public static void StageMasteryItemComplete(IEnumerable<KeyValuePair<MasteryItem, int>> granted, int tier) =>
        Safely(() =>
        {
            foreach (var (item, quantity) in granted)
            {
                // Both tests must pass. For tier 2 and a granted quantity of 5, an item at tier 2
                // whose AmountForTier(2) is 3 is sent. With 5 it is skipped, as is an item still
                // at tier 1.
                if (item.PlayerTier < tier || item.AmountForTier(tier) >= quantity)
                    continue;
                // Tiers count from 1 but Requirements from 0, so tier 1 reads Requirements[0].
                // Tier 0 has no entry.
                Send(
                    "stage_mastery",
                    "stage_mastery_item_complete",
                    ("tier", tier),
                    ("game_id", Held.GameId),
                    ("item", item.Reference),
                    ("amount", item.Requirements[tier - 1]),
                    ("stage_reference", item.StageReference)
                );
            }
        });

    /// <summary>
    /// "points_earned" is the progress and "amount" the requirement, the same key that
    /// StageMasteryComplete uses for it.
    /// </summary>
    public static void StageMasteryProgress(string stage, int tier, int required, int progress) =>
        Send(
            "stage_mastery",
            "stage_mastery_progress",
            ("tier", tier),
            ("game_id", Held.GameId),
            ("points_earned", progress),
            ("amount", required),
            ("stage_reference", stage)
        );

    public static void StageMasteryComplete(string stage, int tier, int required) =>
        Send(
            "stage_mastery",
            "stage_mastery_complete",
            ("tier", tier),
            ("amount", required),
            ("stage_reference", stage)
        );

    /// <summary>
    /// Writes one debit for each mastery item of the stage, with the amount that item requires for
    /// this tier and the stage as source. The tier must be at least 1, because it is reduced by one
    /// to index Requirements.
    /// </summary>
    public static void StageMasteryTierComplete(string stage, int tier) =>
        Safely(() =>
        {
            foreach (var item in MasteryItemStore.GetMasteryItems(stage))
                Debit("stage_mastery_tier_complete", item.Reference, item.Requirements[tier - 1], stage, ("tier", tier))
                    .Dispatch();
        });

    /// <summary>
    /// Credits one piece under the decoration's type; which decoration it was is found in "name".
    /// </summary>
    public static void MasteryDecorationReward(Item decoration, string stage, int tier) =>
        Safely(() =>
            Credit(
                    "stage_mastery_reward_receive",
                    decoration.Type,
                    1,
                    stage,
                    ("name", decoration.Reference),
                    ("tier", tier)
                )
                .Dispatch()
        );

    /// <summary>
    /// The amount still needed is calculated from the stage at the moment of the click, inside the
    /// delegate given to Safely.
    /// </summary>
    public static void StageMasteryInfoButtonClick(Stage stage) =>
        Safely(() =>
            SendUi(
                "stage_mastery_info_button_click",
                ("stage_reference", stage.Reference),
                ("amount", StageMasteryHelper.AmountRequiredForNextTier(stage)),
                ("tier", stage.MasteryTier)
            )
        );

    public static void StageMasteryCollectionBoardShown() => SendUi("stage_mastery_collection_board_appear");
}
