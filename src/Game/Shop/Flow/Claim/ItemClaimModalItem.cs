/*
 * Draws one reward row and supplies the picture that flies from it. Ordinary goods take their name
 * and picture from the item reference, while GiftBox passes both to the private constructor. A
 * row's picture leaves in one of two ways: SendUpToTopBar for goods with a counter there, or
 * SendUp toward a given node, as ItemClaimModal does with the VIP points.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>One of the goods of a claim: its picture, name and amount in a dark well.</summary>
public sealed class ItemClaimModalItem : Box, IClaimedItem
{
    /// <summary>
    /// The key under which ItemClaimModal adds the points row, and by which it finds the row again
    /// for the flight.
    /// </summary>
    public const string VIP_POINTS = "vip_points";

    /// <summary>
    /// Only the picture is handed to the flights, not the well with its name and amount.
    /// </summary>
    readonly ItemAnimator icon;

    public ItemClaimModalItem(string itemReference, int quantity)
        : this(
            itemReference,
            quantity,
            GetTranslation(itemReference),
            itemReference == VIP_POINTS ? ShopArt.VipPoints : ShopArt.Of(itemReference)
        ) { }

    ItemClaimModalItem(string itemReference, int quantity, string name, string picture)
    {
        ItemReference = itemReference;
        Quantity = quantity;
        var isPoints = itemReference == VIP_POINTS;
        // Hard currency gets the gem light; any other reference, that of the VIP points included,
        // gets the coin light.
        var light = itemReference == Item.HARD_CURRENCY ? ShopTint.Gems : ShopTint.Coins;
        Place = Centre(508, 96);
        Skin = Kit.Treat with { Radius = 28, Layers = new(light.Light(72, 48, 110)) };
        // VIP points are printed as a bare number, other amounts through the cash formatter.
        Children =
        [
            new ZText(name, 26) { Place = Fill(136, 0, 190, 0), Align = TextAlign.Left },
            new ZText(isPoints ? $"{quantity}" : TextFormatter.Cash(quantity), 56, font: Face.Display)
            {
                Place = RightMiddle(28, 170, 72),
                Align = TextAlign.Right,
                Shadow = Kit.TextDrop,
                Wrap = false,
            },
            icon = new ItemAnimator(picture) { Place = LeftMiddle(32, 80, 80) },
        ];
    }

    /// <summary>The gift box that comes with a pack. It stays where it is, and opens once the rest has been claimed.</summary>
    public static ItemClaimModalItem GiftBox(RewardGeneratorPurchaseBonusViewData gift) =>
        new(gift.TemplateReference, 1, gift.Name, GiftBoxTemplates.PictureOf(gift.TemplateReference));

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
