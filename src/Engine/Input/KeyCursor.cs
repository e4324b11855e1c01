namespace Brindlex.Engine;

/// <summary>
/// The keyboard's counterpart of the pointer. It stands on the text field that is typed in, else on the control that the
/// player has chosen with Tab or the arrows, else on the button whose <see cref="Shortcut"/> is Enter. Enter clicks there.
/// </summary>
public sealed partial class KeyCursor
{
    /// <summary>Where Enter could be meant for the screen before, it counts only after a pause of so many seconds.</summary>
    public const double Pause = .5;

    const double SecondsToForgetChosen = 1;

    internal readonly List<Shortcut> Shortcuts = [];

    readonly Dictionary<Type, Vec2> lastClickedAt = [];
    Node? chosen;
    Shortcut? start;
    double chosenMissing,
        pauseBegan;
    bool needsPause;

    /// <summary>The player has moved it.</summary>
    public event Action? Moved;

    /// <summary>From a key until the next press of the pointer.</summary>
    public bool InUse { get; internal set; }

    /// <summary>Where it stands. Kept up to date while it is <see cref="InUse"/>.</summary>
    public Node? At { get; private set; }

    /// <summary>False while it waits for the <see cref="Pause"/>.</summary>
    public bool Ready => At == null || !needsPause || World.Time - pauseBegan >= Pause;

    /// <summary>The player's own choice. One that is set while it is covered has a second to come back into reach.</summary>
    public Node? Chosen
    {
        get => chosen;
        set
        {
            chosen = value;
            chosenMissing = 0;
        }
    }

    bool OnMainButton =>
        At == null || start != null || At.Get<Shortcut>() is { Fallback: false } main && main.Has(Key.Enter);

    static Node? TypedIn => (Input.Focus as Behaviour)?.Owner;

    internal void Update()
    {
        if (!InUse && !Shortcuts.Exists(static shortcut => shortcut.AfterPause))
        {
            At = null;
            return;
        }
        Locate();
        if (chosen != null && Input.Enabled)
            chosenMissing = At == chosen ? 0 : chosenMissing + World.Delta;
        if (chosenMissing > SecondsToForgetChosen)
            Chosen = null;
    }

    /// <summary>Takes it into use. True if that brings it into sight, which is all that this key should do.</summary>
    internal bool Appear()
    {
        if (InUse)
            return false;
        InUse = true;
        Locate();
        if (At is null or { Bleed: true } || At == TypedIn)
            return false;
        Moved?.Invoke();
        return true;
    }

    internal void Enter()
    {
        Locate();
        var ready = Ready;
        pauseBegan = World.Time;
        if (At == null || !ready)
            return;
        if (At.Get<IPressTarget>() is not { } target)
        {
            StepInto(At);
            return;
        }
        needsPause = start is { AfterPause: true };
        lastClickedAt[At.GetType()] = At.CanvasCentre;
        target.Click();
    }

    /// <returns>False if no button in reach has the key.</returns>
    internal bool ClickShortcut(Key key)
    {
        if (Shortcuts.Find(shortcut => shortcut.Has(key) && shortcut.CanClick)?.Node is not Pressable button)
            return false;
        Chosen = null;
        button.Click();
        return true;
    }

    /// <summary>
    /// Until the player has moved the cursor away from the screen's main button, an arrow belongs to a button that has it,
    /// also while that button is not usable.
    /// </summary>
    internal bool IsShortcut(Key key) =>
        OnMainButton && Shortcuts.Exists(shortcut => shortcut.Has(key) && KeyStops.InReach(shortcut.Node));

    void Locate()
    {
        if (chosen.Exists() && KeyStops.AreaOf(chosen) is { IsMoving: false } area && ScrolledAway(chosen, area))
            Chosen = area;
        var at = TypedIn ?? (chosen.Exists() && KeyStops.IsStop(chosen) ? chosen : null);
        start = at == null ? FindStart() : null;
        at ??= start?.Node;
        if (at == At)
            return;
        At = at;
        // The chosen control has been covered and is back: it may be the one that opened a purchase.
        needsPause = start?.AfterPause ?? true;
        pauseBegan = World.Time;
    }

    static bool ScrolledAway(Node stop, ScrollArea area) =>
        stop.ActiveInScene && KeyStops.IsStop(area) && !area.Shows(stop);

    // Of several, such as the clues of a board, the one nearest to the last of its kind that was clicked.
    Shortcut? FindStart()
    {
        if (start is { Fallback: false, Node.Bleed: false, CanClick: true })
            return start;
        Shortcut? best = null;
        foreach (var shortcut in Shortcuts)
            if (
                shortcut.Has(Key.Enter)
                && shortcut.CanClick
                && (best == null || Rank(shortcut).CompareTo(Rank(best)) < 0)
            )
                best = shortcut;
        return best;
    }

    (bool, bool, float, (float, float)) Rank(Shortcut shortcut) =>
        (
            shortcut.Fallback,
            shortcut.Node.Bleed,
            lastClickedAt.TryGetValue(shortcut.Node.GetType(), out var place) && KeyStops.AreaOf(shortcut.Node) == null
                ? (shortcut.Node.CanvasCentre - place).Length
                : 0,
            KeyStops.ReadingPlace(shortcut.Node)
        );

    void Choose(Node stop)
    {
        At = Chosen = stop;
        start = null;
        needsPause = false;
        Input.Focus = stop as IKeyboardTarget;
        for (var area = KeyStops.AreaOf(stop); area != null; area = KeyStops.AreaOf(area))
            area.Reveal(stop);
        Moved?.Invoke();
    }
}
