namespace Brindlex.Ui;

/// <summary>Rows that scroll, or in their place the word that they are loading, that there are none or that they failed.</summary>
public class ScrollList : Node
{
    readonly ListStatus status = new();
    Node? stuckRow;
    Node? stuckCopy;

    public ScrollList(float spacing = 4)
    {
        Rows = new Column(spacing) { FitContent = true, Padding = new(0, 4, 0, 12) };
        Children = [Area = new ScrollArea(Rows) { Thumb = Kit.ScrollThumb }, status];
    }

    public Column Rows { get; }
    public ScrollArea Area { get; }

    /// <summary>Replaces the rows and goes back to the first. Rows of a <see cref="Pool"/> go back to it.</summary>
    public void Show(IEnumerable<Node> rows)
    {
        Clear();
        status.Hide();
        Rows.Children = [.. rows];
        Area.Scrolled = 0;
    }

    public void ShowLoading(string? line = null)
    {
        Clear();
        status.ShowLoading(line);
    }

    /// <inheritdoc cref="ListStatus.ShowEmpty"/>
    public void ShowEmpty(string line, string? path = null)
    {
        Clear();
        status.ShowEmpty(line, path);
    }

    /// <summary>As <see cref="ShowEmpty(string, string?)"/>, over one row that stands at the lower edge.</summary>
    public void ShowEmpty(string line, Node lastRow)
    {
        ShowEmpty(line);
        Rows.Children = [lastRow];
        Rows.LayOutNow();
        var (width, height) = (lastRow.Width, lastRow.Height);
        stuckCopy = Add(lastRow);
        lastRow.Place = BottomCentre(0, width, height);
        status.Place = Fill(bottom: height);
    }

    /// <inheritdoc cref="ListStatus.ShowFailed"/>
    public void ShowFailed(string line, Action? tryAgain = null)
    {
        Clear();
        status.ShowFailed(line, tryAgain);
    }

    /// <summary>While one of the rows is out of sight, its copy waits at the edge that it has left by.</summary>
    public void Stick(Node row, Node copy)
    {
        stuckCopy?.Destroy();
        Rows.LayOutNow();
        stuckRow = row;
        stuckCopy = Add(copy);
        foreach (var button in copy.FindAll<Pressable>())
            button.IsKeyStop = false;
        copy.Place = Centre(row.Width, row.Height);
        PlaceCopy();
    }

    protected override void LateUpdate() => PlaceCopy();

    void PlaceCopy()
    {
        if (stuckRow == null || stuckCopy == null)
            return;
        var above = FromCanvas(stuckRow.CanvasCentre).Y - FromCanvas(CanvasCentre).Y;
        var edge = Math.Max(0, Height - stuckRow.Height) / 2;
        stuckCopy.Active = Math.Abs(above) > edge + .5f;
        stuckCopy.Offset = (0, Math.Clamp(above, -edge, edge));
    }

    void Clear()
    {
        stuckCopy?.Destroy();
        stuckRow = stuckCopy = null;
        status.Place = Fill();
        // From the last one, so that each place gets its former row again.
        for (var i = Rows.Children.Count - 1; i >= 0; i--)
            Pool.Despawn(Rows.Children[i]);
    }
}
