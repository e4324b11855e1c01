/*
 * Previews the next tier in three parts: its name, the full pot it gives and the extra coins in
 * purchases. The constructor lays the parts out with empty texts, and UpdateInfo fills them, or
 * hides the box when there is no next tier.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>What the next set of collectibles brings: a larger pot, and more coins in every pack.</summary>
public sealed class ZDBankModalNextTierInfo : Box
{
    readonly ZText tierText,
        zdText,
        purchaseBonusText;

    public ZDBankModalNextTierInfo()
    {
        Skin = Kit.Well with { Radius = 24 };
        // The two gains start at 196 and 392 and are 196 wide, so the heading and both gains take
        // equal thirds of 588.
        Children =
        [
            new ZText(GetTranslation("zd_bank_modal.next"), 18, Kit.Lilac)
            {
                Place = At(20, 16, 170, 26),
                Align = TextAlign.Left,
            },
            tierText = new ZText("", 29, Kit.Gold, Face.Display)
            {
                Place = At(20, 42, 172, 36),
                Align = TextAlign.Left,
                Wrap = false,
            },
            Gain(196, "pot", zdText = new ZText("", 18)),
            Gain(392, "coin", purchaseBonusText = new ZText("", 18)),
        ];
    }

    /// <param name="tier">None at the top, where it hides.</param>
    public void UpdateInfo(CollectibleTier? tier)
    {
        Active = tier != null;
        if (tier == null)
            return;
        // The shown number is one above SetLevel, as in the modal's title: a SetLevel of 1 reads
        // as 2.
        tierText.Text = GetTranslation("collectibles_tier_with_number", tier.SetLevel + 1);
        zdText.Text = GetTranslation(
            "zd_bank_modal.bank_increase",
            TextFormatter.Colour(
                TextFormatter.Cash(CurrencyPotStore.NextLevelFullPotAmount(tier.SetLevel), 3),
                Kit.Amber
            )
        );
        // Against the packs that the store shows now: the first tier's are long forgotten.
        var growth = (1 + tier.SoftCurrencyConversionBonus) / (1 + PurchaseStore.CurrencyConversionBonus) - 1;
        // The bonuses are compared as factors, not subtracted: from .2 now to .5 next is 1.5 / 1.2
        // - 1 = .25, shown as 25 and not 30.
        purchaseBonusText.Text = GetTranslation("zd_bank_modal.purchase_bonus", (int)MathF.Round(growth * 100));
    }

    /// <summary>
    /// Places the caller's text rather than making one, so that the caller can keep it in a field
    /// and change it later.
    /// </summary>
    static Node Gain(float left, string picture, ZText text)
    {
        text.Place = Fill(66, 8, 2, 8);
        text.Align = TextAlign.Left;
        return new()
        {
            Place = At(left, 0, 196, 96),
            Children =
            [
                new Box(Kit.Plum6) { Place = LeftMiddle(0, 2, 60) },
                new Picture(picture) { Place = LeftMiddle(10, 48, 48) },
                text,
            ],
        };
    }
}
