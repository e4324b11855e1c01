namespace Brindlex.Ui;

/// <summary>Shows and hides a view by lists of typed items, with one callback when all their tweens have finished.</summary>
public sealed class TweenAnimator : Component
{
    readonly TweenCollection transition = new();
    readonly Dictionary<Node, (Vec2 Position, float Rotation)> originals = [];
    bool started;

    public TweenAnimationItem[] Enter { get; init; } = [];
    public TweenAnimationItem[] Exit { get; init; } = [];
    public TweenAnimationItem[] Named { get; init; } = [];

    /// <summary>Enters whenever its node becomes active, and exits when it no longer is.</summary>
    public bool AutoStart { get; init; }

    /// <summary>The objects stay as the exit leaves them, rather than being put back.</summary>
    public bool SingleAnimation { get; init; }

    /// <summary>Whose edges the moves start and end beyond; the window's unless told.</summary>
    public Node? RootCanvasRectOverride { get; init; }
    public bool IsAnimating { get; private set; }

    /// <summary>Cuts a running enter or exit off; the callback of that one never comes.</summary>
    public void PlayEnterAnimation(Action? onComplete = null) => PlayList(Spread(Enter), onComplete);

    /// <inheritdoc cref="PlayEnterAnimation"/>
    public void PlayExitAnimation(Action? onComplete = null)
    {
        var items = Spread(Exit);
        PlayList(
            items,
            () =>
            {
                if (!SingleAnimation)
                    items.ForEach(Reset);
                onComplete?.Invoke();
            }
        );
    }

    /// <summary>Plays the named items, on another object or towards another target where those are given.</summary>
    public void PlayAnimationByName(
        string animationName,
        Node? sourceObject = null,
        Node? moveTargetObject = null,
        Action? onComplete = null
    )
    {
        var items = new List<TweenAnimationItem>();
        var toRescale = new List<Node>();
        foreach (var named in Named)
        {
            if (named.AnimationName != animationName)
                continue;
            var item = named with
            {
                TransitionObject = sourceObject ?? named.TransitionObject,
                MoveTargetObject = moveTargetObject ?? named.MoveTargetObject,
            };
            items.AddRange(item.Spread());
            if (sourceObject == null && item is { EachChild: false, TransitionObject: { } own })
                toRescale.Add(own);
        }
        Play(
            items,
            new(),
            () =>
            {
                foreach (var node in toRescale)
                    if (node.Exists())
                        node.Scale = 1;
                onComplete?.Invoke();
            }
        );
    }

    protected override void Started()
    {
        started = true;
        if (AutoStart)
            PlayEnterAnimation();
    }

    protected override void Activated()
    {
        if (AutoStart && started)
            PlayEnterAnimation();
    }

    protected override void Deactivated()
    {
        if (AutoStart && started)
            PlayExitAnimation();
    }

    static List<TweenAnimationItem> Spread(TweenAnimationItem[] list)
    {
        var items = new List<TweenAnimationItem>();
        foreach (var item in list)
            items.AddRange(item.Spread());
        return items;
    }

    void PlayList(List<TweenAnimationItem> items, Action? onComplete)
    {
        transition.Cancel();
        IsAnimating = false;
        foreach (var item in items)
            if (
                item is
                {
                    AnimationType: AnimationTypes.Rotate
                        or AnimationTypes.MoveToObject
                        or AnimationTypes.MoveToObjectWithCurve,
                    TransitionObject: { } node
                }
            )
                originals.TryAdd(node, (node.Position, node.Rotation));
        Play(items, transition, onComplete);
    }

    void Play(List<TweenAnimationItem> items, TweenCollection tweens, Action? onComplete)
    {
        // All before any starts, so that several items may share an object.
        foreach (var item in items)
            item.TransitionObject!.CancelTweens();
        var canvas = RootCanvasRectOverride?.Size ?? World.CanvasSize + (World.View.Side * 2, 0);
        foreach (var item in items)
        foreach (var tween in item.Play(canvas))
            tweens.Add(tween);
        if (tweens.Count == 0)
        {
            onComplete?.Invoke();
            return;
        }
        IsAnimating = true;
        tweens.SetOnComplete(() => IsAnimating = false).AddOnComplete(onComplete);
    }

    void Reset(TweenAnimationItem item)
    {
        if (item.TransitionObject is not { } node || !node.Exists())
            return;
        if (originals.Remove(node, out var original))
            (node.Position, node.Rotation) = original;
        node.Offset = 0;
        node.Scale = 1;
        node.Alpha = 1;
    }
}
