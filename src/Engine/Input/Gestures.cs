namespace Brindlex.Engine;

/// <summary>Lets any node answer the pointer.</summary>
public static class Gestures
{
    /// <param name="isKeyStop">False where a button does the same.</param>
    public static T OnTap<T>(this T node, Action tapped, bool isKeyStop = true)
        where T : Node
    {
        node.Touchable = true;
        if (node is Pressable pressable)
            pressable.Clicked += tapped;
        else
            (node.Get<Tap>() ?? node.AddComponent(new Tap { IsKeyStop = isKeyStop })).Tapped += tapped;
        return node;
    }

    public static T OnDrag<T>(
        this T node,
        Action<Drag>? begin = null,
        Action<Drag>? move = null,
        Action<Drag>? end = null
    )
        where T : Node
    {
        node.Touchable = true;
        node.AddComponent(new Dragging(begin, move, end));
        return node;
    }

    sealed class Tap : Component, IPressTarget
    {
        public event Action? Tapped;

        public bool IsKeyStop { get; init; }

        public void Click() => Tapped?.Invoke();
    }

    sealed class Dragging(Action<Drag>? begin, Action<Drag>? move, Action<Drag>? end) : Component, IDragTarget
    {
        public void BeginDrag(Drag drag) => begin?.Invoke(drag);

        public void Dragged(Drag drag) => move?.Invoke(drag);

        public void EndDrag(Drag drag) => end?.Invoke(drag);
    }
}
