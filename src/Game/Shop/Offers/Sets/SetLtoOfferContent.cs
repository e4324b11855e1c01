/*
 * Builds all the parts of a deal's face once, and Show then switches, fades and moves them by
 * state instead of rebuilding them. The amounts are read from the offer's outputs in the
 * constructor, so another offer needs another object. SetLtoOffer calls Show on each Refresh.
 */
using static Brindlex.RefData.TranslationStore;
using OfferState = Brindlex.Data.SetLtoHelper.OfferState;

namespace Brindlex.Shop;

/// <summary>The face of a deal: its number until its turn comes, then its gems and coins.</summary>
public sealed class SetLtoOfferContent : Box
{
    readonly Column outputContainer;
    readonly Amount hardCurrency,
        softCurrency;
    readonly ZText plusSign,
        offerIndexText;
    /// <summary>
    /// The buy label only looks like a button: it ignores touches, and the action sits on the
    /// SetLtoOffer around it.
    /// </summary>
    readonly Node checkmark,
        lockSign,
        buyLabel;

    public SetLtoOfferContent(PlayerOffer playerOffer, int index)
    {
        var outputs = playerOffer.Offer!.OfferOutputs;
        Children =
        [
            offerIndexText = ZText.Title($"{index + 1}", 68, Fill()),
            lockSign = new Glyph(Glyph.Lock, Kit.Lilac) { Place = TopCentre(112, 32, 32) },
            outputContainer = new Column
            {
                Gravity = Gravity.Middle,
                Children =
                [
                    hardCurrency = Output(Item.HARD_CURRENCY),
                    plusSign = new ZText("+", 22, font: Face.Display) { Place = Centre(40, 18), BestFit = false },
                    softCurrency = Output(Item.SOFT_CURRENCY),
                ],
            },
            buyLabel = new ZButton(Kit.Primary, GetTranslation("store.buy"))
            {
                Place = At(10, 112, 120, 52),
                IgnoresTouches = true,
            },
            checkmark = new Mark { Place = At(98, 4, 38, 38) },
        ];
        // The plus stands only between two amounts, so a deal of gems alone or coins alone has
        // none.
        plusSign.Active = hardCurrency.Active && softCurrency.Active;

        Amount Output(string item)
        {
            // The last output of the item counts if there are several. Without one the amount is
            // built with 0 and stays hidden.
            var output = outputs.FindLast(output => output.RewardReference == item);
            return new(ShopArt.Of(item), TextFormatter.Cash(output?.Quantity ?? 0))
            {
                Height = 38,
                Active = output != null,
            };
        }
    }

    public void Show(OfferState state)
    {
        var locked = state == OfferState.Locked;
        var revealed = state == OfferState.Revealed;
        checkmark.Active = state == OfferState.Used;
        buyLabel.Active = revealed;
        lockSign.Active = locked;
        // Reads the checkmark set above, so that line must come first. The number in turn shows
        // just when the amounts don't.
        outputContainer.Active = revealed || checkmark.Active;
        outputContainer.Alpha = revealed ? 1 : .5f;
        // A revealed deal keeps its lowest 66 free for the buy label. A used one has no label and
        // centres its amounts in the full height.
        outputContainer.Place = Fill(bottom: revealed ? 66 : 0);
        hardCurrency.Color = softCurrency.Color = plusSign.Color = revealed ? Kit.Ink : Kit.Cream;
        offerIndexText.Active = !outputContainer.Active;
        offerIndexText.Color = locked ? Kit.Lilac : Kit.White;
        offerIndexText.Place = Fill(bottom: locked ? 52 : 8);
    }
}
