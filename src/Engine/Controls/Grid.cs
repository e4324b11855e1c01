namespace Brindlex.Engine;

/// <summary>Children in cells of one size, row after row from the top.</summary>
public class Grid : Layout
{
    Vec2 cell;
    int columns;
    Gravity gravity = Gravity.Middle;

    /// <param name="columns">With none, as many as fit.</param>
    public Grid(float cellWidth, float cellHeight, float spacing = 0, int columns = 0)
    {
        cell = (cellWidth, cellHeight);
        Spacing = spacing;
        this.columns = columns;
    }

    public Vec2 Cell
    {
        get => cell;
        set => Change(ref cell, value);
    }
    public int Columns
    {
        get => columns;
        set => Change(ref columns, value);
    }

    /// <summary>Where the block of cells lies from side to side.</summary>
    public Gravity Gravity
    {
        get => gravity;
        set => Change(ref gravity, value);
    }

    private protected override void Arrange(List<Node> items)
    {
        var room = Width - Padding.Left - Padding.Right + Spacing;
        var step = cell + Spacing;
        var across = columns > 0 ? columns : Math.Max(1, (int)(room / step.X + .001f));
        var rows = (items.Count + across - 1) / across;
        if (FitContent)
            FitHeight(Padding.Top + Padding.Bottom + Math.Max(0, rows * step.Y - Spacing));
        var left = Padding.Left + (room - across * step.X) * Share(gravity);
        for (var i = 0; i < items.Count; i++)
        {
            items[i].Size = cell;
            items[i].PutCorner(left + i % across * step.X, Padding.Top + i / across * step.Y);
        }
    }
}
