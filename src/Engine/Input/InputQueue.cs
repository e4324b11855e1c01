/*
 * Collects events through Add and replays them in that order in Read. Read first settles what the
 * last round left: it empties the released keys, gives up the choice held at Escape, drops a focus
 * that is no longer live and updates the cursor. Handle then sends presses and moves to the
 * Pointer, the wheel to a list, and keys to Focus or else to the KeyCursor. Most keys click on
 * release, so KeyDown notes in usedUp the ones whose release must do nothing.
 */
namespace Brindlex.Engine;

/// <summary>What a host has seen since the last frame; handed out at the start of the next.</summary>
sealed class InputQueue
{
    public enum Kind
    {
        Move,
        Down,
        Up,
        Wheel,
        KeyDown,
        KeyUp,
        Text,
    }

    public readonly record struct Event(
        Kind Kind,
        Vec2 Point = default,
        Key Key = default,
        KeyModifiers Modifiers = default,
        string Text = ""
    );

    readonly Queue<Event> events = [];
    readonly List<Key> released = [];

    // Keys that did their work on going down, in a text field or on the cursor: their release means nothing.
    readonly HashSet<Key> usedUp = [];

    // Escape gives the choice up, but a frame later: what opens by it or closes may want to come back to it.
    Node? chosenAtEscape;

    public Pointer Pointer { get; } = new();
    public KeyCursor Cursor { get; } = new();
    public bool Enabled { get; set; } = true;

    public IKeyboardTarget? Focus
    {
        get;
        set
        {
            // The new value is stored before either side is told, so a FocusChanged that reads or
            // sets Focus already sees it. Setting the same target again tells nobody.
            var before = field;
            field = value;
            if (before == value)
                return;
            if (before is not Behaviour { IsDestroyed: true })
                before?.FocusChanged(false);
            value?.FocusChanged(true);
        }
    }

    public void Add(Event happened) => events.Enqueue(happened);

    public bool Released(Key key) => Enabled && released.Contains(key);

    public void Read()
    {
        released.Clear();
        // Only the node that was chosen at the Escape is given up; a choice made since then stays.
        if (chosenAtEscape != null && Cursor.Chosen == chosenAtEscape)
            Cursor.Chosen = null;
        chosenAtEscape = null;
        if (Focus is Behaviour { Live: false })
            Focus = null;
        Cursor.Update();
        while (events.TryDequeue(out var next))
        {
            // Caught for each event, so one that throws is logged and the rest of the queue is
            // still handled.
            try
            {
                Handle(next);
            }
            catch (Exception error)
            {
                Log.Error(error);
            }
        }
    }

    void Handle(in Event next)
    {
        switch (next.Kind)
        {
            case Kind.Move:
                Pointer.Move(next.Point);
                break;
            case Kind.Down:
                Pointer.Move(next.Point);
                // A press outside the focused node, or on nothing, ends the focus. This comes
                // before Pointer.Down, so a target that takes the focus when pressed keeps it.
                if (Focus is Behaviour { Owner: { } owner } && Pointer.Under?.IsWithin(owner) != true)
                    Focus = null;
                Cursor.Chosen = null;
                Cursor.InUse = false;
                Pointer.Down();
                break;
            case Kind.Up:
                Pointer.Move(next.Point);
                Pointer.Up();
                break;
            case Kind.Wheel:
                (Pointer.Under?.FindAbove<IWheelTarget>() ?? KeyStops.MainArea())?.Wheel(next.Point.Y);
                break;
            case Kind.KeyDown when Enabled:
                KeyDown(next.Key, next.Modifiers);
                break;
            // Handled even while not Enabled, unlike KeyDown, so that usedUp does not keep a key
            // whose release came in that time.
            case Kind.KeyUp:
                KeyUp(next.Key);
                break;
            case Kind.Text when Enabled:
                Focus?.Typed(next.Text);
                break;
        }
    }

    void KeyDown(Key key, KeyModifiers modifiers)
    {
        // The keys listed here pass by the focused target and steer the cursor.
        if (Focus != null && key is not (Key.Tab or Key.Up or Key.Down or Key.PageUp or Key.PageDown or Key.F12))
        {
            if (key != Key.Escape)
                usedUp.Add(key);
            Focus.KeyDown(key, modifiers);
            return;
        }
        Vec2? way = key switch
        {
            Key.Left => (-1, 0),
            Key.Right => (1, 0),
            Key.Up => (0, 1),
            Key.Down => (0, -1),
            _ => null,
        };
        if (key == Key.Tab)
        {
            if (!Cursor.Appear())
                Cursor.Tab(back: modifiers.HasFlag(KeyModifiers.Shift));
        }
        else if (way != null && !Cursor.IsShortcut(key))
        {
            usedUp.Add(key);
            if (!Cursor.Appear())
                Cursor.Arrow(way.Value);
        }
        else if (key is Key.PageUp or Key.PageDown or Key.Home or Key.End)
            Cursor.Scroll(key);
        else if (way != null || key is Key.Enter or Key.Space)
            Cursor.InUse = true;
    }

    void KeyUp(Key key)
    {
        // Remove comes first, so a used key is cleared whatever the focus is now. An Enter typed
        // into a field that then lost the focus still clicks nothing.
        if (usedUp.Remove(key) || key is not (Key.Escape or Key.F12) && Focus != null)
            return;
        if (key == Key.Space)
            key = Key.Enter;
        // Taken before ClickShortcut, which clears Chosen when it clicks.
        if (key == Key.Escape)
            chosenAtEscape = Cursor.Chosen;
        if (key == Key.Enter)
            Cursor.Enter();
        else if (Cursor.ClickShortcut(key))
            return;
        released.Add(key);
    }
}
