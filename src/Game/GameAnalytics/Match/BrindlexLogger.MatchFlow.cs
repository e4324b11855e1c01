/*
 * Reports a match to analytics: its start and end, rounds, clues, power-ups, quests and the
 * prompts shown around it. Most methods build a log with CoreGame or QuestionLog inside Safely,
 * add shared groups of fields from helpers such as ClueKeys, StatsKeys and ContextKeys, and finish
 * with Dispatch; prompts go through SendUi. StartGame calls NewGameId before it logs, and the
 * other events read Held.GameId as they are built, so it has to come first in a match.
 */
namespace Brindlex.GameAnalytics;

// A match from its start to its end.
public static partial class BrindlexLogger
{
    public static void StartGame(
        Logic model,
        StageStats? stats,
        LeaderboardStoreHelper? leaderboard,
        MatchContextData context,
        Parameters.LaunchLocations launchLocation = Parameters.LaunchLocations.Unspecified
    ) =>
        Safely(() =>
        {
            // This must precede the first CoreGame call, which reads Held.GameId at once.
            NewGameId();
            var log = CoreGame("game_start", ("opponent_type", model.OpponentType))
                .With(ContextKeys(context))
                .With(StatsKeys(stats))
                .WhenSet("location", LocationName(launchLocation));
            // The number in the key is the seat in the player list, not a count of opponents: with
            // a human at index 0 and AI players at 1 and 2, the keys are opponent_2_score and
            // opponent_3_score.
            for (var i = 0; i < model.Players.Count; i++)
                if (model.Players[i].AI)
                    log.WhenSet($"opponent_{i + 1}_score", model.Players[i].Behaviour?.Goal);
            log.Dispatch();

            // Only the leaderboard event is skipped here, as game_start has already been
            // dispatched.
            if (leaderboard?.GetData() is not { } board)
                return;
            // A player without an entry is reported with rank 0 and score 0. The field score is
            // not the player's own but the one to chase, from TargetScore.
            CoreGame(
                    "game_start_leaderboard_info",
                    ("stage_reference", context.LoggingStageReference),
                    ("leaderboard_type", leaderboard.LeaderboardType),
                    ("rank", board.IndividualEntry?.Rank ?? 0),
                    ("player_score", board.IndividualEntry?.Score ?? 0L),
                    ("score", TargetScore(board))
                )
                .Dispatch();
        });

    public static void StartRound(Logic model, string? stageReference) =>
        Safely(() =>
            CoreGame("round_start", ("stage_reference", stageReference), RoundOf(model))
                .AddScores(model, true)
                .Dispatch()
        );

    public static void StartClueChoose(Logic model, string? stageReference) =>
        Safely(() =>
            CoreGame(
                    "clue_choose_start",
                    RoundOf(model),
                    ("stage_reference", stageReference),
                    ("clue_num", model.CurrentQuestionNumber)
                )
                .AddScores(model, true)
                .Dispatch()
        );

    /// <summary>
    /// Unlike the start of the choice, the end names the chosen clue through ClueKeys and carries
    /// no scores.
    /// </summary>
    public static void EndClueChoose(
        Logic model,
        string? stageReference,
        string clueType,
        string? eventReference = null
    ) =>
        Safely(() =>
            CoreGame("clue_choose_end", ("stage_reference", stageReference))
                .With(ClueKeys(model))
                .With(
                    ("clue_type", clueType),
                    ("clue_num", model.CurrentQuestionNumber),
                    ("event_reference", eventReference)
                )
                .Dispatch()
        );

    /// <summary>
    /// The clue number is the model's current one, since there is no answer result yet.
    /// </summary>
    public static void UsePowerUp(
        Logic model,
        PowerUpType type,
        string? stageReference,
        string clueType,
        string? eventReference = null
    ) =>
        Safely(() =>
            QuestionLog("powerup_use", model, stageReference, clueType, eventReference)
                .EventData("powerup_reference", Snake(type))
                .Dispatch()
        );

