/*
 * Opens the VIP and membership screens for the stores and the claim. The tier screen is given
 * OnVipExpire, which swaps it for the period-end screen once the period is over; closing that one
 * leads back to a new tier screen. The membership benefits stand apart from this circle and leave
 * the buying to the action they are given.
 */
using DisplayMode = Brindlex.Shop.SubscriptionBenefitsModal.DisplayMode;

namespace Brindlex.Shop;

// The screens of VIP and of the membership.
public sealed partial class PurchaseFlow
{
    public void ShowVipTierModal()
    {
        var tier = LevelFactory.GetVipTier().GetBonusGrantingLevel();
        ShowVipTierModal(tier, tier, null);
    }

    public void ShowVipTierModal(int previousTier, int currentTier, Action? onClose) =>
        modals.ShowNew(
            new VipTierModal(),
            (modal, close) =>
                modal.Initialize(previousTier, currentTier, OnVipExpire, ShowVipInfoModal, close(), onClose)
        );

    public void ShowVipInfoModal() => modals.ShowNew(new VipInfoModal(), (modal, close) => modal.Initialize(close()));

    public void ShowVipPeriodEndModal(int oldTier, int newTier, Action? onClose) =>
        modals.ShowNew(new VipPeriodEndModal(), (modal, close) => modal.Initialize(oldTier, newTier, close(onClose)));

    public void OnVipExpire()
    {
        var result = new VipExpiry().CheckForEndOfPeriod();
        if (!result.PeriodEnded)
            return;
        // The open screen still shows the old tier, so it goes first; ShowVipTierModal reads the
        // tier afresh afterwards.
        modals.Close<VipTierModal>();
        ShowVipPeriodEndModal(result.OldTier, result.NewTier, ShowVipTierModal);
    }

    public void ShowSubscriptionsBenefitsModal(
        Action subscribeAction,
        DisplayMode displayMode,
        Action? onClose = null,
        Action? playAdAction = null
    )
    {
        // The caller's onClose runs before the log; when it is null, only the log is left.
        var declined = onClose + (() => BrindlexLogger.SubscriptionFreeTrialNoThanksClick(inLobby: true));
        modals.Show<SubscriptionBenefitsModal>(
            (modal, close) => modal.Initialize(subscribeAction, close(declined), playAdAction, displayMode)
        );
    }

    public void SubscriptionConfirmed()
    {
        if (modals.IsOpen<SubscriptionBenefitsModal>())
            modals.Modal<SubscriptionBenefitsModal>().SubscriptionConfirmed();
    }
}
