/*
 * Draws one tier with its points on the left and its cash in a well on the right. Initialize sets
 * both at once, and UpdateAmount later counts the cash to what another bet pays; the points do not
 * change with the bet.
 */
namespace Brindlex.Events;

/// <summary>One row of the jackpot's table, 60 high: the points it takes and what they pay. The top row is a <see cref="JackpotTopPrize"/>.</summary>
public sealed class JackpotTierView : Box
{
    const float CashTweenTime = 1;

    readonly ZText pointsText;
    readonly ZText cashText;
    long currentAmount;
    Tween? counting;

    /// <param name="tierIndex">From 0. A higher tier is hotter and has more coins.</param>
    public JackpotTierView(int tierIndex)
    {
        Skin = RoomSkins.Heat(tierIndex);
        // The heap has one coin more than the index, so from index 2 on it holds three or more and
        // uses the smaller measure, 30 in place of 36.
        var heap = tierIndex < 2 ? Heap.Standing(46, 42, 36) : Heap.Standing(46, 44, 30);
        Children =
        [
            pointsText = new ZText("", 28, Kit.Ink, Face.Display)
            {
                Place = Fill(left: 24, right: 200),
                Align = TextAlign.Left,
            },
            new Box
            {
                Skin = RoomSkins.PrizeWell,
                Place = RightMiddle(6, 180, 48),
                Children =
                [
                    new Heap("coin", tierIndex + 1) { Place = heap },
                    cashText = new ZText("", 32, Kit.Amber, Face.Display)
                    {
                        Place = Fill(left: 80, right: 16),
                        Align = TextAlign.Right,
                        Wrap = false,
                    },
                ],
            },
        ];
    }

    public void Initialize(int pointsRequirement, long cashAmount)
    {
        pointsText.Text = TextFormatter.PointsFormattedWithCommas(pointsRequirement);
        currentAmount = cashAmount;
        Show(cashAmount);
    }

    /// <summary>
    /// The caller passes the tier index again because the row does not keep it; it must be the one
    /// given to the constructor, or the pay would not match the colour and coins.
    /// </summary>
    public void UpdateAmount(IBetTier? bet, int tierIndex, bool animate)
    {
        var reward = JackpotHelper.GetTierReward(bet, tierIndex);
        counting?.Cancel();
        counting = this.Count(currentAmount, reward, animate ? CashTweenTime : 0, Show);
        // Set to the target at once, so a count that is cut short is followed by one from its goal
        // and not from the number on screen.
        currentAmount = reward;
    }

    void Show(long amount) => cashText.Text = TextFormatter.Cash(amount);
}
