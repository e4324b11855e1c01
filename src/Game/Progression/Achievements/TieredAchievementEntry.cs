/*
 * Draws one achievement chain as a card and offers the action that fits its state: go, claim, or
 * none once it is claimed. Initialize wraps the achievement in a helper, which is then asked for
 * the state, texts and progress whenever the card is drawn. Claiming and redrawing are separate
 * steps: the claim button runs the owner's callback, Claim asks the helper for the reward, and
 * Refresh shows the result. ShowCurrentTier does the drawing for both the first display and the
 * refresh.
 */
using static Brindlex.Data.TieredAchievementHelper;

namespace Brindlex.Progression;

/// <summary>A chain of three achievements, 576 by 134, at the tier that the player is on.</summary>
public sealed class TieredAchievementEntry : Box
{
    readonly GoalTypeDisplay icon;
    readonly AnimatableStars stars;
    readonly ZText title;
    readonly ZText description;
    readonly GoalProgressBar progressBar;
    readonly TitleHolder titleReward;
    readonly ZButton button;
    readonly Mark checkMark;
    /// <summary>
    /// Null until Initialize, like the three callbacks below, so Claim and the refresh methods must
    /// not be called earlier.
    /// </summary>
    TieredAchievementHelper helper = null!;
    Action<TieredAchievementHelper.ActionType> goAction = null!;
    Action updateNotificationBubbleAction = null!;
    Action claimAction = null!;

    public TieredAchievementEntry()
    {
        Place = At(12, 0, 576, 134);
        Children =
        [
            icon = new GoalTypeDisplay { Place = At(18, 8, 92, 92) },
            new Box(Kit.Plum8, 18)
            {
                Place = At(10, 90, 108, 36),
                Children = [stars = new AnimatableStars { Place = Centre(94, 30) }],
            },
            title = new ZText("", 27, font: Face.Display)
            {
                Place = At(126, 14, 290, 32),
                Align = TextAlign.Left,
                Wrap = false,
            },
            description = new ZText("", 18)
            {
                Place = At(126, 46, 312, 24),
                Align = TextAlign.Left,
                Wrap = false,
            },
            progressBar = new GoalProgressBar { Place = At(126, 84, 302, 30) },
            RewardItem = new GenericRewardItemPro(31, RewardAmountSide.Beside),
            titleReward = new TitleHolder { Place = At(420, 9, 150, 38) },
            button = new ZButton(Kit.Secondary) { Place = At(438, 70, 126, 52) },
            checkMark = new Mark { Place = At(469, 35, 64, 64) },
        ];
    }

    public GenericRewardItemPro RewardItem { get; }

    public void Initialize(
        TieredAchievement tieredAchievement,
        Action<TieredAchievementHelper.ActionType> goAction,
        Action updateNotificationBubbleAction,
        Action claimAction
    )
    {
        helper = new TieredAchievementHelper(tieredAchievement);
        this.goAction = goAction;
        this.updateNotificationBubbleAction = updateNotificationBubbleAction;
        this.claimAction = claimAction;
        stars.Initialize(helper.NumOfCompletedTiers, sparkle: false);
        ShowCurrentTier();
        // Drawn once here; Refresh does not touch the icon.
        TieredAchievementIcon.Show(icon, helper.GetActionType());
    }

    /// <summary>
    /// Returns whatever the helper gives, which may be null, and leaves the card as it was until a
    /// refresh.
    /// </summary>
    public Reward? Claim() => helper.Claim();

    /// <summary>After a claim.</summary>
    public void Refresh()
    {
        // Starts one star short and animates what Initialize returns, if anything: with 2 tiers
        // completed it sets up 1 and then plays the gain. Calling this without a fresh claim would
        // replay that gain.
        stars.Initialize(helper.NumOfCompletedTiers - 1, sparkle: false)?.Animate();
        ShowCurrentTier();
        // Checked after the claim, so the card moves only when no further tier is left in another
        // state.
        if (helper.GetState() == StateType.Claimed)
            ToFront();
    }

    /// <summary>
    /// For callers that also need the notification bubble brought up to date; Refresh alone does
    /// not do that.
    /// </summary>
    public void RefreshAchievement()
    {
        Refresh();
        updateNotificationBubbleAction();
    }

    /// <summary>
    /// Reads the tier and state once, so that plate, texts, bar and button agree. Claimable gives
    /// the bright plate with dark text and the claim button, and claimed gives the spent plate with
    /// the check mark.
    /// </summary>
    void ShowCurrentTier()
    {
        var tier = helper.GetCurrentPlayerAchievement();
        var state = helper.GetState();
        var claimable = state == StateType.Claimable;
        var claimed = state == StateType.Claimed;

        Skin =
            claimable ? Kit.ReadyPlate
            : claimed ? GoalsSimpleEntry.SpentPlate
            : Kit.Plate;
        title.Text = helper.GetTitle();
        title.Color = claimable ? Kit.Ink : Kit.Cream;
        description.Text = helper.GetDescription(Vesker.User);
        description.Color = claimable ? GoalsSimpleEntry.ReadyInk : Kit.Lilac;
        // Numbers appear only while the tier is active: a progress of 3 with 10 required is passed
        // on as 3 and 10. Other states show a completed bar.
        if (state == StateType.Active)
            progressBar.Show(tier.Progress, tier.Achievement!.ProgressRequired);
        else
            progressBar.ShowCompleted();

        // Null hides the reward on a claimed card, and the tier's Achievement is then not read for
        // it.
        ShowReward(claimed ? null : tier.Achievement!.AchievementRewardOutput);
        RewardItem.ColorAmount(title.Color);
        button.Active = !claimed;
        checkMark.Active = claimed;
        button.Style = claimable ? GoalsModalListEntry.ClaimStyle : Kit.Secondary;
        button.Text = TranslationStore.GetTranslation(claimable ? "claim" : "go");
        // The action type is looked up at the press, not when the card is drawn.
        button.SetAction(claimable ? claimAction : () => goAction(helper.GetActionType()));
    }

    // A title is too wide for the square of the other rewards.
    void ShowReward(Reward? reward)
    {
        // Both displays are switched before the early return, so null leaves neither of them
        // showing.
        RewardItem.Active = reward != null;
        titleReward.Active = reward != null && ItemStore.Get(reward.RewardReference) is { IsTitle: true };
        if (reward == null)
            return;
        RewardItem.Place = reward.IsDecoration ? At(473, 8, 56, 56) : At(452, 17, 40, 40);
        RewardItem.Initialize(null, reward);
        // For a title the square item stays active and initialised but transparent, and the title
        // holder shows the reward. Alpha returns to 1 for other rewards because the card is reused
        // from tier to tier.
        RewardItem.Alpha = titleReward.Active ? 0 : 1;
        if (titleReward.Active)
            titleReward.Initialize(reward.RewardReference);
    }
}
