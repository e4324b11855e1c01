namespace Brindlex.Ui;

/// <summary>Fills the box that it is added to with one colour in the middle and another at the rim.</summary>
public sealed class RadialGradient : Component
{
    public Color PrimaryColor { get; set; } = Color.White;
    public Color SecondaryColor { get; set; } = Color.Black;

    /// <summary>How far towards the rim the primary colour stays pure, from 0 to 1.</summary>
    public float Intensity { get; set; }

    public Box Image => (Box)Node;

    public void SetProperties() =>
        Image.Skin = (Image.Skin ?? Skin.None) with
        {
            Fill = Brush.Radial(1, new(Math.Clamp(Intensity, 0, 1), PrimaryColor), new(1, SecondaryColor)),
        };

    protected override void Started() => SetProperties();
}