    public static void AnswerComplete(
        Logic model,
        AnswerQuestionResult result,
        string? stageReference,
        string clueType,
        string? eventReference = null
    ) =>
        Safely(() =>
        {
            // The points are the new score less these winnings, so they can be negative: from 400
            // to 600 reports 200, and from 400 to 200 reports -200.
            var previous = model.CurrentPlayer.PreviousWinnings;
            // Passing the result makes clue_num the number of the question that was answered,
            // whatever the model's current question is by now.
            QuestionLog("clue_complete", model, stageReference, clueType, eventReference, result)
                .With(
                    ("is_daily_double", result.WasDailyDouble),
                    ("answer_correct", result.Correct),
                    ("rank", model.PlayerRank),
                    ("points_earned", model.Settings.GetNewPlayerScore(previous, result) - previous)
                )
                .AddOpponentDailyAndPointDoubleStatuses(model)
                .Dispatch();
        });

    /// <summary>
    /// Differs from Pass only in the event type; ClueUnanswered does the work of both.
    /// </summary>
    public static void AnswerTimeout(
        Logic model,
        AnswerQuestionResult result,
        string? stageReference,
        string clueType,
        string? eventReference = null
    ) => ClueUnanswered("clue_time_out", model, result, stageReference, clueType, eventReference);

    public static void Pass(
        Logic model,
        AnswerQuestionResult result,
        string? stageReference,
        string clueType,
        string? eventReference = null
    ) => ClueUnanswered("clue_pass", model, result, stageReference, clueType, eventReference);

    /// <summary>
    /// The only report here that has AddScores called with false instead of the total winnings.
    /// </summary>
    public static void EndClueWager(
        Logic model,
        string? stageReference,
        string clueType,
        string? eventReference = null
    ) =>
        Safely(() =>
            QuestionLog("wagering_end", model, stageReference, clueType, eventReference, useTotalWinnings: false)
                .WhenSet("question_price", model.InDailyDoubleMode ? model.CurrentQuestionValue : null)
                .With(("soft_currency_bet", model.CurrentWager), ("is_daily_double", model.InDailyDoubleMode))
                .Dispatch()
        );

    /// <summary>
    /// The win/loss streak is sent under the key tier. Without stats, StatsKeys adds nothing and
    /// the streak is null.
    /// </summary>
    public static void EndGame(Logic model, StageStats? stats, MatchContextData context) =>
        Safely(() =>
            CoreGame("game_end", ("player_won", model.PlayerWon()), RoundOf(model))
                .With(StatsKeys(stats))
                .WhenSet("tier", stats?.WinLossStreak)
                .With(ContextKeys(context))
                .AddScores(model, true)
                .Dispatch()
        );

    /// <summary>
    /// The round name comes from the caller, while the model serves only for the scores. The source
    /// is fixed, so this suits only power-ups gained through a rewarded ad.
    /// </summary>
    public static void PowerUpSpend(string roundName, string powerUpReference, string? stageReference, Logic model) =>
        Safely(() =>
            CoreGame(
                    "powerup_spend",
                    ("round_reference", roundName),
                    ("stage_reference", stageReference),
                    ("item", powerUpReference),
                    ("source", "rewarded_ad")
                )
                .AddScores(model, true)
                .Dispatch()
        );

    /// <summary>
    /// The slot index is sent as rank; it is no placing of the player.
    /// </summary>
    public static void GetPowerUp(
        Logic model,
        PowerUp powerUp,
        string receiveType,
        string? stageReference,
        int slotIndex,
        string rewardReference
    ) =>
        Safely(() =>
            CoreGame(
                    "powerups_receive",
                    ("stage_reference", stageReference),
                    ("powerup_reference", powerUp.Reference),
                    ("rank", slotIndex),
                    ("receive_type", receiveType),
                    ("reward_reference", rewardReference)
                )
                .Dispatch()
        );

    /// <summary>
    /// No model exists to name a round, so a fixed reference takes its place. An empty subject is
    /// treated like a missing one.
    /// </summary>
    public static void PreGamePowerUpUsed(
        MatchContextData context,
        string powerUpReference,
        string? subjectReference = null
    ) =>
        Safely(() =>
            CoreGame(
                    "powerup_used",
                    ("item", powerUpReference),
                    ("round_reference", "PreBrindlex"),
                    ("source", "pregame_powerup_spend")
                )
                .WhenSet("subject_reference", subjectReference == "" ? null : subjectReference)
                .With(ContextKeys(context))
                .Dispatch()
        );

