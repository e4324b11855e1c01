/*
 * Fills the screen from a set offer and keeps it up to date as deals are bought. Initialize stores
 * the set and the actions, sets the art and builds the grid; it must come before OnOpen, which
 * binds the buttons and starts the clock. A tap on a deal calls the sale action with Refresh as
 * its completion, and that updates deals, rewards and avatar in place without rebuilding the grid.
 */
namespace Brindlex.Shop;

/// <summary>The grid of a set offer's deals, a piece of the set beside each row, under the player dressed in all of it.</summary>
public sealed partial class SetLtoModal : Modal
{
    /// <summary>Sells a deal, and calls <paramref name="onComplete"/> when its goods have been claimed.</summary>
    public delegate void OfferAction(PlayerOffer offer, VipProgressBar vipProgressBar, Action onComplete);

    readonly ArtView background,
        floor,
        border;
    readonly Sign sign;
    readonly AvatarWithBoardAndStamp avatar;
    readonly CaptionClock clock;
    readonly VipProgressBar vipProgressBar;
    readonly Node grid;
    readonly ZButton closeButton,
        infoButton;
    SetLto model = null!;
    IModalCloseAction closeAction = null!;
    Action infoButtonAction = null!;

    public void Initialize(
        SetLto set,
        User user,
        OfferAction offerOnClickAction,
        IModalCloseAction close,
        Action showInfo
    )
    {
        // Set before RefreshAvatar is called below, which reads it.
        model = set;
        closeAction = close;
        infoButtonAction = showInfo;
        vipProgressBar.InitializeWithoutInfoButton();
        // Hidden from the start; the sale action receives the bar with each deal.
        vipProgressBar.Active = false;
        sign.Text = set.Name();
        // The set's own scenery comes first, then its background sprite; with neither the view has
        // no template.
        background.Template =
            set.Scenery() ?? (set.BackgroundSprite() is { } scenery ? ArtTemplate.Of(scenery, Fit.Cover) : null);
        floor.Template = set.FloorSprite() is { } ground ? ArtTemplate.Of(ground, Fit.Stretch) : null;
        border.Template = set.CategoryBorder();
        RefreshAvatar();

        var tint = ShopTint.From(set.StoreBanner());
        grid.DestroyChildren();
        foreach (var (tier, group) in set.RewardGroups.Index())
            grid.Add(new SetLtoReward(group.Rewards, tier, tint) { Place = At(476, RowTop(tier), 136, 180) });
        // Deals fill the grid row by row. Offer 4 goes to column 1 of row 1, at 166 across and 205
        // down.
        foreach (var (i, offer) in set.GetPlayerOffers(user).Index())
            grid.Add(
                new SetLtoOffer(offer, i, tint, () => offerOnClickAction(offer, vipProgressBar, Refresh))
                {
                    Place = At(16 + i % SetLtoHelper.Columns * 150, RowTop(i / SetLtoHelper.Columns), 140, 180),
                }
            );
        // Ends the grid at the foot of its last row, without the gap after it: three rows give 597
        // - 16 = 581.
        grid.Place = Across(0, RowTop(set.RewardGroups.Count) - 16);
    }

    public override void OnOpen()
    {
        Bind(closeButton, closeAction);
        Bind(infoButton, infoButtonAction);
        sign.SwingDown();
        // The clock closes the modal by the same action as the button.
        clock.Initialize(
            () => SetLtoHelper.TimeRemaining,
            () => SetLtoHelper.TimeRemaining < TimedFeatureHelper.SafeEndingTime,
            closeAction.Invoke
        );
        clock.StartTicking();
        if (SetLtoHelper.FirstTime)
            infoButtonAction();
    }

    public void RefreshOffers() => grid.FindAll<SetLtoOffer>().ForEach(offer => offer.Refresh());

    public void RefreshRewards() => grid.FindAll<SetLtoReward>().ForEach(reward => reward.Refresh());

    public void RefreshAvatar() => SetLtoAvatarDisplayHelper.InitializeAvatar(avatar, model);

    void Refresh()
    {
        // A sale may complete after the modal has gone, and then there is nothing left to update.
        if (!this.Exists())
            return;
        RefreshOffers();
        RefreshRewards();
        RefreshAvatar();
    }
}
