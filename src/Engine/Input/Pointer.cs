/*
 * Keeps the state of one press from Down to Up. Down remembers where it landed and which usable
 * target it holds; Move updates the hover and may turn the press into a drag; Up ends the drag or
 * clicks. Down and Up work at the last Position, so Move must be called with the event's point
 * before them.
 */
namespace Brindlex.Engine;

/// <summary>The mouse or the first finger: turns its moves into presses, clicks and drags.</summary>
sealed class Pointer
{
    const float DragFrom = 10;

    Node? landedOn;
    IPressTarget? pressed;
    IDragTarget? dragged;
    IHoverTarget? hovered;
    Vec2 start;

    public Vec2 Position { get; private set; }
    public bool Held { get; private set; }
    public bool OverUsable => hovered is IPressTarget { Usable: true };

    public Node? Under => Input.Enabled ? World.Loop.Order.Catch(Position) : null;

    public void Down()
    {
        if (Held)
            return;
        Held = true;
        start = Position;
        landedOn = Under;
        var target = landedOn?.FindAbove<IPressTarget>();
        // An unusable target is refused and not kept, so it gets no click even if it becomes
        // usable before Up.
        pressed = target is { Usable: true } ? target : null;
        if (pressed != null)
            pressed.Hold(true);
        else
            target?.Refuse();
    }

    public void Move(Vec2 to)
    {
        // Built before Position changes, since the step is measured from the old one.
        var drag = new Drag(start, to, to - Position);
        Position = to;
        var under = Under;
        Hover(dragged == null ? under?.FindAbove<IHoverTarget>() : null);
        if (!Held || drag.Step == Vec2.Zero)
            return;
        // Tried again on each move until a target takes it. With the start at 0, 0, a move to 6, 8
        // is 10 long and just enough.
        if (dragged == null && drag.Total.Length >= DragFrom)
            BeginDrag(drag);
        if (IsLive(dragged))
            dragged!.Dragged(drag);
        if (IsLive(pressed))
            pressed!.Hold(under?.FindAbove<IPressTarget>() == pressed);
    }

    public void Up()
    {
        // Copied because the fields are emptied before any target is called; what the calls lead
        // to finds the press already over.
        var target = pressed;
        var drag = dragged;
        Held = false;
        dragged = null;
        landedOn = null;
        LetGo();
        if (IsLive(drag))
            drag!.EndDrag(new(start, Position, Vec2.Zero));
        if (IsLive(target) && target!.Usable && Under?.FindAbove<IPressTarget>() == target)
            target.Click();
    }

    void BeginDrag(Drag drag)
    {
        if (!Input.Enabled)
            return;
        // Climbs from where the press landed, not from where the pointer is now.
        for (var node = landedOn; node != null; node = node.Parent)
        {
            if (node.Get<IDragTarget>() is not { } target || !IsLive(target) || !target.Takes(drag))
                continue;
            // Releases the pressed target first, which is why a drag does not end in a click.
            LetGo();
            dragged = target;
            target.BeginDrag(drag);
            return;
        }
    }

    void LetGo()
    {
        var target = pressed;
        pressed = null;
        if (target is Behaviour { IsDestroyed: false })
            target.Hold(false);
    }

    void Hover(IHoverTarget? target)
    {
        if (target == hovered)
            return;
        var before = hovered;
        hovered = target;
        if (before is Behaviour { IsDestroyed: false })
            before.Hover(false);
        target?.Hover(true);
    }

    static bool IsLive(object? target) => target is Behaviour { Live: true };
}
