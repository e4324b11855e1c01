namespace Brindlex.Engine;

/// <summary>Finds the nodes that are visible and those that can be tapped: for tests, with a window or without.</summary>
public static class Sight
{
    /// <summary>All that is active and not faded out.</summary>
    public static List<Node> Shown() => World.Root.FindAll<Node>().FindAll(IsSeen);

    internal static bool IsSeen(Node? node) =>
        node == null
        || node is { ActiveInScene: true, Alpha: > 0, Scale: { X: not 0, Y: not 0 } } && IsSeen(node.Parent);

    internal static bool IsOnScreen(Vec2 point) =>
        Math.Abs(point.X) <= World.CanvasSize.X / 2 + World.View.Side && Math.Abs(point.Y) <= World.CanvasSize.Y / 2;

    /// <summary>Why a tap on its middle would do nothing; null if it would work.</summary>
    public static string? Obstacle(Node node)
    {
        World.Loop.Settle();
        if (!node.ActiveInScene)
            return "it is not active";
        if (!Input.Enabled)
            return "input is switched off";
        var point = node.CanvasCentre;
        if (!IsOnScreen(point))
            return "it is off the screen";
        if (World.Loop.Order.Catch(point) is not { } caught)
            return "nothing catches the pointer there";
        var target = caught.FindAbove<IPressTarget>();
        if (!caught.IsWithin(node) && (target == null || target != node.FindAbove<IPressTarget>()))
            return $"{caught} is in the way";
        return target == null ? "it does not answer taps"
            : target.Usable ? null
            : "it is not usable";
    }
}
