/*
 * Reports sign-in buttons, the outcomes of signing in and out, the choices made in account
 * conflicts, and friends and invitations. Button presses and modals go out through SendUi,
 * outcomes through SendApplication, and invitation progress as achievements. Most methods are a
 * fixed event type and nothing more; LoginSuccess, LoginFailure and the two logout methods build
 * theirs in SendForProvider from the credential type. The application types here are listed by
 * name in CormetEventConverter's type table, so renaming one means changing that table too.
 */
namespace Brindlex.GameAnalytics;

// Signing in and out, conflicts between accounts, and the social network.
public static partial class BrindlexLogger
{
    public static void FacebookLoginButtonClicked() => SendUi("fb_login_button_click");

    public static void GooglePlayLoginButtonClicked() => SendUi("googleplay_login_button_click");

    public static void GameCenterLoginButtonClicked() => SendUi("gamecenter_login_button_click");

    public static void SignInWithAppleLoginButtonClicked() => SendUi("siwa_login_button_click");

    public static void GuestLoginButtonClicked() => SendUi("guest_login_button_click");

    /// <summary>
    /// Sends the same type as LoginSuccess does for a Facebook credential, so a sign-in reported
    /// through both would count twice. The same holds for the Google Play, Apple and Game Center
    /// pairs below.
    /// </summary>
    public static void FacebookAuthSuccess() => SendApplication("facebook_login_success");

    public static void FacebookAuthFailure() => SendApplication("facebook_login_fail");

    public static void GooglePlayAuthSuccess() => SendApplication("googleplay_login_success");

    public static void GooglePlayAuthFailure() => SendApplication("googleplay_login_fail");

    public static void SignInWithAppleAuthSuccess() => SendApplication("siwa_login_success");

    public static void SignInWithAppleAuthFailure() => SendApplication("siwa_login_fail");

    public static void GameCenterAuthSuccess() => SendApplication("gamecenter_login_success");

    public static void GameCenterAuthFailure() => SendApplication("gamecenter_login_fail");

    /// <summary>
    /// Guest has its own two outcome methods because SendForProvider has no guest prefix.
    /// </summary>
    public static void GuestAuthSuccess() => SendApplication("guest_login_success");

    public static void GuestAuthFailure() => SendApplication("guest_login_fail");

    /// <summary>
    /// Can be called with the status of any authentication; only the creation of a new user sends a
    /// record. It adds no old_user_id, the field whose absence makes
    /// ApplicationUpdateUserIdEventConverter mark the user as new.
    /// </summary>
    public static void NewUser(AuthenticationStatus status)
    {
        if (status == AuthenticationStatus.SuccessfullyCreatedNewUser)
            SendApplication("new_user");
    }

    /// <summary>
    /// Facebook is spelt out in login events but shortened to fb in logout events, which is why the
    /// prefix is passed in. The results, facebook_login_success and fb_logout_success, are the
    /// exact names in the converter's table.
    /// </summary>
    public static void LoginSuccess(string credentialType) =>
        SendForProvider(credentialType, "facebook", "_login_success");

    public static void LoginFailure(string credentialType) =>
        SendForProvider(credentialType, "facebook", "_login_fail");

    public static void LogoutSuccess(string credentialType) => SendForProvider(credentialType, "fb", "_logout_success");

    /// <summary>
    /// The ending is _logout_failure, whereas a failed login ends in _login_fail. Both spellings
    /// are lookup keys in the converter's table, so they cannot be made alike on this side alone.
    /// </summary>
    public static void LogoutFailure(string credentialType) => SendForProvider(credentialType, "fb", "_logout_failure");

    /// <summary>
    /// Joins the provider's prefix to the outcome: an Apple credential with _login_fail gives
    /// siwa_login_fail. Only Facebook's prefix varies by caller. A credential type that is not
    /// listed gives null and sends nothing, so a new provider needs a case here and its names in
    /// the converter's table.
    /// </summary>
    static void SendForProvider(string credentialType, string facebookPrefix, string outcome)
    {
        var prefix = credentialType switch
        {
            AuthState.CREDENTIAL_TYPE_FACEBOOK => facebookPrefix,
            AuthState.CREDENTIAL_TYPE_GAME_CENTER => "gamecenter",
            AuthState.CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE => "siwa",
            AuthState.CREDENTIAL_TYPE_PLAY_GAMES => "googleplay",
            _ => null,
        };
        if (prefix != null)
            SendApplication(prefix + outcome);
    }

