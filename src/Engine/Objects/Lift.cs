namespace Brindlex.Engine;

/// <summary>Back to front. What is not lifted lies in Default at order 0.</summary>
public enum SortingLayer
{
    Default,
    Modals,
    Fade,
}

/// <summary>A node's stay in a layer of its own. Of several on one node the newest holds; they may end in any order.</summary>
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
