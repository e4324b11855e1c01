namespace Brindlex.Ui;

/// <summary>Lets an animation slide a band of light across the body that it is added to.</summary>
public sealed class DynamicShineMaterial : Component
{
    public float InitialXOffset { get; init; } = -1;

    /// <param name="offset">At -1 the band is just left of the body, at 1 just right of it.</param>
    public void SetXOffset(float offset) => ((Box)Node).Shine = (offset + 1) / 2;

    protected override void Activated() => SetXOffset(InitialXOffset);
}
