namespace Brindlex.Ui;

/// <summary>Tabs as the parts of one switch, with names and no pictures. All are added before the first is used.</summary>
public sealed class SegmentBar : Node, INavigationBar
{
    readonly List<string> names = [];
    int current;

    public event Action<int>? CellClick;

    ToggleBar Bar => field ??= MakeBar();

    public void AddCell(string name, string unselectedIcon, string? selectedIcon = null) => names.Add(name);

    public void SelectCell(int id) => Bar.Choice = current = id;

    public void SetNotification(int id, NotificationStatus notification) =>
        Bar.Badge(id).Show(notification.HasNotification ? Math.Max(1, notification.Number) : 0);

    ToggleBar MakeBar()
    {
        var bar = Add(new ToggleBar([.. names]) { Place = Fill() });
        bar.Chosen += Chosen;
        return bar;
    }

    void Chosen(int id)
    {
        if (id == current)
            return;
        current = id;
        CellClick?.Invoke(id);
    }
}
