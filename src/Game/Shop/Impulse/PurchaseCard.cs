namespace Brindlex.Shop;

/// <summary>One pack of a store, 176 by 236: a heap that grows with its rank, the amount, and the price to tap.</summary>
public sealed class PurchaseCard : Box
{
    // From the middle of the picture, in the order in which they join the heap; the first lies in front.
    static readonly Vec2[] heap = [(0, -10), (-34, -4), (34, -4), (0, 20), (-24, 24), (24, 24)];

    public PurchaseCard(Purchase purchase, int rank)
    {
        var picture = ItemIcons.For(purchase.RewardReference?.RewardReference ?? "");
        var pieces = Math.Min(rank + 1, heap.Length);
        Skin = Kit.Well with { Radius = 28 };
        Children =
        [
            new Box { Skin = Kit.Glow(Kit.Rose), Place = TopCentre(-10, 150, 150) },
            new Node
            {
                Place = Across(12, 104),
                Children = Make(
                    pieces,
                    i => new Picture(picture)
                    {
                        Place = Centre(72, 72, heap[pieces - 1 - i].X + (pieces == 2 ? 17 : 0), heap[pieces - 1 - i].Y),
                    }
                ),
            },
            ZText.Title(TextFormatter.Commas(purchase.HighestRewardQuantity), 36, Across(114, 42, 8), Kit.Cream),
            Buy = new ZButton(
                Kit.Premium,
                purchase.PriceString(),
                purchase.InAppPurchase ? null : ItemIcons.For(purchase.InputItemReference)
            )
            {
                Place = AcrossBottom(10, 64, 10),
            },
        ];
    }

    public ZButton Buy { get; }
}
