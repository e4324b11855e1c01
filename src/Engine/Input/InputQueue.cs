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

    // Keys that went down in a text field are its own, also if it lets go of the keyboard before they come up.
    readonly HashSet<Key> typed = [];

    public Pointer Pointer { get; } = new();
    public TabOrder Tabs { get; } = new();
    public bool Enabled { get; set; } = true;

    public IKeyboardTarget? Focus
    {
        get;
        set
        {
            var before = field;
            field = value;
            if (before != value && before is not Behaviour { IsDestroyed: true })
                before?.FocusLost();
        }
    }

    public void Add(Event happened) => events.Enqueue(happened);

    public bool Released(Key key) => Enabled && released.Contains(key);

    public void UseUp(Key key) => released.Remove(key);

    public void Read()
    {
        released.Clear();
        if (Focus is Behaviour { Live: false })
            Focus = null;
        Tabs.DropIfOutOfReach();
        while (events.TryDequeue(out var next))
        {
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
                if (Focus is Behaviour { Owner: { } owner } && Pointer.Under?.IsWithin(owner) != true)
                    Focus = null;
                Tabs.Chosen = null;
                Pointer.Down();
                break;
            case Kind.Up:
                Pointer.Move(next.Point);
                Pointer.Up();
                break;
            case Kind.Wheel:
                Pointer.Under?.FindAbove<IWheelTarget>()?.Wheel(next.Point.Y);
                break;
            case Kind.KeyDown when Enabled && next.Key == Key.Tab:
                Focus = null;
                Tabs.Move(back: next.Modifiers.HasFlag(KeyModifiers.Shift));
                break;
            case Kind.KeyDown when Enabled && Focus != null:
                if (next.Key != Key.Escape)
                    typed.Add(next.Key);
                Focus.KeyDown(next.Key, next.Modifiers);
                break;
            case Kind.KeyUp when typed.Contains(next.Key):
                typed.Remove(next.Key);
                break;
            case Kind.KeyUp when Focus == null && next.Key == Key.Enter && Tabs.Chosen is { } chosen:
                chosen.Click();
                break;
            case Kind.KeyUp when Focus == null || next.Key == Key.Escape:
                if (next.Key != Key.Tab)
                    Tabs.Chosen = null;
                released.Add(next.Key);
                break;
            case Kind.Text when Enabled:
                Focus?.Typed(next.Text);
                break;
        }
    }
}
