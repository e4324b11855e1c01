/*
 * Describes one animation of one node, or of each of its children, and turns it into tweens.
 * TweenAnimator first calls Spread, which drops missing objects and resolves children into plain
 * items, and then Play on each result. Play puts the node in its starting state at once, even when
 * there is a delay, and returns the tweens for the caller to collect. Most pass through Timed for
 * ease and delay; Outside computes the off-screen shifts and Fly the flights to another node.
 */
namespace Brindlex.Ui;

/// <summary>One line of a <see cref="TweenAnimator"/>'s lists: <c>new(title, AnimationTypes.MoveFromTop, .3f, Ease.OutCubic)</c>.</summary>
/// <param name="TransitionObject">May be left out of a named item that is always played on a given object.</param>
public sealed record TweenAnimationItem(
    Node? TransitionObject,
    AnimationTypes AnimationType,
    float AnimationLength = 1,
    Ease EaseType = Ease.Linear,
    float DelayTime = 0
)
{
    /// <summary>
    /// PlayAnimationByName plays all items that carry the name, so several may share one.
    /// </summary>
    public string? AnimationName { get; init; }

    /// <summary>Stands for each of the object's children, as they are when it is played, rather than for the object.</summary>
    public bool EachChild { get; init; }

    /// <summary>The n-th child, from 0, waits n times the delay.</summary>
    public bool IterativeDelay { get; init; } = true;

    /// <summary>In place of the ease.</summary>
    public Func<float, float>? AnimationCurve { get; init; }
    /// <summary>
    /// Required by the two MoveToObject types, for which Play throws without it.
    /// PlayAnimationByName can supply it instead.
    /// </summary>
    public Node? MoveTargetObject { get; init; }

    /// <summary>Where <see cref="AnimationTypes.Rotate"/> ends.</summary>
    public float Rotation { get; init; }

    /// <summary>Where <see cref="AnimationTypes.ScaleIn"/> starts.</summary>
    public Vec2 ScaleVector { get; init; }

    /// <summary>Plain items, one for each object that this one stands for.</summary>
    internal List<TweenAnimationItem> Spread()
    {
        // An absent object gives no items rather than an error, which lets Play take its object as
        // present.
        if (!TransitionObject.Exists())
            return [];
        if (!EachChild)
            return [this];
        // The count is read before the child is added, so a delay of .1 gives three children 0, .1
        // and .2. Without IterativeDelay each waits .1.
        var items = new List<TweenAnimationItem>();
        foreach (var child in TransitionObject.Children)
            items.Add(
                this with
                {
                    TransitionObject = child,
                    EachChild = false,
                    DelayTime = DelayTime * (IterativeDelay ? items.Count : 1),
                }
            );
        return items;
    }

    /// <param name="canvas">The size beyond whose edges an object is out of sight.</param>
    internal Tween[] Play(Vec2 canvas)
    {
        var node = TransitionObject!;
        var length = AnimationLength;
        switch (AnimationType)
        {
            case AnimationTypes.ScaleUp:
                node.Scale = 0;
                return [Timed(node.ScaleTo(1, length))];
            case AnimationTypes.ScaleDown:
                return [Timed(node.ScaleTo(0, length))];
            case AnimationTypes.AlphaUp or AnimationTypes.AlphaDown:
                // The end is the opposite of the start just set, so AlphaDown starts from full
                // opacity even if the node was half faded.
                node.Alpha = AnimationType == AnimationTypes.AlphaUp ? 0 : 1;
                return [Timed(node.FadeTo(1 - node.Alpha, length))];
            case >= AnimationTypes.MoveFromTop and <= AnimationTypes.MoveFromRight:
                // The node jumps beyond the edge first and then shifts to 0, its own place.
                node.Offset = Outside(node, canvas);
                return [Timed(node.ShiftTo(0, length))];
            case >= AnimationTypes.MoveToTop and <= AnimationTypes.MoveToRight:
                return [Timed(node.ShiftTo(Outside(node, canvas), length))];
            case AnimationTypes.MoveToObject or AnimationTypes.MoveToObjectWithCurve:
                return Fly(
                    node,
                    MoveTargetObject ?? throw new InvalidOperationException($"The flight of {node} has no target.")
                );
            case AnimationTypes.Rotate:
                return [Timed(node.RotateTo(Rotation, length))];
            case AnimationTypes.TypeWriter when node is Label label:
                // The full text is kept before the label is emptied. Ten characters at length .1
                // take .1 * 10 * .5 = .5, and the clamp keeps an ease that overshoots within the
                // text.
                var text = label.Text;
                label.Text = "";
                return
                [
                    Timed(
                        label.Animate(
                            0,
                            text.Length,
                            length * text.Length * .5f,
                            typed => label.Text = text[..Math.Clamp((int)typed, 0, text.Length)]
                        )
                    ),
                ];
            case AnimationTypes.Popup:
                node.Scale = 1;
                // With length .4 and no delay, the node grows until .2 and the second tween then
                // brings it back.
                return
                [
                    Timed(node.ScaleTo(1.25f, length / 2)),
                    Timed(node.ScaleTo(1, length / 2)).After(DelayTime + length / 2),
                ];
            case AnimationTypes.ScaleIn:
                node.Alpha = 0;
                node.Scale = ScaleVector;
                // The fade takes a quarter of the length with an ease of its own, so at length 1
                // the node is opaque by .25 while it is still scaling.
                return [node.FadeTo(1, length / 4, Ease.OutExpo).After(DelayTime), Timed(node.ScaleTo(1, length))];
            default:
                // Reached by None, and by TypeWriter on a node that is not a Label.
                return [];
        }
    }

    Tween Timed(Tween tween) =>
        (AnimationCurve == null ? tween.Eased(EaseType) : tween.Eased(AnimationCurve)).After(DelayTime);

    // As a shift from its place, which stays right when the window changes size.
    Vec2 Outside(Node node, Vec2 canvas)
    {
        // Taking off the current offset gives the same home for a node that is already shifted. On
        // a 1000 by 600 canvas, a 100 by 50 node at home (0, 100) has far.Y = 300 + 50 = 350, so
        // the top is a shift of 250 and the bottom one of -450.
        var home = node.LocalPosition - node.Offset;
        var far = canvas / 2 + node.Size;
        return AnimationType switch
        {
            AnimationTypes.MoveFromTop or AnimationTypes.MoveToTop => (0, far.Y - home.Y),
            AnimationTypes.MoveFromBottom or AnimationTypes.MoveToBottom => (0, -far.Y - home.Y),
            AnimationTypes.MoveFromLeft or AnimationTypes.MoveToLeft => (-far.X - home.X, 0),
            _ => (far.X - home.X, 0),
        };
    }

    Tween[] Fly(Node node, Node target)
    {
        var length = AnimationLength;
        node.Alpha = 1;
        // At length 1 the dimming starts at .8 and lasts .2, so the node stays opaque for most of
        // the flight.
        var dim = node.FadeTo(.5f, length / 5, Ease.OutExpo).After(DelayTime + length * 4 / 5);
        // A node 80 high flying to one 40 high ends at scale .5; the check avoids dividing by a
        // height of zero.
        var shrink = Timed(node.ScaleTo(node.Height > 0 ? target.Height / node.Height : 1, length));
        var from = node.WorldPosition;
        // Both ends are read once, so the flight does not follow a target that moves later.
        var to = target.WorldPosition;
        if (AnimationType == AnimationTypes.MoveToObject)
            return [dim, shrink, Timed(node.MoveWorldTo(to, length))];

        var along = to - from;
        // A quarter turn of along with the same length, so the bend grows with the distance. For
        // along (100, 0), the first control point lies up to 80 to either side, the second at most
        // 20.
        var across = new Vec2(along.Y, -along.X);
        var nearStart = from + along * Between(-.3f, .3f) + across * Between(-.8f, .8f);
        var nearEnd = to + along * Between(-.25f, 0) + across * Between(-.2f, .2f);
        return [dim, shrink, Timed(node.MoveAlongBezier(from, nearStart, nearEnd, to, length))];
    }

    static float Between(float least, float most) => float.Lerp(least, most, LookChance.Rand.NextSingle());
}
