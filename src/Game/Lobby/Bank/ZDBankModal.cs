/*
 * Shows the player's collectible tier and lets them move up once every subject has enough.
 * Initialize must come before OnOpen, which binds the close action. UpdateTierInfo derives all
 * that is visible from the stores and the upgrading flag, so it runs again after each change. A
 * claim commits the upgrade, plays the tiles' animation and, two seconds later, opens the tier
 * unlock modal.
 */
namespace Brindlex.Lobby;

/// <summary>How far every subject is from the next full set of collectibles, which makes the money pot larger.</summary>
public sealed partial class ZDBankModal : Modal
{
    const float UpgradeSeconds = 2;

    readonly MinimizableModalContentAnimator minimizer;
    readonly ZText tierText,
        tierZDText,
        nextTierText,
        nextTierBonusText,
        potText;
    readonly ZDBankModalSubject[] subjects;
    readonly Node nextTierInfo;
    readonly Bar progress;
    readonly ZButton xButton,
        claimButton;
    Action showTierUnlockModal = null!;
    IModalCloseAction closeAction = null!;
    /// <summary>
    /// True from the claim until the animation is over. Meanwhile the modal cannot be dismissed and
    /// the claim button stays hidden.
    /// </summary>
    bool upgrading;

    /// <summary>The first set cannot be put off.</summary>
    public override ModalDismissability Dismissability =>
        upgrading || AchievementHelper.EligibleForCollectibleFirstCompleteSet()
            ? ModalDismissability.NotDismissable
            : ModalDismissability.Dismissable;

    public void Initialize(Node? transformToMinimizeTo, Action showTierUnlockModal, IModalCloseAction closeAction)
    {
        this.showTierUnlockModal = showTierUnlockModal;
        this.closeAction = closeAction;
        minimizer.Initialize(transformToMinimizeTo);
    }

    public override void OnOpen()
    {
        upgrading = false;
        Bind(xButton, closeAction);
        Bind(Overlay, closeAction);
        Bind(claimButton, OnClaimButton);
        UpdateTierInfo();
    }

    protected override void Activated() => Repeat(1, UpdatePotTime);

    /// <summary>
    /// No time left to the next pot, a null, means that the pot is full.
    /// </summary>
    void UpdatePotTime() =>
        potText.Text = CurrencyPotStore.TimeLeftToNextPot is { } left
            ? TranslationStore.GetTranslation("zd_bank_modal.full_in", TextFormatter.DurationHHMMSS(left))
            : TranslationStore.GetTranslation("zd_bank_modal.full");

    void UpdateTierInfo()
    {
        var level = PlayerCollectibleStore.HighestCompleteTier;
        var atTop = level >= PlayerCollectibleStore.MaxLevel;
        tierText.Text = TierName(level);
        tierZDText.Text = TranslationStore.GetTranslation("zd_bank_modal.bank_increase", PotAt(level));

        var required = PlayerCollectibleStore.RequiredForTier(level);
        long acquired = 0;
        foreach (var subject in subjects)
        {
            var held = PlayerCollectibleStore.SurplusFromTier(subject.SubjectReference, level);
            subject.UpdateProgress(held, required, atTop);
            // Capped, so that a surplus in one subject cannot make up for another. With 10
            // required and 15, 5 and 0 held, 10 + 5 + 0 of 30 fills half the bar.
            acquired += Math.Min(held, required);
        }
        // The cast comes before the division, which in whole numbers would give 0 until the bar
        // was full.
        progress.Value = atTop ? 1 : (float)acquired / (required * subjects.Length);

        nextTierInfo.Active = !atTop;
        nextTierText.Text = TranslationStore.GetTranslation("zd_bank_modal.next_tier", TierName(level + 1));
        if (!atTop)
            nextTierBonusText.Text = TranslationStore.GetTranslation("zd_bank_modal.bank_increase", PotAt(level + 1));
        UpdatePotTime();

        claimButton.Active = !upgrading && PlayerCollectibleStore.CanCompleteNextTier();
        progress.Active = potText.Active = !claimButton.Active;
        // Off during an upgrade too, when the claim button is hidden but the modal must stay.
        closeKey.Enabled = !claimButton.Active && !upgrading;
        xButton.Active = Dismissability == ModalDismissability.Dismissable;
    }

    void OnClaimButton()
    {
        // Set before UpdateTierInfo runs, which then hides the claim button and so prevents a
        // second claim.
        upgrading = true;
        using (var transaction = new Transaction())
        {
            PlayerCollectibleStore.UpgradeAll();
            transaction.Commit();
        }
        BrindlexLogger.UpgradeAllCollectiblesButtonClicked();
        Audio.Play("finalResultsAwarded");
        // Each tile starts .07 seconds after the one before. With 16 tiles the last starts at 1.05
        // and, at .6 seconds long, ends at 1.65, within UpgradeSeconds.
        for (var i = 0; i < subjects.Length; i++)
            subjects[i].TriggerUpgradeAnimation(i * .07f);
        UpdateTierInfo();
        tierText.Slam();
        Schedule(UpgradeSeconds, OnUpgradeComplete);
    }

    void OnUpgradeComplete()
    {
        // Cleared before the refresh, so that the close button can return, or the claim button if
        // yet another tier is complete.
        upgrading = false;
        UpdateTierInfo();
        showTierUnlockModal();
    }

    /// <summary>
    /// Levels count from 0 but are shown from 1.
    /// </summary>
    static string TierName(int level) => TranslationStore.GetTranslation("collectibles_tier_with_number", level + 1);

    static string PotAt(int level) => TextFormatter.Cash(CurrencyPotStore.NextLevelFullPotAmount(level));
}
