/*
 * Compares a stored count and a stored flag, along with the player's level, to limits from the
 * settings. The two Should methods only read, so whoever shows a prompt must report it afterwards
 * or will be told to show it again.
 */
namespace Brindlex.Social;

/// <summary>When the lobby asks the player to sign in, and when the challenges' tab asks to be looked at.</summary>
public static class SocialTutorialManager
{
    static readonly IntUserData timesPrompted = new("social_tut_prompt.number_of_times_shown_fb_prompt", 0);
    static readonly BoolUserData panelPrompted = new("social_tut_prompt.panel_prompted", false);

    public static int NumberOfTimesPromptedFbModal => timesPrompted.Get();

    static int MinLevel => SettingStore.GetInt("social_tut_prompt.min_level_to_trigger_fb");

    public static bool ShouldPromptFacebookSignIn(int userLevel) =>
        NumberOfTimesPromptedFbModal < SettingStore.GetInt("social_tut_prompt.max_times_to_trigger_fb")
        && userLevel >= MinLevel
        && !AuthenticationStore.AuthenticatedWithFacebook;

    /// <summary>
    /// With a limit of 3, the third call ends the prompting, since 3 &lt; 3 fails.
    /// </summary>
    public static void DoAfterFacebookSignInPrompted() => timesPrompted.Set(NumberOfTimesPromptedFbModal + 1);

    public static bool ShouldShowNotificationForPanel(int userLevel) => !panelPrompted.Get() && userLevel >= MinLevel;

    public static void SetNotificationPromptSeen() => panelPrompted.Set(true);
}
