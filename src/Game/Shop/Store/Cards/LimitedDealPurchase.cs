/*
 * Fills an Amount with an item's picture and cash figure, or the VIP picture and a figure with a
 * plus sign.
 */
namespace Brindlex.Shop;

/// <summary>One line of what a limited deal holds.</summary>
public sealed class LimitedDealPurchase() : Amount(null, "")
{
    public void Initialize(string itemReference, int quantity, Color? color = null) =>
        Show(ShopArt.Of(itemReference), TextFormatter.Cash(quantity), color);

    public void InitializeVip(int quantity, Color? color = null) => Show(ShopArt.VipPoints, $"+{quantity}", color);

    void Show(string? picture, string quantity, Color? color)
    {
        Icon = picture;
        Text = quantity;
        // Null keeps the colour it already has.
        Color = color ?? Color;
    }
}
