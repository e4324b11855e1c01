namespace Brindlex.MatchViews;

/// <summary>Brings in the node that announces a round and, in the final round, moves it out of the way.</summary>
public sealed class RoundHeaderAnimator : Component
{
    const float PopInSeconds = .36f,
        MoveToClueBoardTime = .45f;

    /// <summary>A banner comes down from above; anything else grows where it is.</summary>
    public bool Drops { get; init; }

    /// <summary>Where it pops in, from where it ends.</summary>
    public Vec2 OffsetVector { get; init; } = (0, -330);
    public Vec2 ReducedScale { get; init; } = .325f;

    public void PopInRoundHeader(Action? onComplete) =>
        (Drops ? Node.SlideFrom((0, Node.Height + 8), PopInSeconds) : Node.Appear(PopInSeconds * 2)).Then(onComplete);

    public void PrepareForMove()
    {
        Node.CancelTweens();
        Node.ToFront();
    }

    public void MoveToClueBoard(Action? onComplete)
    {
        Node.ShiftTo(Node.Offset - OffsetVector, MoveToClueBoardTime, Ease.InOutExpo);
        Node.ScaleTo(ReducedScale, MoveToClueBoardTime, Ease.InOutExpo).Then(onComplete);
    }
}
