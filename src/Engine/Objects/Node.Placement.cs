using System.Numerics;

namespace Brindlex.Engine;

// Canvas units, x right, y up. A node's own space has its pivot at 0, 0; the canvas has its middle there.
public partial class Node
{
    static readonly Vec2 leastCanvas = new(Viewport.Width, Viewport.LeastHeight);

    Vec2 anchorMin;
    Vec2 anchorMax = 1;
    Vec2 pivot = .5f;
    Vec2 position;
    Vec2 sizeDelta;
    Vec2 size = leastCanvas;
    Vec2 offset;
    Vec2 scale = 1;
    Vec2 turn;
    float rotation;
    float bleedSide;
    bool bleed;
    bool ignoreLayout;

    /// <summary>Where it lies in its parent; all of it unless told otherwise.</summary>
    public Place Place
    {
        get => new(anchorMin, anchorMax, position - sizeDelta * pivot, position + sizeDelta * (1 - pivot));
        set
        {
            Redraw();
            anchorMin = value.AnchorMin;
            anchorMax = value.AnchorMax;
            sizeDelta = value.OffsetMax - value.OffsetMin;
            position = value.OffsetMin + sizeDelta * pivot;
            Refit();
            Parent?.ChildrenChanged();
        }
    }

    /// <summary>The point of its unit square about which it turns, scales and grows. Setting it leaves the rectangle where it is.</summary>
    public Vec2 Pivot
    {
        get => pivot;
        set
        {
            var place = Place;
            pivot = value;
            Place = place;
        }
    }

    /// <summary>Of its pivot, from its anchors.</summary>
    public Vec2 Position
    {
        get => position;
        set => Set(ref position, value);
    }

    /// <summary>A shift away from its place, for motion: whatever the place is, zero is home.</summary>
    public Vec2 Offset
    {
        get => offset;
        set => Set(ref offset, value);
    }

    /// <summary>Of its pivot, from its parent's.</summary>
    public Vec2 LocalPosition
    {
        get => AnchorPoint + position + offset;
        set => Position = value - AnchorPoint - offset;
    }

    /// <summary>Of its pivot, from the middle of the canvas.</summary>
    public Vec2 CanvasPosition
    {
        get => ToCanvas(Vec2.Zero);
        set => LocalPosition = Parent?.FromCanvas(value) ?? value;
    }

    /// <summary>As <see cref="CanvasPosition"/>, in units of a tenth of the canvas height.</summary>
    public Vec2 WorldPosition
    {
        get => CanvasPosition / World.Unit;
        set => CanvasPosition = value * World.Unit;
    }

    /// <summary>Setting it keeps the pivot where it is.</summary>
    public Vec2 Size
    {
        get => size;
        set
        {
            if (size == value)
                return;
            Redraw();
            sizeDelta = value - ParentSize * (anchorMax - anchorMin) - (bleedSide * 2, 0);
            Refit();
        }
    }

    public float Width
    {
        get => size.X;
        set => Size = (value, size.Y);
    }
    public float Height
    {
        get => size.Y;
        set => Size = (size.X, value);
    }

    /// <summary>A negative one mirrors.</summary>
    public Vec2 Scale
    {
        get => scale;
        set => Set(ref scale, value);
    }

    /// <summary>Degrees, counter-clockwise.</summary>
    public float Rotation
    {
        get => rotation;
        set => Set(ref rotation, value);
    }

    /// <summary>Degrees about the x and the y axis, shown as a squeeze: a card that is flipped.</summary>
    public Vec2 Turn
    {
        get => turn;
        set => Set(ref turn, value);
    }

    /// <summary>Reaches over the canvas's sides to the edges of a wide window: for what fills the screen.</summary>
    public bool Bleed
    {
        get => bleed;
        set
        {
            Set(ref bleed, value);
            Refit();
        }
    }

    /// <summary>In a row or column: its share of the room that the others leave. With none it keeps its size.</summary>
    public float Flex { get; init; }

    /// <summary>In a row, column or grid: it keeps its own place and takes no room.</summary>
    public bool IgnoreLayout
    {
        get => ignoreLayout;
        set
        {
            ignoreLayout = value;
            Parent?.ChildrenChanged();
        }
    }

