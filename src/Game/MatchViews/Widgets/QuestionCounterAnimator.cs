/*
 * Moves a Counter through the opening of a round, and must sit on a Counter node or the cast
 * fails. ActivateAnimatorForNewRound places it hidden and enlarged, PopIn reveals its lamps, and
 * MoveToClueBoard brings it to its own place and size.
 */
namespace Brindlex.MatchViews;

/// <summary>Opens a round with its counter large on the empty board, and sends it up into the banner.</summary>
public sealed class QuestionCounterAnimator : Component
{
    const float EnlargedScale = 2,
        PopSeconds = .22f,
        SecondsBetweenPops = .06f,
        HoldSeconds = .25f;
    const float MoveToClueBoardDuration = .3f,
        FadeDuration = .13f,
        ScaleInMaxScale = 1.2f;

    static readonly Vec2 newRoundOffsetVector = (0, -390);

    public Counter Counter => (Counter)Node;

    public void ActivateAnimatorForNewRound()
    {
        Node.Alpha = 0;
        Node.Scale = EnlargedScale;
        Node.Offset = newRoundOffsetVector;
    }

    public void PopIn(Action? onComplete)
    {
        var tokens = Counter.Tokens;
        for (var i = 0; i < tokens.Count; i++)
            tokens[i].Appear(PopSeconds).After(i * SecondsBetweenPops);
        Node.FadeTo(1, FadeDuration);
        // Five lamps give 5 x .06 + .25 = .55 seconds. The last lamp starts at .24 and takes .22,
        // so it is done by then.
        Schedule(tokens.Count * SecondsBetweenPops + HoldSeconds, () => onComplete?.Invoke());
    }

    public void MoveToClueBoard(Action? onComplete)
    {
        Node.ShiftTo(0, MoveToClueBoardDuration, Ease.InOutExpo);
        // Shift and scale last equally long, so one callback covers both.
        Node.ScaleTo(1, MoveToClueBoardDuration, Ease.InOutExpo).Then(onComplete);
    }

    public void FadeOut() => Node.FadeTo(0, FadeDuration);

    public void FadeAndScaleIn()
    {
        Node.Scale = ScaleInMaxScale;
        Node.FadeTo(1, FadeDuration);
        Node.ScaleTo(1, FadeDuration, Ease.OutCubic);
    }
}
