namespace Brindlex.App;

/// <summary>What every scene's modal host offers to the modals and flows that the scenes share.</summary>
public interface ICommonModalOwner : IClickAnywhereModalOwner
{
    void ShowInformationModal(ModalData data, Action? onDismiss = null);
    void ShowConfirmationModal(ModalData data, Action<bool> onResult);
    void ShowProcessingModal(string translationKey);
    void ShowCurrencyWarnModal(CurrencyWarnModalData data);
    void ShowConnectionErrorModal(ModalData data);
    void ShowRewardedAdModal(IAdExplosionAnimationHooks explosionAnimationHooks, Action afterAnimate);
    void CloseProcessingModal();
    void CloseInformationModal();
    void CloseConfirmationModal();
    void CloseAll();
}
