/*
 * Runs the finder button on the board and the advertisement button beside it. Show sets the look
 * from the status and the cost, while SetUpRewardedAd builds the controller, which reads that
 * status back through a delegate. Whether the advertisement button is seen is decided anew in
 * LateUpdate, from adOffered and the state of both buttons.
 */
namespace Brindlex.MatchViews;

/// <summary>Shows where the round's daily double is. An advertisement pays for one use.</summary>
public sealed class DailyDoubleFinder : BoardHelper
{
    readonly RewardedAdButton rewardedAd;
    IRewardedAdController? rewardedAdController;
    bool adOffered;

    public DailyDoubleFinder()
        : base("board.finder", "magnifier", "daily_double_finder") =>
        rewardedAd = Add(
            new RewardedAdButton(style: Kit.Primary) { Place = FromRight(-6, -26, 52, 46), Active = false }
        );

    public DailyDoubleFinderHelper.Status Status { get; private set; } = DailyDoubleFinderHelper.Status.Inactive;

    public void Show(DailyDoubleFinderHelper.Status status, ICost cost)
    {
        var depleted = status == DailyDoubleFinderHelper.Status.Depleted;
        Status = status;
        Active = status != DailyDoubleFinderHelper.Status.Inactive;
        Button.Usable = !depleted;
        (Button.Style, Button.LabelIcon.Grey) = depleted ? (Kit.Disabled, 1) : (Kit.Secondary, 0);
        ShowCost(cost);
        // Comes after ShowCost, so that what BeginUse changes is not overwritten by the price.
        if (depleted)
            BeginUse();
    }

    /// <summary>Only the first call counts.</summary>
    public void SetUpRewardedAd(Logic model, ICommonModalOwner modalOwner)
    {
        if (rewardedAdController != null)
            return;
        // The status is passed as a delegate, so the placement logic sees each later change made
        // by Show.
        rewardedAdController = RewardedAdControllerFactory.GetDailyDoubleFinderPlacement(
            Vesker.User,
            modalOwner,
            new DailyDoubleFinderRewardedAdPlacementLogic(model, () => Status),
            new SimpleRewardedAdButtonView(rewardedAd),
            new AdReward(this, model)
        );
        // Needs the controller assigned above, as without one it would leave adOffered false.
        RefreshRewardedAd();
    }

    public void RefreshRewardedAd()
    {
        rewardedAdController?.Initialize();
        adOffered = rewardedAdController != null;
    }

    /// <summary>
    /// Only clears the flag; the next LateUpdate hides the button, and RefreshRewardedAd can offer
    /// it again.
    /// </summary>
    public void HideRewardedAd() => adOffered = false;

    // An advertisement may finish loading at any time, and its button is in sight only while one can be watched.
    protected override void LateUpdate() =>
        rewardedAd.Container.Active =
            adOffered && rewardedAd.Button.Usable && Button.Usable && CostHolder.Active && !FreeFlag.Active;

    sealed class AdReward(DailyDoubleFinder finder, Logic model) : IRewardedAdRewardAnimator
    {
        public void AfterAdRewarded()
        {
            // The cost is worked out afresh because the reward sets
            // FreeDailyDoubleFinderAvailable. Once the free flag is active, LateUpdate takes the
            // advertisement button away.
            finder.ShowCost(
                DailyDoubleFinderHelper.GetCost(model.CurrentRoundType, model.FreeDailyDoubleFinderAvailable)
            );
            finder.FreeFlag.Appear();
        }
    }
}
