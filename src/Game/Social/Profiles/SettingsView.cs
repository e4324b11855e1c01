/*
 * Runs the settings controls: sound switches, help, account sign-in and the hidden reset. Created
 * attaches the actions that stay the same, while Refresh brings the view in line with the current
 * audio and account state and takes the callback for the reset. SetUpAuthButtons works out the
 * account lines from AuthenticationStore and is also handed to the sign-in and sign-out helpers as
 * a callback. Showing the reset button or rebuilding the account lines ends in FitAccountToLines,
 * which resizes the section and the view.
 */
namespace Brindlex.Social;

/// <summary>Sound, help and the player's accounts. A quick run of taps on the host shows the button that wipes it all.</summary>
public sealed partial class SettingsView : Node
{
    /// <summary>
    /// The longest pause allowed between one tap and the next, not the time for the whole run.
    /// </summary>
    const double ThresholdBetweenTaps = .6;
    const int TapsToShowResetUserButton = 7;

    readonly LobbyModals modals;
    readonly ZSwitch musicSwitch,
        sfxSwitch;
    readonly ZButton helpFaqsButton,
        helpContactUsButton,
        resetUserButton,
        optOutOfPiiButton,
        showPassButton;
    readonly ZButton gamePlatformAuthButton,
        signInWithAppleAuthButton;
    readonly FacebookSignInButton facebookSignInButton;
    readonly Pressable revealResetUserButton;
    readonly ZText accountText;
    readonly Node account,
        gamePlatformLine,
        appleLine,
        signedInMark,
        musicOnText;
    readonly Column accountLines;
    int revealResetButtonTaps;
    double revealResetButtonLastTapped;

    /// <param name="onReset">Closes whatever holds this view, before the reset is asked about.</param>
    public void Refresh(Action onReset)
    {
        // The reset button is hidden before SetUpAuthButtons below measures the column, so no room
        // is left for it.
        ResetRevealTapCount();
        // Set here and not in Created because it uses the onReset of this call.
        resetUserButton.SetAction(() =>
        {
            onReset();
            modals.ShowModalFlowForResetUserDataAndUnlinkCredentials(() =>
                BaseController.TransitionToScene(SceneName.Splash)
            );
        });
        // With notify off, the switch takes the current state without running its handler, so the
        // text beside it is set by hand.
        musicSwitch.SetIsOn(!Audio.Music.Muted, notify: false);
        musicOnText.Active = !Audio.Music.Muted;
        sfxSwitch.SetIsOn(!Audio.Sounds.Muted, notify: false);
        SetUpAuthButtons();
    }

    public void ResetRevealTapCount()
    {
        revealResetButtonTaps = 0;
        resetUserButton.Active = false;
    }

    protected override void Created()
    {
        // The assignment yields the new state, so the text and the audio get the same value.
        musicSwitch.Initialize(on => AudioWrapper.OnMusicSwitchChanged(musicOnText.Active = on));
        showPassButton.SetAction(() =>
            modals.ShowNew(new GreenRoomSheet(), (sheet, close) => sheet.InitializeToShowPass(close()))
        );
        sfxSwitch.Initialize(AudioWrapper.OnSfxSwitchChanged);
        helpFaqsButton.SetAction(MasterController.ShowHelpFAQs);
        helpContactUsButton.SetAction(modals.ShowHelpSupportModal);
        revealResetUserButton.SetAction(CountRevealTap);
        optOutOfPiiButton.SetAction(() =>
            StandaloneAuthenticationHelper.OptOutOfPII(modals.AuthModalActions, BaseController.TransitionToScene)
        );
    }

    void CountRevealTap()
    {
        // A tap after a pause longer than .6 starts a new run and counts as its first.
        if (World.RealTime - revealResetButtonLastTapped > ThresholdBetweenTaps)
            revealResetButtonTaps = 0;
        revealResetButtonLastTapped = World.RealTime;
        // Matching the exact count means an eighth quick tap changes nothing.
        if (++revealResetButtonTaps != TapsToShowResetUserButton)
            return;
        resetUserButton.Active = true;
        FitAccountToLines();
    }

