namespace Brindlex.Engine;

/// <summary>The pointer and the keyboard of the running world.</summary>
public static class Input
{
    /// <summary>While off, nothing can be touched and no key is reported.</summary>
    public static bool Enabled
    {
        get => World.Loop.Input.Enabled;
        set => World.Loop.Input.Enabled = value;
    }

    public static bool PointerHeld => World.Loop.Input.Pointer.Held;

    /// <summary>From the middle of the canvas, y up.</summary>
    public static Vec2 PointerPosition => World.Loop.Input.Pointer.Position;

    /// <summary>The node or component that gets what is typed. It loses that when the pointer is pressed elsewhere.</summary>
    public static IKeyboardTarget? Focus
    {
        get => World.Loop.Input.Focus;
        set => World.Loop.Input.Focus = value;
    }

    public static KeyCursor Cursor => World.Loop.Input.Cursor;

    public static string Clipboard
    {
        get => World.Loop.Host.Clipboard;
        set => World.Loop.Host.Clipboard = value;
    }

    /// <summary>Whether the key came up in this frame; to be asked in <c>Update</c>. Escape is the back key, unless a <see cref="Shortcut"/> takes it.</summary>
    public static bool Released(Key key) => World.Loop.Input.Released(key);

    /// <summary>Whether a click on its middle would come to it, and not to a modal or anything else in front.</summary>
    public static bool Reaches(Node node) =>
        Enabled && World.Loop.Order.Catch(node.CanvasCentre)?.IsWithin(node) == true;
}
