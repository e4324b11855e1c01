/*
 * Covers the screen around an advertisement between games. Show prepares the screen while it is
 * still transparent, and PlayAd then fades it in, waits, fades it out and asks AdManager for the
 * advertisement. Once that has opened, a timer brings the screen back with a continue button,
 * unless Hide has made the view inactive by then. Show must come before PlayAd, since it activates
 * the node and resets what the failsafe screen changed.
 */
namespace Brindlex.Services;

/// <summary>The host announces a break, and welcomes the player back should the advertisement never report its end.</summary>
public sealed class InterstitialAdView : Node
{
    /// <summary>
    /// In seconds. The first starts after the intro, the second once the advertisement has opened.
    /// </summary>
    const float TimeBeforeShowingAd = .9f,
        TimeBeforeFailsafeScreen = 3;

    readonly Node content;
    readonly Picture logo;
    readonly Picture television;
    readonly ArtView promotionContainer;
    readonly SpeechBubble message;
    readonly ZButton continueButton;
    readonly Animator animator;

    public InterstitialAdView()
    {
        // Stays out of sight until Show.
        Active = false;
        Touchable = true;
        Children =
        [
            new Backdrop { Glow = (640, 440) },
            content = new Node
            {
                Children =
                [
                    television = new Picture("television") { Place = Spread(220, 120, 200, 200, .5f) },
                    promotionContainer = new ArtView { Place = FromBottom(40, 600, 560, 420) },
                    message = new SpeechBubble("", BubbleTail.Down, .6f) { Place = FromBottom(60, 620, 520, 140) },
                    new HostFigure(HostMood.Happy) { Place = BottomCentre(200, 340, 368) },
                    new Box
                    {
                        Skin = Kit.TabBar,
                        Place = AcrossBottom(0, 222),
                        Children = [logo = new("logo") { Place = Inset(36) }],
                    },
                    continueButton = new ZButton(Kit.Primary, TranslationStore.GetTranslation("continue"))
                    {
                        Place = BottomCentre(60, 400, 104),
                    },
                ],
            },
        ];
        // FadeToAd leaves the content transparent, and FadeIn is what makes it visible again for
        // the failsafe screen.
        animator = AddComponent(
            new Animator
            {
                ["Intro"] = new Clip(.4f)
                    .Fade(content, 0, 1, end: .2f)
                    .Shift(content, (0, -24), 0, Ease.OutCubic)
                    .Scale(message, 0, 1, Ease.OutBack),
                ["FadeToAd"] = new Clip(.2f).Fade(content, 1, 0),
                ["FadeIn"] = new Clip(.2f).Fade(content, 0, 1),
            }
        );
    }

    public void Show(int playerLevel)
    {
        // A current promotion with a template takes the place of the television and the host's
        // message.
        ShowPromotion(PromotionStore.CurrentEvent(playerLevel).InterstitialAdMessageTemplate());
        message.Text = TranslationStore.GetTranslation("interstitial_ad.message");
        Active = true;
        logo.Active = true;
        continueButton.Active = false;
        // The intro fades in from 0, so starting there avoids a flash of the full screen before it
        // plays.
        content.Alpha = 0;
    }

    public void PlayAd(string location, Action beforeAdOpen, Action afterAdOpen, Action onAdFinish)
    {
        // Each step starts the next: the intro of .4 seconds, a pause of .9, the fade of .2, and
        // then OpenAd.
        animator.Trigger("Intro", () => Schedule(TimeBeforeShowingAd, () => animator.Trigger("FadeToAd", OpenAd)));

        void OpenAd()
        {
            beforeAdOpen();
            AdManager.ShowInterstitialAd(
                () =>
                {
                    afterAdOpen();
                    // The caller's afterAdOpen may have hidden the view, and then no failsafe is
                    // wanted.
                    if (ActiveInScene)
                        Schedule(TimeBeforeFailsafeScreen, () => ShowAdFailsafeScreen(location, onAdFinish));
                    BrindlexLogger.EndGameAdOpeningCallback(location);
                },
                onAdFinish
            );
        }
    }

    /// <summary>Ends whatever it was waiting for.</summary>
    public void Hide() => Active = false;

    /// <summary>
    /// The continue button gets the same onAdFinish that AdManager holds, so the game can go on
    /// from either.
    /// </summary>
    void ShowAdFailsafeScreen(string location, Action onAdFinish)
    {
        BrindlexLogger.EndGameAdFailsafeScreenShow(location);
        animator.Trigger("FadeIn");
        // Clears any promotion, which would otherwise keep the message hidden and the welcome text
        // with it.
        ShowPromotion(null);
        logo.Active = false;
        continueButton.Active = true;
        // Combined delegates run in order, so the game moves on first and the click is logged
        // after.
        continueButton.SetAction(onAdFinish + (() => BrindlexLogger.EndGameAdContinueButtonClick(location)));
        message.Text = TranslationStore.GetTranslation("vesker.welcome_back.0");
    }

    /// <summary>
    /// Null shows the television and speech bubble; a template hides both, so the two never
    /// overlap.
    /// </summary>
    void ShowPromotion(ArtTemplate? promotion)
    {
        promotionContainer.Template = promotion;
        message.Active = television.Active = promotion == null;
    }
}
