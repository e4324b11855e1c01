/*
 * Lays a sign-in card, with or without a dimmed cover, over the view that owns it. Initialize has
 * to come before Show, because it stores the platform and the callbacks that Show uses to choose
 * and wire a button. Facebook has a button of its own, and the other platforms share the generic
 * one in the same place. Hide takes the whole overlay away, while HideContent removes just the
 * card and leaves the cover.
 */
namespace Brindlex.App;

/// <summary>Covers a view that needs a sign-in with one platform, and offers it. The view shows and hides it itself: it is no modal.</summary>
public sealed class AuthRequiredOverlay : Node
{
    readonly Node fadeOverlay,
        content;
    readonly Picture icon;
    readonly ZText title,
        description,
        incentive;
    readonly ZButton genericAuthButton;
    readonly FacebookSignInButton facebookSignInButton;
    /// <summary>
    /// Decides which of the two buttons is used; set by Initialize.
    /// </summary>
    SocialPlatform requiredAuthType;
    /// <summary>
    /// This and transitionToScene are null until Initialize has run, despite their types.
    /// </summary>
    AuthenticationModalActions authModalActions = null!;
    Action<string> transitionToScene = null!;
    Action? onSuccessfulAuth;

    public AuthRequiredOverlay()
    {
        Active = false;
        Children =
        [
            fadeOverlay = new Box
            {
                Skin = Kit.Dim,
                Bleed = true,
                Touchable = true,
            },
            content = new HostBox(420, HostMood.Happy)
            {
                Place = Centre(580, 420, y: -30),
                Children =
                [
                    icon = new Picture { Place = FromRight(30, -62, 96, 96) },
                    title = new ZText("", 44, Kit.Ink, Face.Display) { Place = Across(54, 56, 28) },
                    description = new ZText("", 23, Kit.SoftInk) { Place = Across(120, 96, 44) },
                    incentive = new ZText("", 18, Kit.RoseInk) { Place = Across(220, 54, 36) },
                    genericAuthButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("auth.sign_in"))
                    {
                        Place = AcrossBottom(30, 80, 40),
                        Components = [new Shortcut(Key.Enter)],
                    },
                    facebookSignInButton = new FacebookSignInButton { Place = AcrossBottom(30, 80, 40) },
                ],
            },
        ];
        // Both buttons answer to Enter; Show leaves one of them active.
        facebookSignInButton.Button.AddComponent(new Shortcut(Key.Enter));
    }

    /// <summary>
    /// Tells of the card alone. Hide does not change it, so it can be true while the overlay is
    /// hidden.
    /// </summary>
    public bool ShowingContent => content.Active;

    /// <summary>
    /// Follows the same test as Show, so it is the button that the player sees.
    /// </summary>
    ZButton AuthButton => requiredAuthType == SocialPlatform.Facebook ? facebookSignInButton.Button : genericAuthButton;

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
        // Both texts are translated here and not in Show, so a change of language needs a new
        // Initialize.
        title.Text = titleText.Translate();
        // The name given here takes the place of parameters that descriptionText may carry itself.
        description.Text = descriptionText.Translate(requiredAuthType.Name() ?? "");
    }

    /// <summary>For a player who is signed in to the social network already it reports success at once.</summary>
    public void Show()
    {
        var facebook = requiredAuthType == SocialPlatform.Facebook;
        icon.Path = requiredAuthType.Icon();
        incentive.Text = TranslationStore.GetTranslation(
            facebook ? "auth.incentive.facebook" : "auth.incentive.platform"
        );
        facebookSignInButton.Active = facebook;
        genericAuthButton.Active = !facebook;
        genericAuthButton.SetAction(SignIn);
        // Brings the card back if HideContent removed it before, since Hide leaves that state as
        // it was.
        ShowContent();
        Active = true;
        if (!facebook)
            return;
        // From here on the work concerns the Facebook button; the generic one is complete with
        // SignIn.
        facebookSignInButton.SetRewardStateForIncentivizedConnect();
        // The helper gets the callbacks as they are now, so after another Initialize the Facebook
        // button needs another Show. It also decides between authorizing and signing in, and the
        // last two arguments put the matching word on the button.
        FacebookHelper.SetUpSignInOrAuthorizeButton(
            facebookSignInButton.Button,
            authModalActions,
            transitionToScene,
            onSuccessfulAuth,
            onSetUpForAuthorize: () => facebookSignInButton.SetText("auth.authorize"),
            onSetUpForSignIn: () => facebookSignInButton.SetText("auth.sign_in")
        );
    }

    public void Hide() => Active = false;

    public bool IsVisible() => Active;

    public void ShowContent() => content.Active = true;

    public void HideContent() => content.Active = false;

    /// <summary>
    /// Call it after Initialize, since the platform decides which button gets the action.
    /// </summary>
    public void AddActionToAuthButton(Action action) => AuthButton.AddToAction(action);

    /// <summary>
    /// Reads the fields when the button is pressed, so it works with the values of the latest
    /// Initialize.
    /// </summary>
    void SignIn() =>
        StandaloneAuthenticationHelper.SignInToAccount(
            requiredAuthType.CredentialType() ?? "",
            authModalActions,
            transitionToScene,
            onSuccessfulAuth
        );
}
