/*
 * Stays hidden until Initialize is given a bonus that is available. The overload for a purchase
 * works out the view data from the player's level and passes it to the other one, which swaps the
 * box.
 */
namespace Brindlex.Shop;

/// <summary>The gift box that comes with a product, for the corner of its tile: about 48 by 76.</summary>
public sealed class PurchaseBonusDisplay : Box
{
    static readonly Skin tag = new() { Fill = Kit.Night.Fade(.85f), Radius = 18 };

    readonly Node container = new() { Place = new((.06f, .38f), (.94f, .94f), 0, 0) };

    public PurchaseBonusDisplay()
    {
        Skin = tag;
        Active = false;
        Children = [container, new ZText("+1", 20, font: Face.Display) { Place = AcrossBottom(4, 26) }];
    }

    public void Initialize(Purchase purchase) =>
        Initialize(
            RewardGeneratorPurchaseBonusViewDataFactory.GetRewardGeneratorPurchaseBonusViewData(
                purchase,
                Vesker.User.Level
            )
        );

    public void Initialize(RewardGeneratorPurchaseBonusViewData data)
    {
        Active = data.IsAvailable;
        // Emptied in both cases, since PurchaseRow initialises the display on each refresh and
        // boxes would otherwise pile up.
        container.DestroyChildren();
        if (data.IsAvailable)
            container.Add(GiftBoxTemplates.Instantiate(data.TemplateReference));
    }
}
