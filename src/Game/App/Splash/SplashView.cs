/*
 * Switches the title screen between its panels and keeps their texts, buttons and bar up to date.
 * Every panel is shown through ShowOnly, which hides the other three and brings the new one in;
 * sign-in buttons reach it through Offer, one call for each button or group. Initialize must run
 * before the help and legal buttons do anything. The help button is handled apart from the panels,
 * with its own fade and its own lift above other layers.
 */
namespace Brindlex.App;

/// <summary>The title screen. The desk's front shows one thing at a time: sign-in, a line of text, the play button or the bar.</summary>
public sealed partial class SplashView : Node
{
    /// <summary>
    /// How long the bar takes to fill when nobody reports progress; after 4 seconds it stands at
    /// 0.4.
    /// </summary>
    const float UnreportedProgressSeconds = 10;

    readonly Node connectButtons,
        infoTextContainer,
        welcomeBlurb,
        progressHolder;
    readonly Node secureGameBlurb;
    readonly Picture platformLogo;
    readonly ZText infoText,
        progressText;
    readonly SpeechBubble welcome;
    readonly Bar progressSlider;
    readonly ZButton skipButton,
        troubleshootingButton,
        privacyPolicyButton,
        termsOfServiceButton;
    /// <summary>
    /// The lift now in force, or null while the button lies in its normal layer.
    /// </summary>
    Lift? troubleshootingLift;

    public ZButton GuestButton { get; }
    public ZButton GooglePlayButton { get; }
    public ZButton FacebookButton { get; }
    public ZButton GameCenterButton { get; }
    public ZButton SignInWithAppleButton { get; }
    public ZButton PlayButton { get; }

    public void Initialize(Action showCustomerSupportModal)
    {
        HidePlayButton();
        SetTroubleshootingButtonOnTop(true);
        troubleshootingButton.SetAction(showCustomerSupportModal);
        privacyPolicyButton.SetAction(MasterController.OpenPrivacyPolicy);
        termsOfServiceButton.SetAction(MasterController.OpenTermsOfService);
    }

    public void ShowTroubleshootButton() => ToggleTroubleShootButton(true);

    public void ToggleTroubleShootButton(bool active)
    {
        // The fade starts only from hidden, so asking again for a visible button does not make it
        // blink.
        if (!active)
            troubleshootingButton.Active = false;
        else if (!troubleshootingButton.Active)
            troubleshootingButton.FadeIn();
    }

    /// <summary>On top, it can be reached whatever box is open.</summary>
    public void SetTroubleshootingButtonOnTop(bool onTop)
    {
        // The old lift ends before a new one is taken, so repeated calls never leave two in force.
        troubleshootingLift?.End();
        troubleshootingLift = onTop ? troubleshootingButton.Lift(SortingLayer.Fade, -2) : null;
    }

    public void ShowAndroidButton() => Offer(GooglePlayButton);

    public void ShowFacebookButton() => Offer(FacebookButton);

    public void ShowGameCenterButton() => Offer(GameCenterButton);

    public void ShowSignInWithAppleButton() => Offer(SignInWithAppleButton);

    public void ShowGuestButton() => Offer(GuestButton);

    public void ShowPrivacyPolicyAndTOSButton() => Offer(privacyPolicyButton, termsOfServiceButton);

    public void ShowSecureGameBlurb(SocialPlatform nativePlatform)
    {
        // Only these two platforms get a logo. For any other the path is cleared, and the blurb
        // shows as text alone.
        platformLogo.Path = nativePlatform is SocialPlatform.GooglePlay or SocialPlatform.SignInWithApple
            ? nativePlatform.Icon()
            : null;
        Offer(secureGameBlurb);
    }

    public void HideConnectButtons()
    {
        Node[] parts =
        [
            GuestButton,
            FacebookButton,
            GooglePlayButton,
            GameCenterButton,
            SignInWithAppleButton,
            secureGameBlurb,
            privacyPolicyButton,
            termsOfServiceButton,
            connectButtons,
        ];
        foreach (var part in parts)
            part.Active = false;
    }

    public void DisableConnectButton(SocialPlatform socialPlatform)
    {
        // A platform without a button gives null, and the call then does nothing. A disabled
        // button stays in view, and offering it again does not make it usable.
        var button = socialPlatform switch
        {
            SocialPlatform.Facebook => FacebookButton,
            SocialPlatform.GooglePlay => GooglePlayButton,
            SocialPlatform.GameCenter => GameCenterButton,
            SocialPlatform.SignInWithApple => SignInWithAppleButton,
            SocialPlatform.Guest => GuestButton,
            _ => null,
        };
        button?.Usable = false;
    }

    public void HideInfoText() => infoTextContainer.Active = false;

    public void ShowInfoText(string text)
    {
        infoText.Text = text;
        // ShowOnly would hide the panel but leave its buttons marked active, and they would all
        // return with the next Offer. Clearing them lets the next sign-in start from none.
        HideConnectButtons();
        ShowOnly(infoTextContainer);
    }

    public void HidePlayButton() => welcomeBlurb.Active = false;

    public void ShowPlayButton(string welcomeText, bool retry = false)
    {
        welcome.Text = welcomeText;
        PlayButton.Text = retry
            ? TranslationStore.GetTranslation("splash.try_again")
            : TranslationStore.GetTranslation("splash.play");
        // If the welcome is already up, as when an update fails before the press, only the texts
        // change and nothing moves.
        ShowOnly(welcomeBlurb);
    }

    /// <summary>In place of the welcome, or above the bar if that is showing already.</summary>
    public void Say(string text) => welcome.Text = progressText.Text = text;

    /// <summary>The bar moves by itself until real progress is reported.</summary>
    public void ShowProgressSlider()
    {
        ShowOnly(progressHolder);
        progressSlider.Value = 0;
        progressSlider.MoveValueTo(1, UnreportedProgressSeconds, Ease.Linear);
    }

    public void SetProgressSlider(float value)
    {
        // A running tween would overwrite the reported value, so it is stopped first.
        progressSlider.CancelTweens();
        progressSlider.Value = value;
    }

    public void ShowSkipButton(Action action)
    {
        skipButton.SetAction(action);
        skipButton.RiseIn();
    }

    void Offer(params Node[] parts)
    {
        // The parts are switched on before the panel, so they come in with it. Later offers find
        // the panel active and simply add their buttons.
        foreach (var part in parts)
            part.Active = true;
        ShowOnly(connectButtons);
    }

    void ShowOnly(Node shown)
    {
        // Without this, each further Offer would replay the entrance of the sign-in panel.
        if (shown.Active)
            return;
        foreach (var part in new[] { connectButtons, infoTextContainer, welcomeBlurb, progressHolder })
            part.Active = false;
        // An entrance cut off half-way can leave the panel faded or shifted, so it is put back to
        // rest before it rises again.
        shown.CancelTweens();
        shown.Alpha = 1;
        shown.Offset = 0;
        shown.RiseIn();
    }
}
