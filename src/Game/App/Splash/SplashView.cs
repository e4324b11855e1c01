namespace Brindlex.App;

/// <summary>The title screen. The desk's front shows one thing at a time: sign-in, a line of text, the play button or the bar.</summary>
public sealed partial class SplashView : Node
{
    const float UnreportedProgressSeconds = 10;

    readonly Node connectButtons,
        infoTextContainer,
        welcomeBlurb,
        progressHolder;
    readonly ZText infoText,
        progressText;
    readonly SpeechBubble welcome;
    readonly Bar progressSlider;
    readonly ZButton skipButton,
        troubleshootingButton,
        privacyPolicyButton,
        termsOfServiceButton;

    public ZButton GuestButton { get; }
    public ZButton GooglePlayButton { get; }
    public ZButton FacebookButton { get; }
    public ZButton PlayButton { get; }

    public void Initialize(Action showCustomerSupportModal)
    {
        troubleshootingButton.SetAction(showCustomerSupportModal);
        privacyPolicyButton.SetAction(MasterController.OpenPrivacyPolicy);
        termsOfServiceButton.SetAction(MasterController.OpenTermsOfService);
    }

    public void ShowTroubleshootButton()
    {
        if (!troubleshootingButton.Active)
            troubleshootingButton.FadeIn();
    }

    public void ShowConnectButtons() => ShowOnly(connectButtons);

    public void ShowInfoText(string text)
    {
        infoText.Text = text;
        ShowOnly(infoTextContainer);
    }

    public void ShowPlayButton(string welcomeText, bool retry = false)
    {
        welcome.Text = welcomeText;
        PlayButton.Text = retry
            ? TranslationStore.GetTranslation("splash.try_again")
            : TranslationStore.GetTranslation("splash.play");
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
        progressSlider.CancelTweens();
        progressSlider.Value = value;
    }

    public void ShowSkipButton(Action action)
    {
        skipButton.SetAction(action);
        skipButton.RiseIn();
    }

    void ShowOnly(Node shown)
    {
        if (shown.Active)
            return;
        foreach (var part in new[] { connectButtons, infoTextContainer, welcomeBlurb, progressHolder })
            part.Active = false;
        shown.CancelTweens();
        shown.Alpha = 1;
        shown.Offset = 0;
        shown.RiseIn();
    }
}
