/*
 * Draws one goal row. Initialize fills it from the view data and leaves the bar at the progress
 * last seen; AnimateProgress then moves the bar to the current progress. A row that needs no
 * animation has only Initialize called.
 */
namespace Brindlex.Events;

/// <summary>One goal of a draw: what to do, how far it is, and the entries that it earns.</summary>
public sealed class SweepstakesGoalView : Box
{
    const float ProgressBarTweenTime = .8f;

    /// <summary>
    /// Picture paths by goal type. A type that is missing here gets a null path from the lookup in
    /// Initialize, not an exception.
    /// </summary>
    static readonly Dictionary<GoalPro.FulfillmentType, string> icons = new()
    {
        [GoalPro.FulfillmentType.FacebookSignin] = "handshake",
        [GoalPro.FulfillmentType.ReachLevel] = "xp",
        [GoalPro.FulfillmentType.SendChallenge] = "glove",
        [GoalPro.FulfillmentType.SignUp] = "letter",
    };

    readonly Picture goalIcon = new() { Place = LeftMiddle(14, 64, 64) };
    readonly ZText goalName = new("", 20)
    {
        Place = At(90, 9, 250, 28),
        Align = TextAlign.Left,
        Wrap = false,
    };
    readonly ZText goalDescription = new("", 15, Kit.Lilac)
    {
        Place = At(90, 36, 250, 24),
        Align = TextAlign.Left,
        Wrap = false,
    };
    readonly SimpleProgressBar progressBar = new(Bar.Rose, 15) { Place = At(90, 66, 240, 24) };
    readonly GenericRewardItemPro rewardView = new(23) { Place = At(350, 16, 60, 60) };
    readonly ZButton goButton = new(Kit.Secondary, TranslationStore.GetTranslation("home.go"))
    {
        Place = RightMiddle(14, 90, 56),
    };

    public SweepstakesGoalView()
    {
        Skin = Kit.Plate;
        Place = Centre(532, 104);
        Children = [goalIcon, goalName, goalDescription, progressBar, rewardView, goButton];
    }

    public void Initialize(PlayerGoalProViewData viewData, Action onGo)
    {
        Name = viewData.Reference;
        goalIcon.Path = icons.GetValueOrDefault(viewData.Type);
        goalName.Text = viewData.Name;
        goalDescription.Text = viewData.Description;
        progressBar.Initialize(viewData.ProgressRequirement);
        // Starts from what the player last saw. With 2 last seen and 5 current, the bar opens at 2
        // and AnimateProgress takes it to 5.
        progressBar.SetProgress(viewData.ProgressLastSeen);
        goButton.SetAction(onGo);
        // A goal without a reward leaves the reward item uninitialized.
        if (viewData.Reward is { } reward)
            rewardView.Initialize("", reward);
    }

    /// <summary>
    /// Needs Initialize first, which gives the bar its requirement and its starting point.
    /// </summary>
    public void AnimateProgress(PlayerGoalProViewData viewData) =>
        progressBar.AnimateProgress(viewData.CurrentProgress, ProgressBarTweenTime);
}
