namespace Brindlex.App;

/// <summary>Covers a view that needs a sign-in with one platform, and offers it. The view shows and hides it itself: it is no modal.</summary>
public sealed class AuthRequiredOverlay : Node
{
    readonly Node fadeOverlay,
        content;
    readonly Token icon;
    readonly ZText title,
        description,
        incentive;
    readonly ZButton authButton;
    SocialPlatform requiredAuthType;
    AuthenticationModalActions authModalActions = null!;
    Action<string> transitionToScene = null!;
    Action? onSuccessfulAuth;

    public AuthRequiredOverlay()
    {
        Active = false;
        Children =
        [
            fadeOverlay = new Box { Skin = Kit.Dim, Touchable = true },
            content = new Box
            {
                Skin = Kit.Panel,
                Place = Centre(540, 400),
                Children =
                [
                    icon = new Token { Place = TopCentre(-44, 112, 112) },
                    title = ZText.Title("", 38, Across(84, 48, 28)),
                    description = new ZText { Place = Across(138, 76, 36) },
                    incentive = new ZText("", 18, Kit.Lilac) { Place = Across(218, 54, 36) },
                    authButton = new ZButton(Kit.Primary) { Place = AcrossBottom(30, 80, 40) },
                ],
            },
        ];
    }

    public bool ShowingContent => content.Active;

    /// <param name="descriptionText">Gets the platform's name as its only parameter.</param>
    public void Initialize(
        SocialPlatform requiredAuthType,
        Translateable titleText,
        Translateable descriptionText,
        AuthenticationModalActions authModalActions,
        Action<string> transitionToScene,
        Action? onSuccessfulAuth,
        bool showFadeOverlay
    )
    {
        this.requiredAuthType = requiredAuthType;
        this.authModalActions = authModalActions;
        this.transitionToScene = transitionToScene;
        this.onSuccessfulAuth = onSuccessfulAuth;
        fadeOverlay.Active = showFadeOverlay;
        title.Text = titleText.Translate();
        description.Text = descriptionText.Translate(requiredAuthType.Name() ?? "");
    }

    /// <summary>For a player who is signed in to Facebook already it reports success at once.</summary>
    public void Show()
    {
        var facebook = requiredAuthType == SocialPlatform.Facebook;
        var status = facebook ? FacebookHelper.GetAuthStatus() : FacebookAuthStatus.NotAuthorized;
        var linked = status == FacebookAuthStatus.AuthorizedOnOtherDevice;
        icon.Path = facebook ? "handshake" : "gamepad";
        incentive.Text = facebook
            ? TranslationStore.GetTranslation("auth.incentive.facebook")
            : TranslationStore.GetTranslation("auth.incentive.platform");
        authButton.Text = linked
            ? TranslationStore.GetTranslation("auth.authorize")
            : TranslationStore.GetTranslation("auth.sign_in");
        authButton.SetAction(linked ? Reauthorize : SignIn);
        ShowContent();
        Active = true;
        if (status == FacebookAuthStatus.FullyAuthorized)
            onSuccessfulAuth?.Invoke();
    }

    public void Hide() => Active = false;

    public bool IsVisible() => Active;

    public void ShowContent() => content.Active = true;

    public void HideContent() => content.Active = false;

    public void AddActionToAuthButton(Action action) => authButton.AddToAction(action);

    void SignIn() =>
        StandaloneAuthenticationHelper.SignInToAccount(
            requiredAuthType.CredentialType() ?? "",
            authModalActions,
            transitionToScene,
            onSuccessfulAuth
        );

    void Reauthorize() =>
        AuthenticationStore.AuthenticateFacebookStandalone(credential =>
        {
            if (credential.CredentialId == null)
                return;
            if (AuthenticationStore.ValidateFacebookIdMatchesAuth(credential.CredentialId))
            {
                onSuccessfulAuth?.Invoke();
                return;
            }
            AuthenticationStore.LogOutOfLocalFacebook();
            authModalActions.ShowFacebookAccountDoesNotMatchAuthErrorModal();
        });
}
