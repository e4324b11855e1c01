/*
 * Splits a template's layers in two: the still ones at the back are drawn together as the view's
 * own skin, and everything from the first live layer on gets a child node. Setting Template
 * rebuilds those nodes, and Resized then places both groups with the same zoom and offset, so they
 * stay aligned at any size.
 */
namespace Brindlex.App;

/// <summary>Shows an <see cref="ArtTemplate"/> at the size of its place. With none it shows nothing.</summary>
public sealed class ArtView : Box
{
    readonly List<(ArtLayer Layer, Node Node)> live = [];

    public float Radius { get; init; }

    public ArtTemplate? Template
    {
        get;
        set
        {
            field = value;
            live.ForEach(each => each.Node.Destroy());
            live.Clear();
            // A still layer that follows a live one also becomes a node, or it would be drawn
            // behind it. Of still, still, text, still, the first two go into the skin and the last
            // two become nodes. Resized must split by the same test, or layers would be lost or
            // drawn twice.
            foreach (var layer in value?.Layers.SkipWhile(layer => layer.IsStill) ?? [])
                live.Add((layer, Add(Make(layer))));
            Resized();
        }
    }

    /// <summary>The node of the layer with that name.</summary>
    public Node? Layer(string name) => live.Find(each => each.Layer.Name == name).Node;

    protected override void Activated() => Resized();

    // The still layers at the back are kept as one picture.
    protected override void Resized()
    {
        var still = Template?.Layers.TakeWhile(layer => layer.IsStill).Select(Placed).ToArray() ?? [];
        Skin = still.Length == 0 ? null : new() { Radius = Radius, Layers = new(still) };
        foreach (var (layer, node) in live)
        {
            var placed = Placed(layer);
            node.Place = At(placed.X, placed.Y, placed.Width, placed.Height);
            if (node is ZText text)
                text.TextSize = layer.TextSize * Zoom();
        }
    }

    /// <summary>
    /// A 200 by 100 template in a 400 by 300 view has the ratios 2 and 3: Cover takes 3 and
    /// overflows sideways, any other fit takes 2 and leaves room. Without a positive size, places
    /// count in the view's own units.
    /// </summary>
    float Zoom() =>
        Template is not { Size: [> 0 and var width, > 0 and var height] } ? 1
        : Template.Fit == Fit.Cover ? Math.Max(Width / width, Height / height)
        : Math.Min(Width / width, Height / height);

    Layer Placed(ArtLayer layer)
    {
        if (layer.Place is not [var x, var y, var width, var height])
            return new(layer.Skin, 0, 0, Width, Height, layer.Alpha);
        var zoom = Zoom();
        // The art is centred across, while Keep shares out the spare or overflowing height. Art
        // 600 high in a view of 300 leaves -300: Keep 0 puts its top at 0, .5 at -150 and 1 at
        // -300, which shows the bottom.
        var (left, top) = Template!.Size is [var across, var down]
            ? ((Width - across * zoom) / 2, (Height - down * zoom) * Template.Keep)
            : (0, 0);
        return new(layer.Skin, left + x * zoom, top + y * zoom, width * zoom, height * zoom, layer.Alpha);
    }

    static Node Make(ArtLayer layer)
    {
        Node node =
            layer.Text == null
                ? new Box { Skin = layer.Skin }
                : new ZText(
                    TranslationStore.GetTranslation(layer.Text),
                    layer.TextSize,
                    layer.ColorAt(0),
                    layer.TextStyle == ArtTextStyle.Body ? Face.Body : Face.Display
                )
                {
                    Shadow = layer.TextStyle == ArtTextStyle.Title ? Kit.TextDrop : default,
                };
        node.Alpha = layer.Alpha;
        if (layer.Motion != ArtMotion.None)
            node.AddComponent(new Mover(layer.Motion));
        return node;
    }

    /// <summary>
    /// Starts its endless tween on each activation and cancels it on deactivation, so that tweens
    /// do not pile up when the view is hidden and shown again.
    /// </summary>
    sealed class Mover(ArtMotion motion) : Component
    {
        protected override void Activated() =>
            (
                motion switch
                {
                    ArtMotion.Bob => Node.Animate(-5, 5, 1.4f, y => Node.Offset = (0, y), Ease.InOutSine).PingPong(),
                    ArtMotion.Sway => Node.Animate(-6, 6, 1.6f, angle => Node.Rotation = angle, Ease.InOutSine)
                        .PingPong(),
                    ArtMotion.Pulse => Node.Animate(1, 1.07f, .9f, scale => Node.Scale = scale, Ease.InOutSine)
                        .PingPong(),
                    _ => Node.Animate(0, -360, 20, angle => Node.Rotation = angle).Loop(),
                }
            ).Idle();

        protected override void Deactivated() => Node.CancelTweens();
    }
}
