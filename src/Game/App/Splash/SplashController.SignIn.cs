/*
 * Signs the player in on the splash screen. BeginSignIn wires the buttons and asks
 * AuthenticationStore to load what it holds, which ends in AuthSuccess or AuthFailure. AuthFailure
 * brings the sign-in buttons back, and each button starts a login whose answer is turned into
 * logging, a modal or another AuthFailure. SetUpAccount and AutoLinkGamePlatform deal with an
 * account once there is one. Answers arrive through callbacks, possibly after the scene has gone,
 * so AuthSuccess and AuthFailure first check that this controller still exists.
 */
using static Brindlex.Social.AuthState;

namespace Brindlex.App;

public sealed partial class SplashController
{
    void BeginSignIn()
    {
        splashView.GuestButton.SetAction(() => modals.ShowGuestLoginWarningModal(TryGuestLogin));
        splashView.GooglePlayButton.SetAction(() => TryGamePlatformLogin(showModalOnError: true));
        splashView.FacebookButton.SetAction(TryFacebookLogin);
        splashView.SignInWithAppleButton.SetAction(TrySignInWithAppleLogin);

        // A credential made for another environment is dropped before KnowsAccount is read below,
        // so that the flag describes what is left in the store.
        if (AuthenticationStore.CredentialTokenExists() && !AuthenticationStore.CredentialEnvironmentMatches())
            AuthenticationStore.DeleteAuthInfo();
        firstAuthOnDevice = !AuthenticationStore.KnowsAccount;
        ShowAuthenticating();
        if (firstAuthOnDevice)
        {
            // The pattern matches only a channel that is unmuted and at full volume, so just the
            // others are written: one that is unmuted at .5 gets both values set.
            foreach (var channel in new[] { Audio.Sounds, Audio.Music })
                if (channel is not { Muted: false, Volume: 1 })
                {
                    channel.Muted = false;
                    channel.Volume = 1;
                }
            // Nobody pressed a button for this attempt, so a failure only brings up the sign-in
            // buttons, without an error modal.
            TryGamePlatformLogin(showModalOnError: false);
            BrindlexLogger.ApplicationInstall();
        }
        BrindlexLogger.StartScreenAppear();
        AuthenticationStore.Load(AuthSuccess, AuthFailure);
    }

    void ShowAuthenticating() => splashView.ShowInfoText(TranslationStore.GetTranslation("splash.authenticating"));

    void AuthSuccess()
    {
        if (!this.Exists())
            return;
        splashView.ShowInfoText(TranslationStore.GetTranslation("splash.loading"));
        TellNews();
        AuthenticationStore.LogIn(ProfileSetupSuccess);
        splashView.ShowTroubleshootButton();
    }

    /// <summary>
    /// The form without parameters fits the callback that Load takes; null selects the connection
    /// error that names no sign-in method.
    /// </summary>
    void AuthFailure() => AuthFailure(() => ShowGenericConnectionErrorModal(null));

    /// <summary>
    /// With null the buttons return and no error is shown.
    /// </summary>
    void AuthFailure(Action? errorToShow)
    {
        if (!this.Exists())
            return;
        // Set even when the device knew an account at the start, so BeginSignIn's answer holds
        // only until the first failure.
        firstAuthOnDevice = true;
        BrindlexLogger.LoginScreenAppeared();
        // The buttons are back before the error opens, so the player can choose again once it is
        // closed.
        ShowSignInButtons();
        errorToShow?.Invoke();
        splashView.ShowTroubleshootButton();
    }

    // Only what can work on this device is offered.
    void ShowSignInButtons()
    {
        splashView.HideInfoText();
        if (!Providers.IsMissing(CREDENTIAL_TYPE_PLAY_GAMES))
            splashView.ShowAndroidButton();
        // Reads the Google Play button's state, so it has to follow the step that may show that
        // button.
        splashView.ShowSecureGameBlurb(
            splashView.GooglePlayButton.Active ? SocialPlatform.GooglePlay : SocialPlatform.Facebook
        );
        splashView.ShowFacebookButton();
        splashView.ShowGuestButton();
        splashView.ShowPrivacyPolicyAndTOSButton();
    }

    /// <summary>
    /// When the time runs out, this takes the same path as a failed login, with its own modal.
    /// </summary>
    public void RegisterGameCenterAuthTimeout() =>
        TimeoutHelper.Instance.RegisterTimeout(
            "GameCenterAuth",
            TimeoutHelper.TIMEOUT_GAME_PLATFORM_AUTH,
            () => AuthFailure(modals.ShowGameCenterAuthFailedModal)
        );

    /// <summary>
    /// The store's status goes to Answered, which needs only the credential type and the two
    /// loggers to treat every such login alike.
    /// </summary>
    void TryGuestLogin()
    {
        ShowAuthenticating();
        AuthenticationStore.AuthenticateUniqueId(status =>
            Answered(CREDENTIAL_TYPE_UNIQUE_IDENTIFIER, status, LogGuestAuthSuccess, BrindlexLogger.GuestAuthFailure)
        );
    }

    void TryFacebookLogin()
    {
        ShowAuthenticating();
        AuthenticationStore.AuthenticateFacebook(status =>
            Answered(CREDENTIAL_TYPE_FACEBOOK, status, LogFacebookAuthSuccess, BrindlexLogger.FacebookAuthFailure)
        );
        BrindlexLogger.FacebookLoginButtonClicked();
    }

