/*
 * Wraps the face of one deal in a button and keeps both in step with the state that SetLtoHelper
 * reports for the deal's index. The constructor builds the face and calls Refresh once. Nothing
 * here listens for changes, so the owner has to call Refresh again when a deal may have been
 * bought or its turn may have come.
 */
using OfferState = Brindlex.Data.SetLtoHelper.OfferState;

namespace Brindlex.Shop;

/// <summary>One deal in the grid of a set offer, 140 by 180. Only the one whose turn it is can be pressed.</summary>
public sealed class SetLtoOffer : ZButton
{
    static readonly Skin bought = Kit.Well with { Fill = 0x24384F };
    static readonly Skin onSale = Kit.Answer.SkinAt(180) with
    {
        Radius = 20,
        Glow = new(0, 0, 30, Kit.Amber.Fade(.75f), Spread: 8),
    };

    readonly SetLtoOfferContent content;
    readonly ShopTint tint;
    readonly int index;
    OfferState? shown;

    public SetLtoOffer(PlayerOffer playerOffer, int offerIndex, ShopTint setTint, Action onClick)
    {
        index = offerIndex;
        tint = setTint;
        Name = $"Deal {index + 1}";
        content = Add(new SetLtoOfferContent(playerOffer, index));
        SetAction(onClick);
        Refresh();
    }

    public void Refresh()
    {
        var state = SetLtoHelper.GetOfferState(index);
        // Turns only a deal that was already drawn in another state. On the constructor's call
        // shown is still null, so a deal that starts out revealed appears without the turn.
        if (shown != null && shown != state && state == OfferState.Revealed)
            this.Animate(90, 0, .3f, degrees => Turn = (0, degrees), Ease.OutCubic);
        shown = state;
        Usable = state == OfferState.Revealed;
        content.Show(state);
        content.Skin = state switch
        {
            OfferState.Used => bought,
            OfferState.Revealed => onSale,
            _ => (state == OfferState.Locked ? ShopTint.Spent : tint).Tile() with { Radius = 20 },
        };
    }
}
