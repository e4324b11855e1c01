/*
 * Shows the stake together with the collectible and the event points, then flies them as one node
 * to the clue screen. Initialize fills the parts and brings them in; GoToWagerAmount follows, and
 * the duration it returns lets the caller time the clue's entrance.
 */
namespace Brindlex.MatchViews;

/// <summary>The stake, with what else can be won, on its way from the wager to the clue.</summary>
public sealed class WagerAmountAnimator : Node
{
    public const float TimeToHitTarget = .35f;

    readonly Node targetLocation;
    readonly QuestionWager questionWager;
    readonly QuestionCollectible questionCollectible;
    readonly QuestionEventPoints questionEventPoints;

    public WagerAmountAnimator(Node targetLocation)
    {
        this.targetLocation = targetLocation;
        Place = Centre(560, 104);
        Children =
        [
            questionWager = new QuestionWager(pill: false),
            new Row(spacing: 10)
            {
                Place = AcrossBottom(-80, 64),
                Gravity = Gravity.Middle,
                Children =
                [
                    questionCollectible = new QuestionCollectible(),
                    questionEventPoints = new QuestionEventPoints(),
                ],
            },
        ];
    }

    public void Initialize(GameWager wager, IGameTheme theme)
    {
        questionCollectible.Initialize(theme.CollectibleForQuestion());
        questionEventPoints.Initialize(theme);
        questionWager.Set(wager, theme);
        // Undoes the last flight, which left the node at its target.
        Position = (0, 100);
        this.FadeIn(.15f);
        this.Slam();
    }

    public float GoToWagerAmount()
    {
        this.FlyTo(targetLocation, TimeToHitTarget, Ease.OutExpo);
        this.ScaleTo(0, TimeToHitTarget, Ease.OutCubic);
        // The three tweens each last .35 seconds, so the duration of the last stands for the whole
        // flight.
        return this.FadeTo(0, TimeToHitTarget, Ease.InQuad).Duration;
    }
}
