namespace Brindlex.App;

/// <summary>
/// The base of a scene's modal host: its stack, and how any modal gets onto it. A feature opens its own modals with
/// <c>modals.Show&lt;GoalsModal&gt;((modal, close) => modal.Initialize(goals, close()))</c>. The host decides how a
/// modal is closed, never when it is shown.
/// </summary>
public abstract partial class ModalHost : Node
{
    protected readonly ModalView modalView;

    readonly Dictionary<Type, Node> modalsByType = [];

    protected ModalHost() => modalView = Add(new ModalView());

    /// <summary>Makes the action of a button that closes the modal being shown.</summary>
    /// <param name="force">Also if it is not dismissable, and without its <see cref="IModal.OnDismiss"/>.</param>
    public delegate IModalCloseAction Closing(Action? doAfter = null, bool force = false);

    public int NumberOfModalsOnStack => modalView.NumberOfModalsOnStack;
    public bool AnyModalInSight => modalView.AnyModalInSight;

    /// <summary>The scene's one modal of a type, made when it is first asked for.</summary>
    public T Modal<T>()
        where T : Node, IModal, new()
    {
        if (!modalsByType.TryGetValue(typeof(T), out var modal))
            modalsByType[typeof(T)] = modal = new T();
        return (T)modal;
    }

    /// <summary>Initialises the scene's one modal of a type and opens it; if it is open it moves to the top.</summary>
    /// <param name="lifting">Objects of the scene that lie above it during this opening.</param>
    /// <returns>What to <see cref="Close(IModal)"/> if this opening must end early.</returns>
    public IModal Show<T>(Action<T, Closing> initialize, IEnumerable<ShowableObject>? lifting = null)
        where T : Node, IModal, new() => Show(Modal<T>(), close => initialize(Modal<T>(), close), lifting);

    /// <summary>The same for a modal that the caller has made and keeps.</summary>
    public IModal Show<T>(T modal, Action<Closing> initialize, IEnumerable<ShowableObject>? lifting = null)
        where T : Node, IModal
    {
        var wrapped = modalView.WrapForOpening(modal, lifting);
        initialize(
            (doAfter, force) => force ? CreateForceCloseAction(wrapped, doAfter) : CreateCloseAction(wrapped, doAfter)
        );
        Open(wrapped);
        return wrapped;
    }

    /// <summary>Opens a box made for this one opening. It is destroyed once it is closed and out of sight.</summary>
    public IModal ShowNew<T>(T box, Action<T, Closing> initialize, IEnumerable<ShowableObject>? lifting = null)
        where T : Node, IModal
    {
        modalView.DestroyWhenClosed(box);
        return Show(box, close => initialize(box, close), lifting);
    }

    public bool IsOpen<T>()
        where T : Node, IModal => modalView.Topmost(modal => modal is T) != null;

    /// <summary>Closes by force the topmost open modal of a type, if there is one.</summary>
    public void Close<T>()
        where T : Node, IModal => CloseTopmost(modal => modal is T);

    public void Open(IModal modal) => modalView.Open(modal);

    public void Close(IModal modal) => modalView.ForceClose(modal);

    public void CloseAll() => modalView.ForceCloseAll();

    /// <summary>False when the back key is left to the scene.</summary>
    public bool CloseModalViaBackButton() => modalView.TryToDismissTopModal();

    public IModalCloseAction CreateCloseAction(IModal wrapper, Action? doAfter = null) =>
        modalView.CreateCloseAction(wrapper, doAfter);

    public IModalCloseAction CreateForceCloseAction(IModal wrapper, Action? doAfter = null) =>
        new ForceModalCloseAction(modalView, wrapper, doAfter);

    void CloseTopmost(Predicate<Node> match)
    {
        if (modalView.Topmost(match) is { } wrapper)
            Close(wrapper);
    }
}
