/*
 * Serves ordinary rows, whose cash is given once, and the jackpot row, whose cash follows the bet
 * through UpdateAmount. LockJackpot and UnlockJackpot swap the cash for a padlock in the same
 * place, with the padlock's Active as the record of the lock.
 */
namespace Brindlex.Lobby;

/// <summary>One row of the jackpot's table, about 60 high: the points it takes and what they pay.</summary>
public sealed class JackpotTierView : Node
{
    const float CASH_TWEEN_TIME = 1;

    readonly Box background = new() { Skin = Kit.Well };
    readonly ZText pointsText = new("", 23) { Place = Fill(left: 20, right: 220), Align = TextAlign.Left };
    readonly Amount cashText = new("coin", "") { Place = RightMiddle(20, 0, 38), Align = TextAlign.Right };
    readonly Glyph padlock = new(Glyph.Lock) { Place = RightMiddle(20, 32, 32), Active = false };
    /// <summary>
    /// The target of the latest count, not the figure on screen.
    /// </summary>
    long currentAmount;
    Tween? counting;

    public JackpotTierView() => Children = [background, pointsText, cashText, padlock];

    public void InitializeForRegularTier(int pointsRequirement, long cashAmount, bool showBackground)
    {
        InitializeForJackpotTier(pointsRequirement);
        Show(cashAmount);
        background.Active = showBackground;
    }

    public void InitializeForJackpotTier(int pointsRequirement) =>
        pointsText.Text = TextFormatter.PointsFormattedWithCommas(pointsRequirement);

    public void UnlockJackpot()
    {
        // Without a lock there is nothing to reveal, so the cash does not replay its entrance.
        if (!padlock.Active)
            return;
        padlock.Active = false;
        cashText.Appear();
    }

    public void LockJackpot()
    {
        padlock.Active = true;
        cashText.Active = false;
    }

    public void UpdateAmount(IBetTier? bet, int tierIndex, bool animate)
    {
        // No bet counts as one without a multiplier.
        var reward = JackpotHelper.GetTierReward(bet ?? new NoMultiplierBetTier(), tierIndex);
        // Stops the earlier count first, or two would write to the same text.
        counting?.Cancel();
        counting = this.Count(currentAmount, reward, animate ? CASH_TWEEN_TIME : 0, Show);
        currentAmount = reward;
    }

    void Show(long amount) => cashText.Text = TextFormatter.Cash(amount);
}
