/*
 * Builds the bank's rows anew on each call of ShowPots, from the highest pot down to the first.
 * CurrencyPotStore.MaxPots divides them: pots up to that number get an open row with amount and
 * filling time, those above it a locked row naming the tier that unlocks them.
 */
using static Brindlex.RefData.TranslationStore;

namespace Brindlex.Shop;

/// <summary>The pots of the bank, the last on top: those that the player's VIP tier opens, and the rest locked.</summary>
public sealed class VIPZDBankModalBank : Column
{
    const float RowHeight = 41;

    public VIPZDBankModalBank()
        : base(5) => Gravity = Gravity.End;

    public void ShowPots(Action onLockedTierInfoButton)
    {
        // Without this a second call would add its rows below the old ones; the modal calls again
        // at every refresh.
        DestroyChildren();
        // One pot more than the top standard tier has buckets: 4 buckets make 5 pots, and a
        // missing tier still leaves 1.
        var pots = (VipTierBonusStore.GetTier(VipTierBonusStore.MaxStandardTier)?.CurrencyPotBuckets ?? 0) + 1;
        // With 5 pots and MaxPots at 3, rows 5 and 4 are locked and 3, 2 and 1 are open.
        for (var pot = pots; pot >= 1; pot--)
            Add(pot > CurrencyPotStore.MaxPots ? LockedRow(pot, onLockedTierInfoButton) : OpenRow(pot)).Place = Across(
                0,
                RowHeight
            );
    }

    /// <summary>
    /// With continuous claiming the row shows the amount of this very pot. Otherwise it shows the
    /// amount for pot 0 times the pot's number, so row 3 shows three times that amount; the cast
    /// makes the product 64 bits wide.
    /// </summary>
    static Node OpenRow(int pot) =>
        new ZDBankModalVIPTier(
            Feature.Enabled(Feature.ContinuousBankClaiming)
                ? CurrencyPotStore.SinglePotAmount(pot)
                : (long)CurrencyPotStore.SinglePotAmount(0) * pot,
            CurrencyPotStore.WhenPotWillBeFull(pot)
        );

    static Node LockedRow(int pot, Action showInfo)
    {
        var infoButton = IconButton.Info(RightMiddle(5, 35, 35));
        infoButton.SetAction(showInfo);
        return new Box
        {
            Skin = Kit.Well with { Radius = 14 },
            Children =
            [
                new Glyph(Glyph.Lock, Kit.Lilac) { Place = LeftMiddle(12, 22, 22) },
                new ZText(
                    GetTranslation(
                        "zd_bank_info.locked_vip_tier",
                        VipTierBonusStore.GetUnlockTierForCurrencyPotBucket(pot)
                    ),
                    18,
                    Kit.Lilac
                )
                {
                    // The margins of 44 keep the text clear of the lock, which ends at 12 + 22 =
                    // 34, and of the info button, which takes 5 + 35 = 40.
                    Place = Fill(44, 0, 44, 0),
                    Align = TextAlign.Left,
                },
                infoButton,
            ],
        };
    }
}
