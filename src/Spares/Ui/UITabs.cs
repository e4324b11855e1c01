/*
 * Keeps a row of named tabs and remembers which one is selected. The tabs start inactive, and
 * InitializeTab wires and shows them one by one. Clicks arrive at SelectTab, which does nothing
 * before the first InitializeTab and otherwise hands over to Select.
 */
namespace Brindlex.Ui;

/// <summary>A row of tabs that are chosen by name. A tab appears when it is initialised.</summary>
public sealed class UITabs : Row
{
    readonly UITab[] tabs;
    UITab? selected;
    bool initialized;

    public UITabs(params UITab[] tabs)
        : base(spacing: 8)
    {
        this.tabs = tabs;
        foreach (var tab in tabs)
            Add(tab).Active = false;
    }

    public void InitializeTab(string tabName, Action? selectAction, Action? deselectAction, bool shrinkOnDisable)
    {
        // Runs on the first call only, before this row has wired any callbacks; that call's shrink
        // flag applies to the whole row.
        if (!initialized)
            Array.ForEach(tabs, tab => tab.Deselect(shrinkOnDisable));
        initialized = true;
        if (Named(tabName) is not { } named)
            return;
        named.Active = true;
        named.Initialize(SelectTab, selectAction, deselectAction, shrinkOnDisable);
    }

    /// <summary>An unknown name selects the first.</summary>
    public void SelectTab(string? tabName)
    {
        if (!initialized)
            return;
        if (Named(tabName) is not { } tab)
            SelectFirstTab();
        else if (tab != selected)
            Select(tab);
    }

    public void SelectFirstTab() => Select(tabs[0]);

    void Select(UITab tab)
    {
        // Selecting the current tab again, as SelectFirstTab can, skips Deselect but runs the
        // select action once more.
        if (selected != tab)
            selected?.Deselect();
        selected = tab;
        tab.Select();
    }

    UITab? Named(string? tabName) => Array.Find(tabs, tab => tab.Reference == tabName);
}
