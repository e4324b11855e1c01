/*
 * Shows the goal for completing the others and lets its reward be claimed. Initialize either shows
 * the final state at once or first fills the bar from the progress last seen; both ways end in
 * ShowAsSeen, which records the progress and decides between bar and claim button. ClaimReward
 * then claims the goal and runs the modal's callbacks. Initialize must come before any claim, as
 * it supplies the goal and both actions.
 */
namespace Brindlex.Progression;

/// <summary>The goal to complete the day's goals, under their list.</summary>
public sealed class GoalsModalFooterEntry : Box
{
    const float PopDuration = .125f;
    const float PopScale = .925f;

    static readonly Skin incomplete = Kit.Tile(0xC92667, 0x951650, 0x5C0A34).SkinAt(144);

    readonly ZText title;
    readonly ZText description;
    readonly GoalProgressBar progressBar;
    readonly GenericRewardItemPro rewardItem;
    readonly Mark checkMark;
    readonly ZButton claimButton;
    PlayerGoal goal = null!;
    Action afterClaimAction = null!;
    Action<GenericRewardItemPro, Action> animateClaimAction = null!;

    public GoalsModalFooterEntry()
    {
        Children =
        [
            new Picture("gift") { Place = At(14, 4, 128, 128) },
            checkMark = new Mark { Place = At(96, 84, 44, 44) },
            title = new ZText("", 32, font: Face.Display)
            {
                Place = At(156, 14, 280, 38),
                Align = TextAlign.Left,
                Wrap = false,
            },
            description = new ZText("", 18)
            {
                Place = At(156, 52, 284, 26),
                Align = TextAlign.Left,
                Wrap = false,
            },
            progressBar = new GoalProgressBar(Bar.Amber) { Place = At(156, 88, 284, 30) },
            new Box
            {
                Skin = Kit.Well,
                Place = At(446, 13, 122, 110),
                Children =
                [
                    rewardItem = new GenericRewardItemPro(32, RewardAmountSide.Below) { Place = TopCentre(6, 62, 62) },
                ],
            },
            claimButton = new ZButton(
                GoalsModalListEntry.ClaimStyle,
                TranslationStore.GetTranslation("goal.reward.claim")
            )
            {
                Place = At(160, 84, 268, 46),
                Components = [new Shortcut(Key.Enter)],
            },
        ];
        claimButton.SetAction(ClaimReward);
    }

    public void Initialize(
        PlayerGoal goal,
        Action afterClaimAction,
        Action<GenericRewardItemPro, Action> animateClaimAction
    )
    {
        this.goal = goal;
        this.afterClaimAction = afterClaimAction;
        this.animateClaimAction = animateClaimAction;
        title.Text = goal.Title ?? "";
        description.Text = goal.Description ?? "";
        if (goal.ScaledRewardOutput is { } reward)
            rewardItem.Initialize(null, reward);
        // Nothing new since the last look, so no filling. With 2 last seen and a progress of 5,
        // the bar starts at 2 and fills to 5 instead.
        if (goal.ProgressLastSeen >= goal.Progress)
        {
            ShowAsSeen();
            return;
        }
        // Even a completed goal looks incomplete at first, because the bar has to be visible while
        // it fills. ShowAsSeen brings the button afterwards.
        ApplyLook(claimable: false);
        progressBar.Show(goal.ProgressLastSeen, goal.ProgressRequirement);
        progressBar.AnimateProgress(
            goal.Progress,
            GoalsSimpleEntry.SliderAnimationDelay,
            GoalsSimpleEntry.SliderAnimationTime,
            ShowAsSeen
        );
    }

    public void Pop() => TweenHelper.SimplePop(this, 1, PopScale, PopDuration / 2);

    public void ClaimReward()
    {
        Pop();
        if (!PlayerGoalStore.RewardClaimable(goal))
            return;
        // Blocks a second press while the reward's animation runs.
        claimButton.Usable = false;
        goal.ClaimReward();
        // Only an item is animated here, and afterClaimAction then runs when the animation ends.
        // For any other reward it runs at once.
        if (goal.ScaledRewardOutput is { RewardModel: Reward.Model.Item })
            animateClaimAction(rewardItem, afterClaimAction);
        else
            afterClaimAction();
    }

    /// <summary>
    /// Runs directly or as the end of the filling. Recording the progress keeps the same filling
    /// from playing at the next Initialize.
    /// </summary>
    void ShowAsSeen()
    {
        goal.RecordProgressSeenByUser();
        // Needed after a filling too, to set the bar to the goal's current progress.
        progressBar.Show(goal.Progress, goal.ProgressRequirement);
        ApplyLook(PlayerGoalStore.RewardClaimable(goal));
    }

    /// <summary>
    /// The claim button lies over the bar's place, so exactly one of the two is active.
    /// </summary>
    void ApplyLook(bool claimable)
    {
        Skin = claimable ? Kit.ReadyPlate : incomplete;
        title.Color = claimable ? Kit.Ink : Kit.Cream;
        description.Color = claimable ? GoalsSimpleEntry.ReadyInk : Kit.Cream;
        progressBar.Active = !claimable;
        checkMark.Active = claimButton.Active = claimButton.Usable = claimable;
    }
}
