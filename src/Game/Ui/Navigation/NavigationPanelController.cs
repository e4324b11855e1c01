/*
 * Keeps pages and tabs in step: CreatePanels adds both in template order, so one index serves for
 * either. A tap reaches UpdatePanels through the bar's CellClick, while SelectPanel marks the tab
 * itself and then calls the same method. CreatePanels has to run before a page can be selected.
 */
namespace Brindlex.Ui;

/// <summary>Makes a page and a tab for each template, and shows the page whose tab is selected.</summary>
public class NavigationPanelController<T>(
    NavigationBar navigationBar,
    Node panelContainer,
    TemplateDictionary<T> panelTemplates
) : Component
    where T : NavigationPanel
{
    readonly List<T> panels = [];
    int activePanelIndex = -1;
    bool panelsCreated;

    public int InitialPanelIndex { get; init; }
    public IReadOnlyList<T> Panels => panels;

    public void CreatePanels()
    {
        if (panelsCreated)
            return;
        for (var id = 0; id < panelTemplates.Length; id++)
        {
            var panel = panelTemplates[id]();
            // Pages start hidden, as UpdatePanels hides only the page that was shown last.
            panel.Active = false;
            panels.Add(panelContainer.Add(panel));
            navigationBar.AddCell(panel.PanelName, panel.UnselectedIcon, panel.SelectedIcon);
        }
        UpdateNotifications();
        panelsCreated = true;
    }

    public void UpdateNotifications()
    {
        for (var id = 0; id < panels.Count; id++)
            navigationBar.SetNotification(id, panels[id].Notification);
    }

    public void SelectPanel(int index)
    {
        navigationBar.SelectCell(index);
        UpdatePanels(index);
    }

    protected override void Activated() => navigationBar.CellClick += UpdatePanels;

    protected override void Deactivated() => navigationBar.CellClick -= UpdatePanels;

    void UpdatePanels(int selectedIndex)
    {
        // The index is -1 until the first selection, when there is no page to hide. Selecting the
        // current page again runs its OnShowing once more.
        if (activePanelIndex >= 0)
            panels[activePanelIndex].Active = false;
        panels[selectedIndex].Active = true;
        panels[selectedIndex].OnShowing();
        activePanelIndex = selectedIndex;
    }
}