    /// <summary>
    /// The Settings and Leaderboards variants have types of their own, so the screen where the
    /// button was pressed is read from the type and not from a field.
    /// </summary>
    public static void GooglePlayLoginButtonClickSettings() => SendUi("googleplay_login_button_click_settings");

    public static void GameCenterLoginButtonClickSettings() => SendUi("gamecenter_login_button_click_settings");

    public static void GooglePlayLogoutButtonClickSettings() => SendUi("googleplay_logout_button_click_settings");

    public static void GameCenterLogoutButtonClickSettings() => SendUi("gamecenter_logout_button_click_settings");

    public static void FbLoginButtonClickSettings() => SendUi("fb_login_button_click_settings");

    public static void FbLogoutButtonClickSettings() => SendUi("fb_logout_button_click_settings");

    public static void AppleLoginButtonClickSettings() => SendUi("siwa_login_button_click_settings");

    public static void AppleLogoutButtonClickSettings() => SendUi("siwa_logout_button_click_settings");

    public static void FbLoginButtonClickLeaderboards() => SendUi("fb_login_leaderboards");

    public static void GooglePlayLoginButtonClickLeaderboards() => SendUi("googleplay_login_button_click_leaderboards");

    public static void GameCenterLoginButtonClickLeaderboards() => SendUi("gamecenter_login_button_click_leaderboards");

    public static void AccountConflictModalAppeared() => SendUi("account_conflict_modal");

    public static void AccountConflictModalKeepCurrent() => SendUi("account_conflict_modal_keep_current");

    public static void AccountConflictModalKeepOther() => SendUi("account_conflict_modal_keep_other");

    public static void OfflineConflictModalAppear() => SendUi("offline_conflict_modal_appear");

    /// <summary>
    /// Goes out as an application event, unlike the other conflict records, because no button or
    /// modal is involved.
    /// </summary>
    public static void OfflineConflictAutoChoose() => SendApplication("offline_conflict_auto_choose");

    public static void OfflineConflictModalKeepCurrent() => SendUi("offline_conflict_modal_keep_current");

    public static void OfflineConflictModalKeepOther() => SendUi("offline_conflict_modal_keep_other");

    /// <summary>
    /// Reports the answer to the confirmation step as yes or no in the type field; which account
    /// was picked is told by the KeepCurrent and KeepOther events.
    /// </summary>
    public static void AccountConflictModalConfirmation(bool confirmed) =>
        SendUi("account_conflict_modal_confirmation", ("type", confirmed ? "yes" : "no"));

    public static void OfflineConflictModalConfirmation(bool confirmed) =>
        SendUi("offline_conflict_modal_confirmation", ("type", confirmed ? "yes" : "no"));

    /// <summary>
    /// The shortened name goes into both first_name and name, so the full last name is not sent.
    /// The initial is the first character of the last name, L for Lee. A null or empty last name
    /// needs the check, because the slice would throw on it.
    /// </summary>
    public static void FacebookConnect(string? firstName, string? lastName, string? facebookId)
    {
        var name = TextFormatter.FirstNameLastInitial(firstName, lastName);
        SendApplication(
            "facebook_connect",
            ("facebook_id", facebookId),
            ("first_name", name),
            ("last_initial", string.IsNullOrEmpty(lastName) ? "" : lastName[..1]),
            ("name", name)
        );
    }

    public static void FacebookFriendsCountLog(int friends) => SendApplication("fb_friends", ("amount", friends));

    /// <summary>
    /// Sent under the achievement category, which the converter knows as a whole, so these two
    /// types need no entry in its type table.
    /// </summary>
    public static void FacebookInviteProgress(int progress) =>
        Send("achievement", "fb_invite_progress", ("amount", progress));

    public static void FacebookInviteComplete(int tier, int friendsRequired) =>
        Send("achievement", "fb_invite_complete", ("event_reward_tier", tier), ("amount", friendsRequired));

    /// <summary>
    /// A location that is left out reaches WhenSet as null, exactly like an explicit null, so
    /// callers need not tell the two apart.
    /// </summary>
    public static void LogInviteResult(string type, string status, string? location = "") =>
        Event("ui", "invite_sent", ("type", type), ("status", status))
            .WhenSet("location", location == "" ? null : location)
            .Dispatch();

    public static void FBPromptSignInClick() => SendUi("fb_login_benefits_modal");

    public static void ChallengeFacebookLoginButtonClick() => SendUi("challenge_fb_login_button_click");

    public static void MailboxFacebookLoginButtonClick() => SendUi("fb_login_button_click_mailbox");
}
