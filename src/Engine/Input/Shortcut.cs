namespace Brindlex.Engine;

/// <summary>
/// Lets a key click the button it is added to, whenever the pointer could. A button with <see cref="Key.Enter"/> is
/// where the <see cref="KeyCursor"/> stands until the player moves it.
/// </summary>
public sealed class Shortcut(params Key[] keys) : Component
{
    /// <summary>For a click that costs something or cannot be undone: an Enter that was meant for the screen before must not make it.</summary>
    public bool AfterPause { get; init; }

    /// <summary>Counts only while no other button has the key: a close button, say.</summary>
    public bool Fallback { get; init; }

    internal bool CanClick => Live && Node is Pressable { Usable: true, IsKeyStop: true } && KeyStops.InReach(Node);

    internal bool Has(Key key) => keys.Contains(key);

    protected override void Activated() => World.Loop.Input.Cursor.Shortcuts.Add(this);

    protected override void Deactivated() => World.Loop.Input.Cursor.Shortcuts.Remove(this);
}