    /// <summary>The middle of its rectangle, from the middle of the canvas.</summary>
    public Vec2 CanvasCentre => ToCanvas((.5f - pivot) * size);

    public Vec2 ToCanvas(Vec2 own) => own.Through(CanvasSpace);

    public Vec2 FromCanvas(Vec2 point) => Matrix3x2.Invert(CanvasSpace, out var back) ? point.Through(back) : Vec2.Zero;

    /// <summary>The <see cref="LocalPosition"/> that puts its pivot on the middle of another node.</summary>
    public Vec2 LocalPositionOf(Node other) => Parent?.FromCanvas(other.CanvasCentre) ?? other.CanvasCentre;

    // A node without a parent is measured against the canvas, so that a look has true sizes while it is being made.
    Vec2 ParentSize => Parent?.size ?? (isRoot ? World.CanvasSize : leastCanvas);

    Vec2 AnchorPoint => ParentSize * (anchorMin + (anchorMax - anchorMin) * pivot - (Parent?.pivot ?? .5f));

    bool Upright => rotation == 0 && scale == Vec2.One && turn == Vec2.Zero;

    Matrix3x2 Shape =>
        Matrix3x2.CreateScale(scale.X * float.CosPi(turn.Y / 180), scale.Y * float.CosPi(turn.X / 180))
        * Matrix3x2.CreateRotation(float.DegreesToRadians(rotation));

    Matrix3x2 CanvasSpace
    {
        get
        {
            var space = Shape;
            var at = LocalPosition;
            space.Translation = new(at.X, at.Y);
            return Parent == null ? space : space * Parent.CanvasSpace;
        }
    }

    /// <summary>Its top left corner from its parent's, y down, before scale and rotation.</summary>
    internal Vec2 Corner
    {
        get
        {
            var parent = ParentSize;
            var at = parent * (anchorMin + (anchorMax - anchorMin) * pivot) + position + offset;
            return new(at.X - size.X * pivot.X, parent.Y - at.Y - size.Y * (1 - pivot.Y));
        }
    }

    /// <summary>From the space it draws in (top left corner, y down) to its parent's.</summary>
    internal Matrix3x2 DrawingSpace
    {
        get
        {
            var corner = Corner;
            if (Upright)
                return Matrix3x2.CreateTranslation(corner.X, corner.Y);
            var (x, y) = (size.X * pivot.X, size.Y * (1 - pivot.Y));
            var shape = Shape;
            shape.M12 = -shape.M12;
            shape.M21 = -shape.M21;
            return Matrix3x2.CreateTranslation(-x, -y)
                * shape
                * Matrix3x2.CreateTranslation(corner.X + x, corner.Y + y);
        }
    }

    /// <summary>Moves it, without the shift of <see cref="Offset"/>, to a corner given as <see cref="Corner"/> is.</summary>
    internal void PutCorner(float left, float top)
    {
        var parent = ParentSize;
        Vec2 at = (left + size.X * pivot.X, parent.Y - top - size.Y * (1 - pivot.Y));
        Position = at - parent * (anchorMin + (anchorMax - anchorMin) * pivot);
    }

    /// <param name="all">Also below nodes whose size stays: the window changed.</param>
    internal void Refit(bool all = false)
    {
        bleedSide = bleed ? World.View.Side + 1 : 0;
        var before = size;
        size = ParentSize * (anchorMax - anchorMin) + sizeDelta + (bleedSide * 2, 0);
        if (size == before && !all)
            return;
        for (var i = 0; i < children.Count; i++)
            children[i].Refit(all);
        if (size == before)
            return;
        ChildrenChanged();
        Parent?.ChildrenChanged();
        SizeChanged();
        for (var i = 0; i < components?.Count; i++)
            components[i].SizeChanged();
    }

    void Resume(Matrix3x2 space, Vec2 sizeBefore)
    {
        if (Parent != null && Matrix3x2.Invert(Parent.CanvasSpace, out var back))
            space *= back;
        Size = sizeBefore;
        LocalPosition = (space.M31, space.M32);
        var across = new Vec2(space.M11, space.M12).Length;
        Turn = 0;
        Scale = (across, across == 0 ? 0 : space.GetDeterminant() / across);
        Rotation = float.RadiansToDegrees(MathF.Atan2(space.M12, space.M11));
    }
}
