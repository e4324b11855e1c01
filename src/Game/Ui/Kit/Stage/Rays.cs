/*
 * Draws a turning fan of rays, leaving out what a solid panel in front would cover. An endless
 * tween changes degrees while the node is active, and Draw paints the fan through DrawPart, either
 * whole or as four strips around HiddenBy. Each strip clips the same fan, so they join without a
 * break.
 */
namespace Brindlex.Ui;

/// <summary>Slowly turning rays about the middle of its place, which is square: 1280 across fills a screen.</summary>
public sealed class Rays : Node
{
    const int Count = 16;
    const float DegreesASecond = 4,
        RayToRay = 360f / Count,
        CornerRoom = 16;

    public static readonly Color Rose = ((Color)0xF02F86).Fade(.6f),
        Violet = ((Color)0x9B4DFF).Fade(.6f),
        Amber = Kit.Amber.Fade(.5f);

    Color light;
    Tween? turning;
    float degrees;
    (float From, float To)? boundaryDegrees;

    public Rays(Color? color = null)
    {
        light = color ?? Rose;
        Place = Centre(1280, 1280);
    }

    public Color Light
    {
        get => light;
        set => Set(ref light, value);
    }

    /// <summary>A solid panel in front. Large gradients are dear in software, so nothing is drawn where it lies.</summary>
    public Node? HiddenBy { get; set; }

    /// <summary>When set, the rays shine only between these angles, clockwise from straight up.</summary>
    public (float From, float To)? BoundaryDegrees
    {
        get => boundaryDegrees;
        set => Set(ref boundaryDegrees, value);
    }

    /// <summary>
    /// Turns by one ray's pitch only, 22.5 degrees in 5.625 s, after which the fan looks as it did
    /// at the start.
    /// </summary>
    protected override void Activated() =>
        turning = this.Animate(0, RayToRay, RayToRay / DegreesASecond, turn => Set(ref degrees, turn)).Loop().Idle();

    protected override void Deactivated() => turning?.Cancel();

    protected override void Draw(Painter painter)
    {
        // A cover that is fading, or whose parent is, lets the rays show through, so then the
        // whole fan is drawn.
        if (HiddenBy is not { ActiveInScene: true, Alpha: 1, Parent.Alpha: 1 } cover)
        {
            DrawPart(painter, 0, 0, Width, Height);
            return;
        }
        var middle = FromCanvas(cover.CanvasCentre);
        // The hole is 16 smaller on each side, so rays still show behind rounded corners. A
        // centred 600 x 400 cover on 1280 leaves out 356 to 924 across and 456 to 824 down.
        var half = cover.Size / 2 - CornerRoom;
        var left = Width / 2 + middle.X - half.X;
        var right = Width / 2 + middle.X + half.X;
        var top = Height / 2 - middle.Y - half.Y;
        var bottom = Height / 2 - middle.Y + half.Y;
        DrawPart(painter, 0, 0, Width, top);
        DrawPart(painter, 0, top, left, bottom);
        DrawPart(painter, right, top, Width, bottom);
        DrawPart(painter, 0, bottom, Width, Height);
    }

    void DrawPart(Painter painter, float left, float top, float right, float bottom)
    {
        // A cover that reaches past an edge leaves a strip with no area.
        if (right <= left || bottom <= top)
            return;
        painter.EnterClip(left, top, right - left, bottom - top);
        // Matches only when a boundary is set; the Leave below must keep the same condition.
        if (boundaryDegrees is var (from, to))
            painter.EnterWedge(Width, from, to);
        painter.DrawFan(Width, Count, light, degrees);
        if (boundaryDegrees != null)
            painter.Leave();
        painter.Leave();
    }
}
