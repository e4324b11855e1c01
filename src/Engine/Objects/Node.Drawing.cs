using System.Numerics;

namespace Brindlex.Engine;

public partial class Node
{
    // How far shadows, glows and long texts may reach over a rectangle without being cut off or left out.
    const float Overhang = 96;

    float alpha = 1,
        clipRadius;
    bool clips;

    /// <summary>Of it and all below it, which fade as one picture.</summary>
    public float Alpha
    {
        get => alpha;
        set => Set(ref alpha, value);
    }

    /// <summary>Of it and all below it, texts too: 0 is coloured, 1 grey.</summary>
    public float GroupGrey
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Children are seen and touched only inside its rectangle.</summary>
    public bool Clips
    {
        get => clips;
        set => Set(ref clips, value);
    }
    public float ClipRadius
    {
        get => clipRadius;
        set => Set(ref clipRadius, value);
    }

    /// <summary>Its rectangle catches the pointer, so that nothing behind it is touched.</summary>
    public bool Touchable { get; set; }

    /// <summary>The pointer goes through it and all below it.</summary>
    public bool IgnoresTouches { get; set; }

    /// <summary>The pointer goes through it, for its own sake or for that of a node above.</summary>
    internal bool LetsTouchesThrough => IgnoresTouches || Parent is { LetsTouchesThrough: true };

    /// <summary>The lift that holds now.</summary>
    public Lift? Lifted { get; internal set; }

    /// <summary>Draws and touches it in a layer of its own, without leaving its parent, until the lift is ended.</summary>
    public Lift Lift(SortingLayer layer, int order = 0, bool touchable = true)
    {
        Redraw();
        return World.Loop.Order.Add(new(this, layer, order, touchable));
    }

    /// <summary>Whether it is drawn later than another node of the scene.</summary>
    public bool IsInFrontOf(Node other) => World.Loop.Order.IsInFront(this, other);

    /// <summary>Draws the node itself, behind its children: its top left corner is at 0, 0, and y runs down.</summary>
    protected virtual void Draw(Painter painter) { }

    /// <summary>To be called when what <see cref="Draw"/> shows has changed: a frame in which nobody does is not drawn.</summary>
    protected void Redraw()
    {
        if (IsDestroyed)
            throw new InvalidOperationException($"{this} has been destroyed.");
        if (ActiveInScene)
            World.Loop.Dirty = true;
    }

    /// <summary>For the setter of anything that is seen. True if the value is a new one.</summary>
    protected bool Set<T>(ref T stored, T value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return false;
        Redraw();
        stored = value;
        return true;
    }

    internal void Paint(Painter painter, bool clipped)
    {
        if (alpha <= 0 || scale.X == 0 || scale.Y == 0)
            return;
        var group = alpha < 1 && children.Count > 0;
        painter.Enter(DrawingSpace, group ? 1 : Math.Min(alpha, 1));
        painter.Desaturate(GroupGrey);
        if (!clipped || painter.Sees(-Overhang, -Overhang, size.X + Overhang * 2, size.Y + Overhang * 2))
        {
            if (group)
                EnterGroup(painter);
            Draw(painter);
            if (clips)
                painter.EnterClip(0, 0, size.X, size.Y, clipRadius);
            foreach (var child in children)
                if (child.active && child.Lifted == null)
                    child.Paint(painter, clipped || clips);
            if (clips)
                painter.Leave();
            if (group)
                painter.Leave();
        }
        painter.Leave();
    }

    void EnterGroup(Painter painter)
    {
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        Extend(Matrix3x2.Identity, ref min, ref max);
        painter.EnterGroup(
            alpha,
            min.X - Overhang,
            min.Y - Overhang,
            max.X - min.X + Overhang * 2,
            max.Y - min.Y + Overhang * 2
        );
    }

    /// <summary>How far from its rectangle it may draw, where that is more than a shadow's reach.</summary>
    private protected virtual float Reach => 0;

    void Extend(in Matrix3x2 space, ref Vector2 min, ref Vector2 max)
    {
        for (var i = 0; i < 4; i++)
        {
            var corner = Vector2.Transform(
                new(i % 2 == 0 ? -Reach : size.X + Reach, i < 2 ? -Reach : size.Y + Reach),
                space
            );
            (min, max) = (Vector2.Min(min, corner), Vector2.Max(max, corner));
        }
        if (clips)
            return;
        foreach (var child in children)
            if (child.active)
                child.Extend(child.DrawingSpace * space, ref min, ref max);
    }

    /// <summary>The frontmost node of this branch that catches a point, given in the space its parent draws in.</summary>
    internal Node? Catch(Vec2 point)
    {
        if (IgnoresTouches || !Matrix3x2.Invert(DrawingSpace, out var back))
            return null;
        point = point.Through(back);
        var inside = point.X >= 0 && point.Y >= 0 && point.X < size.X && point.Y < size.Y;
        if (clips && !inside)
            return null;
        for (var i = children.Count - 1; i >= 0; i--)
            if (children[i] is { active: true, Lifted: null } child && child.Catch(point) is { } caught)
                return caught;
        return inside && Touchable ? this : null;
    }
}
