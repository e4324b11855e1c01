/*
 * Runs a loop while active: UpdatePayout reads the amount, counts to it, and starts itself again
 * when done. Each round stores its tween in counting, so Deactivated cancels the current one.
 */
namespace Brindlex.Lobby;

/// <summary>The running jackpot. While it shows, it reads the amount each second and counts up to it.</summary>
public sealed class JackpotPayoutLabel : ZButton
{
    readonly Amount moneyAmount = new("coin", "") { Place = Centre(0, 52), Color = Kit.Amber };
    long husCost,
        currentPayout;
    Tween? counting;

    public JackpotPayoutLabel() => Children = [moneyAmount];

    public void AddOnClick(Action action) => SetAction(action);

    protected override void Activated()
    {
        moneyAmount.Icon = ItemIcons.Currency(StageStore.GetJackpotStage()?.RewardCurrencyType);
        husCost = LimitedTimeStageHelper.GetHus(StageStore.JACKPOT).Cost(1).Amount;
        // Shows the amount at once, so the first count does not climb from an old figure.
        Show(JackpotHelper.GetJackpotCurrentAmount(husCost));
        UpdatePayout();
    }

    protected override void Deactivated() => counting?.Cancel();

    void UpdatePayout()
    {
        var from = currentPayout;
        var to = JackpotHelper.GetJackpotCurrentAmount(husCost);
        // From 1000 to 1040, half-way shows 1020.
        counting = this.Animate(0, 1, 1, part => Show(from + (long)Math.Round((to - from) * (double)part)))
            .Idle()
            .Then(UpdatePayout);
    }

    void Show(long payout)
    {
        // Skips unchanged figures; the empty-text test still lets a first payout of 0 appear.
        if (payout != currentPayout || moneyAmount.Text == "")
            moneyAmount.Text = TextFormatter.Commas(currentPayout = payout);
    }
}
