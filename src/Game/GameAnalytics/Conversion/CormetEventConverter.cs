/*
 * Chooses a converter for each game event and returns the library record it makes. Table builds
 * both lookup tables once, from rows that pair a converter with a list of names, and Convert asks
 * Find for the type first and the category second. An entry in the type table therefore overrides
 * the category for that one event. Supporting a new event means adding its name to a row, or
 * nothing at all if its category is already listed.
 */
using Brindlex.Analytics;

namespace Brindlex.GameAnalytics;

/// <summary>
/// The one place where the game's events meet the analytics library's records. An event's type is looked up before its category.
/// </summary>
public static class CormetEventConverter
{
    /// <summary>
    /// Covers categories whose events can share one converter. The application category is not
    /// among them, so such an event is dropped unless its type is in the table below. A ui event
    /// such as product_click has no type entry and is converted through this table.
    /// </summary>
    static readonly Dictionary<string, EventConverter> EventCategoryMap = Table(
        (
            new GenericEventConverter(),
            "achievement collectibles clubs event_tournament goals lto stage_mastery ui ui_ftue vip"
        ),
        (new MatchActionEventConverter(), "core_game"),
        (new TransactionEventConverter(), "transaction")
    );

    /// <summary>
    /// One converter instance serves all the names in its row and lives as long as the class, so a
    /// converter must not keep anything from one event to the next. Names have to match the sent
    /// types letter for letter; a misspelt one raises no error, and the event falls through to its
    /// category or to null.
    /// </summary>
    static readonly Dictionary<string, EventConverter> EventTypeMap = Table(
        (new ABTestEventConverter(), "ab_test_exit ab_test_join"),
        (new AppCrashEventConverter(), "application_crash_unhandled_exception application_handled_exception"),
        (new ApplicationInstallEventConverter(), "application_install"),
        (new ApplicationOpenEventConverter(), "application_open application_resume"),
        (new AdRequestEventConverter(), "end_game_ad_load rewarded_ad_request"),
        (
            new AdResponseEventConverter(),
            "end_game_ad_appear end_game_ad_disappear end_game_ad_load_failed rewarded_ads_complete rewarded_ads_closed"
        ),
        (new EventLoadStartEventConverter(), "content_download_start"),
        (new EventLoadEndEventConverter(), "content_download_end"),
        (new FacebookConnectEventConverter(), "facebook_connect"),
        (
            new SocialEventConverter(),
            """
            facebook_login_fail facebook_login_success fb_friends fb_logout_failure fb_logout_success
            gamecenter_login_fail gamecenter_login_success gamecenter_logout_failure gamecenter_logout_success
            siwa_login_fail siwa_login_success siwa_logout_failure siwa_logout_success
            googleplay_login_success googleplay_login_fail googleplay_logout_failure googleplay_logout_success
            guest_login_fail guest_login_success
            """
        ),
        (new MatchStartEventConverter(), "game_start"),
        (new MatchEndEventConverter(), "game_end"),
        (new MatchStartSpendEventConverter(), "event_game_start_currency_spend game_start_soft_currency_spend"),
        (new IAPRequestEventConverter(), "iap_request"),
        (new IAPResponseEventConverter(), "iap_purchase iap_purchase_fail"),
        (new ApplicationUpdateUserIdEventConverter(), "new_user update_user"),
        (
            new GenericEventConverter(),
            """
            application_quit end_game_ad_load_complete
            free_trial_start free_trial_active free_trial_end free_trial_renew
            subscription_start subscription_active subscription_end subscription_renew iap_restore
            notification_open platform_request server_time_lose server_time_regained league_placement
            remote_data_download_request remote_data_upload_request remote_data_conflict_handled
            remote_data_upload_handled remote_data_download_handled remote_data_uptodate_handled
            remote_data_download_applied command_processed_batch failed_bulk_update
            ref_data_download_skipped ref_data_download_start ref_data_download_end
            start_screen_appear start_game_button_appear matchmaking_start matchmaking_end
            loading_screen_start loading_screen_end
            asset_bundle_download_start asset_bundle_download_skipped asset_bundle_download_complete
            client_stats_tracker offline_conflict_auto_choose response_ilrd
            """
        )
    );

    /// <returns>None for an event that neither table knows.</returns>
    /// <exception cref="FormatException">A field is missing, or not of the very type that the record needs.</exception>
    public static BaseEvent? Convert(CormetEvent happened) =>
        (Find(EventTypeMap, "event_type", happened) ?? Find(EventCategoryMap, "event_category", happened))?.Convert(
            happened
        );

    /// <summary>
    /// A missing key, a null or a value that is not a string gives null, just like a name the table
    /// lacks. That null is what lets Convert go on to the category.
    /// </summary>
    static EventConverter? Find(Dictionary<string, EventConverter> table, string key, CormetEvent happened) =>
        happened.GetValueOrDefault(key) is string name ? table.GetValueOrDefault(name) : null;

    /// <summary>
    /// Splitting on a null separator array splits at any white space, so the names may run over
    /// several indented lines. Each name becomes a key for its row's converter: a row with two
    /// names gives two entries with the same instance. A name listed twice in one table makes
    /// ToDictionary throw while the class is being initialised, which makes the whole converter
    /// unusable; the same name in both tables is allowed.
    /// </summary>
    static Dictionary<string, EventConverter> Table(params (EventConverter Converter, string Names)[] rows) =>
        rows.SelectMany(row =>
                row.Names.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
                    .Select(name => (name, row.Converter))
            )
            .ToDictionary();
}
