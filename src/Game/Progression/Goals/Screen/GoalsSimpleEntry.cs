/*
 * Draws one player goal in one of three looks: active with a progress bar, completed and ready, or
 * claimed with its details hidden. Initialize stores the goal and callbacks, then picks the look
 * from the progress last seen, not from the real progress. If the two differ, an active goal's bar
 * animates, and at its end OnFilled records the progress as seen and may switch to the completed
 * look. Subclasses can override the three set-up methods.
 */
namespace Brindlex.Progression;

/// <summary>One goal, 584 by 124. Its bar fills from the progress that the player last saw.</summary>
public class GoalsSimpleEntry : Box
{
    public const float SliderAnimationTime = 2.2f;
    public const float SliderAnimationDelay = .7f;

    /// <summary>The quiet text on a <see cref="Kit.ReadyPlate"/>.</summary>
    public static readonly Color ReadyInk = 0x5A2A12;
    public static readonly Skin SpentPlate = new() { Fill = ((Color)0x5B2E80).Fade(.4f), Radius = 26 };

    readonly GoalTypeDisplay icon;
    readonly ZText title;
    readonly ZText description;
    Action? onAnimateComplete;
    Action? onGoalComplete;

    public GoalsSimpleEntry()
    {
        Place = TopCentre(0, 584, 124);
        Details = Add(
            new Node
            {
                Children =
                [
                    icon = new GoalTypeDisplay { Place = At(12, 16, 92, 92) },
                    title = new ZText("", 27, font: Face.Display)
                    {
                        Place = At(116, 7, 326, 32),
                        Align = TextAlign.Left,
                        Wrap = false,
                    },
                    description = new ZText("", 18)
                    {
                        Place = At(116, 37, 330, 24),
                        Align = TextAlign.Left,
                        Wrap = false,
                    },
                    ProgressBar = new GoalProgressBar { Place = At(116, 75, 448, 30) },
                ],
            }
        );
    }

    /// <summary>
    /// Null until Initialize has run, so subclasses must not read it in their constructors.
    /// </summary>
    public PlayerGoal PlayerGoal { get; private set; } = null!;
    protected User User { get; private set; } = null!;

    /// <summary>All that a claimed goal no longer shows.</summary>
    protected Node Details { get; }
    protected GoalProgressBar ProgressBar { get; }

    public void Initialize(User user, PlayerGoal goal, Action? onAnimateComplete, Action? onGoalComplete)
    {
        User = user;
        PlayerGoal = goal;
        this.onAnimateComplete = onAnimateComplete;
        this.onGoalComplete = onGoalComplete;
        title.Text = goal.Title ?? "";
        description.Text = goal.Description ?? "";
        icon.Initialize(goal);
        RefreshGoalStatus();
    }

    /// <summary>
    /// With a requirement of 10, last seen 4 and real progress 10, the goal still counts as active
    /// here: the bar runs from 4 to 10 and OnFilled then shows it as completed. With last seen 10
    /// it goes straight to completed or claimed.
    /// </summary>
    public void RefreshGoalStatus()
    {
        if (PlayerGoal.ProgressLastSeen < PlayerGoal.ProgressRequirement)
            SetUpActiveGoal();
        else if (PlayerGoal.RewardClaimed)
            SetUpClaimedGoal();
        else
            SetUpCompletedGoal();
    }

    protected virtual void SetUpActiveGoal()
    {
        ApplyLook(Kit.Plate, Kit.Cream, Kit.Lilac);
        ProgressBar.Show(PlayerGoal.ProgressLastSeen, PlayerGoal.ProgressRequirement);
        // With nothing new to show there is no animation, and so onAnimateComplete is not called.
        if (PlayerGoal.Progress != PlayerGoal.ProgressLastSeen)
            ProgressBar.AnimateProgress(PlayerGoal.Progress, SliderAnimationDelay, SliderAnimationTime, OnFilled);
    }

    protected virtual void SetUpCompletedGoal()
    {
        ApplyLook(Kit.ReadyPlate, Kit.Ink, ReadyInk);
        ProgressBar.ShowCompleted();
        // Fires whenever the completed look is set up, so also from Initialize or
        // RefreshGoalStatus for a goal that was completed earlier, not just after the bar fills.
        onGoalComplete?.Invoke();
    }

    protected virtual void SetUpClaimedGoal()
    {
        Skin = SpentPlate;
        Details.Active = false;
    }

    void OnFilled()
    {
        // Waits for the end of the fill, so progress is not recorded as seen before the player has
        // watched it.
        PlayerGoal.RecordProgressSeenByUser();
        if (PlayerGoal.ProgressCompleted)
        {
            Audio.Play("awardXp");
            SetUpCompletedGoal();
        }
        // Comes after onGoalComplete when the goal was completed, and also runs when the bar stops
        // short of the requirement.
        onAnimateComplete?.Invoke();
    }

    void ApplyLook(Skin plate, Color titleColor, Color descriptionColor)
    {
        Skin = plate;
        // Undoes what the claimed look hides, so the same entry can be initialized again with
        // another goal.
        Details.Active = true;
        title.Color = titleColor;
        description.Color = descriptionColor;
    }
}
