/*
 * Builds what the paid helpers have in common: the button, the price under it and the flag for a
 * free use. A derived helper calls ShowCost whenever its price changes, and BeginUse hides price
 * and flag before a flight. They stay hidden until the next ShowCost.
 */
namespace Brindlex.MatchViews;

/// <summary>One of the paid buttons under the board, 192 x 84, with its price hanging from it.</summary>
public abstract class BoardHelper : Node
{
    protected static readonly Place FlagPlace = BottomCentre(-20, 80, 34);

    protected BoardHelper(string textKey, string picture, string eventName)
    {
        // Hidden until the board offers it.
        Active = false;
        Place = Centre(192, 84);
        Children =
        [
            Button = new ZButton(Kit.Secondary, TranslationStore.GetTranslation(textKey), picture)
            {
                TextSize = 20,
                IconSize = 54,
                DisabledStyle = null,
                UIEventName = eventName,
            },
            CostHolder = new Price("gem", "") { Place = BottomCentre(-22, 68, 38) },
            FreeFlag = new Badge(TranslationStore.GetTranslation("board.free"), Badge.Mint)
            {
                Place = FlagPlace,
                Active = false,
            },
        ];
    }

    public ZButton Button { get; }

    protected Price CostHolder { get; }
    protected Badge FreeFlag { get; }

    /// <summary>It flies without its price.</summary>
    public virtual void BeginUse() => CostHolder.Active = FreeFlag.Active = false;

    /// <summary>
    /// A full turn, so the icon ends as it began.
    /// </summary>
    public void Spin() => this.Animate(0, -360, .6f, turn => Button.LabelIcon.Rotation = turn, Ease.InOutCubic);

    /// <summary>What is free shows its usual price struck through, beside the flag.</summary>
    protected void ShowCost(ICost cost)
    {
        // With a base of 100 and a final cost of 0, the price is empty, 100 is struck through and
        // the flag shows. At 60 both amounts show without the flag, and at 100 only the price.
        var free = cost.FinalCost == 0;
        CostHolder.Text = free ? "" : TextFormatter.Cash(cost.FinalCost, 2, false);
        CostHolder.Former = cost.FinalCost == cost.BaseCost ? "" : TextFormatter.Cash(cost.BaseCost, 2, false);
        CostHolder.Active = true;
        FreeFlag.Active = free;
        // Moves the price left to make room for the flag, and back to the middle when nothing is
        // free. The height is kept.
        CostHolder.Position = (free ? -42 : 0, CostHolder.Position.Y);
        FreeFlag.Position = (32, FreeFlag.Position.Y);
    }
}
