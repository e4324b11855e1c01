namespace Brindlex.Engine;

public sealed partial class KeyCursor
{
    // A step to the next control of a list passes over no more than this share of the list's window.
    const float LongestStep = .7f;

    internal void Tab(bool back)
    {
        Locate();
        var stops = KeyStops.All();
        if (back)
            stops.Reverse();
        var index = stops.IndexOf(At!);
        var next =
            index >= 0 ? stops[(index + 1) % stops.Count]
            : At is ScrollArea area ? stops.Find(stop => stop.IsWithin(area) && area.Shows(stop)) ?? First(stops)
            : First(stops);
        if (next != null)
            Choose(next);
    }

    /// <param name="way">One step along an axis, y up.</param>
    internal void Arrow(Vec2 way)
    {
        Locate();
        var stops = KeyStops.All();
        if (At is null or { Bleed: true })
        {
            if (First(stops) is { } first)
                Choose(first);
            return;
        }
        if (At is ScrollArea list && FirstInSight(list, way, stops) is { } inSight)
        {
            Choose(inSight);
            return;
        }
        if (At is IArrowTarget target && target.Arrow(way) || StepInList(At, way, stops))
            return;
        stops.RemoveAll(stop =>
            At is ScrollArea && stop.IsWithin(At)
            || KeyStops.AreaOf(stop) is { } area && !At.IsWithin(area) && !area.Shows(stop)
        );
        if (KeyStops.Towards(At, way, stops) is { } next)
            Choose(next);
    }

    /// <summary>Page up and down, home and end: for the list that it stands in, or else the largest.</summary>
    internal void Scroll(Key key)
    {
        Locate();
        var area = At?.FindAbove<ScrollArea>() is { CanScroll: true, Range: > 0 } own ? own : KeyStops.MainArea();
        if (area == null)
            return;
        var toTheEnd = key is Key.Home or Key.End;
        if (toTheEnd && At?.IsWithin(area) == true)
        {
            var held = KeyStops.All().FindAll(stop => stop != area && stop.IsWithin(area));
            if (held.Count > 0)
                Choose(key == Key.Home ? held[0] : held[^1]);
        }
        var distance = toTheEnd ? area.Range : area.WindowLength * .85f;
        area.ScrollBy(key is Key.Home or Key.PageUp ? -distance : distance);
    }

    // A list or carousel does nothing itself when it is pressed.
    void StepInto(Node holder)
    {
        var inside = KeyStops
            .All()
            .Find(stop => stop != holder && stop.IsWithin(holder) && (holder as ScrollArea)?.Shows(stop) != false);
        if (inside == null)
            return;
        Choose(inside);
        needsPause = true;
    }

    // A control with a key of its own, such as an answer, is what its screen is about. A "tap anywhere" has only its own controls.
    Node? First(List<Node> stops)
    {
        if (At is { Bleed: true, Parent: { } screen })
            stops = stops.FindAll(stop => stop.IsWithin(screen));
        return stops.Find(stop => stop.Get<Shortcut>() is { Enabled: true }) ?? stops.FirstOrDefault();
    }

    static Node? FirstInSight(ScrollArea area, Vec2 way, List<Node> stops) =>
        stops
            .Where(stop => stop != area && stop.IsWithin(area) && area.Shows(stop))
            .MinBy(stop => stop.CanvasCentre.X * way.X + stop.CanvasCentre.Y * way.Y);

    // The cursor leaves a list only at its end, and scrolls through what lies between two controls.
    bool StepInList(Node from, Vec2 way, List<Node> stops)
    {
        if (KeyStops.AreaOf(from) is not { } area)
            return false;
        var next = KeyStops.Towards(from, way, stops.Where(stop => stop.IsWithin(area)));
        var isNear = next != null && area.DistanceToShow(next) <= area.WindowLength * LongestStep;
        if (!isNear && ((IArrowTarget)area).Arrow(way))
            return true;
        if (next != null)
            Choose(next);
        return next != null;
    }
}
