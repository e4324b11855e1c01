/*
 * Offers the subscription either in the lobby or before an advertisement. Initialize sets the
 * callbacks and the mode and must run before OnOpen, which fills the texts, binds the buttons and
 * starts the pulse. In the advertisement mode a countdown invokes the close action when it runs
 * out, and closing releases playAdAction. A click on subscribe replaces that countdown with a
 * short one, and a confirmed subscription closes at once.
 */
using System.Collections;
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>What a member gets, and for how much. Before an advertisement it counts down and then lets that play.</summary>
public sealed partial class SubscriptionBenefitsModal : Modal
{
    public enum DisplayMode
    {
        Normal,
        InterstitialAds,
    }

    const int SecondsAfterSubscribeClick = 2;

    readonly Node offerParts,
        benefits;
    readonly ZText pricingText;
    readonly Chip incentive;
    readonly ZButton subscribeButton,
        continueButton,
        closeButton;
    Action subscribeAction = null!;
    Action? playAdAction;
    IModalCloseAction closeAction = null!;
    DisplayMode displayMode;
    Routine? countdown,
        pulsing;
    /// <summary>
    /// Keeps a second OnOpen from starting another countdown; Initialize resets it for a new
    /// showing.
    /// </summary>
    bool countdownStarted;

    public static int SubscriptionLobbyModalSessionCount
    {
        get => User.SubscriptionLobbyModalSessionCount;
        set => User.SubscriptionLobbyModalSessionCount = value;
    }

    public override bool HideWhenOtherModalShowsOnTop => InLobby;

    bool InLobby => displayMode == DisplayMode.Normal;

    public void Initialize(Action startSubscriptionFlow, IModalCloseAction close, Action? playAd, DisplayMode mode)
    {
        subscribeAction = startSubscriptionFlow;
        closeAction = close;
        playAdAction = playAd;
        displayMode = mode;
        countdownStarted = false;
    }

    /// <summary>
    /// In the lobby the modal is left open.
    /// </summary>
    public void SubscriptionConfirmed()
    {
        if (!InLobby)
            closeAction.Invoke();
    }

    public override void OnOpen()
    {
        if (InLobby)
            SubscriptionLobbyModalSessionCount = 0;
        Bind(closeButton, closeAction);
        var subscription = PurchaseStore.GetSubscription();
        offerParts.Active = subscription != null;
        // Before an advertisement the way out is the continue button or the countdown. Without a
        // subscription neither is offered, so the close button has to appear there too.
        closeButton.Active = InLobby || subscription == null;
        if (subscription == null)
        {
            Log.Exception("SubscriptionModalException", "Could not find Subscription");
            return;
        }

        ShowTexts(subscription);
        ShowBenefits();
        Bind(subscribeButton, Subscribe);
        Bind(continueButton, closeAction);
        BrindlexLogger.SubscriptionPopupAppear(InLobby);
        // OnOpen can run again, and two pulse routines would then work on the same cells.
        pulsing?.Stop();
        pulsing = Run(PulseBenefits());
        if (InLobby || countdownStarted)
            return;
        countdownStarted = true;
        countdown = Run(CountDown(SettingStore.GetInt("subscription.promotion.continue_to_ad_countdown")));
    }

    /// <summary>However it is closed, the match must go on.</summary>
    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        countdown?.Stop();
        // Passed by ref so that the action can be cleared as it is invoked, which keeps a repeated
        // close from playing the advertisement twice.
        ActionExtensions.InvokeOnce(ref playAdAction);
    }

    void ShowTexts(Purchase subscription)
    {
        // One past membership is enough to rule out the trial texts and the sign-on reward, even
        // if it has expired.
        var ever = PlayerSubscriptionHelper.HasBeenSubscribedEver;
        var pricingKey =
            ever ? "subscription.pricing_info.no_free_trial"
            : InLobby ? "subscription.pricing_info.free_trial"
            : "subscription.promotion.description";
        pricingText.Text = GetTranslation(pricingKey, subscription.PriceString());
        subscribeButton.Text = GetTranslation(
            !ever ? "subscription.free_trial_button_action"
            : PlayerSubscriptionHelper.Active ? "subscription.shop_button.subscribed"
            : "subscription.button_action"
        );
        subscribeButton.Usable = !PlayerSubscriptionHelper.Active;
        // Both places end at 600. The narrow one starts at 270 to leave room for the continue
        // button, which ends at 254.
        subscribeButton.Place = InLobby ? At(24, 812, 576, 104) : At(270, 812, 330, 104);
        continueButton.Active = !InLobby;

        // It is part of the trial's layout: only the first membership brings it.
        var reward = ever ? null : PlayerSubscriptionHelper.SignOnReward;
        // The pattern also fails on null, so the chip is hidden for earlier members and for a
        // reward of zero.
        incentive.Active = reward is { Quantity: > 0 };
        incentive.Icon = ShopArt.Of(reward);
        incentive.Text = GetTranslation("subscription.incentive", TextFormatter.Cash(reward?.Quantity ?? 0));
    }

    void Subscribe()
    {
        if (!InLobby)
        {
            // The running countdown must stop first, or both would invoke the close action. The
            // new one leaves 2 seconds, however much time was left before.
            countdown?.Stop();
            countdown = Run(CountDown(SecondsAfterSubscribeClick));
        }
        if (PlayerSubscriptionHelper.HasBeenSubscribedEver)
            BrindlexLogger.SubscriptionSubscribeClick(InLobby);
        else
            BrindlexLogger.SubscriptionFreeTrialClick(InLobby);
        subscribeAction();
    }

    /// <summary>
    /// Shows the seconds left on the continue button, one step each second: 3, 2, 1, then close.
    /// With 0 or less the loop is skipped and the close action comes at once.
    /// </summary>
    IEnumerator CountDown(int seconds)
    {
        for (var left = seconds; left >= 1; left--)
        {
            continueButton.Text = GetTranslation("subscription.promotion.continue_to_ad_timer", left);
            yield return Wait.Seconds(1);
        }
        closeAction.Invoke();
    }

    IEnumerator PulseBenefits()
    {
        for (var i = 0; ; i++)
        {
            yield return Wait.Seconds(.7);
            // The remainder wraps round: with 8 cells, turn 8 pulses the first again. It needs at
            // least one cell, so ShowBenefits has to run before this routine.
            benefits.Children[i % benefits.Children.Count].Children[0].Pulse(1.15f, .4f).Idle();
        }
    }
}
