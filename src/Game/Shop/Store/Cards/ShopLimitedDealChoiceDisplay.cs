/*
 * Builds one column of a bundle card from top to bottom: picture, savings star, what the choice
 * holds, and a price button that passes the choice to onPurchase. All sizes follow from two height
 * steps, worked out first, so that the same code serves the store's low card and higher ones.
 */
namespace Brindlex.Shop;

/// <summary>One choice on the card of a bundle.</summary>
public sealed class ShopLimitedDealChoiceDisplay : Box
{
    static readonly ShopTint[] tints = [ShopTint.Gems, ShopTint.Coins, ShopTint.Mixed];

    /// <param name="offerRank">0 for the cheapest.</param>
    public ShopLimitedDealChoiceDisplay(OfferChoice choice, int offerRank, Action<OfferChoice> onPurchase, Vec2 size)
    {
        // A fourth choice and later ones share the last tint, which keeps the index in range.
        var rank = Math.Min(offerRank, tints.Length - 1);
        // The bundle passes its own height less 92. A card of 300 leaves 208, so neither holds;
        // roomy needs a card above 342, tall one above 402.
        var (tall, roomy) = (size.Y > 310, size.Y > 250);
        var artWidth = Math.Min(roomy ? 164 : 122, size.X);
        var button = new PriceButton(26)
        {
            Name = $"Buy {choice.Reference}",
            Text = choice.Purchase!.PriceString(),
            Place = AcrossBottom(15, tall ? 54 : 50, 10),
        };
        button.SetAction(() => onPurchase(choice));

        var gems = choice.OutputsHardCurrency
            ? new Amount("gem", TextFormatter.Cash(choice.OutputHardCurrencyAmount)) { Height = tall ? 42 : 27 }
            : null;
        var coins = choice.OutputsSoftCurrency
            ? new Amount("coin", TextFormatter.Cash(choice.OutputSoftCurrencyAmount)) { Height = tall ? 36 : 27 }
            : null;
        var points =
            choice.VipPointsOverride >= 1
                ? new Amount(ShopArt.VipPoints, $"+{choice.VipPointsOverride}") { Height = tall ? 30 : 23 }
                : null;
        // Null stands for something the choice doesn't hold and is dropped by OfType. On a lower
        // card with points, gems and coins share a row, so two lines of 28 and 23 fit the column's
        // 54; three lines of 27, 27 and 23 would not.
        Node?[] rows =
            tall || points == null
                ? [gems, coins, points]
                :
                [
                    new Row(8)
                    {
                        Place = Across(0, 28),
                        Gravity = Gravity.Middle,
                        Children = [.. new[] { gems, coins }.OfType<Node>()],
                    },
                    points,
                ];

        Place = Centre(size.X, size.Y);
        Skin = tints[rank].Tile(tints[rank].Light(size.X / 2, artWidth * .45f, artWidth * .7f));
        Children =
        [
            new Picture(ShopArt.Of(choice, rank))
            {
                Place = At(
                    (size.X - artWidth) / 2 - (roomy ? 0 : 14),
                    tall ? 34
                        : roomy ? 14
                        : -10,
                    artWidth,
                    artWidth / 1.2f
                ),
            },
            new SavingsBurst(OfferSavingsCalculator.Get(choice, Vesker.User), "", size.X - 54, roomy ? -10 : -4, 56),
            new Column(tall ? 2 : 0)
            {
                Place = AcrossBottom(tall ? 78 : 66, tall ? 116 : 54),
                Gravity = Gravity.Middle,
                Children = [.. rows.OfType<Node>()],
            },
            button,
        ];
    }
}