    /// <summary>
    /// Takes the stage and event fields from the context one by one instead of through ContextKeys,
    /// so other context data is not sent.
    /// </summary>
    public static void BailOutPlayer(Logic model, int pointsEarned, MatchContextData context) =>
        Safely(() =>
            CoreGame(
                    "ftue_add_pts",
                    RoundOf(model),
                    ("stage_reference", context.LoggingStageReference),
                    ("event_reference", context.LoggingEventReference),
                    ("event_class", context.LoggingEventClass),
                    ("rank", model.PlayerRank),
                    ("points_earned", pointsEarned)
                )
                .AddScores(model, true)
                .Dispatch()
        );

    public static void InGameQuestReceived(IPlayerInGameQuestTracker tracker, MatchContextData context) =>
        Safely(() =>
            CoreGame("challenge_receive", ("name", tracker.Quest.Reference), ("amount", tracker.ProgressRequired))
                .With(ContextKeys(context))
                .Dispatch()
        );

    /// <summary>
    /// A quest that ends at 3 of 5 reports amount 5 and quantity 3, so the two fields together tell
    /// whether it was met.
    /// </summary>
    public static void InGameQuestEnd(IPlayerInGameQuestTracker tracker, MatchContextData context) =>
        Safely(() =>
            CoreGame(
                    "challenge_end",
                    ("name", tracker.Quest.Reference),
                    ("amount", tracker.ProgressRequired),
                    ("quantity", tracker.CurrentProgress)
                )
                .With(ContextKeys(context))
                .Dispatch()
        );

    public static void InGameQuestRewardReceive(InGameQuestData data, MatchContextData context) =>
        Safely(() =>
        {
            // A quest without a grantable reward reports nothing.
            if (data.InGameQuestGrantableOutput is not { } reward)
                return;
            // Credit is called directly and not through CoreGame, so the game id has to be given
            // here. The progress that the quest required goes out as rank.
            Credit(
                    "challenge_reward_receive",
                    reward.RewardReference,
                    reward.Quantity,
                    context.LoggingStageReference,
                    ("game_id", Held.GameId),
                    ("name", data.Tracker.Quest.Reference),
                    ("rank", data.Tracker.ProgressRequired)
                )
                .With(ContextKeys(context))
                .Dispatch();
        });

    /// <summary>
    /// The cost is sent as amount and the stage as source_sink. The model is needed only for the
    /// round.
    /// </summary>
    public static void ShufflerInsufficientHardCurrency(Logic model, string? stageReference, int cost) =>
        Safely(() =>
            SendUi(
                "not_enough_hard_currency_shuffler",
                ("game_id", Held.GameId),
                ("amount", cost),
                ("item", "hard_currency"),
                ("source_sink", stageReference),
                RoundOf(model)
            )
        );

    /// <summary>
    /// Needs no model, so it sends no round; the slot is reported as rank, as in GetPowerUp.
    /// </summary>
    public static void PowerupRespinWithoutEnoughHardCurrency(
        string? stageReference,
        string powerUpReference,
        int cost,
        int slotIndex,
        string rewardReference
    ) =>
        SendUi(
            "not_enough_hard_currency_powerup_respin",
            ("game_id", Held.GameId),
            ("item", "hard_currency"),
            ("amount", cost),
            ("source_sink", stageReference),
            ("powerup_reference", powerUpReference),
            ("rank", slotIndex),
            ("reward_reference", rewardReference)
        );

    /// <summary>
    /// The context becomes the prefix of the event type: "shuffler" gives
    /// shuffler_ad_button_appear. A new context therefore creates a new event type.
    /// </summary>
    public static void InGameWatchAdButtonAppear(string context, string? stageReference, string roundName) =>
        SendUi(
            context + "_ad_button_appear",
            ("game_id", Held.GameId),
            ("source_sink", stageReference),
            ("round_reference", roundName)
        );

    public static void ChallengeCreateButtonAppear() =>
        SendUi("challenge_create_button_appear", ("game_id", Held.GameId));

    public static void JourneyChallengePromptAppear() => SendUi("journey_challenge_prompt_appear");

    public static void RecommendedStageAppear(string stageReference) =>
        SendUi("recommended_stage_appear", ("stage_reference", stageReference), ("game_id", Held.GameId));

    /// <summary>
    /// The base of the core_game events. It puts in the game id held at the time of the call, then
    /// the caller's fields.
    /// </summary>
    static BrindlexLog CoreGame(string type, params ReadOnlySpan<(string, object?)> fields) =>
        Event("core_game", type, ("game_id", Held.GameId)).With(fields);

