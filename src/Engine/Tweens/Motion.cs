namespace Brindlex.Engine;

/// <summary>The tweens of a node: <c>card.FadeTo(0, .3f, Ease.OutQuad).After(1).Then(card.Destroy)</c>.</summary>
public static class Motion
{
    public static Tween Animate(
        this Node node,
        float from,
        float to,
        float seconds,
        Action<float> step,
        Ease ease = Ease.Linear
    ) => new(node, seconds, t => step(float.Lerp(from, to, t)), ease);

    public static Tween AnimateVector(
        this Node node,
        Vec2 from,
        Vec2 to,
        float seconds,
        Action<Vec2> step,
        Ease ease = Ease.Linear
    ) => new(node, seconds, t => step(Vec2.Mix(from, to, t)), ease);

    public static Tween AnimateColor(
        this Node node,
        Color from,
        Color to,
        float seconds,
        Action<Color> step,
        Ease ease = Ease.Linear
    ) => new(node, seconds, t => step(t == 1 ? to : Color.Mix(from, to, t)), ease);

    public static Tween FadeTo(this Node node, float alpha, float seconds, Ease ease = Ease.Linear) =>
        To(node, () => node.Alpha, alpha, seconds, value => node.Alpha = value.X, ease);

    public static Tween ScaleTo(this Node node, Vec2 scale, float seconds, Ease ease = Ease.Linear) =>
        To(node, () => node.Scale, scale, seconds, value => node.Scale = value, ease);

    public static Tween RotateTo(this Node node, float degrees, float seconds, Ease ease = Ease.Linear) =>
        To(node, () => node.Rotation, degrees, seconds, value => node.Rotation = value.X, ease);

    public static Tween TurnTo(this Node node, Vec2 degrees, float seconds, Ease ease = Ease.Linear) =>
        To(node, () => node.Turn, degrees, seconds, value => node.Turn = value, ease);

    /// <summary>Moves its <see cref="Node.Offset"/>: to zero is home.</summary>
    public static Tween ShiftTo(this Node node, Vec2 offset, float seconds, Ease ease = Ease.Linear) =>
        To(node, () => node.Offset, offset, seconds, value => node.Offset = value, ease);

    /// <summary>Moves its anchored <see cref="Node.Position"/>.</summary>
    public static Tween MoveTo(this Node node, Vec2 position, float seconds, Ease ease = Ease.Linear) =>
        To(node, () => node.Position, position, seconds, value => node.Position = value, ease);

    public static Tween MoveLocalTo(this Node node, Vec2 position, float seconds, Ease ease = Ease.Linear) =>
        To(node, () => node.LocalPosition, position, seconds, value => node.LocalPosition = value, ease);

    public static Tween MoveWorldTo(this Node node, Vec2 position, float seconds, Ease ease = Ease.Linear) =>
        To(node, () => node.WorldPosition, position, seconds, value => node.WorldPosition = value, ease);

    /// <summary>Onto the middle of another node, wherever in the tree that is.</summary>
    public static Tween FlyTo(this Node node, Node other, float seconds, Ease ease = Ease.InOutCubic) =>
        node.MoveLocalTo(node.LocalPositionOf(other), seconds, ease);

    /// <summary>Through local points. The first and the last only steer: repeat the ends to start and stop on them.</summary>
    public static Tween MoveAlongSpline(this Node node, Vec2[] points, float seconds, Ease ease = Ease.Linear)
    {
        var spline = new Spline(points);
        return new(node, seconds, t => node.LocalPosition = spline.At(t), ease);
    }

    /// <summary>Along a cubic Bezier curve of world points.</summary>
    public static Tween MoveAlongBezier(
        this Node node,
        Vec2 start,
        Vec2 nearStart,
        Vec2 nearEnd,
        Vec2 end,
        float seconds,
        Ease ease = Ease.Linear
    ) =>
        new(
            node,
            seconds,
            t =>
            {
                var u = 1 - t;
                node.WorldPosition =
                    start * (u * u * u) + nearStart * (3 * u * u * t) + nearEnd * (3 * u * t * t) + end * (t * t * t);
            },
            ease
        );

    public static Tween TintTo(this Box box, Color tint, float seconds, Ease ease = Ease.Linear)
    {
        var from = tint;
        return new(box, seconds, t => box.Tint = t == 1 ? tint : Color.Mix(from, tint, t), ease)
        {
            Prepare = () => from = box.Tint,
        };
    }

    /// <summary>Activates it, unseen, and fades it in.</summary>
    public static Tween FadeIn(this Node node, float seconds = .2f)
    {
        node.Alpha = 0;
        node.Active = true;
        return node.FadeTo(1, seconds);
    }

    /// <summary>Fades it out and deactivates it.</summary>
    public static Tween FadeOut(this Node node, float seconds = .2f) =>
        node.FadeTo(0, seconds).Then(() => node.Active = false);

    /// <summary>Activates it and lets it grow from nothing, a little too far and back.</summary>
    public static Tween Appear(this Node node, float seconds = .3f)
    {
        node.Scale = 0;
        node.Active = true;
        return node.ScaleTo(1, seconds, Ease.OutBack);
    }

    /// <summary>Activates it so far from its place and brings it home.</summary>
    public static Tween SlideFrom(this Node node, Vec2 offset, float seconds = .3f, Ease ease = Ease.OutCubic)
    {
        node.Offset = offset;
        node.Active = true;
        return node.ShiftTo(0, seconds, ease);
    }

    /// <summary>From scale 1 to another and back, in so many seconds in all.</summary>
    public static Tween Pulse(this Node node, float scale = 1.15f, float seconds = .25f) =>
        node.Animate(1, scale, seconds / 2, value => node.Scale = value, Ease.InOutQuad).PingPong(1);

    /// <summary>Cancels all tweens of the node, without their completions.</summary>
    public static void CancelTweens(this Node node) => World.Loop.Tweens.CancelAll(node);

    static Tween To(Node node, Func<Vec2> read, Vec2 to, float seconds, Action<Vec2> write, Ease ease)
    {
        var from = to;
        return new(node, seconds, t => write(Vec2.Mix(from, to, t)), ease) { Prepare = () => from = read() };
    }
}
