/*
 * Reports the tips, popups and screens that introduce the game to a new player. Most events go
 * straight to the category held in Ftue. The login and welcome screens can also appear to players
 * who are past that stage, so they first pass a check in SendBeforeFirstShow.
 */
namespace Brindlex.GameAnalytics;

// What a new player is shown.
public static partial class BrindlexLogger
{
    const string Ftue = "ui_ftue";

    public static void LoginScreenAppeared() => SendBeforeFirstShow(Ftue, "login_screen_appear");

    public static void FTUEWelcomeScreenAppeared() => SendBeforeFirstShow("ui", "welcome_screen_appear");

    /// <summary>
    /// Sends only while the achievement for finishing the first show is still open to the player.
    /// The category is a parameter because the welcome screen reports to "ui" and the login screen
    /// to the Ftue category.
    /// </summary>
    static void SendBeforeFirstShow(string category, string type) =>
        Safely(() =>
        {
            if (AchievementHelper.EligibleForGameFirstShowFinished())
                Send(category, type);
        });

    public static void FirstClueChooseTipShown() => Send(Ftue, "cluechoose_ftue_appear");

    public static void DailyDoublePopupShown() => Send(Ftue, "dailydouble_ftue_appear");

    public static void ShufflerTipShown() => Send(Ftue, "shuffler_ftue_appear");

    public static void ShufflerTipDismissed() => Send(Ftue, "shuffler_ftue_dismiss");

    public static void ZDPotCollectionTipShown() => Send(Ftue, "soft_currency_pot_ftue_appear");

    public static void FinalFTUEPopupShown() => Send(Ftue, "end_ftue_appear");

    public static void FinalFTUEWorldTourPlayClicked() => Send(Ftue, "world_tour_play_click");

    public static void FinalFTUEPlayStageClicked() => Send(Ftue, "stage_play_click");

    /// <summary>
    /// Without a stage, an empty reference is sent rather than null. The power-up goes out as its
    /// ToString text, so renaming its values would change the data.
    /// </summary>
    public static void PowerupFTUEPopupShown(Stage? stage, PowerUpType powerUp, string location, int clueNumber) =>
        Send(
            Ftue,
            "powerup_ftue_popup_appear",
            ("powerup_reference", powerUp.ToString()),
            ("stage_reference", stage?.Reference ?? ""),
            ("location", location),
            ("clue_num", clueNumber)
        );

    /// <summary>
    /// The view's reference is sent as "round_reference" and the event's as "source_sink", not
    /// under the "event_reference" key that collection events use.
    /// </summary>
    public static void EventRoomFTUEAppear(string eventReference, string viewReference) =>
        Send(Ftue, "event_room_ftue_appear", ("round_reference", viewReference), ("source_sink", eventReference));
}
