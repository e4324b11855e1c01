/*
 * Follows Input.TabStop after each frame's updates: the ring is placed anew every frame, but
 * measured and sounded only when the stop changes.
 */
namespace Brindlex.Ui;

/// <summary>Rings the control that the Tab key has reached, in every scene and above every modal.</summary>
public sealed class TabRing : Node
{
    const float Gap = 4;

    static readonly Skin look = new() { Radius = 28, Stroke = Kit.Ring(Kit.Amber, 5) };

    readonly Box ring = new()
    {
        Skin = look,
        Place = Centre(64, 64),
        Active = false,
    };
    Pressable? ringed;

    public TabRing() => Children = [ring];

    protected override void Created() => ring.Lift(SortingLayer.Fade, -1);

    protected override void LateUpdate()
    {
        var stop = Input.TabStop;
        ring.Active = stop != null;
        if (stop != null)
        {
            if (stop != ringed)
            {
                // The difference of two canvas points gives the control's size in canvas units,
                // and twice Gap leaves 4 on each side.
                ring.Size = stop.ToCanvas(stop.Size) - stop.ToCanvas(Vec2.Zero) + 2 * Gap;
                Audio.Play("toggle");
            }
            ring.CanvasPosition = stop.CanvasCentre;
        }
        // Storing null too makes a return to the same control count as a new stop.
        ringed = stop;
    }
}
