namespace Brindlex.Ui;

/// <summary>A page behind one tab of a <see cref="NavigationBar"/>.</summary>
public abstract class NavigationPanel : Node
{
    /// <summary>The tab's label as it is shown.</summary>
    public abstract string PanelName { get; }
    public abstract string UnselectedIcon { get; }
    public virtual string SelectedIcon => UnselectedIcon;
    public abstract NotificationStatus Notification { get; }

    public virtual void OnShowing() { }
}
