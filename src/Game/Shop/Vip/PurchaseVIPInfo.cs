/*
 * Shows up to two blocks side by side, one for bonus gems with the VIP tier's card and one for
 * points with an info bubble. The constructor builds both through Line, which gives them the same
 * size and caption place, and InitializeVIP fills them in and hides a block that has nothing to
 * tell.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The foot of a confirmation: the gems that the VIP tier adds, and the points that the purchase earns.</summary>
public sealed class PurchaseVIPInfo : Row
{
    static readonly ChipStyle inked = Amount.Bare with { Color = Kit.Ink };

    readonly Node bonusContainer,
        pointsContainer;
    readonly Amount bonusAmount,
        pointsAmount;
    readonly VipTierCardHolder card;
    readonly InfoBubbleButton infoButton;

    public PurchaseVIPInfo()
    {
        Gravity = Gravity.Middle;
        Children =
        [
            bonusContainer = Line(
                "vip_info.bonus",
                bonusAmount = Figure("gem"),
                card = new VipTierCardHolder { Place = At(0, 27, 72, 50) }
            ),
            pointsContainer = Line(
                "vip_points",
                pointsAmount = Figure(null),
                new Picture(ShopArt.VipPoints) { Place = At(14, 20, 62, 62) },
                infoButton = new InfoBubbleButton(At(196, 28, 46, 46))
                {
                    InfoBubbleHeader = GetTranslation("vip_points"),
                    InfoBubbleBody = GetTranslation("vip_info.points_bubble"),
                }
            ),
        ];
    }

    /// <summary>
    /// Amounts below 1 hide their block, so a purchase with 0 gems and 50 points shows the points
    /// alone. The hidden block is still filled in, which does no harm as each call sets both anew.
    /// The info button needs the owner before its bubble can be used.
    /// </summary>
    public void InitializeVIP(
        IClickAnywhereModalOwner owner,
        int vipPoints,
        int bonusHardCurrency,
        IPlayerLevel vipTier
    )
    {
        bonusContainer.Active = bonusHardCurrency >= 1;
        bonusAmount.Text = "+" + TextFormatter.Cash(bonusHardCurrency);
        card.Initialize(vipTier, showBonusLevel: true);
        pointsContainer.Active = vipPoints >= 1;
        pointsAmount.Text = $"+{vipPoints}";
        infoButton.Initialize(owner);
    }

    static Amount Figure(string? picture) =>
        new(picture, "")
        {
            Style = inked,
            Place = At(84, 16, 0, 40),
            Align = TextAlign.Left,
        };

    /// <summary>
    /// Caption and amount both start at 84, which keeps the space to their left for the card or
    /// picture that comes in through parts.
    /// </summary>
    static Node Line(string captionKey, params Node[] parts) =>
        new()
        {
            Place = Centre(250, 104),
            Children =
            [
                new ZText(GetTranslation(captionKey), 18, Kit.SoftInk)
                {
                    Place = At(84, 54, 110, 26),
                    Align = TextAlign.Left,
                },
                .. parts,
            ],
        };
}
