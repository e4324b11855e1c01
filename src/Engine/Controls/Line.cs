namespace Brindlex.Engine;

/// <summary>What a <see cref="Row"/> and a <see cref="Column"/> share. Children with <see cref="Node.Flex"/> take what room is left.</summary>
public abstract class Line : Layout
{
    readonly bool vertical;
    Gravity gravity,
        crossGravity = Gravity.Middle;

    private protected Line(bool vertical, float spacing)
    {
        this.vertical = vertical;
        Spacing = spacing;
    }

    /// <summary>Along the line: at its left or top unless told otherwise.</summary>
    public Gravity Gravity
    {
        get => gravity;
        set => Change(ref gravity, value);
    }

    /// <summary>Across the line: in the middle unless told otherwise.</summary>
    public Gravity CrossGravity
    {
        get => crossGravity;
        set => Change(ref crossGravity, value);
    }

    private protected override void Arrange(List<Node> items)
    {
        var before = Along((Padding.Left, Padding.Top));
        var after = Along((Padding.Right, Padding.Bottom));
        var taken = before.X + after.X + Spacing * Math.Max(0, items.Count - 1);
        var flex = 0f;
        foreach (var item in items)
        {
            FixSize(item);
            if (item.Flex > 0 && !FitContent)
                flex += item.Flex;
            else
                taken += Along(item.Size).X;
        }
        if (FitContent && vertical)
            FitHeight(taken);
        else if (FitContent)
            Width = taken;

        var room = Along(Size);
        var free = room.X - taken;
        var at = before.X + (flex > 0 ? 0 : free * Share(gravity));
        foreach (var item in items)
        {
            if (flex > 0 && item.Flex > 0)
                item.Size = Along((Math.Max(0, free) * item.Flex / flex, Along(item.Size).Y));
            var size = Along(item.Size);
            var corner = Along((at, before.Y + (room.Y - before.Y - after.Y - size.Y) * Share(crossGravity)));
            item.PutCorner(corner.X, corner.Y);
            at += size.X + Spacing;
        }
    }

    // A child's size is fixed first: if it stretched with the line while the line fits its children, both would grow
    // without end.
    void FixSize(Node item)
    {
        var place = item.Place;
        if (Along(place.AnchorMax - place.AnchorMin).X == 0)
            return;
        Vec2 Keep(float along, Vec2 across) => Along((along, Along(across).Y));
        var anchor = vertical ? 1 : 0;
        item.Place = new(
            Keep(anchor, place.AnchorMin),
            Keep(anchor, place.AnchorMax),
            Keep(0, place.OffsetMin),
            Keep(Along(item.Size).X, place.OffsetMax)
        );
    }

    /// <summary>Converts (x, y) to (along the line, across it), and back.</summary>
    Vec2 Along(Vec2 pair) => vertical ? new(pair.Y, pair.X) : pair;
}
