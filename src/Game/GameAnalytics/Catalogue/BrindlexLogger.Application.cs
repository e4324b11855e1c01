/*
 * Reports the application's start, focus, loading screens, exceptions and quitting, along with
 * league placement and A/B test membership. Most methods pass their arguments straight to
 * SendApplication. The install and user update events depend on stored preferences, which they
 * change so that a repeated call does not send again. The A/B test report compares two sets of
 * choices and sends only the differences.
 */
namespace Brindlex.GameAnalytics;

// The life of the application.
public static partial class BrindlexLogger
{
    const string InstalledKey = "installed";

    public static void ApplicationOpen() => SendApplication("application_open");

    public static void ApplicationQuit() => SendApplication("application_quit");

    /// <summary>
    /// Only gaining focus is reported; losing it sends nothing.
    /// </summary>
    public static void OnApplicationFocus(bool focused)
    {
        if (focused)
            SendApplication("application_resume");
    }

    public static void ApplicationInstall() =>
        Safely(() =>
        {
            if (Preferences.Has(InstalledKey))
                return;
            // The flag is stored before the event is sent, so a failure while sending does not
            // lead to a second install event on the next call. Deleting this preference would make
            // the same device count as a new install.
            Preferences.Set(InstalledKey, 1);
            SendApplication("application_install");
        });

    public static void UpdateUser() =>
        Safely(() =>
        {
            if (!Preferences.Has(AuthenticationStore.OLD_USER_ID_PREF))
                return;
            // The old id is read and sent before the key is deleted. If sending throws, the delete
            // is not reached and the next call tries again.
            SendApplication("update_user", ("old_user_id", Preferences.GetText(AuthenticationStore.OLD_USER_ID_PREF)));
            Preferences.Delete(AuthenticationStore.OLD_USER_ID_PREF);
        });

    public static void StartScreenAppear() => SendApplication("start_screen_appear");

    public static void StartButtonAppear() => SendApplication("start_game_button_appear");

    public static void StartShowButtonClicked() => SendUi("start_show_button_click");

    public static void CrashPopupShown() => SendUi("crash_popup_appear");

    public static void LoadingScreenStart(string scene) => SendApplication("loading_screen_start", ("name", scene));

    public static void LoadingScreenEnd(string scene) => SendApplication("loading_screen_end", ("name", scene));

    public static void HandledException(string name, string message, string? stackTrace) =>
        SendApplication("application_handled_exception", ("name", name), ("message", $"{message}: {stackTrace}"));

    public static void UnhandledException(string message, string? stackTrace) =>
        SendApplication("application_crash_unhandled_exception", ("message", $"{message}: {stackTrace}"));

    public static void NotificationOpen(System.Text.Json.JsonElement payload) =>
        Safely(() =>
        {
            // A payload without "translation_key" sends nothing. TryGetProperty throws when the
            // element is not a JSON object, which is why the lookup sits inside Safely with the
            // send.
            if (payload.TryGetProperty("translation_key", out var key))
                SendApplication("notification_open", ("message", key.ToString()));
        });

    public static void ClientStatsTracking(string name, string value, string revision, string scene, string platform) =>
        SendApplication(
            "client_stats_tracker",
            ("name", name),
            ("message", value),
            ("location", scene),
            ("item", revision),
            ("receive_type", platform)
        );

    public static void LeaguePlacement(long bucketIndex, int tier, long rank, DateTime seasonEnd) =>
        SendApplication(
            "league_placement",
            ("placement", $"{bucketIndex}"),
            ("tier", tier),
            ("type", LeagueSeasonName(seasonEnd)),
            ("rank", rank)
        );

    public static void ABTestExit(string test, string choice) =>
        SendApplication("ab_test_exit", ("test_name", test), ("choice_name", choice));

    public static void ABTestJoin(string test, string choice) =>
        SendApplication("ab_test_join", ("test_name", test), ("choice_name", choice));

    /// <summary>
    /// Takes the choices before and after a change, where null counts as empty. For example, old
    /// {a:1, b:2} and new {a:1, b:3, c:4} send an exit from b with 2, a join to b with 3 and a join
    /// to c with 4, and nothing for a.
    /// </summary>
    public static void ABTestChoices(Dictionary<string, string>? oldChoices, Dictionary<string, string>? newChoices)
    {
        foreach (var (test, oldChoice) in oldChoices ?? [])
        {
            // A test missing from the new choices yields null, so it gets an exit with no join
            // after it.
            var newChoice = newChoices?.GetValueOrDefault(test);
            if (newChoice == oldChoice)
                continue;
            ABTestExit(test, oldChoice);
            if (newChoice != null)
                ABTestJoin(test, newChoice);
        }
        // Only tests absent from the old choices are joined here, since the first loop has dealt
        // with the others. Comparing with true also lets every test through when there were no old
        // choices.
        foreach (var (test, choice) in newChoices ?? [])
            if (oldChoices?.ContainsKey(test) != true)
                ABTestJoin(test, choice);
    }
}
