/*
 * Reports what the player sees and presses just before and after a match: power-ups, matchmaking,
 * results, replay and the win streak saver. Plain interactions go through SendUi, matchmaking
 * start and end through SendApplication, and buying a streak saver is a Debit. Several events take
 * the match from the shared Held.GameId, which LobbyScreenEnter resets to null, so they have to be
 * sent before the player is back in the lobby.
 */
namespace Brindlex.GameAnalytics;

// The screens and buttons around a match.
public static partial class BrindlexLogger
{
    public static void PowerUpScreenAppeared() => SendUi("powerup_screen_appear");

    public static void PowerUpInfoModalCarouselShown() => SendUi("powerup_screen_info_button_click");

    public static void PowerUpSlotsScreenPlayButtonPress() => SendUi("powerup_screen_play_button_click");

    public static void MatchmakingScreenShown() => SendApplication("matchmaking_start");

    /// <summary>
    /// Unlike the start event, this one carries the game id, so Held.GameId must be set before the
    /// call.
    /// </summary>
    public static void MatchmakingScreenFinished() => SendApplication("matchmaking_end", ("game_id", Held.GameId));

    public static void MatchmakingCanceled() => SendUi("matchmaking_cancel_button_click");

    public static void HomeButtonClickedFromFinalResultsScreen() => SendUi("home_button_click");

    public static void QuitButtonClickedFromGame() => SendUi("quit_game_button_clicked");

    public static void CannotAffordGame(string stage) =>
        SendUi("no_soft_currency_popup_appear", ("stage_reference", stage));

    public static void ChallengeResultsNextMatchClick(int remaining) =>
        SendUi("challenge_results_next_match_click", ("remaining_matches", remaining));

    public static void ReplayButtonClicked(string? stage) => SendUi("replay_button_click", ("stage_reference", stage));

    public static void GoToStoreInsteadOfReplayButtonClicked(string? stage) =>
        SendUi("replay_store_button_click", ("stage_reference", stage));

    /// <summary>
    /// An unspecified location is turned into null instead of being logged as if it were a real
    /// place. Other values are written in the form Snake gives them.
    /// </summary>
    public static void GoToStoreAfterUnableToAffordStageButtonClicked(
        string stage,
        Parameters.LaunchLocations location
    ) =>
        Event("ui", "not_enough_soft_currency_store_button_click", ("stage_reference", stage))
            .WhenSet("location", location == Parameters.LaunchLocations.Unspecified ? null : Snake(location))
            .Dispatch();

    /// <summary>
    /// Reads the standings from before the match, while LeaderboardRankChangeDismiss reads those
    /// from after it. Comparing the two events therefore shows how far the player moved.
    /// </summary>
    public static void LeaderboardRankChangeShow(User user, LeaderboardRankChange change) =>
        Safely(() => SendRankChange("leaderboard_end_game_appear", user, change, change.SurroundingBefore));

    public static void LeaderboardRankChangeDismiss(User user, LeaderboardRankChange change) =>
        Safely(() => SendRankChange("leaderboard_end_game_dismiss", user, change, change.SurroundingAfter));

    static void SendRankChange(string type, User user, LeaderboardRankChange change, LeaderboardEntry[]? entries)
    {
        // Looks for the user's own entry among the surrounding ones. If the array is null or the
        // user is not in it, rank and score are both sent as 0, so rank 0 means no entry was
        // found.
        var own = entries?.Find(entry => entry.EntryId == user.Id);
        SendUi(
            type,
            ("rank", own?.Rank ?? 0),
            ("leaderboard_type", change.Leaderboard.LeaderboardType),
            ("player_score", own?.Score ?? 0)
        );
    }

    public static void WinStreakInfoButtonClick() => SendUi("win_streak_info_button_click");

    public static void WinStreakSaverAppear() => SendUi("win_streak_saver_appear", ("game_id", Held.GameId));

    public static void WinStreakSaverDecline() => SendUi("win_streak_saver_decline", ("game_id", Held.GameId));

    public static void WinStreakSaverConfirm() => SendUi("win_streak_saver_confirm", ("game_id", Held.GameId));

    /// <summary>
    /// The price is debited in hard currency with the stage as source. The number of saves is sent
    /// under "rank".
    /// </summary>
    public static void WinStreakSaverPurchase(Stage? stage, int cost, int tier, int saves) =>
        Debit(
                "win_streak_saver_hard_currency_spend",
                Item.HARD_CURRENCY,
                cost,
                stage?.Reference,
                ("game_id", Held.GameId),
                ("tier", tier),
                ("rank", saves)
            )
            .Dispatch();

    /// <summary>
    /// Nothing was spent, so this is a UI event and not a debit. The price and currency are plain
    /// fields.
    /// </summary>
    public static void WinStreakSaverCantAfford(Stage? stage, int cost) =>
        SendUi(
            "not_enough_hard_currency_win_streak_saver",
            ("game_id", Held.GameId),
            ("amount", cost),
            ("item", Item.HARD_CURRENCY),
            ("source_sink", stage?.Reference)
        );
}
