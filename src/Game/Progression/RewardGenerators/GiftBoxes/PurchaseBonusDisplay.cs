/*
 * Shows a gift box with a plus sign on a product that brings one, and stays hidden otherwise. It
 * starts inactive, so a tile shows nothing until Initialize is called.
 */
namespace Brindlex.Progression;

/// <summary>The gift box that comes with a product, for the corner of its tile: about 64 square.</summary>
public sealed class PurchaseBonusDisplay : Box
{
    readonly Node container = new() { Place = new((-.05f, .1f), (1.05f, 1.02f), 0, 0) };

    public PurchaseBonusDisplay()
    {
        Skin = Kit.Token;
        Place = Centre(64, 64);
        Active = false;
        Children = [container, new Badge("+", Badge.Mint) { Place = FromBottom(-8, -4, 28, 28) }];
    }

    public void Initialize(Purchase purchase) =>
        Initialize(
            RewardGeneratorPurchaseBonusViewDataFactory.GetRewardGeneratorPurchaseBonusViewData(
                purchase,
                Vesker.User.Level
            )
        );

    /// <summary>
    /// May be called again for another product: the old box is destroyed first, and a template is
    /// instantiated only when the bonus is available.
    /// </summary>
    public void Initialize(RewardGeneratorPurchaseBonusViewData data)
    {
        Active = data.IsAvailable;
        container.DestroyChildren();
        if (data.IsAvailable)
            container.Add(GiftBoxTemplates.Instantiate(data.TemplateReference));
    }
}
