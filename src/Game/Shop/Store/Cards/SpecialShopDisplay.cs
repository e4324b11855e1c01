using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>A card of the store's carousel, 600 wide. The offer screens show the same cards higher.</summary>
public abstract class SpecialShopDisplay : Box
{
    public const float UsualHeight = 300;

    static readonly Skin footWell = new() { Fill = Kit.Night.Fade(.55f), Radius = 28 };

    protected SpecialShopDisplay(string reference, float height)
    {
        Reference = reference;
        Place = Centre(600, height);
    }

    /// <summary>By which the carousel finds the page again after it was rebuilt.</summary>
    public string Reference { get; }

    /// <summary>It no longer shows things as they are.</summary>
    public abstract bool Expired { get; }

    public static SpecialShopDisplay ForOffer(
        PlayerOffer offer,
        Action<OfferChoice> onClick,
        float height = UsualHeight
    ) =>
        offer.Offer!.OfferChoices.Count == 1
            ? new ShopLimitedDealSingularDisplay(offer, onClick, height)
            : new ShopLimitedDealBundleDisplay(offer, onClick, height);

    protected static Chip Sash(string text, ChipStyle? style = null) =>
        new(style ?? ShopChips.Sash, 48, text) { Place = At(-8, 20, 0, 48), Align = TextAlign.Left };

    protected static CaptionClock Clock(Func<TimeSpan> timeRemaining, Place place, TextAlign align)
    {
        var clock = new CaptionClock(GetTranslation("starter_pack.offer_ends_in")) { Place = place, Align = align };
        clock.Initialize(timeRemaining, () => timeRemaining() < TimedFeatureHelper.SafeEndingTime);
        clock.StartTicking();
        return clock;
    }

    /// <summary>The dark strip along the bottom, with the time left and the card's button.</summary>
    protected static Box Foot(Func<TimeSpan> timeRemaining, ZButton button)
    {
        button.Place = RightMiddle(8, 214, 64);
        return new()
        {
            Skin = footWell,
            Place = AcrossBottom(22, 78, 14),
            Children = [Clock(timeRemaining, LeftMiddle(14, 0, 40), TextAlign.Left), button],
        };
    }
}
