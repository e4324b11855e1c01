/*
 * Redraws the pot tile from the stores and decides what a press on it does. While active, the node
 * repeats UpdatePotVisuals, which reads the pot and the collectible tiers afresh and keeps no copy
 * of them. The action built in SetClaimAction either claims or opens the bank, then redraws at
 * once rather than waiting for the next repeat. Until Initialize has supplied the bank callback, a
 * press that is due for the bank opens nothing.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Lobby;

/// <summary>The pot that fills while the player is away. The whole tile claims it, or opens the bank when that is what is due.</summary>
public sealed partial class MoneyPot : Node
{
    enum ClaimableState
    {
        AtCapacity,
        Ready,
        Waiting,
    }

    enum IconType
    {
        Small,
        Medium,
        Large,
        Ready,
    }

    const float TIMER_POP_SCALE = 1.3f,
        TIMER_POP_TIME = .5f;

    readonly ZText amountText,
        timeRemainingText,
        readyText;
    readonly Bar slider;
    readonly IconButton bankInfoButton;
    readonly NotificationBubble bankNotification;
    Action? showZDBankModal;

    public ZButton ClaimButton { get; }

    /// <summary>Where the claimed coins fly from.</summary>
    public Node IconUiRect { get; }

    static bool Continuous => Feature.Enabled(Feature.ContinuousBankClaiming);

    /// <summary>While the host points at the pot, the bank is out of reach and Enter claims.</summary>
    public bool OnlyClaims
    {
        set
        {
            bankInfoButton.Active = !value;
            claimKey.Enabled = value;
        }
    }

    /// <summary>Where an arrow covers neither the amount nor the picture.</summary>
    public Node ArrowSpot { get; }

    public void Initialize(Action showZDBankModal)
    {
        this.showZDBankModal = showZDBankModal;
        bankInfoButton.SetAction(showZDBankModal);
        UpdatePotVisuals();
    }

    public void SetClaimAction(Action claimAction) =>
        ClaimButton.SetAction(() =>
        {
            // With continuous claiming on, a press claims unless a tier can be completed, even
            // when no pot is full. With it off, a pot that is not claimable leads to the bank.
            if (Continuous ? !PlayerCollectibleStore.CanCompleteNextTier() : CurrencyPotStore.IsClaimable)
                claimAction();
            else
                showZDBankModal?.Invoke();
            UpdatePotVisuals();
        });

    public void PopTimer()
    {
        if (!Continuous)
            TweenHelper.PopIn(timeRemainingText, TIMER_POP_SCALE, TIMER_POP_TIME);
    }

    protected override void Activated()
    {
        Repeat(1, UpdatePotVisuals);
        Repeat(4, Hop, first: 1);
    }

    void UpdatePotVisuals()
    {
        var continuous = Continuous;
        var setComplete = PlayerCollectibleStore.CanCompleteNextTier();
        bankNotification.SetNotification(new NotificationStatus(setComplete && continuous));
        // The badge is set before this exit, so it stays current without server time; the bar,
        // picture and timer keep their last look.
        if (!Vesker.HasServerTime)
        {
            amountText.Text = GetTranslation("offline");
            return;
        }
        var claimable = CurrencyPotStore.IsClaimable;
        var atCapacity = CurrencyPotStore.IsAtCapacity;
        var fill = CurrencyPotStore.FillPercentToNextPot;
        var state =
            atCapacity || setComplete ? ClaimableState.AtCapacity
            : claimable ? ClaimableState.Ready
            : ClaimableState.Waiting;
        // A completed set below capacity promises the full pot of the next level: with
        // HighestCompleteTier at 2, level 3 is asked for.
        var amount =
            setComplete && !atCapacity
                ? CurrencyPotStore.NextLevelFullPotAmount(PlayerCollectibleStore.HighestCompleteTier + 1)
            : claimable ? CurrencyPotStore.ClaimablePotAmount
            : CurrencyPotStore.NextPotAmount;

        // In continuous mode a claimable pot still looks like waiting at 0 full pots, and changes
        // at 1.
        ShowLook(
            waiting: state == ClaimableState.Waiting
                || (continuous && state == ClaimableState.Ready && CurrencyPotStore.NumberOfFullPots < 1)
        );
        // The limits belong to the larger picture: a fill of .25 is Medium and .5 is Large.
        ShowIcon(
            setComplete || (continuous ? atCapacity : claimable) ? IconType.Ready
            : fill < .25f ? IconType.Small
            : fill < .5f ? IconType.Medium
            : IconType.Large
        );
        amountText.Text = TextFormatter.Commas(amount);
        slider.Value = fill;
        readyText.Text =
            setComplete && continuous ? GetTranslation("money_pot.set_complete") : GetTranslation("money_pot.full");
        timeRemainingText.Text = continuous
            ? GetTranslation("money_pot.claim")
            : TextFormatter.DurationHHMMSS(CurrencyPotStore.TimeLeftToNextPot ?? TimeSpan.Zero);
    }
}