    /// <summary>
    /// Joins what the clue events share: the clue itself, the stage, the event and the scores. The
    /// clue number comes from the result when there is one, otherwise from the model.
    /// </summary>
    static BrindlexLog QuestionLog(
        string type,
        Logic model,
        string? stageReference,
        string clueType,
        string? eventReference,
        AnswerQuestionResult? result = null,
        bool useTotalWinnings = true
    ) =>
        CoreGame(type, ClueKeys(model))
            .With(
                ("stage_reference", stageReference),
                ("clue_type", clueType),
                ("clue_num", result?.QuestionNumber ?? model.CurrentQuestionNumber),
                ("event_reference", eventReference)
            )
            .AddScores(model, useTotalWinnings);

    /// <summary>
    /// Shared by AnswerTimeout and Pass. It sends neither answer_correct nor points_earned, since
    /// no answer was given.
    /// </summary>
    static void ClueUnanswered(
        string type,
        Logic model,
        AnswerQuestionResult result,
        string? stageReference,
        string clueType,
        string? eventReference
    ) =>
        Safely(() =>
            QuestionLog(type, model, stageReference, clueType, eventReference, result)
                .EventData("is_daily_double", result.WasDailyDouble)
                .AddOpponentDailyAndPointDoubleStatuses(model)
                .Dispatch()
        );

    /// <summary>
    /// An override wins over the model's current round type, whose name is used as it stands.
    /// </summary>
    static (string, object?) RoundOf(Logic model, string? roundOverride = null) =>
        ("round_reference", roundOverride ?? model.CurrentRoundType.ToString());

    /// <summary>
    /// With no category or question selected, the keys stay in the list with null values. The price
    /// is the current wager, which is why EndClueWager supplies the question's own value in daily
    /// double mode.
    /// </summary>
    static (string, object?)[] ClueKeys(Logic model) =>
        [
            RoundOf(model),
            ("category_reference", model.SelectedCategory?.Reference),
            ("subject_reference", model.SelectedQuestion?.Subject),
            ("question_reference", model.SelectedQuestion?.Reference),
            ("question_price", model.CurrentWager),
        ];

    /// <summary>
    /// Without stats the keys are absent altogether, not present with null.
    /// </summary>
    static (string, object?)[] StatsKeys(StageStats? stats) =>
        stats == null
            ? []
            :
            [
                ("player_average_rtp", stats.AverageRtp),
                ("player_average_score", stats.AverageScore),
                ("player_win_rate", stats.WinRate),
                ("games_played", stats.GamesPlayed),
            ];

    /// <summary>
    /// The context writes into a dictionary made anew for each call, so nothing carries over from
    /// one event to the next.
    /// </summary>
    static Dictionary<string, object?> ContextKeys(MatchContextData context, bool transaction = false)
    {
        Dictionary<string, object?> keys = [];
        context.AttachLoggingDataToEventData(keys, transaction);
        return keys;
    }

    /// <summary>
    /// Unspecified becomes null, so that it is not reported as if it were a place.
    /// </summary>
    static string? LocationName(Parameters.LaunchLocations location) =>
        location == Parameters.LaunchLocations.Unspecified ? null : Snake(location);

    /// <summary>The score to chase: that of the best player in the last reward tier that begins above the player's rank.</summary>
    static long TargetScore(FullBoard board)
    {
        // A player without an entry is placed just behind the listed ones: with 100 top entries
        // the rank is 101.
        var rank = board.IndividualEntry?.Rank ?? board.TopEntries.Count + 1;
        RewardTier? target = null;
        foreach (
            var tier in StageLeaderboardRewardStore
                .Get(board.Leaderboard.LeaderboardType, board.Leaderboard.Reference)
                .OrderedTiers()
        )
        {
            // Relies on tiers ordered from the best rank down. With tiers starting at 1, 2 and 11,
            // rank 11 stops at the third and keeps the second, while rank 30 keeps the third. Rank
            // 1 stops at once and leaves no target. A tier of another range type never stops the
            // loop.
            if (tier.RangeType == RewardTier.TierRangeType.Rank && tier.Min >= rank)
                break;
            target = tier;
        }
        // Takes the first top entry that fits the target tier. With no target, or no entry in it,
        // the player's own score is used, and 0 if the player has none.
        return (board.TopEntries.Find(entry => target?.Fits(entry.Rank, 1) == true) ?? board.IndividualEntry)?.Score
            ?? 0;
    }
}
