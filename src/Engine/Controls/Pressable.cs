namespace Brindlex.Engine;

/// <summary>What every button is made of: it knows whether it is held or pointed at, and is clicked when released on it.</summary>
public class Pressable : Box, IPressTarget, IHoverTarget
{
    bool usable = true,
        held,
        hovered;

    public Pressable() => Touchable = true;

    public event Action? Clicked;

    /// <summary>One that is not usable still catches the pointer, and does nothing.</summary>
    public bool Usable
    {
        get => usable;
        set
        {
            if (Set(ref usable, value))
                StateChanged();
        }
    }

    /// <inheritdoc/>
    public bool IsKeyStop { get; set; } = true;

    public bool IsPressed => usable && held;
    public bool IsHovered => usable && hovered;

    /// <summary>Replaces all listeners of <see cref="Clicked"/>; null removes them.</summary>
    public virtual void SetAction(Action? action) => Clicked = action;

    /// <summary>Does what a click does, usable or not.</summary>
    public virtual void Click() => Clicked?.Invoke();

    /// <inheritdoc/>
    public virtual void Refuse() { }

    /// <summary><see cref="Usable"/>, <see cref="IsPressed"/> or <see cref="IsHovered"/> may have changed.</summary>
    protected virtual void StateChanged() { }

    void IPressTarget.Hold(bool down)
    {
        if (Set(ref held, down))
            StateChanged();
    }

    void IHoverTarget.Hover(bool over)
    {
        if (Set(ref hovered, over))
            StateChanged();
    }
}
