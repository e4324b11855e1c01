/*
 * Builds shared motions out of a node's own tweens, run side by side, staggered with After or
 * chained with Then. Several return a TweenCollection, which the caller can extend, cancel or wait
 * for. Some read the node's position, height or alpha at the call, so the node must be in its
 * starting state by then. The flips share Turn, and the moves that scale share Return for putting
 * the node back.
 */
namespace Brindlex.Ui;

/// <summary>The motions that many views share. A single fade, move or scale is the node's own: <see cref="Motion"/>.</summary>
public static partial class TweenHelper
{
    /// <summary>
    /// A whole flip takes two calls, one of each: flat to edge on, then edge on to flat.
    /// </summary>
    public enum FlipOverType
    {
        ToHalfFlipped,
        FromHalfFlipped,
    }

    public enum CardFaceType
    {
        Back,
        Front,
    }

    public const float CardFlipTime = .75f;

    /// <summary>
    /// The target comes before the start: 0, 1 fades out and 1, 0 fades in.
    /// </summary>
    public static Tween Alpha(Node node, float toAlpha, float fromAlpha, float time) =>
        node.Animate(fromAlpha, toAlpha, time, alpha => node.Alpha = alpha);

    /// <summary>Closes a row of a column; the rows below move up.</summary>
    public static Tween SqueezeLayoutElement(Node row, float squeezeTime, Action? onComplete = null) =>
        row.Animate(row.Height, 0, squeezeTime, height => row.Height = height, Ease.InOutQuad).Then(onComplete);

    /// <summary>
    /// Returns the fade alone, so a callback chained by the caller waits for that and not for the
    /// scaling. With a time of 1 the fade runs from 0.5 to 1.5.
    /// </summary>
    public static Tween ScaleUpAndFadeImage(Node node, float time)
    {
        node.ScaleTo(1.2f, time).PingPong(1);
        return Alpha(node, 0, 1, time).Eased(Ease.InExpo).After(time / 2);
    }

    public static TweenCollection ScaleAndFadeImage(Node node, float alpha, Vec2 scale, float time) =>
        new(Alpha(node, alpha, node.Alpha, time), node.ScaleTo(scale, time));

    /// <param name="onComplete">Without one, <paramref name="start"/> jumps back to where it was, at scale 1.</param>
    public static TweenCollection MoveToPositionWhileScaling(
        Node finish,
        Node start,
        float time,
        Vec2 scale,
        Action? onComplete = null
    ) => MoveToPositionWhileScaling(start.LocalPositionOf(finish), start, time, scale, onComplete);

    /// <summary>
    /// The destination is in the node's local coordinates. Completion hangs on the move, which
    /// lasts as long as the scaling.
    /// </summary>
    public static TweenCollection MoveToPositionWhileScaling(
        Vec2 destination,
        Node start,
        float time,
        Vec2 scale,
        Action? onComplete = null
    ) =>
        new(
            start.ScaleTo(scale, time),
            start.MoveLocalTo(destination, time, Ease.InOutCubic).Then(onComplete ?? Return(start))
        );

    public static TweenCollection CurvyMoveToPositionWhileScaling(
        Node finish,
        Node start,
        float time,
        Vec2 scale,
        Action? onComplete = null
    )
    {
        var from = start.LocalPosition;
        var to = start.LocalPositionOf(finish);
        // Chooses how the path bows. From x 0 to x 100 the middle point is at x 10, so most of the
        // sideways way comes late. When the ends are within 10 of each other that would look
        // straight, so the point moves 50 to one side, the side depending on whether the target's
        // y is lower.
        var x = Math.Abs(to.X - from.X) > 10 ? .1f * to.X + .9f * from.X : from.X + (to.Y >= from.Y ? 50 : -50);
        Vec2[] path = [from, from, (x, (from.Y + to.Y) / 2), to, to];
        return new(
            start.ScaleTo(scale, time),
            start.MoveAlongSpline(path, time, Ease.InOutCubic).Then(onComplete ?? Return(start))
        );
    }

    public static Tween FloatTextUp(Node text, float floatDistance, float animationTime) =>
        text.MoveLocalTo(text.LocalPosition + (0, floatDistance), animationTime, Ease.OutCubic);

    public static TweenCollection PopIn(Node node, float maxScale, float animationTime)
    {
        // Of 0.3 seconds, 0.2 go to reaching maxScale and 0.1 to settling at 1. The delay keeps
        // the two tweens from setting the scale at the same time.
        var third = animationTime / 3;
        return new(node.ScaleTo(maxScale, 2 * third), node.ScaleTo(1, third).After(2 * third));
    }

