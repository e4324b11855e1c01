namespace Brindlex.App;

/// <summary>What every scene's modal host offers to the modals and flows that the scenes share.</summary>
public interface ICommonModalOwner : IClickAnywhereModalOwner, IClearDataSupportModalOwner
{
    void ShowProcessingModal(string translationKey);
    void ShowCurrencyWarnModal(CurrencyWarnModalData data);
    void ShowConnectionErrorModal(ModalData data);
    void ShowRewardedAdModal(IAdExplosionAnimationHooks explosionAnimationHooks, Action afterAnimate);

    /// <summary>Shows the decoration that was granted last. With none, <paramref name="onCloseAction"/> runs at once.</summary>
    void ShowDecorationReceivedModal(Action? onCloseAction);
    void ShowDecorationReceivedModal(string? itemReference, Action? onCloseAction);
    void CloseProcessingModal();
    void CloseInformationModal();
    void CloseAll();
}
