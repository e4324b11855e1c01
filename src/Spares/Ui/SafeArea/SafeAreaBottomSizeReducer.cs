namespace Brindlex.Ui;

/// <summary>Moves its node's bottom edge out of the unsafe strip, or further into it.</summary>
public sealed class SafeAreaBottomSizeReducer : Component
{
    public bool IncreaseBottomSizeInsteadOfReducing { get; init; }
    public float SafeAreaMultiplier { get; init; } = 1;

    protected override void Started()
    {
        if (!SafeAreaHelper.DeviceUsesTopAndBottomSafeAreas() && !SafeAreaHelper.DeviceUsesOnlyBottomSafeArea())
            return;
        var distance = SafeAreaMultiplier * SafeAreaHelper.GetSafeAreaHeight() / 2;
        var rise = IncreaseBottomSizeInsteadOfReducing ? -distance : distance;
        Node.Place = Node.Place with { OffsetMin = Node.Place.OffsetMin + (0, rise) };
    }
}
