/*
 * Shows the earned stars and the percentage they add to the pot, with a button that explains the
 * bonus. Initialize reads the values once, so a later change in stars shows only after another
 * call.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>What the stars of stage mastery add to the pot.</summary>
public sealed class ZDBankModalMasteryInfo : Box
{
    readonly Amount starCountText;
    readonly ZText infoText;
    readonly InfoBubbleButton infoButton;

    public ZDBankModalMasteryInfo()
    {
        Skin = Kit.Well with { Radius = 24 };
        // The text's right margin of 64 clears the info button, which takes 8 + 46 = 54.
        Children =
        [
            starCountText = new Amount("star", "") { Place = LeftMiddle(14, 0, 38), Align = TextAlign.Left },
            infoText = new ZText("", 18) { Place = Fill(112, 0, 64, 0), Align = TextAlign.Left },
            infoButton = new InfoBubbleButton(RightMiddle(8, 46, 46)),
        ];
    }

    public void Initialize(IClickAnywhereModalOwner owner)
    {
        // With the bonus disabled the box hides and the rest is skipped, leaving the texts and the
        // bubble unset.
        Active = StageMasteryHelper.BankBonusIsEnabled();
        if (!Active)
            return;
        // Read once, so that the row and the bubble's footer name the same number.
        var stars = StageMasteryHelper.GetTotalStars().Earned;
        starCountText.Text = $"{stars}";
        infoText.Text = GetTranslation(
            "zd_bank_modal.mastery_bonus.info",
            TextFormatter.Percent(StageMasteryHelper.GetMasteryCurrencyPotBonus())
        );
        infoButton.Initialize(owner);
        infoButton.InfoBubbleHeader = GetTranslation("zd_bank_info.mastery_info.header");
        infoButton.InfoBubbleBody = GetTranslation(
            "zd_bank_info.mastery_info.body",
            StageMasteryHelper.GetMasteryCurrencyPotBonusDescription()
        );
        infoButton.InfoBubbleFooter = GetTranslation("zd_bank_info.mastery_info.footer", stars);
    }
}
