namespace Brindlex.Engine;

/// <summary>
/// Instances of templates, a template being a function that makes a node. Those that are <see cref="IReusable"/> are kept
/// when given back, until a scene is unloaded; all others are simply made and destroyed.
/// </summary>
public static class Pool
{
    sealed class Member(Stack<Node> spares, Place place, bool active) : Component
    {
        public Stack<Node> Spares => spares;
        public Place Place => place;
        public bool Active => active;
    }

    public static T Spawn<T>(Func<T> template, Node parent)
        where T : Node => parent.Add(Take(template));

    /// <summary>For a node that is filled in before it is put into the scene.</summary>
    public static T Take<T>(Func<T> template)
        where T : Node
    {
        var pools = World.Loop.Scenes.Pools;
        if (pools.TryGetValue(template, out var spares))
        {
            while (spares.TryPop(out var spare))
                if (!spare.DestroyRequested)
                    return (T)spare;
        }
        var made = template();
        if (made is IReusable)
            made.AddComponent(new Member(spares ?? (pools[template] = []), made.Place, made.Active));
        return made;
    }

    public static void Despawn(Node? node)
    {
        if (node is not { DestroyRequested: false })
            return;
        if (node.Get<Member>() is not { } member || !World.Loop.Scenes.Pools.ContainsValue(member.Spares))
        {
            node.Destroy();
            return;
        }
        if (node.Parent == null)
            return;
        node.SetParent(null);
        node.CancelTweens();
        ((IReusable)node).Reset();
        node.Place = member.Place;
        node.Active = member.Active;
        node.Offset = 0;
        node.Scale = 1;
        node.Rotation = 0;
        node.Turn = 0;
        node.Alpha = 1;
        member.Spares.Push(node);
    }
}
