/*
 * Cuts a payout to its leading digits, adds commas and writes it beside a coin, at once or by
 * counting from the last amount set.
 */
namespace Brindlex.Ui;

/// <summary>Roughly what a stage pays: a coin and the amount cut to its leading digits.</summary>
public sealed class PayoutLabel : ZButton
{
    const float CASH_TWEEN_TIME = 1;

    readonly Amount moneyAmount = new("coin", "") { Place = Centre(0, 48) };
    long currentPayout;
    Tween? counting;

    public PayoutLabel() => Children = [moneyAmount];

    public int DigitsToShow { get; init; } = 2;

    public string FormatPayout(long payout) => TextFormatter.Commas(payout.RemoveRemainderAfterDigits(DigitsToShow));

    public void SetPayoutAmount(long payout, bool tweenText)
    {
        counting?.Cancel();
        if (tweenText)
            counting = this.Count(currentPayout, payout, CASH_TWEEN_TIME, Show);
        else
            Show(payout);
        // Holds the target even while the label is still counting, so the next count starts from
        // it and not from the number on screen.
        currentPayout = payout;
    }

    void Show(long payout) => moneyAmount.Text = FormatPayout(payout);
}
