namespace Brindlex.Ui;

/// <summary>The price before a discount, struck through.</summary>
public sealed class PreviousCost : ZText
{
    readonly Box stroke = new(Kit.Rose);

    public PreviousCost(float size = 20, Color? color = null)
        : base("", size, color ?? Kit.Lilac, Face.Display)
    {
        Wrap = false;
        Active = false;
        Add(stroke);
    }

    /// <summary>Without a discount, or for what is free, it stays as it is.</summary>
    public void Initialize(ICost cost)
    {
        if (cost.BaseCost == cost.FinalCost || cost.FinalCost == 0)
            return;
        Text = TextFormatter.Cash(cost.BaseCost);
        Active = true;
        stroke.Place = Centre(Measure().X + 4, 2);
    }
}
