/*
 * Sets the scale once, on creation, so a screen that becomes extra tall later leaves it as it is.
 */
namespace Brindlex.Ui;

/// <summary>Enlarges its node on an extra-tall screen.</summary>
public sealed class TallAspectScaler : Component
{
    public float Scale { get; init; } = 1.2f;
    public bool OnlyVertical { get; init; }

    protected override void Created()
    {
        if (SafeAreaHelper.DeviceUsesTopAndBottomSafeAreas())
            Node.Scale = (OnlyVertical ? Node.Scale.X : Scale, Scale);
    }
}
