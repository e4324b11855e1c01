namespace Brindlex.Engine;

/// <summary>The controls that the <see cref="KeyCursor"/> can stand on, and how they lie to each other.</summary>
public static class KeyStops
{
    const float RowHeight = 24;

    /// <summary>In reading order. What a list holds stands together, also the part that is scrolled out of sight.</summary>
    public static List<Node> All()
    {
        World.Loop.Settle();
        var stops = Sight.Shown().FindAll(IsStop);
        // A list is a stop itself only when it holds none.
        var holders = stops.Select(AreaOf).ToHashSet();
        return
        [
            .. stops
                .Where(stop => stop is not ScrollArea area || !holders.Contains(area))
                .OrderBy(stop => ReadingPlace(OutermostArea(stop) ?? stop))
                .ThenBy(stop => ReadingPlace(stop, within: OutermostArea(stop)?.Content)),
        ];
    }

    // What fills the screen is a "tap anywhere", which has a key of its own.
    internal static bool IsStop(Node node) =>
        !node.Bleed
        && (node.Get<IPressTarget>() is { Usable: true, IsKeyStop: true } || node is IArrowTarget { TakesArrows: true })
        && InReach(node);

    /// <summary>Whether the pointer could get at it, if need be after scrolling.</summary>
    internal static bool InReach(Node node)
    {
        if (!Input.Enabled || !node.Exists() || node.LetsTouchesThrough)
            return false;
        // Something may stand in the middle of a "tap anywhere", which need not be visible either.
        if (node.Bleed)
            return Catches(node, node.CanvasCentre) || Catches(node, (-Viewport.Width / 2 + 2, 0));
        if (!Sight.IsSeen(node))
            return false;
        var caught = World.Loop.Order.Catch(node.CanvasCentre);
        if (caught?.IsWithin(node) == true && Sight.IsOnScreen(node.CanvasCentre))
            return true;
        return AreaOf(node) is { CanScroll: true, Range: > 0 } area
            && area.CouldShow(node)
            && caught?.IsWithin(area) != true
            && InReach(area);
    }

    internal static ScrollArea? AreaOf(Node node) => node.Parent?.FindAbove<ScrollArea>();

    /// <summary>The largest list in reach that has somewhere to scroll to.</summary>
    internal static ScrollArea? MainArea() =>
        World
            .Root.FindAll<ScrollArea>()
            .Where(area => area is { CanScroll: true, Range: > 0 } && InReach(area))
            .MaxBy(area => area.Width * area.Height);

    /// <summary>The nearest of the stops that lie that way; one in line is preferred to a nearer one aside.</summary>
    internal static Node? Towards(Node from, Vec2 way, IEnumerable<Node> stops)
    {
        var upright = way.X == 0;
        var (fromAlong, fromAside) = Split(HalfSize(from));
        Node? best = null;
        var least = float.MaxValue;
        foreach (var stop in stops)
        {
            var (along, aside) = Split(stop.CanvasCentre - from.CanvasCentre);
            var (halfAlong, halfAside) = Split(HalfSize(stop));
            along *= way.X + way.Y;
            var gap = Math.Max(0, along - fromAlong - halfAlong);
            var gapAside = Math.Max(0, Math.Abs(aside) - fromAside - halfAside);
            // Sideways the cursor keeps to its row.
            if (along <= Math.Min(fromAlong, halfAlong) || !upright && gapAside > 0)
                continue;
            var distance = gap + gapAside / 2 + (along + Math.Abs(aside)) / 20;
            // Last comes what lies around it, such as a carousel behind the whole screen.
            if (along <= halfAlong && Math.Abs(aside) <= halfAside)
                distance += Viewport.Width;
            if (distance >= least)
                continue;
            least = distance;
            best = stop;
        }
        return best;

        (float Along, float Aside) Split(Vec2 vector) => upright ? (vector.Y, vector.X) : (vector.X, vector.Y);
    }

    internal static Vec2 HalfSize(Node node)
    {
        var size = node.ToCanvas(node.Size) - node.ToCanvas(Vec2.Zero);
        return (Math.Abs(size.X) / 2, Math.Abs(size.Y) / 2);
    }

    /// <param name="within">Measures from this node, so that scrolling does not change the order.</param>
    internal static (float Row, float X) ReadingPlace(Node node, Node? within = null)
    {
        var centre = node.CanvasCentre - (within?.CanvasCentre ?? Vec2.Zero);
        return (-MathF.Round(MathF.Round(centre.Y, 1) / RowHeight), MathF.Round(centre.X));
    }

    static ScrollArea? OutermostArea(Node node) => AreaOf(node) is { } area ? OutermostArea(area) ?? area : null;

    static bool Catches(Node node, Vec2 point) => World.Loop.Order.Catch(point)?.IsWithin(node) == true;
}
