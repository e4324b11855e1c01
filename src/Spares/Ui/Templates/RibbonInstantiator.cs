namespace Brindlex.Ui;

/// <summary>The place of a ribbon, which is made with it and in its colours.</summary>
public sealed class RibbonInstantiator : TemplateInstantiator<RibbonHolder>
{
    readonly Gradient gradient;
    readonly Color color;

    public RibbonInstantiator(Func<RibbonHolder> template, Gradient gradient, Color color)
        : base(template)
    {
        this.gradient = gradient;
        this.color = color;
        AutoInstantiate = true;
    }

    protected override void AutoInitialize(RibbonHolder made) => made.Initialize(gradient, color);
}
