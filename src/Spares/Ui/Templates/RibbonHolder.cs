namespace Brindlex.Ui;

/// <summary>The ground of a ribbon. One that was made with a gradient takes gradients; any other takes a flat colour.</summary>
public sealed class RibbonHolder : Node
{
    readonly GradientImage? gradientImage;
    readonly Box ribbonImage;

    public RibbonHolder(Gradient? gradient = null)
    {
        ribbonImage = Add(new Box { Active = gradient == null });
        if (gradient != null)
            gradientImage = Add(new GradientImage(gradient) { Horizontal = true });
    }

    public void Initialize(Gradient gradient, Color color)
    {
        if (gradientImage != null)
            gradientImage.Gradient = gradient;
        else
            ribbonImage.Skin = new() { Fill = color };
    }
}
