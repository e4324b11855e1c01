/*
 * Keeps the root and each lifted node as entries sorted by layer and order, so that a lifted
 * branch is painted and touched apart from its parent. Paint walks the entries from the back and
 * Catch from the front, both asking Shown for the space and fade of the nodes above. Insert and
 * Remove keep the two lists and Node.Lifted in step, and node painting skips children whose Lifted
 * is set.
 */
using System.Numerics;

namespace Brindlex.Engine;

/// <summary>The tree and what is lifted out of it, back to front: one list for drawing and, in reverse, for touches.</summary>
sealed class DrawingOrder
{
    readonly List<Lift> byAge = [],
        backToFront = [];

    public DrawingOrder(Node root) => Insert(new(root, SortingLayer.Default, 0, true));

    public Lift Add(Lift lift)
    {
        Insert(lift);
        return lift;
    }

    public void Remove(Lift lift)
    {
        if (!byAge.Remove(lift))
            return;
        backToFront.Remove(lift);
        // Found after the removal, so an older lift takes over again; with none left, null returns
        // the node to its parent's drawing.
        lift.Node.Lifted = byAge.FindLast(other => other.Node == lift.Node);
        World.Loop.Dirty = true;
    }

    public void DropDestroyed()
    {
        if (byAge.RemoveAll(static lift => lift.Node.IsDestroyed) > 0)
            backToFront.RemoveAll(static lift => lift.Node.IsDestroyed);
    }

    public void Paint(Painter painter)
    {
        foreach (var lift in backToFront)
        {
            if (!Shown(lift, out var space, out var alpha))
                continue;
            painter.Enter(space, alpha);
            lift.Node.Paint(painter, clipped: false);
            painter.Leave();
        }
    }

    /// <param name="point">From the middle of the canvas, y up.</param>
    public Node? Catch(Vec2 point)
    {
        var canvas = World.CanvasSize;
        // To top left, y down: on a 1000 by 600 canvas, (100, 50) becomes (600, 250).
        point = (canvas.X / 2 + point.X, canvas.Y / 2 - point.Y);
        for (var i = backToFront.Count - 1; i >= 0; i--)
        {
            var lift = backToFront[i];
            if (!lift.Touchable || !Shown(lift, out var space, out _) || !Matrix3x2.Invert(space, out var back))
                continue;
            if (!lift.Node.LetsTouchesThrough && lift.Node.Catch(point.Through(back)) is { } caught)
                return caught;
        }
        return null;
    }

    public bool IsInFront(Node node, Node other)
    {
        var (path, otherPath) = (PathTo(node), PathTo(other));
        if (path[0] != otherPath[0])
            return backToFront.IndexOf(path[0].Lifted!) > backToFront.IndexOf(otherPath[0].Lifted!);
        var shared = path.Zip(otherPath).TakeWhile(pair => pair.First == pair.Second).Count();
        // An ancestor is drawn before what lies in it, so paths A, B, C against A, B share 2 and C
        // is in front.
        return shared == otherPath.Count
            || (shared < path.Count && path[shared].SiblingIndex > otherPath[shared].SiblingIndex);
    }

    void Insert(Lift lift)
    {
        byAge.Add(lift);
        // Equals count as behind, so the newest of the same layer and order lands in front of
        // them.
        var last = backToFront.FindLastIndex(other =>
            (other.Layer, other.Order).CompareTo((lift.Layer, lift.Order)) <= 0
        );
        backToFront.Insert(last + 1, lift);
        lift.Node.Lifted = lift;
    }

    /// <summary>From the lifted node above it, or the root, down to the node.</summary>
    static List<Node> PathTo(Node node)
    {
        List<Node> path = [node];
        while (path[^1] is { Lifted: null, Parent: { } parent })
            path.Add(parent);
        path.Reverse();
        return path;
    }

    static bool Shown(Lift lift, out Matrix3x2 space, out float alpha)
    {
        space = Matrix3x2.Identity;
        alpha = 1;
        if (lift.Node.Lifted != lift || !lift.Node.ActiveInScene || lift.Node.DestroyRequested)
            return false;
        for (var above = lift.Node.Parent; above != null; above = above.Parent)
        {
            if (above.DestroyRequested)
                return false;
            // Nearest parent first, as each space leads into the next one up; the node's own is
            // left to its Paint and Catch.
            space *= above.DrawingSpace;
            alpha *= Math.Clamp(above.Alpha, 0, 1);
        }
        return true;
    }
}
