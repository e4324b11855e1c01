/*
 * Runs the daily spinner from payment to claimed prize. Initialize must precede OnOpen, as it
 * creates the rings that the buttons are judged by. A play button asks the rings for a result,
 * corrects the token count in the top bar and starts ShowSpin, which plays the lights and then the
 * reward screen. `busy` spans that routine and blocks further spins, token purchases and
 * dismissal. What OnOpen sets up in the shared top bar, the two closing methods take down again.
 */
using System.Collections;

namespace Brindlex.Progression;

/// <summary>The daily spinner. A spin is paid and granted at once; the lights and the reward screen only show it.</summary>
public sealed partial class SpinnerModal : Modal
{
    const float PauseOnWonTiles = .5f;

    static readonly string[] REG_TOKEN_PURCHASE_REFS = ["p_017", "p_018"];
    static readonly string[] PREMIUM_TOKEN_PURCHASE_REFS = ["p_019", "p_020"];

    readonly SpinnerWheel wheel;
    readonly Sign title;
    readonly ArtView promotion;
    readonly Node buttons;
    readonly ZButton backButton;
    readonly ZButton freePlayButton;
    readonly GoldZButton freePlayByGameButton;
    readonly ZButton playRegularButton;
    readonly ZButton playPremiumButton;
    readonly ZButton buyRegularButton;
    readonly ZButton buyPremiumButton;
    readonly CaptionClock clock;
    readonly Node nextSpinText;
    readonly SpinnerRewardScreen rewardScreen;

    SpinnerModalData data;
    /// <summary>
    /// Null until Initialize. OnOpen already reads it, by way of SetBusy and UpdatePlayButtons.
    /// </summary>
    SpinnerRings rings = null!;
    IModalCloseAction closeAction = null!;
    IModalCloseAction gotoJourneyModeAction = null!;
    /// <summary>
    /// Ends the hold on the top bar's purchase buttons that ShowTopBar takes; OnClose invokes it.
    /// </summary>
    Action? releasePurchaseButtons;
    bool unlockByGameFeatureEnabled;

    /// <summary>From a spin until its prizes are claimed.</summary>
    bool busy;

    public override ModalDismissability Dismissability =>
        busy ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    public void Initialize(
        SpinnerModalData data,
        IModalCloseAction gotoJourneyModeAction,
        IModalCloseAction closeAction
    )
    {
        this.data = data;
        this.gotoJourneyModeAction = gotoJourneyModeAction;
        this.closeAction = closeAction;
        unlockByGameFeatureEnabled = Feature.Enabled(Feature.DailySpinnerPopup);
        rings = new SpinnerRings();
        // The wheel is filled from the same rings that later make the spins, so the indices in a
        // SpinResult fit its tiles.
        wheel.FillPrizeTiles(rings);
        playRegularButton.Cost = CostOf(rings.Regular);
        playPremiumButton.Cost = CostOf(rings.Premium);
        // The lambdas read `rings` when they are called, so the clock follows the current rings.
        // UpdatePlayButtons is passed along to swap the clock for a button once the time has come.
        clock.Initialize(
            () => rings.Regular.TimeToNextFreeSpin,
            () => rings.Regular.FreeSpinTimeConditionMet,
            UpdatePlayButtons,
            handleOffline: true
        );

        title.Text = TranslationStore.GetTranslation(
            unlockByGameFeatureEnabled ? "spinner.title_alternate" : "spinner.title"
        );
        promotion.Template = PromotionStore.CurrentEvent(data.PlayerLevel).SpinnerTemplate();
        // A running promotion's picture takes the place of the title; without a template the title
        // is shown.
        title.Active = promotion.Template == null;
    }

