namespace Brindlex.Engine;

/// <summary>Lets any node answer a tap.</summary>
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

    sealed class Tap : Component, IPressTarget
    {
        public event Action? Tapped;

        public bool IsKeyStop { get; init; }

        public void Click() => Tapped?.Invoke();
    }
}
