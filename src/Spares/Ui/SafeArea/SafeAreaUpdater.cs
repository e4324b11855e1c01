namespace Brindlex.Ui;

/// <summary>Shrinks a node that fills its parent while the screen is extra tall, and gives it its size back afterwards.</summary>
public sealed class SafeAreaUpdater : Component
{
    bool shrunk;

    /// <summary>0 stands for the device's own.</summary>
    public float SafeAreaDeltaY { get; set; }
    public bool IgnoreBottom { get; init; }

    protected override void Created() => Update();

    protected override void Update()
    {
        if (SafeAreaDeltaY == 0)
            SafeAreaDeltaY = SafeAreaHelper.GetSafeAreaHeight();
        var tall = SafeAreaHelper.DeviceUsesTopAndBottomSafeAreas();
        if (tall == shrunk)
            return;
        shrunk = tall;
        var margin = tall ? SafeAreaDeltaY / 2 : 0;
        var place = Node.Place;
        Node.Place = place with
        {
            OffsetMin = (place.OffsetMin.X, IgnoreBottom ? 0 : margin),
            OffsetMax = (place.OffsetMax.X, -margin),
        };
    }
}
