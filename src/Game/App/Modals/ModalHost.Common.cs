/*
 * Opens the shared boxes by handing each one's Initialize the actions that its buttons will run.
 * The close factory comes from Show: close() only closes the box, close(x) also carries x as the
 * follow-up, and force: true closes regardless of dismissability and without OnDismiss. ShowNew
 * takes a box that is destroyed after its one opening, whereas Show by type initialises the
 * scene's single instance again, so its earlier callbacks must no longer be needed. The closing
 * methods look for the topmost open box of a type or name and do nothing if there is none.
 */
namespace Brindlex.App;

// The boxes that all scenes have. One that carries a message is new for each opening, so that a second notice lies
// over the first and both are answered.
public abstract partial class ModalHost : ICommonModalOwner, ILevelUpModalOwner
{
    /// <summary>Whether <see cref="OpenStore"/> leads anywhere. Without a store the currency warning only tells.</summary>
    protected virtual bool HasStore => false;

    public void ShowInformationModal(ModalData data, Action? onDismiss = null) =>
        ShowNew(ConfirmationModal.ForInformation(), (box, close) => box.Initialize(data, close(), onDismiss));

    /// <summary>
    /// Both kinds of box take the same two actions in the same order: the first closes and reports
    /// true, the second closes and reports false.
    /// </summary>
    public void ShowConfirmationModal(ModalData data, Action<bool> onResult) =>
        ShowNew(
            data.CannotBeUndone ? ConfirmationModal.ForWhatCannotBeUndone() : ConfirmationModal.ForConfirmation(),
            (box, close) => box.Initialize(data, close(() => onResult(true)), close(() => onResult(false)))
        );

    public void ShowQuitModal(Action quitAction, ModalData modalData) =>
        ShowNew(ConfirmationModal.ForQuitting(), (box, close) => box.Initialize(modalData, close(quitAction), close()));

    /// <summary>One modal serves all callers: the first <see cref="CloseProcessingModal"/> closes it.</summary>
    public void ShowProcessingModal(string translationKey) =>
        Show<ProcessingModal>((box, _) => box.Initialize(translationKey));

    public void ShowConnectionErrorModal(ModalData data) =>
        ShowNew(new ConnectionErrorModal(), (box, close) => box.Initialize(data, close(ShowHelp), close()));

    /// <summary>
    /// Any other credential type, null included, gets the general title. The description is left
    /// unset here.
    /// </summary>
    public void ShowConnectionErrorModal(string? credentialType) =>
        ShowConnectionErrorModal(
            new ModalData
            {
                Title =
                    credentialType == AuthState.CREDENTIAL_TYPE_GAME_CENTER
                        ? new Translateable("auth.connection_problems.game_center")
                        : new Translateable("auth.connection_problems"),
            }
        );

    public void ShowCurrencyWarnModal(CurrencyWarnModalData data) => ShowCurrencyWarnModal(data, null);

    public void ShowCurrencyWarnModal(CurrencyWarnModalData data, Action? afterOpeningStoreAction)
    {
        // The delegates are joined in this order, so the store opens before the caller's action
        // runs. A null action leaves just the opening of the store.
        var toStore = (() => OpenStore(data.CurrencyItemReference)) + afterOpeningStoreAction;
        // Without a store the box gets null for its store action, and then afterOpeningStoreAction
        // is not run either.
        ShowNew(
            new CurrencyWarnModal(),
            (box, close) => box.Initialize(data, HasStore ? close(toStore) : null, close()),
            data.ObjectsToShow
        );
    }

    public void ShowFeatureLockModal(FeatureLockModalData modalData) =>
        ShowNew(new FeatureLockModal(), (box, close) => box.Initialize(close(), modalData));

    public void ShowPrivacyPolicyAndTOSModal(Action openPrivacyPolicy, Action openTermsOfService) =>
        Show<PrivacyPolicyAndTOSModal>((box, close) => box.Initialize(close(), openPrivacyPolicy, openTermsOfService));

    /// <summary>
    /// onSubmit is the follow-up of a close action, while onClose goes to the box as it is, so the
    /// box decides when to call it.
    /// </summary>
    public void ShowReviewPromptModal(
        ReviewPromptManager.ShowPromptTrigger reason,
        Action? onSubmit,
        Action? onClose
    ) => ShowNew(new ReviewPromptModal(), (box, close) => box.Initialize(reason, onClose, close(onSubmit), close()));

    public void ShowClickAnywhereModal(Action? onDismiss) =>
        Show<ClickAnywhereModal>((sheet, close) => sheet.Initialize(close(), onDismiss));

    /// <summary>The host says one thing at a time: a new hint takes the place of the last.</summary>
    /// <param name="action">Follows a press, but not the back key.</param>
    /// <returns>What to <see cref="Close(IModal)"/> if the hint must go before it is answered.</returns>
    public IModal ShowVeskerModal(
        VeskerModalData data,
        Action? action = null,
        IEnumerable<ShowableObject>? objectsToShow = null
    )
    {
        // Must come before Show: a hint opened again under the same wrapper would be initialised
        // while still open, and would get a second OnOpen with no OnClose between.
        Close<VeskerModal>();
        return Show<VeskerModal>((speech, close) => speech.Initialize(data, close(action, force: true)), objectsToShow);
    }

    public void ShowRewardedAdModal(IAdExplosionAnimationHooks explosionAnimationHooks, Action afterAnimate) =>
        Show<RewardedAdModal>(
            (modal, close) => modal.Initialize(explosionAnimationHooks, close(afterAnimate, force: true))
        );

    /// <summary>
    /// The forced close runs submitAction as its follow-up even if the box is not dismissable.
    /// </summary>
    public void ShowLevelUpModal(LevelUpData levelUpData, Action? submitAction) =>
        ShowNew(new LevelUpModal(), (modal, close) => modal.Initialize(levelUpData, close(submitAction, force: true)));

    /// <summary>
    /// The last granted decoration is read at the call, so a later grant does not change what this
    /// box shows.
    /// </summary>
    public void ShowDecorationReceivedModal(Action? onCloseAction) =>
        ShowDecorationReceivedModal(PlayerItemStore.LastGrantedDecoration, onCloseAction);

    public void ShowDecorationReceivedModal(string? itemReference, Action? onCloseAction)
    {
        // Callers may continue their flow in onCloseAction, so an item that is not found must
        // still lead to it instead of ending silently.
        if (ItemStore.Get(itemReference) is { } decoration)
            ShowNew(
                new DecorationReceivedModal(),
                (modal, close) => modal.Initialize(decoration, onCloseAction, close())
            );
        else
            onCloseAction?.Invoke();
    }

    public void CloseProcessingModal() => Close<ProcessingModal>();

    /// <summary>
    /// Goes by name because information and confirmation boxes both come from ConfirmationModal.
    /// With two notices open, one call closes the upper and leaves the lower.
    /// </summary>
    public void CloseInformationModal() => CloseTopmost(box => box.Name == ConfirmationModal.InformationName);

    public void CloseConfirmationModal() => CloseTopmost(box => box.Name == ConfirmationModal.ConfirmationName);

    public void HideClickAnywhereModal() => Close<ClickAnywhereModal>();

    /// <summary>
    /// Does nothing unless overridden. A scene that overrides it must also return true from
    /// HasStore, or the currency warning never gets an action that leads here.
    /// </summary>
    protected virtual void OpenStore(string currencyItemReference) { }

    /// <summary>What the connection error's support button leads to.</summary>
    protected virtual void ShowHelp() => ShowHelpSupportModal();

    sealed class ClickAnywhereModal : InfoOverlayModal;
}
