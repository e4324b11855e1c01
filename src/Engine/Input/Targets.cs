namespace Brindlex.Engine;

// The pointer lands on the frontmost node that is Touchable. Each kind of event then goes to the nearest node or
// component, there or above, that is a target of that kind.

public interface IPressTarget
{
    bool Usable => true;

    /// <summary>False for one that is hidden, or that only repeats another button.</summary>
    bool IsKeyStop => true;

    /// <summary>True when pressed; false when released, left, or when the press became a drag.</summary>
    void Hold(bool down) { }

    /// <summary>Pressed and released on it.</summary>
    void Click();

    /// <summary>Pressed while it is not usable.</summary>
    void Refuse() { }
}

public interface IHoverTarget
{
    void Hover(bool over);
}

/// <summary>Points of a drag, from the middle of the canvas, y up.</summary>
/// <param name="Step">Since the last call.</param>
public readonly record struct Drag(Vec2 Start, Vec2 Position, Vec2 Step)
{
    public Vec2 Total => Position - Start;
}

public interface IDragTarget
{
    /// <summary>False hands a drag that is beginning to the next target above.</summary>
    bool Takes(Drag drag) => true;
    void BeginDrag(Drag drag) { }
    void Dragged(Drag drag) { }
    void EndDrag(Drag drag) { }
}

public interface IWheelTarget
{
    /// <summary>Notches away from the user are positive.</summary>
    void Wheel(float notches);
}

/// <summary>Gets the arrow keys while the <see cref="KeyCursor"/> stands on it.</summary>
public interface IArrowTarget
{
    bool TakesArrows { get; }

    /// <param name="way">One step along an axis, y up.</param>
    /// <returns>False lets the cursor move on.</returns>
    bool Arrow(Vec2 way);
}

/// <summary>Gets the keyboard while it is <see cref="Input.Focus"/>.</summary>
public interface IKeyboardTarget
{
    void Typed(string text);

    /// <summary>Also repeats while the key is held.</summary>
    void KeyDown(Key key, KeyModifiers modifiers);

    void FocusChanged(bool focused);
}
