namespace Brindlex.Ui;

/// <summary>
/// Values for a clip to animate, which reach its <see cref="Rays"/> in every frame. Those that are null are not used.
/// Whenever it is switched on, they are back at what they were at first.
/// </summary>
public sealed class UIGodRays_AnimationLink : Component
{
    (Color? Light, float? Intensity, float? Reach) defaults;

    public Color? Light { get; set; }
    public float? Intensity { get; set; }
    public float? Reach { get; set; }

    protected override void Created() => defaults = (Light, Intensity, Reach);

    protected override void Activated() => (Light, Intensity, Reach) = defaults;

    protected override void Update()
    {
        var rays = (Rays)Node;
        rays.Light = Light ?? rays.Light;
        rays.Alpha = Intensity ?? rays.Alpha;
        rays.Scale = Reach ?? rays.Scale;
    }
}
