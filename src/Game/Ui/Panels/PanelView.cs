namespace Brindlex.Ui;

/// <summary>Shows one of its children, all of them panels, at a time. The new one enters on top of the old.</summary>
public sealed class PanelView(INavBar? navBar = null) : Node
{
    readonly List<Panel> panels = [];
    int currPanelIndex = -1;
    Tween? slide;

    /// <summary>For panels that lie in a line and are slid into view: the length of one, and the seconds of a slide.</summary>
    public float PanelSize { get; init; } = Viewport.Width;
    public float TransitionTime { get; init; } = .4f;
    public bool Horizontal { get; init; } = true;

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
            Guarded.Run(onPreFocus, onPostFocus, onComplete);
            return;
        }
        var old = CurrentPanel;
        var next = panels[index];
        navBar?.SelectCell(index);
        foreach (var panel in panels)
        {
            panel.IsFocused = false;
            // The old one is still seen through the new while that enters.
            panel.IgnoresTouches = panel != next;
        }
        old?.PreFocusOut();
        next.PreFocusIn();
        next.IsFocused = true;
        currPanelIndex = index;

        // Whatever fails here, the page must still come into view.
        Guarded.Run(() => old?.FocusOut(), onPreFocus, next.ToFront, next.FocusIn, onPostFocus, onComplete);
        next.TogglePanelContentVisibility(true);
        next.PlayEnterAnimation(UpdatePanelVisibility);
    }

    public void UpdatePanelVisibility()
    {
        foreach (var panel in panels)
            panel.TogglePanelContentVisibility(panel == CurrentPanel);
    }

    /// <summary>Before the first selection, the path is the destination alone.</summary>
    public void ShowAllPanelsOnPath(int destinationPanel)
    {
        var start = currPanelIndex < 0 ? destinationPanel : currPanelIndex;
        for (var i = Math.Min(start, destinationPanel); i <= Math.Max(start, destinationPanel); i++)
            panels[i].TogglePanelContentVisibility(true);
    }

    public void TweenToPanel(int index, Action? onComplete = null)
    {
        KillOldTweens();
        var start = LocalPosition;
        var along = -PanelSize / 2 - index * PanelSize;
        var target = Horizontal ? start with { X = along } : start with { Y = along };
        slide = this.Animate(0, 1, TransitionTime, part => LocalPosition = Vec2.Mix(start, target, part), Ease.OutExpo)
            .Then(() => onComplete?.Invoke());
    }

    public void KillOldTweens() => slide?.Cancel();

    public void SetPanelSize(Node panel) =>
        panel.Size = Horizontal ? (PanelSize, panel.Height) : (panel.Width, PanelSize);

    public void HideAllPanels()
    {
        foreach (var panel in panels)
            panel.TogglePanelContentVisibility(false);
    }
}
