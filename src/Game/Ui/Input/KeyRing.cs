namespace Brindlex.Ui;

/// <summary>Rings the control that the key cursor stands on, in every scene and above every modal.</summary>
public sealed class KeyRing : Node
{
    const float Gap = 6,
        Margin = 6,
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
        ring.Active = true;
        ring.Alpha = cursor.Ready ? 1 : WaitingAlpha;
        // A portrait has rings of its own, among which this one would not be seen.
        Surround(stop.FindAbove<RankRow>() is { } row && stop.IsWithin(row.Avatar) ? row : stop);
    }

    void Surround(Node stop)
    {
        var scale = stop.ToCanvas(1) - stop.ToCanvas(0);
        var (scaleX, scaleY) = (Math.Abs(scale.X), Math.Abs(scale.Y));
        var (width, height) = stop.Size + (stop is ScrollArea ? -Gap : 2 * Gap);
        var (x, y) = stop.CanvasCentre;
        // What ends with the screen, such as a tab, still has a lower edge.
        var cut = Math.Max(0, Margin - World.CanvasSize.Y / 2 - (y - height * scaleY / 2));
        ring.Size = (width, Math.Max(0, height - cut / scaleY));
        ring.Scale = (scaleX, scaleY);
        ring.CanvasPosition = (x, y + cut / 2);
    }
}
