namespace Brindlex.Ui;

/// <summary>The row of tabs inside a modal. Its cells are numbered in the order in which they were added.</summary>
public sealed class NavigationBar : Box
{
    readonly List<NavigationBarCell> cells = [];
    readonly Row row = new(spacing: 0) { Place = Fill(12, 0, 12, 0) };
    int currentActiveCellId = -1;

    public NavigationBar()
    {
        Skin = Kit.TabBar;
        Children = [row];
    }

    /// <summary>The player has tapped a tab other than the current one.</summary>
    public event Action<int>? CellClick;

    public void AddCell(string name, string unselectedIcon, string? selectedIcon = null)
    {
        var id = cells.Count;
        cells.Add(row.Add(new NavigationBarCell(name, unselectedIcon, selectedIcon ?? unselectedIcon)));
        cells[id].SetAction(() => OnCellClick(id));
    }

    public void SelectCell(int id)
    {
        for (var i = 0; i < cells.Count; i++)
            cells[i].Selected = i == id;
        currentActiveCellId = id;
    }

    public void SetNotification(int id, NotificationStatus notification) => cells[id].SetNotification(notification);

    public void SetNotification(int id, string text) => cells[id].SetNotification(text);

    public void HideNotification(int id) => cells[id].HideNotification();

    void OnCellClick(int id)
    {
        var changed = id != currentActiveCellId;
        SelectCell(id);
        if (changed)
            CellClick?.Invoke(id);
    }
}
