/*
 * Shows how much a completed tier enlarges the pot, pays out the pot at a press of the button and
 * then closes. Initialize must run before the modal opens, and the tutorial set-up after
 * Initialize. OnOpen plays the entrance and binds the button after a delay; the press claims the
 * pot, then either closes the modal once the coins have landed or crossfades to the tutorial,
 * whose own button closes it.
 */
namespace Brindlex.Progression;

/// <summary>A complete set has made the pot larger; its button collects what is in it. The first time, an explanation follows.</summary>
public sealed partial class CollectibleTierUnlockedModal : Modal
{
    const float ButtonDelay = .6f,
        PopTime = .5f,
        CloseActionDelay = .5f,
        CrossfadeTime = .5f;

    readonly Amount oldBankAmount,
        newBankAmount;
    readonly Chip bonus;
    readonly ZText bonusDescription;
    readonly Node bankCollectionContent,
        tutorialContent,
        softCurrencyIcon;
    readonly ZButton actionButton,
        doneButton;
    CollectibleTier collectibleTier = null!;
    Action? submitAction,
        onDismiss;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// True from the tutorial set-up until the tutorial fades in; meanwhile the modal cannot be
    /// dismissed, so the explanation is not skipped.
    /// </summary>
    bool isTutorial;

    public override ModalDismissability Dismissability =>
        isTutorial ? ModalDismissability.NotDismissable : ModalDismissability.Dismissable;

    public void Initialize(
        CollectibleTier collectibleTier,
        Action? submitAction,
        Action? onDismiss,
        IModalCloseAction closeAction
    )
    {
        this.collectibleTier = collectibleTier;
        this.submitAction = submitAction;
        this.onDismiss = onDismiss;
        this.closeAction = closeAction;
        isTutorial = false;
        tutorialContent.Active = false;
        actionButton.Active = true;
        bankCollectionContent.Active = true;
        bankCollectionContent.Alpha = 1;
        // Drops a binding left from an earlier showing, so a press does nothing until
        // ActivateButton has run.
        actionButton.RemoveActions();

        // For set level 3 this compares the amounts for levels 2 and 3; if they are 1000 and 1500,
        // the bonus is 500 with a leading plus.
        var before = CurrencyPotStore.NextLevelFullPotAmount(collectibleTier.SetLevel - 1);
        var after = CurrencyPotStore.NextLevelFullPotAmount(collectibleTier.SetLevel);
        oldBankAmount.Text = TextFormatter.Cash(before);
        newBankAmount.Text = TextFormatter.Cash(after);
        bonus.Text = TextFormatter.LeadingPlus(TextFormatter.Cash(after - before));
        bonusDescription.Text = TranslationStore.GetTranslation("zd_bank_increase", bonus.Text);
    }

    /// <summary>
    /// Call it after Initialize, which sets the flag back to false.
    /// </summary>
    public void SetupForCollectibleFirstCompleteSetFTUE() => isTutorial = true;

    public override void OnOpen()
    {
        Audio.Play("finalResultsAwarded");
        newBankAmount.Appear().After(.3f);
        bonus.Appear().After(.5f);
        Schedule(ButtonDelay, ActivateButton);
    }

    public override void OnDismiss() => onDismiss?.Invoke();

    void ActivateButton() =>
        Bind(
            actionButton,
            () =>
            {
                // Unbinds before anything is paid, so a second press cannot claim the pot again.
                actionButton.RemoveActions();
                if (isTutorial)
                    ShowCollectibleFirstCompleteSetFTUEContent();
                else
                    AddSoftCurrency(CloseSoon);
            }
        );

    // The back key may have closed it while the coins flew.
    void CloseSoon()
    {
        if (ActiveInScene)
            Schedule(CloseActionDelay, closeAction.Invoke);
    }

    void AddSoftCurrency(Action? onComplete)
    {
        softCurrencyIcon.Pulse(1.25f, PopTime);
        Audio.Play("moneyPot");
        // Pays what the pot holds now, which need not equal either of the full amounts on show.
        // The claim comes before the coins fly, so closing early does not undo it.
        var amount = CurrencyPotStore.Claim();
        BrindlexLogger.CollectTierBonusZDPot(amount, collectibleTier.SetLevel);
        TopBarPro.SendUpAndAddToSoftCurrencyBar(
            amount,
            softCurrencyIcon,
            new() { RevertTopBarStateAfter = true, OnComplete = onComplete }
        );
        // Runs as soon as the flight has been started, while onComplete waits for its end.
        submitAction?.Invoke();
    }

    void ShowCollectibleFirstCompleteSetFTUEContent()
    {
        actionButton.Active = false;
        // Leaves the pot in view for the length of its pulse before the layers crossfade.
        Schedule(
            PopTime,
            () =>
            {
                bankCollectionContent.FadeOut(CrossfadeTime);
                tutorialContent.FadeIn(CrossfadeTime);
                isTutorial = false;
                Bind(doneButton, closeAction);
            }
        );
        // Passes no completion, because here the done button closes the modal, not the landing of
        // the coins. The payment starts at once, ahead of the crossfade scheduled above.
        AddSoftCurrency(null);
    }
}