    /// <summary>
    /// Hiding the reward screen and clearing `busy` come first, because a forced close in the
    /// middle of a spin can leave both set.
    /// </summary>
    public override void OnOpen()
    {
        rewardScreen.Hide();
        SetBusy(false);
        ShowTopBar();
        BrindlexLogger.SpinnerScreenEnter();
        Bind(backButton, closeAction);
        Bind(freePlayButton, () => PlayRegularBonus(useFreeSpin: true));
        Bind(freePlayByGameButton, FreePlayByGameAction);
        Bind(playRegularButton, () => PlayRegularBonus(useFreeSpin: false));
        Bind(playPremiumButton, PlayPremiumBonus);
        Bind(buyRegularButton, ShowTokenPurchaseModalForRegularTokens);
        Bind(buyPremiumButton, ShowTokenPurchaseModalForPremiumTokens);
    }

    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        TopBarPro.HideSpinnerTokenBar(new(ForceUnlock: true));
        // Closed by force in the middle of a spin: the prize is granted, but the top bar has not counted it.
        if (busy)
            TopBarPro.UpdateContents();
    }

    /// <summary>
    /// The token bar outlives this modal, so the callbacks that lead back here are removed along
    /// with the hold on the purchase buttons.
    /// </summary>
    public override void OnClose()
    {
        var tokenBar = TopBarPro.SpinnerTokenBar;
        tokenBar.SetPurchaseAvailable(false);
        tokenBar.SetPurchaseActions(null, null);
        tokenBar.SetPurchaseListeners(null, null);
        ActionExtensions.InvokeOnce(ref releasePurchaseButtons);
        clock.StopTicking();
        wheel.StopIdling();
    }

    static (string, string) CostOf(Spinner spinner) =>
        (ItemIcons.For(spinner.CostItemReference) ?? "", $"{spinner.CostAmount}");

    void ShowTopBar()
    {
        TopBarPro.ShowBar(new() { SkipAnimation = true });
        // `??=` keeps a hold that is already in place from being taken twice and released once.
        releasePurchaseButtons ??= TopBarPro.HoldPurchaseButtonsHidden();
        var tokenBar = TopBarPro.SpinnerTokenBar;
        tokenBar.UpdateContents();
        tokenBar.SetPurchaseAvailable(true);
        tokenBar.SetPurchaseActions(ShowTokenPurchaseModalForRegularTokens, ShowTokenPurchaseModalForPremiumTokens);
        tokenBar.SetPurchaseListeners(UpdatePlayButtons, UpdatePlayButtons);
        TopBarPro.ShowSpinnerTokenBar(new(IsLocked: true));
    }

    /// <summary>
    /// Chooses one node for each shared place. If a free spin is ready and the feature is off, the
    /// free button and the next-spin text replace the regular buttons. If the feature is on, the
    /// by-game button appears as soon as the time has come, beside the regular play or buy button,
    /// and its style and text tell whether the other conditions are met too.
    /// </summary>
    void UpdatePlayButtons()
    {
        var timeHasCome = rings.Regular.FreeSpinTimeConditionMet;
        var isFree = rings.Regular.AllFreeSpinConditionsMet;
        var offersOnlyFreeSpin = isFree && !unlockByGameFeatureEnabled;
        var hasRegularTokens = rings.Regular.GetCanAfford(withFreeSpin: false);
        var hasPremiumTokens = rings.Premium.GetCanAfford(withFreeSpin: true);

        freePlayByGameButton.Active = timeHasCome && unlockByGameFeatureEnabled;
        freePlayByGameButton.Style = isFree ? Kit.Primary : Kit.Premium;
        freePlayByGameButton.Text = TranslationStore.GetTranslation(
            isFree ? "spinner.modal_free_play_button_available" : "spinner.modal_free_play_button_game_locked"
        );
        freePlayButton.Active = nextSpinText.Active = offersOnlyFreeSpin;
        playRegularButton.Active = !offersOnlyFreeSpin && hasRegularTokens;
        buyRegularButton.Active = !offersOnlyFreeSpin && !hasRegularTokens;
        playPremiumButton.Active = hasPremiumTokens;
        buyPremiumButton.Active = !hasPremiumTokens;
        clock.Active = !timeHasCome;
        if (clock.Active)
            clock.StartTicking();
    }

    /// <summary>
    /// The button is visible before all conditions are met; until they are, it leads to the
    /// journey.
    /// </summary>
    void FreePlayByGameAction()
    {
        if (rings.Regular.AllFreeSpinConditionsMet)
            PlayRegularBonus(useFreeSpin: true);
        else
            gotoJourneyModeAction.Invoke();
    }

    void PlayRegularBonus(bool useFreeSpin)
    {
        // `busy` is tested first, so that no second spin is paid for while one is running. A null
        // result means no spin took place, and nothing is charged or shown.
        if (busy || rings.SpinRegular(useFreeSpin) is not { } result)
            return;
        TopBarPro.AddAndCommitRegularSpinnerToken(-result.TokensCharged);
        Run(ShowSpin(result));
    }

    void PlayPremiumBonus()
    {
        if (busy || rings.SpinPremium() is not { } result)
            return;
        TopBarPro.AddAndCommitPremiumSpinnerToken(-result.TokensCharged);
        Run(ShowSpin(result));
    }

    /// <summary>
    /// The outcome is settled before this starts, so the routine can be cut short without changing
    /// what was won.
    /// </summary>
    IEnumerator ShowSpin(SpinResult result)
    {
        SetBusy(true);
        yield return wheel.AnimateTheBoard(result);
        yield return Wait.Seconds(PauseOnWonTiles);

        var outer = wheel.RegularTiles[result.OuterIndex];
        TopBarPro.HideSpinnerTokenBar(new(ForceUnlock: true));
        // Without an inner index the list holds just the outer tile, and the reward screen picks
        // its texts for a single prize by that length.
        yield return rewardScreen.Show(result.InnerIndex is { } inner ? [outer, wheel.PremiumTiles[inner]] : [outer]);
        TopBarPro.ShowSpinnerTokenBar(new(IsLocked: true));
        SetBusy(false);
    }

    /// <summary>
    /// Usable and Active are separate: the loop blocks or frees the buttons, and UpdatePlayButtons
    /// then picks the visible ones by the tokens left. Idling restarts only when not busy, so that
    /// it doesn't compete with the spin's lights.
    /// </summary>
    void SetBusy(bool isBusy)
    {
        busy = isBusy;
        backButton.Usable = !busy;
        foreach (var button in buttons.FindAll<ZButton>())
            button.Usable = !busy;
        UpdatePlayButtons();
        if (!busy)
            wheel.StartIdling();
    }

    void ShowTokenPurchaseModalForRegularTokens() =>
        ShowTokenPurchaseModal(Item.REGULAR_SPINNER_TOKEN, REG_TOKEN_PURCHASE_REFS);

    void ShowTokenPurchaseModalForPremiumTokens() =>
        ShowTokenPurchaseModal(Item.PREMIUM_SPINNER_TOKEN, PREMIUM_TOKEN_PURCHASE_REFS);

    void ShowTokenPurchaseModal(string token, string[] purchaseReferences)
    {
        // The token bar's purchase actions come here as well, and SetBusy doesn't disable those,
        // so the check is repeated.
        if (!busy)
            data.ShowTokenPurchaseModal(new(token, purchaseReferences, data.TokenPurchaseAction));
    }
}
