namespace Brindlex.Ui;

/// <summary>Rings the control that the key cursor stands on, in every scene and above every modal.</summary>
public sealed class KeyRing : Node
{
    const float Gap = 6,
        WaitingAlpha = .45f;

    // White between dark edges shows on the night, on paper and on gold alike.
    static readonly Skin edge = new() { Radius = 30, Stroke = new(9, Kit.Night, Out: 5) };
    static readonly Skin line = edge with { Stroke = new(5, Kit.White, Out: 3) };

    readonly Box ring = new()
    {
        Skin = edge,
        Place = Centre(64, 64),
        Active = false,
        Children = [new Box { Skin = line }],
    };

    public KeyRing() => Children = [ring];

    protected override void Created()
    {
        ring.Lift(SortingLayer.Fade);
        Input.Cursor.Moved += () => Audio.Play("toggle");
    }

    protected override void LateUpdate()
    {
        var cursor = Input.Cursor;
        // A text field has a ring of its own.
        if (!cursor.InUse || cursor.At is not { Bleed: false, ActiveInScene: true } stop || stop == Input.Focus)
        {
            ring.Active = false;
            return;
        }
        var scale = stop.ToCanvas(1) - stop.ToCanvas(0);
        ring.Active = true;
        ring.Size = stop.Size + (stop is ScrollArea ? -Gap : 2 * Gap);
        ring.Scale = (Math.Abs(scale.X), Math.Abs(scale.Y));
        ring.CanvasPosition = stop.CanvasCentre;
        ring.Alpha = cursor.Ready ? 1 : WaitingAlpha;
    }
}