    void TryGamePlatformLogin(bool showModalOnError)
    {
        ShowAuthenticating();
        Providers.GamePlatform.SignIn(signedIn =>
        {
            // The validation runs only after a successful platform sign-in. If either fails, the
            // store is not asked to authenticate and the attempt ends as Failed.
            if (signedIn && AuthenticationStore.ValidateGooglePlayGamesAuth())
                AuthenticationStore.AuthenticateGamePlatform(Done);
            else
                Done(AuthenticationStatus.Failed);
        });
        BrindlexLogger.GooglePlayLoginButtonClicked();

        void Done(AuthenticationStatus status) =>
            Answered(
                CREDENTIAL_TYPE_PLAY_GAMES,
                status,
                LogGamePlatformAuthSuccess,
                LogGamePlatformAuthFailure,
                showModalOnError
            );
    }

    void TrySignInWithAppleLogin()
    {
        ShowAuthenticating();
        // A login that the provider turns down becomes Failed at once, without a call to the
        // store.
        Providers.SignInWithApple.LogIn(loggedIn =>
        {
            if (loggedIn)
                AuthenticationStore.AuthenticateSignInWithApple(Done);
            else
                Done(AuthenticationStatus.Failed);
        });
        BrindlexLogger.SignInWithAppleLoginButtonClicked();

        void Done(AuthenticationStatus status)
        {
            if (status != AuthenticationStatus.Failed)
            {
                BrindlexLogger.SignInWithAppleAuthSuccess();
                return;
            }
            AuthFailure(() => ShowGenericConnectionErrorModal(CREDENTIAL_TYPE_SIGN_IN_WITH_APPLE));
            BrindlexLogger.SignInWithAppleAuthFailure();
        }
    }

    // On success AuthenticationStore has already called AuthSuccess.
    void Answered(
        string credentialType,
        AuthenticationStatus status,
        Action<AuthenticationStatus> logSuccess,
        Action logFailure,
        bool showModalOnError = true
    )
    {
        // Only Failed heeds showModalOnError and logs a failure; Cancelled shows its own modal
        // even in the silent attempt. Any other status counts as success and is just logged, since
        // the screen has already moved on.
        switch (status)
        {
            case AuthenticationStatus.Failed:
                AuthFailure(showModalOnError ? () => ShowGenericConnectionErrorModal(credentialType) : null);
                logFailure();
                break;
            case AuthenticationStatus.Cancelled:
                AuthFailure(() => ShowSignInCancelledModal(credentialType));
                break;
            default:
                logSuccess(status);
                break;
        }
    }

    static void LogGuestAuthSuccess(AuthenticationStatus status)
    {
        BrindlexLogger.GuestAuthSuccess();
        BrindlexLogger.NewUser(status);
    }

    static void LogFacebookAuthSuccess(AuthenticationStatus status)
    {
        BrindlexLogger.FacebookAuthSuccess();
        BrindlexLogger.NewUser(status);
    }

    static void LogGamePlatformAuthSuccess(AuthenticationStatus status)
    {
        BrindlexLogger.GooglePlayAuthSuccess();
        BrindlexLogger.NewUser(status);
    }

    static void LogGamePlatformAuthFailure() => BrindlexLogger.GooglePlayAuthFailure();

    void ShowGenericConnectionErrorModal(string? credentialType)
    {
        // Null means that the failure belongs to no particular sign-in method, as when loading the
        // stored account fails.
        if (credentialType == null)
            modals.ShowConnectionErrorModal(credentialType: null);
        else
            modals.AuthModalActions.ShowGenericAuthErrorModal(credentialType);
    }

    void ShowSignInCancelledModal(string credentialType) =>
        modals.AuthModalActions.ShowSignInCancelledModal(credentialType);

    static void SetUpAccount()
    {
        // Comes first, because the Facebook checks below read the store's sign-in state.
        AuthenticationStore.UpdateAuthStateAfterSignIn();
        if (AuthenticationStore.LoggedInWithFacebook && AuthenticationStore.AuthenticatedWithFacebook)
        {
            // Recorded as not eligible, so connecting by way of this sign-in does not count
            // towards the connect reward.
            IncentivizedFacebookConnectManager.RecordFbConnected(eligibleForReward: false);
            AuthenticatedUserSocialDataManager.FetchFbFriendsCount(BrindlexLogger.FacebookFriendsCountLog, _ => { });
        }
        AuthenticatedUserSocialDataManager.SetUserDetailsForAuthenticatedSocialPlatforms();
        AuthenticationStore.SetBestAvatar();
        BrindlexLogger.UpdateUser();
        BrindlexLogger.FTUEWelcomeScreenAppeared();
    }

    void AutoLinkGamePlatform()
    {
        // Added before the sign-in is requested: an answer that came at once would otherwise
        // complete a requirement not yet waited for.
        waitingFor.Add(StartRequirement.GooglePlayAutoLink);
        Providers.GamePlatform.SignIn(signedIn =>
        {
            // A refused sign-in or a vanished controller still completes the requirement, so that
            // nothing is left waiting for it.
            if (!signedIn || !this.Exists())
                Over();
            else
                StandaloneAuthenticationHelper.SignInToAccount(
                    CREDENTIAL_TYPE_PLAY_GAMES,
                    modals.AuthModalActions,
                    TransitionToScene,
                    Over,
                    Over,
                    suppressPlayGamesFailModal: true
                );
        });

        // Shared by the early exit and both callbacks handed to SignInToAccount, so these outcomes
        // all clear the same requirement.
        void Over() => RequirementComplete(StartRequirement.GooglePlayAutoLink);
    }
}
