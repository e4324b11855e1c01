/*
 * Shows the VIP state as one button that holds the ad-free line, the progress bar and the timer.
 * Initialize must come before any Refresh, because it stores the expiration callback that Refresh
 * may call. Refresh reads a new VipExpiry, reports an ended period, then picks timer or progress
 * bar and sets the height.
 */
namespace Brindlex.Shop;

/// <summary>The VIP strip of a store: the time left while a period runs, else the way to the next tier.</summary>
public sealed class ShopTopSection : Node
{
    const float StripHeight = 90,
        AdLineHeight = 32;

    readonly AdFreeBar adFreeBar = new() { Place = Across(70, 52, 28) };
    readonly VipProgressBar progressBar = new() { Place = Across(0, StripHeight) };
    readonly VipTimer timer = new() { Place = Across(0, StripHeight), Active = false };
    readonly ZButton button;
    Action onVipExpiration = null!;

    public ShopTopSection(float width)
    {
        Place = Centre(width, StripHeight);
        Pivot = (.5f, 1);
        button = Add(
            new ZButton
            {
                Name = "VIP",
                Animates = false,
                Children = [adFreeBar, progressBar, timer],
            }
        );
    }

    /// <summary>Off where there is no room for it.</summary>
    public bool ShowsAdFreeBar { get; init; } = true;

    public VipDisplay VipDisplay => timer.Active ? timer : progressBar;

    public void Initialize(Action onClickAction, Action onExpiration)
    {
        button.SetAction(onClickAction);
        onVipExpiration = onExpiration;
        Refresh();
    }

    public void Refresh()
    {
        var expiry = new VipExpiry();
        if (expiry.HasPeriodEnded())
            onVipExpiration();
        adFreeBar.Refresh();
        // ANDed after the bar's own Refresh, so this flag can hide the bar but not force it to
        // show.
        adFreeBar.Active &= ShowsAdFreeBar;
        // 90 without the ad-free line, 122 with it.
        Height = StripHeight + (adFreeBar.Active ? AdLineHeight : 0);
        timer.Active = expiry.ExpirationDate != null && !expiry.HasPeriodEnded();
        progressBar.Active = !timer.Active;
        // The timer gets Refresh as its callback, through which the strip can change over to the
        // progress bar.
        if (timer.Active)
            timer.Initialize(expiry, Refresh);
        else
            progressBar.Initialize();
    }
}
