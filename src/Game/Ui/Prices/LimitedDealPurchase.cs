/*
 * Fills the icon and text it inherits from Amount: both public methods end in Show, which writes
 * the quantity as cash and keeps the present colour when none is given.
 */
namespace Brindlex.Ui;

/// <summary>One line of what a limited deal holds.</summary>
public sealed class LimitedDealPurchase() : Amount(null, "")
{
    const string VipIcon = "crown";

    public void Initialize(string itemReference, int quantity, Color? color = null) =>
        Show(ItemIcons.For(itemReference), quantity, color);

    public void InitializeVip(int quantity, Color? color = null) => Show(VipIcon, quantity, color);

    void Show(string? picture, int quantity, Color? color)
    {
        Icon = picture;
        Text = TextFormatter.Cash(quantity);
        Color = color ?? Color;
    }
}
