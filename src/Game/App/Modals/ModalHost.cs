namespace Brindlex.App;

/// <summary>
/// The base of a scene's modal host: its stack, and the boxes that all scenes have. A modal is made when it is first shown.
/// The host decides how a modal is closed, never when it is shown.
/// </summary>
public abstract partial class ModalHost : Node, ICommonModalOwner
{
    protected readonly ModalView modalView;

    readonly Dictionary<Node, IModal> lastOpenedAs = [];
    Action? helpAction;

    protected ModalHost() => modalView = Add(new ModalView());

    public int NumberOfModalsOnStack => modalView.NumberOfModalsOnStack;

    /// <summary>Whether <see cref="OpenStore"/> leads anywhere. Without a store the currency warning only tells.</summary>
    protected virtual bool HasStore => false;

    ConfirmationModal Information => field ??= ConfirmationModal.ForInformation();
    ConfirmationModal Confirmation => field ??= ConfirmationModal.ForConfirmation();
    ConfirmationModal Quit => field ??= ConfirmationModal.ForQuitting();
    ProcessingModal Processing => field ??= new();
    ConnectionErrorModal ConnectionError => field ??= new();
    CurrencyWarnModal CurrencyWarn => field ??= new();
    FeatureLockModal FeatureLock => field ??= new();
    PrivacyPolicyAndTOSModal PrivacyPolicyAndTOS => field ??= new();
    ReviewPromptModal ReviewPrompt => field ??= new();
    InfoOverlayModal ClickAnywhere => field ??= new();
    RewardedAdModal AdReward => field ??= new();
    VeskerModal Speech => field ??= new();

    public void Open(IModal modal) => modalView.Open(modal);

    public void Close(IModal modal) => modalView.ForceClose(modal);

    public void CloseAll() => modalView.ForceCloseAll();

    /// <summary>False when the back key is left to the scene.</summary>
    public bool CloseModalViaBackButton() => modalView.TryToDismissTopModal();

    public IModalCloseAction CreateCloseAction(IModal wrapper, Action? doAfter = null) =>
        modalView.CreateCloseAction(wrapper, doAfter);

    public IModalCloseAction CreateForceCloseAction(IModal wrapper, Action? doAfter = null) =>
        new ForceModalCloseAction(modalView, wrapper, doAfter);

    /// <summary>What the connection error's support button does.</summary>
    public void SetHelpAction(Action action) => helpAction = action;

    public void ShowInformationModal(ModalData data, Action? onDismiss = null) =>
        Show(Information, close => Information.Initialize(data, close(), onDismiss));

    public void ShowConfirmationModal(ModalData data, Action<bool> onResult) =>
        Show(
            Confirmation,
            close => Confirmation.Initialize(data, close(() => onResult(true)), close(() => onResult(false)))
        );

    public void ShowQuitModal(Action quitAction, ModalData modalData) =>
        Show(Quit, close => Quit.Initialize(modalData, close(quitAction), close()));

    public void ShowProcessingModal(string translationKey) =>
        Show(Processing, _ => Processing.Initialize(translationKey));

    public void ShowConnectionErrorModal(ModalData data) =>
        Show(ConnectionError, close => ConnectionError.Initialize(data, close(() => helpAction?.Invoke()), close()));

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

    public void ShowCurrencyWarnModal(CurrencyWarnModalData data) => ShowCurrencyWarnModal(data, null, null, null);

    public void ShowCurrencyWarnModal(
        CurrencyWarnModalData data,
        Action? afterOpeningStoreAction,
        IEnumerable<Node>? objectsToShow,
        Action? noStoreAction
    )
    {
        var wrapped = Lifting(CurrencyWarn, modalView.Wrap(CurrencyWarn), objectsToShow);
        var toStore = HasStore
            ? CreateCloseAction(wrapped, (() => OpenStore(data.CurrencyItemReference)) + afterOpeningStoreAction)
            : null;
        CurrencyWarn.Initialize(data, toStore, CreateCloseAction(wrapped, noStoreAction));
        Open(wrapped);
    }

    public void ShowFeatureLockModal(FeatureLockModalData modalData) =>
        Show(FeatureLock, close => FeatureLock.Initialize(close(), modalData));

    public void ShowPrivacyPolicyAndTOSModal(Action openPrivacyPolicy, Action openTermsOfService) =>
        Show(
            PrivacyPolicyAndTOS,
            close => PrivacyPolicyAndTOS.Initialize(close(), openPrivacyPolicy, openTermsOfService)
        );

    public void ShowReviewPromptModal(
        ReviewPromptManager.ShowPromptTrigger reason,
        Action? onSubmit,
        Action? onClose
    ) => Show(ReviewPrompt, close => ReviewPrompt.Initialize(reason, onClose, close(onSubmit), close()));

    public void ShowClickAnywhereModal(Action? onDismiss) =>
        Show(ClickAnywhere, close => ClickAnywhere.Initialize(close(), onDismiss));

    /// <param name="action">Follows a press, but not the back key.</param>
    /// <returns>What to <see cref="Close"/> if the hint must go before it is answered.</returns>
    public IModal ShowVeskerModal(
        VeskerModalData data,
        Action? action = null,
        IEnumerable<ShowableObject>? objectsToShow = null
    )
    {
        var wrapped = Lifting(Speech, modalView.Wrap(Speech), objectsToShow);
        Speech.Initialize(data, CreateForceCloseAction(wrapped, action));
        Open(wrapped);
        return wrapped;
    }

    public void ShowRewardedAdModal(IAdExplosionAnimationHooks explosionAnimationHooks, Action afterAnimate) =>
        Show(
            AdReward,
            _ =>
                AdReward.Initialize(
                    explosionAnimationHooks,
                    CreateForceCloseAction(modalView.Wrap(AdReward), afterAnimate)
                )
        );

    public void CloseProcessingModal() => Close(modalView.Wrap(Processing));

    public void CloseInformationModal() => Close(modalView.Wrap(Information));

    public void CloseConfirmationModal() => Close(modalView.Wrap(Confirmation));

    public void HideClickAnywhereModal() => Close(modalView.Wrap(ClickAnywhere));

    protected virtual void OpenStore(string currencyItemReference) { }

    /// <summary>Makes the action of a button that dismisses the modal being shown.</summary>
    protected delegate IModalCloseAction Closing(Action? doAfter = null);

    /// <summary>Initialises a modal with close actions for this opening, and opens it.</summary>
    protected void Show<T>(T modal, Action<Closing> initialize)
        where T : Node, IModal
    {
        var wrapped = modalView.Wrap(modal);
        initialize(doAfter => CreateCloseAction(wrapped, doAfter));
        Open(wrapped);
    }

    /// <summary>
    /// The wrapper for one opening that lifts these objects. The modal's previous one is closed: it would stay on the stack
    /// unseen and swallow the back key.
    /// </summary>
    protected IModal Lifting(Node modal, IModal wrapped, IEnumerable<ShowableObject>? objects)
    {
        if (lastOpenedAs.TryGetValue(modal, out var previous))
            Close(previous);
        List<ShowableObject> toLift = [.. objects ?? []];
        return lastOpenedAs[modal] = toLift.Count == 0 ? wrapped : new ObjectShowingModal(modal, wrapped, toLift);
    }

    protected IModal Lifting(Node modal, IModal wrapped, IEnumerable<Node>? objects) =>
        Lifting(modal, wrapped, new List<Node>(objects ?? []).ConvertAll(node => new ShowableObject(node)));
}
