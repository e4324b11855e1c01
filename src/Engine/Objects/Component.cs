namespace Brindlex.Engine;

/// <summary>Behaviour that can be added to any node. It lives as <see cref="Behaviour"/> says.</summary>
public abstract class Component : Behaviour
{
    Node? node;

    public Node Node
    {
        get => node ?? throw new InvalidOperationException($"{GetType().Name} has not been added to a node.");
        internal set => node = value;
    }

    internal sealed override Node? Owner => node;

    /// <summary>Takes it off its node and ends its life, at once.</summary>
    public void Remove()
    {
        EndLife();
        node?.Forget(this);
    }

    public override string ToString() => $"{GetType().Name} of {node}";
}