    public static TweenCollection PopOut(Node node, float maxScale, float animationTime)
    {
        // The reverse split of PopIn: one third to grow, two thirds to shrink to nothing.
        var third = animationTime / 3;
        return new(node.ScaleTo(maxScale, third), node.ScaleTo(0, 2 * third).After(third));
    }

    public static TweenCollection PopAndFadeInImage(Node node, float maxScale, float animationTime)
    {
        var all = PopIn(node, maxScale, animationTime);
        // Fully opaque at half the time, before the scale peaks at two thirds.
        all.Add(Alpha(node, 1, 0, animationTime / 2));
        return all;
    }

    /// <param name="durationSeconds">Each way.</param>
    public static Tween SimplePop(Node node, Vec2 originalScale, Vec2 popScale, float durationSeconds) =>
        node.AnimateVector(originalScale, popScale, durationSeconds, scale => node.Scale = scale, Ease.InOutQuad)
            .PingPong(1);

    /// <summary>Grows, counts, shrinks again.</summary>
    public static void PopAndIncreaseCount(
        Node text,
        Func<Tween> tweenCount,
        float maxScale,
        float scaleTime,
        Action? onComplete = null
    ) =>
        text.ScaleTo(maxScale, scaleTime)
            .Then(() => tweenCount().Then(() => text.ScaleTo(1, scaleTime).Then(onComplete)));

    public static void SetUnFlipped(Node node)
    {
        // A flip to the half leaves the node edge on, at 90 or -90; this lays it flat again.
        node.Turn = 0;
        node.Rotation = 0;
    }

    /// <summary>Half of a card's flip: quickest where it is seen edge on.</summary>
    public static Tween FlipOver(FlipOverType flipType, Node node, float time, Action? onComplete = null) =>
        flipType == FlipOverType.ToHalfFlipped
            ? Turn(node, 0, -90, time, Ease.InCirc).Then(onComplete)
            : Turn(node, 90, 0, time, Ease.OutCirc).Then(onComplete);

    public static Tween Flip(FlipOverType flipType, CardFaceType face, Node node, float time, Action? onComplete = null)
    {
        // The face sets the sign. Front to the half goes from 0 to -90 and Back from the half goes
        // from 90 to 0, so the two together keep turning one way.
        var edgeOn = face == CardFaceType.Front ? -90 : 90;
        var (from, to) = flipType == FlipOverType.ToHalfFlipped ? (0, edgeOn) : (edgeOn, 0);
        return Turn(node, from, to, time, Ease.InOutSine).Then(onComplete);
    }

    /// <summary>Flies to a world position in two thirds of the time, then pops and fades.</summary>
    public static TweenCollection TweenToPositionAndPopOut(
        Node node,
        Vec2 destination,
        Ease movementEase,
        float time,
        Action? justBeforeReachPosition = null,
        Action? onReachPosition = null
    )
    {
        // Four sixths are flight and two are the pop and fade. With a time of 1.2 the node arrives
        // at 0.8, and justBeforeReachPosition runs at 0.6.
        var sixth = time / 6;
        var all = new TweenCollection();
        node.Alpha = 1;
        node.Scale = 1;
        // Scheduled on the node and not added to the collection, so it does not count towards its
        // completion.
        if (justBeforeReachPosition != null)
            node.Schedule(3 * sixth, justBeforeReachPosition);
        all.Add(
            node.MoveWorldTo(destination, 4 * sixth, movementEase)
                .Then(onReachPosition)
                .Then(() =>
                {
                    // Added only on arrival, so the collection grows from one tween to three while
                    // it plays. This callback is chained before the collection is returned, ahead
                    // of any hook a caller adds.
                    all.Add(node.ScaleTo(1.2f, sixth).PingPong(1));
                    all.Add(Alpha(node, 0, 1, 2 * sixth));
                })
        );
        return all;
    }

    static Tween Turn(Node node, float from, float to, float time, Ease ease)
    {
        // Sets the starting angle at once, without waiting for the tween's first step.
        node.Turn = (0, from);
        return node.TurnTo((0, to), time, ease);
    }

    static Action Return(Node node)
    {
        // The position is read when Return is called, not when the action runs; by then the node
        // has moved.
        var before = node.LocalPosition;
        return () =>
        {
            node.LocalPosition = before;
            node.Scale = 1;
        };
    }
}
