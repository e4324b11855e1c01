/*
 * Lays an offer's choices side by side under a banner and a countdown. The choices are sorted by
 * their own ordering, and the place each gets is handed on as its rank, which picks its tint and
 * art. Each choice's button reports to onClick, while Expired asks the PlayerOffer kept from the
 * constructor.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The card of an offer with several choices, the cheapest on the left.</summary>
public sealed class ShopLimitedDealBundleDisplay : SpecialShopDisplay
{
    const string StarterPackBannerLocalization = "lto.choose_a_starter_pack";
    const string DefaultBannerLocalization = "lto.choose_a_pack";

    readonly PlayerOffer playerOffer;

    public ShopLimitedDealBundleDisplay(PlayerOffer held, Action<OfferChoice> onClick, float height)
        : base(held.OfferReference, height)
    {
        playerOffer = held;
        var offer = held.Offer!;
        // Every choice gets an equal share of 582 less the gap of 10, but at most 184: two or
        // three choices are 184 wide, four are 582 / 4 - 10 = 135.5.
        var width = Math.Min(184, 582f / offer.OfferChoices.Count - 10);
        Skin = ShopTint.Plain.Frame();
        Children =
        [
            new ZText(
                GetTranslation(offer.IsStarterPack ? StarterPackBannerLocalization : DefaultBannerLocalization),
                32,
                Kit.Gold,
                Face.Display
            )
            {
                Place = At(26, 14, 340, 46),
                Align = TextAlign.Left,
                Shadow = Kit.TextDrop,
                Wrap = false,
            },
            Clock(() => held.TimeRemaining, FromRight(16, 17, 0, 40), TextAlign.Right),
            new Row(10)
            {
                Place = Across(70, height - 92),
                Gravity = Gravity.Middle,
                Children =
                [
                    .. offer
                        .OfferChoices.Order()
                        .Select(
                            (choice, rank) =>
                                new ShopLimitedDealChoiceDisplay(choice, rank, onClick, (width, height - 92))
                        ),
                ],
            },
        ];
    }

    public override bool Expired => playerOffer.Expired;
}
