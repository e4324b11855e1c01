namespace Brindlex.Engine;

/// <summary>Back to front. What is not lifted lies in Default at order 0.</summary>
public enum SortingLayer
{
    Default,
    Modals,
    Fade,
}

/// <summary>
/// Keeps a node in another sorting layer until it is ended. Of several lifts on one node the newest applies; they may
/// end in any order.
/// </summary>
public sealed class Lift
{
    internal Lift(Node node, SortingLayer layer, int order, bool touchable)
    {
        Node = node;
        Layer = layer;
        Order = order;
        Touchable = touchable;
    }

    public Node Node { get; }
    public SortingLayer Layer { get; }
    public int Order { get; }
    public bool Touchable { get; set; }

    public void End() => World.Loop.Order.Remove(this);
}
