/*
 * Drives the bank modal. Initialize stores the callbacks and must come before OnOpen, which binds
 * them to the buttons and draws the first state. UpdateTierInfo is the one place that redraws: it
 * reads the stores and the upgrading flag and sets texts, pots, buttons and layout together. A
 * claim commits the upgrade first, then animates it, and OnUpgradeComplete ends the wait and calls
 * for the tier unlock modal.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The money pot in full: its pots, and how far every subject is from the next set of collectibles, which makes it larger.</summary>
public sealed partial class ZDBankModal : Modal
{
    /// <summary>
    /// Leaves room for the staggered flights: with 8 subjects the last one starts at 7 * .06 = .42
    /// and lands at 1.02.
    /// </summary>
    const float UPGRADE_ANIM_TIME = 2;

    readonly MinimizableModalContentAnimator minimizer;
    readonly ZText tierText,
        tierZDText,
        findsText;
    readonly ZDBankModalSubject[] subjects;
    readonly VIPZDBankModalBank bank;
    readonly ZDBankModalNextTierInfo nextTierInfo;
    readonly ZDBankModalMasteryInfo masteryInfo;
    readonly Node pot,
        hint;
    readonly Box frame;
    readonly Pressable infoOverlay;
    readonly ZButton xButton,
        claimButton;
    Action showTierUnlockModal = null!,
        showVIPTierInfoModal = null!;
    Action? onClose;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// True from the claim until OnUpgradeComplete. It blocks dismissal, the info overlay and a
    /// second claim, but the buttons follow it only at the next UpdateTierInfo.
    /// </summary>
    bool upgrading;

    /// <summary>At the first set of collectibles it cannot be dismissed.</summary>
    public override ModalDismissability Dismissability =>
        upgrading || AchievementHelper.EligibleForCollectibleFirstCompleteSet()
            ? ModalDismissability.NotDismissable
            : ModalDismissability.Dismissable;

    public void Initialize(
        Node? transformToMinimizeTo,
        Action showTierUnlock,
        Action showVIPTierInfo,
        IClickAnywhereModalOwner owner,
        Action? closed,
        IModalCloseAction close
    )
    {
        showTierUnlockModal = showTierUnlock;
        showVIPTierInfoModal = showVIPTierInfo;
        onClose = closed;
        closeAction = close;
        masteryInfo.Initialize(owner);
        minimizer.Initialize(transformToMinimizeTo);
    }

    public override void OnOpen()
    {
        upgrading = false;
        infoOverlay.Active = false;
        Bind(xButton, closeAction);
        Bind(Overlay, closeAction);
        Bind(claimButton, OnClaimButton);
        Bind(infoOverlay, HideInfoOverlay);
        foreach (var subject in subjects)
            Bind(subject, ShowInfoOverlay);
        UpdateTierInfo();
        BrindlexLogger.CollectibleScreenEnter();
    }

    /// <summary>
    /// If the modal closes while the info overlay is open, the lifted nameplates have to be taken
    /// down here.
    /// </summary>
    public override void ImmediatelyOnClose()
    {
        base.ImmediatelyOnClose();
        foreach (var subject in subjects)
            subject.ResetAfterShowingInfoOverlay();
    }

    public override void OnClose() => ActionExtensions.InvokeOnce(ref onClose);

    void UpdateTierInfo()
    {
        var level = PlayerCollectibleStore.HighestCompleteTier;
        // While the first complete set still counts as eligible, level 1 is treated as 0: the
        // title then says 1, and Levels[1] is still ahead as the next tier.
        if (level == 1 && AchievementHelper.EligibleForCollectibleFirstCompleteSet())
            level = 0;
        // At the top level there is no next tier, which empties the finds text, hides the next
        // tier's block and rules out a claim.
        var next = level < PlayerCollectibleStore.MaxLevel ? CurrencyPotStore.Levels[level + 1] : null;
        tierText.Text = GetTranslation("collectibles_tier_with_number", level + 1);
        tierZDText.Text = GetTranslation(
            "zd_bank_modal.bank_increase",
            TextFormatter.Cash(CurrencyPotStore.NextLevelFullPotAmount(level))
        );

        var (acquired, required) = UpdateSubjectQuantities(level);
        findsText.Text = next == null ? "" : TextFormatter.CashFraction(acquired, required);
        nextTierInfo.UpdateInfo(next);
        bank.ShowPots(showVIPTierInfoModal);
        // A required total of 0 would equal 0 acquired and pass as a full set, hence the last
        // condition.
        claimButton.Active = !upgrading && next != null && acquired == required && required != 0;
        if (next != null)
            claimButton.Text = GetTranslation(
                "zd_bank_modal.upgrade",
                TextFormatter.Cash(CurrencyPotStore.NextLevelFullPotAmount(next.SetLevel))
            );
        hint.Active = !claimButton.Active;
        closeKey.Enabled = !claimButton.Active && !upgrading;
        xButton.Active = Dismissability == ModalDismissability.Dismissable;
        // Comes last because it measures the blocks that were just switched on or off.
        Arrange();
    }

    (long Acquired, long Required) UpdateSubjectQuantities(int level)
    {
        var required = PlayerCollectibleStore.RequiredForTier(level);
        long acquired = 0;
        foreach (var subject in subjects)
        {
            var held = PlayerCollectibleStore.SurplusFromTier(subject.SubjectReference, level);
            subject.UpdateProgress(held, required, level >= PlayerCollectibleStore.MaxLevel);
            // Capping keeps a surplus in one subject from making up for a lack in another: with 10
            // required, holdings of 15 and 5 count as 10 + 5 = 15 of 20.
            acquired += required == 0 ? held : Math.Min(held, required);
        }
        return (acquired, (long)required * subjects.Length);
    }

    void ShowInfoOverlay()
    {
        if (upgrading)
            return;
        foreach (var subject in subjects)
            subject.PrepareForInfoOverlay();
        infoOverlay.FadeIn();
    }

    void HideInfoOverlay()
    {
        infoOverlay.Active = false;
        BrindlexLogger.CollectibleInfoOverlayDismissed();
        foreach (var subject in subjects)
            subject.ResetAfterShowingInfoOverlay();
        UpdateTierInfo();
    }

    void OnClaimButton()
    {
        // Set before UpdateTierInfo runs below, so that this redraw already hides the claim and
        // close buttons.
        upgrading = true;
        // If UpgradeAll throws, Commit is not reached and none of the animation starts.
        using (var transaction = new Transaction())
        {
            PlayerCollectibleStore.UpgradeAll();
            transaction.Commit();
        }
        Audio.Play("finalResultsAwarded");
        for (var i = 0; i < subjects.Length; i++)
            subjects[i].TriggerUpgradeAnimation(pot, i * .06f);
        pot.Pulse(1.15f, 1.1f).After(.5f);
        // Redraws after the commit, so the new counts and tier show while the copies are still
        // flying.
        UpdateTierInfo();
        tierText.Slam();
        Schedule(UPGRADE_ANIM_TIME, OnUpgradeComplete);
    }

    void OnUpgradeComplete()
    {
        // Cleared before the redraw, which can then bring back the buttons before the unlock modal
        // is asked for.
        upgrading = false;
        UpdateTierInfo();
        showTierUnlockModal();
    }
}
