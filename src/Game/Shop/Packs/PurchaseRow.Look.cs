/*
 * Lays out the pack tile from its width and height and holds the styling that changes with its
 * content. The constructor creates the parts with empty texts, which Set fills later. FitQuantity
 * and ApplyLook are then called whenever the amount or the state of the tile changes.
 */
namespace Brindlex.Shop;

public sealed partial class PurchaseRow
{
    /// <summary>
    /// Doubles as the list of badges that can be drawn: SetBadgeTypes hides the chip for a type
    /// without an entry, so a new badge needs one here.
    /// </summary>
    static readonly Dictionary<Purchase.BadgeType, ChipStyle> badgeStyles = new()
    {
        [Purchase.BadgeType.MostPopular] = ShopChips.Flag(0xC41F63, Kit.White),
        [Purchase.BadgeType.BestValue] = ShopChips.Flag(Kit.Mint, Kit.MintInk),
        [Purchase.BadgeType.Hot] = ShopChips.Flag(0xC4340B, Kit.White),
    };

    /// <summary>
    /// The height and radius of the light behind the picture, kept because ApplyLook makes a new
    /// skin at each change of state.
    /// </summary>
    readonly (float Y, float Radius) light;

    /// <summary>Wider than 240 it has larger type.</summary>
    public PurchaseRow(float width = 192, float height = 272)
    {
        var large = width > 240;
        var foot = large ? 176 : 126;
        // The picture keeps a ratio of 1.2 to 1 and takes the smaller of what the width and the
        // height allow. At 192 by 272 the foot is 126, so the height allows (272 - 126 - 12) * 1.2
        // = 160.8, less than the 176 of the width: the picture is 161 by 134, and its light is
        // centred at 272 - 126 - 67 = 79.
        var artWidth = MathF.Round(Math.Min(width - 16, (height - foot - 12) * 1.2f));
        var artHeight = MathF.Round(artWidth / 1.2f);
        light = (height - foot - artHeight / 2, artWidth * .62f);
        Place = Centre(width, height);
        Children =
        [
            icon = new PurchaseIcon { Place = BottomCentre(foot, artWidth, artHeight) },
            new Row(6)
            {
                Place = Across(height - foot - 4, large ? 54 : 38),
                Gravity = Gravity.Middle,
                Children =
                [
                    quantity = new ZText("", font: Face.Display)
                    {
                        Place = Centre(0, 60),
                        Shadow = Kit.TextDrop,
                        Wrap = false,
                    },
                    savings = new Chip(ShopChips.Savings, 27, ""),
                ],
            },
            name = new ZText("", large ? 18 : 15) { Place = AcrossBottom(large ? 100 : 72, 24, 4), Wrap = false },
            Button = new PriceButton(large ? 34 : 28)
            {
                Place = large ? AcrossBottom(20, 72, 14) : AcrossBottom(16, 54, 10),
            },
            bonusDisplay = new PurchaseBonusDisplay { Place = At(8, 24, 48, 76) },
            badge = new Chip(badgeStyles[Purchase.BadgeType.Hot], 32, "") { Place = TopCentre(-17, 0, 32) },
        ];
    }

    // An amount such as 8.25K would push the savings off the tile.
    void FitQuantity()
    {
        // Goes by the length of the text, so the text must be set first. On a narrow tile 825K has
        // four characters and gets 35, while 8.25K has five and gets 28.
        quantity.TextSize =
            Width > 240 ? 50
            : quantity.Text.Length > 4 ? 28
            : 35;
        quantity.FitWidth();
    }

    void ApplyLook(ShopTint tint) => Skin = tint.Tile(tint.Light(Width / 2, light.Y, light.Radius));
}
