namespace Brindlex.MatchViews;

/// <summary>The player's gems on the screens of a match that have no top bar.</summary>
public sealed class MiniHardCurrencyBar : Node
{
    const float CountSeconds = .5f;

    Tween? counting;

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
            Currency.Text = TextFormatter.Cash(Balance);
    }

    /// <param name="cost">Has been charged already.</param>
    public void UpdateDisplay(int cost)
    {
        counting?.Cancel();
        if (!ActiveInScene)
        {
            Currency.Text = TextFormatter.Cash(Balance);
            return;
        }
        Currency.Icon.Pulse(1.25f);
        counting = TweenHelper.TweenCash(Currency.Label, Balance + cost, Balance, CountSeconds);
        if (TopBarPro.IsPresent)
            TopBarPro.UpdateContents();
    }
}
