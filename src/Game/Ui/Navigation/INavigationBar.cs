namespace Brindlex.Ui;

/// <summary>Tabs that are numbered in the order in which they were added.</summary>
public interface INavigationBar
{
    /// <summary>The player has tapped a tab other than the current one.</summary>
    event Action<int>? CellClick;

    void AddCell(string name, string unselectedIcon, string? selectedIcon = null);
    void SelectCell(int id);
    void SetNotification(int id, NotificationStatus notification);
}
