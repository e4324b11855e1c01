/*
 * Draws one goal as a ticket with its prize, progress bar and a button to watch or claim.
 * Initialize binds it to a goal and RefreshView sets its look from the progress the player has
 * already seen. After an advertisement TweenProgress moves the bar to the current progress and
 * then refreshes. AnimateRewardClaim plays the prize, slides the ticket out and closes the gap
 * before it reports back.
 */
namespace Brindlex.Progression;

/// <summary>A ticket, 600 by 104: so many advertisements for a prize. It looks the same whether one is loaded or not.</summary>
public sealed class AdTheatreGoalView : Box, IRewardedAdButtonView
{
    /// <summary>
    /// Shared with the pinned goal's view, so that both bars start to move together after an
    /// advertisement. With the tween time of .6 the ticket refreshes 1.1 after the start.
    /// </summary>
    public const float ProgressDelay = .5f;

    const float ProgressBarTweenTime = .6f;
    const float ExitTime = .3f;
    const float SqueezeTime = .25f;

    /// <summary>
    /// Static, so the rows share two skins; they differ in paper and in the colour of the
    /// perforation.
    /// </summary>
    static readonly Skin openTicket = Ticket(new(0x6A398F, 0x4A2569), Kit.Aubergine);
    static readonly Skin completedTicket = Ticket(new(0xFFE49B, 0xFFB93E), Kit.AmberLip);

    readonly ZText goalName;
    readonly GenericRewardItemPro rewardView;
    readonly GoalProgressBar progressBar;
    readonly ZButton watchAdButton;
    readonly ZButton claimButton;

    public AdTheatreGoalView()
    {
        Place = TopCentre(0, 600, 104);
        Children =
        [
            rewardView = new GenericRewardItemPro(28, RewardAmountSide.Below) { Place = At(35, 8, 54, 54) },
            goalName = new ZText("", 28, font: Face.Display)
            {
                Place = At(154, 14, 266, 34),
                Align = TextAlign.Left,
                Wrap = false,
            },
            progressBar = new GoalProgressBar { Place = At(154, 56, 264, 30) },
            watchAdButton = new ZButton(
                Kit.Secondary,
                RewardedAdsHelper.GetButtonText(RewardedAd.AdPlacement.AdTheatre),
                Glyph.Play
            )
            {
                Place = At(430, 20, 154, 64),
            },
            claimButton = new ZButton(GoalsModalListEntry.ClaimStyle, TranslationStore.GetTranslation("claim"))
            {
                Components = [new Shortcut(Key.Enter)],
                Place = At(430, 20, 154, 64),
            },
        ];
    }

    /// <summary>
    /// Empty until Initialize. The controller finds the goal by this reference instead of keeping
    /// the view data, which may be out of date by then.
    /// </summary>
    public string PlayerGoalReference { get; private set; } = "";

    /// <summary>
    /// A goal without a reward leaves the prize view as it was built.
    /// </summary>
    public void Initialize(PlayerGoalProViewData viewData, Action<AdTheatreGoalView> grantRewardAction)
    {
        PlayerGoalReference = viewData.Reference;
        goalName.Text = viewData.Name;
        claimButton.SetAction(() => grantRewardAction(this));
        if (viewData.Reward is { } reward)
            rewardView.Initialize(null, reward, isGeneric: reward.IsCollectible);
        RefreshView(viewData);
    }

    /// <summary>
    /// The two buttons share one place, so at most one may be active: watch while the goal is open,
    /// claim once it is completed, and neither after the reward is claimed.
    /// </summary>
    public void RefreshView(PlayerGoalProViewData viewData)
    {
        // LastSeenCompleted, not Completed: a goal finished by an advertisement keeps its open
        // look until the bar has been seen to fill.
        var completed = viewData.LastSeenCompleted;
        Skin = completed ? completedTicket : openTicket;
        goalName.Color = completed ? Kit.Ink : Kit.Cream;
        rewardView.ColorAmount(goalName.Color);
        rewardView.SetClaimed(viewData.RewardClaimed);
        claimButton.Active = completed && !viewData.RewardClaimed;
        watchAdButton.Active = !completed;
        if (completed)
            progressBar.ShowCompleted();
        else
            progressBar.Show(viewData.ProgressLastSeen, viewData.ProgressRequirement);
    }

    public void TweenProgress(PlayerGoalProViewData viewData)
    {
        // An advertisement begun while the bar fills to its end would count for nothing here.
        watchAdButton.Active = !viewData.Completed;
        // The refresh waits for the end of the bar, so the completed skin and the claim button
        // appear only when it has arrived.
        progressBar.AnimateProgress(
            viewData.CurrentProgress,
            ProgressDelay,
            ProgressBarTweenTime,
            () => RefreshView(viewData)
        );
    }

    /// <summary>
    /// Runs in three steps: the prize animation, then the fade together with the slide to the
    /// right, then the squeeze of the empty slot. onComplete comes last, because the controller
    /// rebuilds the rows there and would destroy this one in mid-movement.
    /// </summary>
    public void AnimateRewardClaim(Action onComplete) =>
        rewardView.AnimateClaim(() =>
        {
            this.FadeTo(0, ExitTime);
            this.ShiftTo((Viewport.Width, 0), ExitTime, Ease.InQuad)
                .Then(() => TweenHelper.SqueezeLayoutElement(this, SqueezeTime, onComplete));
        });

    /// <summary>
    /// Required by IRewardedAdButtonView and left empty, as is its counterpart, because the ticket
    /// does not show the loading state.
    /// </summary>
    public void InitializeAsLoaded() { }

    public void InitializeAsNotLoaded() { }

    public void SetOnClick(Action tryWatchAd) => watchAdButton.SetAction(tryWatchAd);

    /// <summary>
    /// The outline has round notches of radius 12 at the top and bottom edge, centred on x 130 (118
    /// to 142). The six holes, 4 wide from x 128, run down the same line at y 20, 32 and so on to
    /// 80. They end at 84, which leaves 20 free at both ends of the 104.
    /// </summary>
    static Skin Ticket(Brush paper, Color perforation)
    {
        var hole = new Skin { Fill = perforation, Radius = Corners.Oval };
        return new()
        {
            Fill = paper,
            Outline =
                "M22 0H118A12 12 0 0 0 142 0H578Q600 0 600 22V82Q600 104 578 104H142A12 12 0 0 0 118 104H22Q0 104 0 82V22Q0 0 22 0Z",
            Grid = (600, 104),
            Layers = new([.. Enumerable.Range(0, 6).Select(i => new Layer(hole, 128, 20 + i * 12, 4, 4))]),
        };
    }
}
