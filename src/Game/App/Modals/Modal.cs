namespace Brindlex.App;

/// <summary>
/// What most modals derive from: the screen dims and the box drops in. The look fills <see cref="Content"/>.
/// Closed by the player it hears <see cref="ImmediatelyOnClose"/>, then <see cref="OnDismiss"/>, and
/// <see cref="OnClose"/> once it is out of sight; closed by force it hears no <see cref="OnDismiss"/>.
/// </summary>
public abstract class Modal : Node, IAnimatableModal
{
    protected const string FailureSound = "purchaseFailure";
    const double DoubleClickSeconds = .3;

    readonly List<Pressable> bound = [];

    protected Modal()
    {
        Active = false;
        Children =
        [
            Overlay = new Pressable
            {
                Name = "Overlay",
                Skin = Kit.Dim,
                Bleed = true,
                Usable = false,
            },
            Content = new Node { Name = "Content" },
        ];
    }

    public virtual ModalDismissability Dismissability => ModalDismissability.Dismissable;
    public virtual bool HideWhenOtherModalShowsOnTop => false;
    public virtual string OpeningSound => "answerPopIn";
    public string? UIEventName { get; init; }
    public ModalCover Cover { get; init; }

    /// <summary>The entrance of a box, unless the look sets another.</summary>
    public IModalContentAnimator Animator
    {
        get => field ??= AddComponent(new StateMachineModalContentAnimator(Overlay, Content));
        protected init
        {
            field = value;
            if (value is Component component)
                AddComponent(component);
        }
    }

    /// <summary>The dimming. It keeps the pointer from what lies behind, and can be bound like a button.</summary>
    protected Pressable Overlay { get; }

    /// <summary>As large as the canvas; all in it moves together.</summary>
    protected internal Node Content { get; }

    /// <summary>On its way out nothing in it answers the pointer, while the dimming still catches a second click.</summary>
    internal bool Leaving
    {
        get => Content.IgnoresTouches;
        set => Content.IgnoresTouches = value;
    }

    public virtual void OnOpen() { }

    /// <summary>Unbinds all that <see cref="Bind(Pressable, Action)"/> has bound.</summary>
    public virtual void ImmediatelyOnClose()
    {
        foreach (var button in bound)
            button.SetAction(null);
        bound.Clear();
        Overlay.Usable = false;
    }

    public virtual void OnDismiss() { }

    public virtual void OnClose() { }

    /// <summary>For <see cref="OnOpen"/>: gives a button its action until the modal begins to close.</summary>
    protected void Bind(Pressable button, Action action)
    {
        // What is no button of the kit is a "tap beside it", which has no sound of its own.
        if (button is not (ZButton or ZToggle))
            action = (() => Audio.Play("buttonBack")) + action;
        button.SetAction(action);
        bound.Add(button);
        if (button != Overlay)
            return;
        // The second half of a double click on whatever opened the modal lands on the dimming.
        var openedAt = World.RealTime;
        Overlay.Usable = true;
        Overlay.SetAction(() =>
        {
            if (World.RealTime - openedAt >= DoubleClickSeconds)
                action();
        });
    }

    protected void Bind(Pressable button, IModalCloseAction close) => Bind(button, close.Invoke);
}
