namespace Brindlex.Ui;

/// <summary>Tells of drags that were over quickly. What is swiped does not follow the pointer.</summary>
/// <param name="swiped">Gets the whole way that the pointer went.</param>
public sealed class Swipe(Action<Vec2> swiped) : Component, IDragTarget
{
    public const double SWIPE_DETECTION_TIME = .4;

    double touchedDown;

    public Action? Began { get; init; }
    public Action? Ended { get; init; }

    protected override void Created() => Node.Touchable = true;

    void IDragTarget.BeginDrag(Drag drag)
    {
        touchedDown = World.Time;
        Began?.Invoke();
    }

    void IDragTarget.EndDrag(Drag drag)
    {
        Ended?.Invoke();
        if (World.Time - touchedDown <= SWIPE_DETECTION_TIME)
            swiped(drag.Total);
    }
}
