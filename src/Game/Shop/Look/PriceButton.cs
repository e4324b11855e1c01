namespace Brindlex.Shop;

/// <summary>A gold button that says nothing but its price.</summary>
public sealed class PriceButton : ZButton
{
    public PriceButton(float textSize)
        : base(Kit.Premium)
    {
        TextSize = textSize;
        Label.Font = Face.Display;
    }
}
