using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>One of the goods of a claim: its picture, name and amount in a dark well.</summary>
public sealed class ItemClaimModalItem : Box, IClaimedItem
{
    public const string VIP_POINTS = "vip_points";

    readonly ItemAnimator icon;

    public ItemClaimModalItem(string itemReference, int quantity)
    {
        ItemReference = itemReference;
        Quantity = quantity;
        var isPoints = itemReference == VIP_POINTS;
        var light = itemReference == Item.HARD_CURRENCY ? ShopTint.Gems : ShopTint.Coins;
        Place = Centre(508, 96);
        Skin = Kit.Treat with { Radius = 28, Layers = new(light.Light(72, 48, 110)) };
        Children =
        [
            new ZText(GetTranslation(itemReference), 26) { Place = Fill(136, 0, 190, 0), Align = TextAlign.Left },
            new ZText(isPoints ? $"{quantity}" : TextFormatter.Cash(quantity), 56, font: Face.Display)
            {
                Place = RightMiddle(28, 170, 72),
                Align = TextAlign.Right,
                Shadow = Kit.TextDrop,
                Wrap = false,
            },
            icon = new ItemAnimator(isPoints ? ShopArt.VipPoints : ShopArt.Of(itemReference))
            {
                Place = LeftMiddle(32, 80, 80),
            },
        ];
    }

    public string ItemReference { get; }
    public int Quantity { get; }

    public void SendUp(Node target, Action onComplete) => icon.SendUp(target, onComplete);

    public void SendUpToTopBar(bool revertTopBarStateAfter, Action onComplete) =>
        TopBarPro.SendUpAndAdd(
            ItemReference,
            Quantity,
            icon,
            new() { RevertTopBarStateAfter = revertTopBarStateAfter, OnComplete = onComplete },
            new() { RevertTopBarStateAfter = revertTopBarStateAfter, OnComplete = onComplete }
        );
}
