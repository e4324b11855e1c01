namespace Brindlex.Engine;

/// <summary>Tab walks over all that the pointer could click, in reading order, and Enter clicks where it stands.</summary>
sealed class TabOrder
{
    const float RowHeight = 24;

    public Pressable? Chosen { get; set; }

    public void Move(bool back)
    {
        var stops = Sight
            .Shown()
            .OfType<Pressable>()
            .Where(IsStop)
            .OrderBy(stop => -MathF.Round(stop.CanvasCentre.Y / RowHeight))
            .ThenBy(stop => stop.CanvasCentre.X)
            .ToList();
        if (back)
            stops.Reverse();
        Chosen = stops.Count == 0 ? null : stops[(stops.IndexOf(Chosen!) + 1) % stops.Count];
    }

    public void DropIfOutOfReach()
    {
        if (Chosen != null && !IsStop(Chosen))
            Chosen = null;
    }

    // What fills the screen is a "tap anywhere", which has a key of its own.
    static bool IsStop(Pressable control) =>
        control is { Usable: true, ActiveInScene: true, Bleed: false } && Sight.Obstacle(control) == null;
}
