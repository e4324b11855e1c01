namespace Brindlex.MatchViews;

/// <summary>The player's gems on the screens of a match that have no top bar.</summary>
public sealed class MiniHardCurrencyBar : Node
{
    const float CountSeconds = .5f;

    Tween? counting;
    long shownBalance;

    public MiniHardCurrencyBar()
    {
        Active = false;
        Currency = Add(new Purse("gem"));
    }

    public Purse Currency { get; }

    static long Balance => Vesker.User.HardCurrency;

    public void SetVisible(bool visible)
    {
        counting?.Cancel();
        Active = visible;
        if (visible)
            ShowBalance();
    }

    /// <param name="cost">Has been charged already.</param>
    public void UpdateDisplay(int cost)
    {
        counting?.Cancel();
        if (!ActiveInScene)
        {
            ShowBalance();
            return;
        }
        shownBalance = Balance;
        Currency.Icon.Pulse(1.25f);
        counting = TweenHelper.TweenCash(Currency.Label, Balance + cost, Balance, CountSeconds);
        if (TopBarPro.IsPresent)
            TopBarPro.UpdateContents();
    }

    // Gems also change without a count: in the store, and while the top bar shows what was paid.
    protected override void Update()
    {
        if (shownBalance != Balance)
            ShowBalance();
    }

    void ShowBalance()
    {
        counting?.Cancel();
        shownBalance = Balance;
        Currency.Text = TextFormatter.Cash(shownBalance);
    }
}