    void SetUpAuthButtons()
    {
        // The unique identifier is left out, so a player holding nothing else has zero linked
        // accounts and is treated as a guest.
        var linked = AuthenticationStore
            .CredentialTypes.Where(type => type != AuthState.CREDENTIAL_TYPE_UNIQUE_IDENTIFIER)
            .ToList();
        var platform = StandaloneAuthenticationHelper.GetDeviceGamePlatformCredentialType();
        var accountKey = linked.Count > 0 ? "settings.account_linked" : "settings.account_guest";
        accountText.Text = TranslationStore.GetTranslation(accountKey, Vesker.User.Id);
        optOutOfPiiButton.Active = linked.Count > 0;

        showPassButton.Active = AuthenticationStore.AuthenticatedWithFacebook && GreenRoomAdmission.Kept != null;
        facebookSignInButton.SetRewardStateForIncentivizedConnect();

        SetUp(
            facebookSignInButton.Button,
            AuthState.CREDENTIAL_TYPE_FACEBOOK,
            AuthenticationStore.AuthenticatedWithFacebook,
            BrindlexLogger.FbLoginButtonClickSettings,
            BrindlexLogger.FbLogoutButtonClickSettings
        );
        var gameCenter = platform == AuthState.CREDENTIAL_TYPE_GAME_CENTER;
        SetUp(
            gamePlatformAuthButton,
            platform,
            linked.Contains(platform),
            gameCenter
                ? BrindlexLogger.GameCenterLoginButtonClickSettings
                : BrindlexLogger.GooglePlayLoginButtonClickSettings,
            gameCenter
                ? BrindlexLogger.GameCenterLogoutButtonClickSettings
                : BrindlexLogger.GooglePlayLogoutButtonClickSettings
        );
        const string apple = AuthState.CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE;
        gamePlatformLine.Active = gamePlatformAuthButton.Active;
        signedInMark.Active = !facebookSignInButton.Button.Active;
        // The Apple line offers sign-in alone and disappears once the account is linked.
        appleLine.Active = !Providers.IsMissing(apple) && !linked.Contains(apple);
        signInWithAppleAuthButton.SetAction(() => SignInToAccount(apple, BrindlexLogger.AppleLoginButtonClickSettings));
        // Comes last, because the lines hidden or shown above change the column's height.
        FitAccountToLines();

        // Relies on linked from the enclosing method. With Facebook as the one linked account its
        // button is hidden; with a second account linked it offers sign-out; unlinked, it offers
        // sign-in if the provider is present.
        void SetUp(ZButton button, string type, bool signedIn, Action logSignIn, Action logSignOut)
        {
            // Signing out of the only account would leave the player without one.
            button.Active = !Providers.IsMissing(type) && (!signedIn || linked.Count > 1);
            button.Style = signedIn ? Kit.Secondary : Kit.Primary;
            button.Text = TranslationStore.GetTranslation(
                signedIn ? "settings_auth.sign_out" : "settings_auth.sign_in"
            );
            button.SetAction(
                signedIn ? () => SignOutOfAccount(type, logSignOut) : () => SignInToAccount(type, logSignIn)
            );
        }
    }

    void SignInToAccount(string credentialType, Action log)
    {
        log();
        StandaloneAuthenticationHelper.SignInToAccount(
            credentialType,
            modals.AuthModalActions,
            BaseController.TransitionToScene,
            SetUpAuthButtons
        );
    }

    void SignOutOfAccount(string credentialType, Action log)
    {
        log();
        StandaloneAuthenticationHelper.SignOutOfAccount(credentialType, modals.AuthModalActions, SetUpAuthButtons);
    }
}
