/*
 * Shows the pinned goal's prize and progress. Initialize sets both, TweenProgress fills the bar
 * after an advertisement, and ClaimReward plays the prize animation. IsFilling tells the
 * controller whether a running tween will still ask for the claim.
 */
namespace Brindlex.Progression;

/// <summary>The goal that every advertisement counts towards, on the theatre's screen.</summary>
public sealed class AdTheatrePinnedGoalView : Node
{
    const float ProgressBarTweenTime = .6f;

    readonly GenericRewardItemPro rewardView;
    readonly GoalProgressBar progressBar;

    public AdTheatrePinnedGoalView()
    {
        Children =
        [
            new ZText(TranslationStore.GetTranslation("ads_theatre.meta"), 20, Kit.SoftInk)
            {
                Place = Across(12, 30, 30),
            },
            rewardView = new GenericRewardItemPro(84, RewardAmountSide.Beside) { Place = At(104, 46, 108, 108) },
            progressBar = new GoalProgressBar(Bar.Amber, Kit.Ink, 26) { Place = At(66, 170, 316, 36) },
        ];
        rewardView.ColorAmount(Kit.Ink);
    }

    /// <summary>
    /// True from the start of a tween until the next refresh.
    /// </summary>
    public bool IsFilling { get; private set; }

    public void Initialize(PlayerGoalProViewData data)
    {
        if (data.Reward is { } reward)
            rewardView.Initialize(null, reward, isGeneric: reward.IsCollectible);
        RefreshView(data);
    }

    public void RefreshView(PlayerGoalProViewData data)
    {
        // Any refresh ends the filling state, including one from Initialize when the rows are
        // rebuilt.
        IsFilling = false;
        rewardView.SetClaimed(data.RewardClaimed);
        if (data.LastSeenCompleted)
            progressBar.ShowCompleted();
        else
            progressBar.Show(data.ProgressLastSeen, data.ProgressRequirement);
    }

    public void TweenProgress(PlayerGoalProViewData data, Action onComplete)
    {
        // A claimed goal has nothing left to fill. onComplete is not called and IsFilling stays as
        // it was.
        if (data.RewardClaimed)
            return;
        IsFilling = true;
        progressBar.AnimateProgress(
            data.CurrentProgress,
            AdTheatreGoalView.ProgressDelay,
            ProgressBarTweenTime,
            () =>
            {
                // The refresh comes first, so that IsFilling is false and the bar shows its final
                // state when onComplete starts the claim.
                RefreshView(data);
                onComplete();
            }
        );
    }

    public void ClaimReward(Action onComplete) => rewardView.AnimateClaim(onComplete);
}
