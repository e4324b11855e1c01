namespace Brindlex.Engine;

/// <summary>Where children lie in the room that is left.</summary>
public enum Gravity
{
    Start,
    Middle,
    End,
}

/// <summary>
/// A box that places its active children, in their order, before the frame is drawn. Each keeps the size that its own place
/// gives it (<c>Centre(w, h)</c>, <c>Across(0, h)</c>); only where it lies is decided here.
/// </summary>
public abstract class Layout : Box
{
    readonly List<Node> items = [];
    Edges padding;
    float spacing;
    bool stale,
        listed,
        arranging;

    public Edges Padding
    {
        get => padding;
        set => Change(ref padding, value);
    }
    public float Spacing
    {
        get => spacing;
        set => Change(ref spacing, value);
    }

    /// <summary>Takes the length of its content: a row its width, about its pivot; a column or grid its height, away from its anchor.</summary>
    public bool FitContent { get; init; }

    /// <summary>Places the children now, those of layouts below it first, so that sizes can be read at once.</summary>
    public void LayOutNow() => ArrangeBranch(this);

    internal static void ArrangeAll(List<Layout> layouts)
    {
        // Arranging one layout may change its size, so that the layout around it must be arranged again.
        for (var rounds = 0; layouts.Count > 0 && rounds < 10_000; rounds++)
        {
            var deepest = 0;
            for (var i = 1; i < layouts.Count; i++)
                if (Depth(layouts[i]) > Depth(layouts[deepest]))
                    deepest = i;
            var layout = layouts[deepest];
            layouts.RemoveAt(deepest);
            layout.listed = false;
            if (layout.ActiveInScene)
                layout.ArrangeIfStale();
        }
    }

    private protected abstract void Arrange(List<Node> items);

    private protected void Change<T>(ref T stored, T value)
    {
        if (Set(ref stored, value))
            ChildrenChanged();
    }

    /// <summary>Anchored at the top it grows downwards, at the bottom upwards, in the middle both ways.</summary>
    private protected void FitHeight(float height)
    {
        var place = Place;
        var growth = height - Height;
        if (Math.Abs(growth) < .001f)
            return;
        var down = place.AnchorMax.Y;
        Place = place with
        {
            OffsetMin = place.OffsetMin - (0, growth * down),
            OffsetMax = place.OffsetMax + (0, growth * (1 - down)),
        };
    }

    private protected static float Share(Gravity gravity) => (int)gravity / 2f;

    private protected override void ChildrenChanged()
    {
        if (arranging)
            return;
        stale = true;
        QueueForArranging();
    }

    private protected override void EnteredScene() => QueueForArranging();

    void QueueForArranging()
    {
        if (listed || !stale || !ActiveInScene)
            return;
        listed = true;
        World.Loop.Layouts.Add(this);
    }

    void ArrangeIfStale()
    {
        if (!stale || !Enabled || arranging)
            return;
        stale = false;
        arranging = true;
        for (var i = 0; i < Children.Count; i++)
            if (Children[i] is { Active: true, IgnoreLayout: false } child)
                items.Add(child);
        try
        {
            Arrange(items);
        }
        finally
        {
            items.Clear();
            arranging = false;
        }
    }

    internal static void ArrangeBranch(Node node)
    {
        for (var i = 0; i < node.Children.Count; i++)
            ArrangeBranch(node.Children[i]);
        (node as Layout)?.ArrangeIfStale();
    }

    static int Depth(Node node) => node.Parent == null ? 0 : Depth(node.Parent) + 1;
}
