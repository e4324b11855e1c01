namespace Brindlex.MatchViews;

/// <summary>One rung of the jackpot's ladder: the score it takes and what it pays.</summary>
public sealed class JackpotBucketTier : Node
{
    const float SelectedAlphaDuration = .1f,
        PopInDuration = .5f,
        PopInScale = 1.5f;

    static readonly Skin selected = new()
    {
        Fill = Kit.AmberFill,
        Radius = Corners.Pill,
        Highlight = Kit.Shine(.7f, 2),
    };

    readonly ZText scoreRequirementText;
    readonly Node rewardContainer,
        selection,
        line;
    readonly Amount rewardAmount;

    public JackpotBucketTier() =>
        Children = [
            line = new Box(Kit.Lilac.Fade(.4f), 2) { Place = LeftMiddle(110, 40, 4) },
            scoreRequirementText = new ZText("", 26, Kit.Lilac)
            {
                Place = LeftMiddle(164, 170, 40),
                Align = TextAlign.Left,
            },
            rewardContainer = new Node
            {
                Place = RightMiddle(0, 200, 56),
                Children =
                [
                    selection = new Box
                    {
                        Skin = selected,
                        Alpha = 0,
                        Scale = .6f,
                    },
                    rewardAmount = new Amount("coin", ""),
                ],
            },
        ];

    /// <summary>Its height on the ladder, from 0 to 1.</summary>
    public float Level { get; init; }
    public int ScoreRequirement { get; private set; }
    public bool IsLastTier { get; private set; }

    public void Initialize(int scoreRequirement, long reward, bool isLastTier)
    {
        ScoreRequirement = scoreRequirement;
        IsLastTier = isLastTier;
        scoreRequirementText.Text = TextFormatter.PointsFormattedWithCommas(scoreRequirement, TextType.H7);
        rewardAmount.Text = TextFormatter.Cash(reward);
        rewardContainer.Active = line.Active = !isLastTier;
    }

    public void Select() =>
        TweenHelper
            .ScaleAndFadeImage(selection, 1, 1, SelectedAlphaDuration)
            .AddOnComplete(() => rewardAmount.Color = Kit.Ink);

    public void PopIn() => TweenHelper.PopIn(rewardContainer, PopInScale, PopInDuration);
}
