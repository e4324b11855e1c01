/*
 * Adds a reward, a shuffle button and a go or claim button to the simple goal entry. Initialize
 * stores the actions and hands over to the base class; the three SetUp overrides then give the row
 * its look for an active, completed or claimed goal. The same row can be initialized again with a
 * new goal, so ShowButtons restores everything that the claimed look changed.
 */
namespace Brindlex.Progression;

/// <summary>A goal in the goals modal, with its reward and its buttons.</summary>
public sealed class GoalsModalListEntry : GoalsSimpleEntry
{
    /// <summary>
    /// The footer's claim button uses this too. ShowButtons compares against it to tell a claim
    /// from a go.
    /// </summary>
    public static readonly ButtonStyle ClaimStyle = Kit.Primary with { Ring = Kit.Cream };

    const float FullHeight = 124;
    const float ClaimedHeight = 58;
    const float FlipSeconds = .2f;

    readonly ZText cooldownDescription;
    readonly ZButton claimButton;
    readonly ZButton shuffleButton;
    readonly Amount shuffleCost;
    /// <summary>
    /// Enabled only while the button claims, so that Enter does not set off a "go".
    /// </summary>
    readonly Shortcut claimKey = new(Key.Enter);
    bool allowedToShuffle;
    Action? goAction;
    Action? claimAction;

    public GoalsModalListEntry()
    {
        Details.Children =
        [
            RewardItem = new GenericRewardItemPro(31, RewardAmountSide.Beside) { Place = At(446, 13, 40, 40) },
            shuffleButton = new ZButton(Kit.Secondary)
            {
                Name = "Shuffle",
                Place = At(334, 65, 104, 50),
                Content =
                [
                    new Glyph(Glyph.Shuffle, Kit.Cream) { Place = LeftMiddle(10, 24, 24) },
                    shuffleCost = new Amount("gem", "") { Place = LeftMiddle(38, 28, 28), Align = TextAlign.Left },
                ],
            },
            claimButton = new ZButton(Kit.Secondary) { Place = At(446, 65, 126, 50), Components = [claimKey] },
        ];
        cooldownDescription = Add(
            new ZText(TranslationStore.GetTranslation("goal.cooldown"), 18, Kit.Lilac) { Active = false }
        );
    }

    public GenericRewardItemPro RewardItem { get; }

    /// <summary>
    /// Needs the modal's permission, a known goal and at least one candidate to replace it. A
    /// missing group gives null, and null &gt; 0 is false.
    /// </summary>
    public bool CanBeShuffled =>
        allowedToShuffle
        && PlayerGoal.Goal is { } goal
        && PlayerGoalStore.GroupWithInterval(goal.Interval)?.AllValidCandidatesForShuffling(User).Count > 0;

    public void Initialize(
        User user,
        PlayerGoal goal,
        bool allowedToShuffle,
        Action shuffleAction,
        Action goAction,
        Action claimAction
    )
    {
        this.allowedToShuffle = allowedToShuffle;
        this.goAction = goAction;
        this.claimAction = claimAction;
        shuffleButton.SetAction(shuffleAction);
        if (goal.ScaledRewardOutput is { } reward)
            RewardItem.Initialize(null, reward);
        // Comes last, because the SetUp overrides read the permission and the actions stored
        // above. RefreshGoalStatus is passed where other users of the entry give what should
        // follow the filling.
        Initialize(user, goal, RefreshGoalStatus, null);
    }

    /// <summary>Turns the row over. Whatever <paramref name="onShuffleComplete"/> shows is on its other side.</summary>
    public void BeginShuffleAnimation(Action onShuffleComplete)
    {
        Audio.Play("categoryShuffle");
        // The row closes to zero height, calls onShuffleComplete while nothing of it can be seen,
        // and opens again after a pause of .05 seconds. Under Highlight that call ends the
        // dimming, and the new goal is put in then.
        this.ScaleTo((1, 0), FlipSeconds, Ease.InQuad)
            .After(.3f)
            .Then(onShuffleComplete)
            .Then(() => this.ScaleTo(1, FlipSeconds, Ease.OutBack).After(.05f));
    }

    protected override void SetUpActiveGoal()
    {
        base.SetUpActiveGoal();
        var open = !PlayerGoal.ProgressCompleted;
        ShowButtons(shuffle: open && CanBeShuffled, Kit.Secondary, "go", goAction);
        // Must follow ShowButtons, which turns the button on. A goal whose progress is complete
        // but which still has its active look gets neither button.
        claimButton.Active = open;
        // The cost depends on the slot and is looked up only when the button shows it.
        if (shuffleButton.Active)
            shuffleCost.Text = TextFormatter.Cash(User.GetShuffleCostFor(PlayerGoal.SlotIndex));
        RewardItem.ColorAmount(Kit.Cream);
    }

    protected override void SetUpCompletedGoal()
    {
        base.SetUpCompletedGoal();
        ShowButtons(shuffle: false, ClaimStyle, "claim", claimAction);
        RewardItem.ColorAmount(Kit.Ink);
    }

    protected override void SetUpClaimedGoal()
    {
        base.SetUpClaimedGoal();
        // Less than half of FullHeight, so the rows below move up.
        Height = ClaimedHeight;
        cooldownDescription.Active = true;
    }

    void ShowButtons(bool shuffle, ButtonStyle style, string textKey, Action? action)
    {
        // Undoes the claimed look, for a row that gets a new goal after its old one was claimed.
        Height = FullHeight;
        cooldownDescription.Active = false;
        shuffleButton.Active = shuffle;
        // With the shuffle button the bar ends at 116 + 218 = 334, where that button begins.
        // Without it the bar runs on to 430, just short of the reward at 446.
        ProgressBar.Place = At(116, 75, shuffle ? 218 : 314, 30);
        claimButton.Active = true;
        claimButton.Style = style;
        claimKey.Enabled = style == ClaimStyle;
        claimButton.Text = TranslationStore.GetTranslation(textKey);
        claimButton.SetAction(action);
    }
}
