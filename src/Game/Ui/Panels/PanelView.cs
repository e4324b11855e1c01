namespace Brindlex.Ui;

/// <summary>Shows one of its children, all of them panels, at a time. The new one enters on top of the old.</summary>
public sealed class PanelView(INavBar? navBar = null) : Node
{
    readonly List<Panel> panels = [];
    int currPanelIndex = -1;

    /// <summary>The panel that the lobby opens first.</summary>
    public LobbyPanelName InitialPanelName { get; set; } = LobbyPanelName.Home;

    /// <summary>Null until the first selection.</summary>
    public Panel? CurrentPanel => currPanelIndex < 0 ? null : panels[currPanelIndex];

    public void Initialize()
    {
        foreach (var child in Children)
            panels.Add((Panel)child);
        for (var i = 0; i < panels.Count; i++)
        {
            var index = i;
            var panel = panels[i];
            navBar?.AddCell(
                index,
                panels.Count,
                panel,
                () =>
                {
                    if (panel.PanelName is { } name)
                        BrindlexLogger.LobbyNavBarCellClicked(name);
                    SelectPanel(index);
                }
            );
        }
        UpdatePanelVisibility();
    }

    public bool Has(LobbyPanelName name) => panels.Exists(panel => panel.PanelName == name);

    public void SelectPanelByName(
        LobbyPanelName name,
        Action? onComplete = null,
        Action? onPreFocus = null,
        Action? onPostFocus = null
    )
    {
        var index = panels.FindIndex(panel => panel.PanelName == name);
        if (index < 0)
            throw new ArgumentException($"There is no panel {name}.", nameof(name));
        SelectPanel(index, onComplete, onPreFocus, onPostFocus);
    }

    /// <param name="onComplete">Runs before the panel's enter animation does.</param>
    public void SelectPanel(int index, Action? onComplete = null, Action? onPreFocus = null, Action? onPostFocus = null)
    {
        if (index == currPanelIndex)
        {
            (onPreFocus + onPostFocus + onComplete)?.Invoke();
            return;
        }
        var old = CurrentPanel;
        var next = panels[index];
        navBar?.SelectCell(index);
        foreach (var panel in panels)
            panel.IsFocused = false;
        old?.PreFocusOut();
        next.PreFocusIn();
        next.IsFocused = true;
        currPanelIndex = index;
        old?.FocusOut();

        onPreFocus?.Invoke();
        next.ToFront();
        next.FocusIn();
        onPostFocus?.Invoke();
        onComplete?.Invoke();
        next.TogglePanelContentVisibility(true);
        next.PlayEnterAnimation(UpdatePanelVisibility);
    }

    public void UpdatePanelVisibility()
    {
        foreach (var panel in panels)
            panel.TogglePanelContentVisibility(panel == CurrentPanel);
    }

    public void HideAllPanels()
    {
        foreach (var panel in panels)
            panel.TogglePanelContentVisibility(false);
    }
}
