namespace Brindlex.App;

/// <summary>A scene's stack of modals, drawn above the scene. The modals' nodes are its children.</summary>
public sealed class ModalView : Node
{
    readonly List<IModal> modals = [];
    readonly Dictionary<Node, IModal> wrappers = [];
    readonly Dictionary<Node, IModal> lastOpenedAs = [];
    readonly List<Node> singleUse = [];

    // For each modal of the stack, where the key cursor goes back to when it closes.
    readonly List<Node?> chosenBelow = [];

    public int NumberOfModalsOnStack => modals.Count;

    /// <summary>What a modal with a <see cref="IModal.Cover"/> hides. Only the lobby has panels.</summary>
    public PanelView? Panels { get; set; }

    /// <summary>Also one that has left the stack and is still on its way out.</summary>
    public bool AnyModalInSight => wrappers.Keys.Any(modal => modal.Active);

    IModal? Top => modals.Count > 0 ? modals[^1] : null;

    public bool IsOpen(IModal modal) => modals.Contains(modal);

    /// <summary>
    /// The wrapper by which a modal is opened and closed: an animated one if the modal has an animator. The first call takes the modal in.
    /// </summary>
    public IModal Wrap<T>(T modal)
        where T : Node, IModal
    {
        if (wrappers.TryGetValue(modal, out var wrapper))
            return wrapper;
        wrapper = modal is IAnimatableModal animatable
            ? new AnimatedModal(modal, animatable)
            : new SimpleModal(modal, modal);
        if (modal.UIEventName is { } uiEventName)
            wrapper = new LoggingModal(wrapper, uiEventName);
        if (Panels != null && modal.Cover == ModalCover.Panels)
            wrapper = new PanelTogglingModal(wrapper, Panels);
        if (Panels != null && modal.Cover == ModalCover.FullScreen)
            wrapper = new TopBarUsingFullScreenModal(wrapper, modal, Panels);
        modal.Active = false;
        Add(modal);
        return wrappers[modal] = wrapper;
    }

    /// <summary>
    /// The wrapper for one opening that lifts these objects. If the modal is open by another, that one is closed: it would
    /// stay on the stack unseen and swallow the back key.
    /// </summary>
    public IModal WrapForOpening<T>(T modal, IEnumerable<ShowableObject>? lifting)
        where T : Node, IModal
    {
        List<ShowableObject> toLift = [.. lifting ?? []];
        var wrapper = toLift.Count == 0 ? Wrap(modal) : new ObjectShowingModal(modal, Wrap(modal), toLift);
        if (lastOpenedAs.TryGetValue(modal, out var previous) && previous != wrapper)
            ForceClose(previous);
        return lastOpenedAs[modal] = wrapper;
    }

    public void DestroyWhenClosed(Node modal) => singleUse.Add(modal);

    /// <summary>The wrapper of the topmost open modal that matches.</summary>
    public IModal? Topmost(Predicate<Node> match) =>
        modals.FindLast(open => lastOpenedAs.Any(each => each.Value == open && match(each.Key)));

    /// <summary>One that is open already moves to the top.</summary>
    public void Open(IModal modal)
    {
        Remove(modal);
        if (Top is { HideWhenOtherModalShowsOnTop: true } covered)
            covered.OnClose();
        modals.Add(modal);
        chosenBelow.Add(Input.Focus as Node ?? Input.Cursor.Chosen);
        Input.Focus = null;
        Input.Cursor.Chosen = null;
        modal.OnOpen();
        Audio.Play(modal.OpeningSound);
    }

    /// <summary>Wherever it is on the stack and whatever its dismissability. False if it is not there.</summary>
    public bool ForceClose(IModal modal)
    {
        var wasTop = Top == modal;
        if (!Remove(modal))
            return false;
        var below = Top;
        modal.OnClose();
        // Its closing may have opened another modal, which must not be opened twice.
        if (wasTop && Top == below && below is { HideWhenOtherModalShowsOnTop: true })
            below.OnOpen();
        return true;
    }

    public bool DismissByUserRequest(IModal modal)
    {
        if (modal.Dismissability == ModalDismissability.NotDismissable || !ForceClose(modal))
            return false;
        modal.OnDismiss();
        return true;
    }

    /// <summary>For the back key, which is the scene's own when this gives false.</summary>
    public bool TryToDismissTopModal()
    {
        if (Top is not { } top)
            return false;
        if (DismissByUserRequest(top))
        {
            Audio.Play("buttonBack");
            return true;
        }
        Audio.Play("buttonDisabled");
        var node = lastOpenedAs.Concat(wrappers).FirstOrDefault(each => each.Value == top).Key;
        (node is Modal box ? box.Content : node)?.Shake();
        return false;
    }

    public void ForceCloseAll()
    {
        while (Top is { } top)
            ForceClose(top);
    }

    protected override void Created() => Lift(SortingLayer.Modals);

    protected override void LateUpdate()
    {
        for (var i = singleUse.Count - 1; i >= 0; i--)
        {
            var box = singleUse[i];
            if (box.Active || (lastOpenedAs.TryGetValue(box, out var wrapper) && IsOpen(wrapper)))
                continue;
            singleUse.RemoveAt(i);
            wrappers.Remove(box);
            lastOpenedAs.Remove(box);
            box.Destroy();
        }
    }

    bool Remove(IModal modal)
    {
        var index = modals.IndexOf(modal);
        if (index < 0)
            return false;
        modals.RemoveAt(index);
        var wasTop = index == modals.Count;
        if (wasTop)
        {
            Input.Cursor.Chosen = chosenBelow[index];
            Input.Focus = chosenBelow[index] is TextField { ActiveInScene: true } typedIn ? typedIn : null;
        }
        // A modal that lay on it now leads back to where this one came from.
        chosenBelow.RemoveAt(wasTop ? index : index + 1);
        return true;
    }
}
