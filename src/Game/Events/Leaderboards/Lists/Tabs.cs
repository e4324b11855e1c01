/*
 * Builds a toggle for each added content and moves the view from page to page. Tab.Select shows
 * its content and raises Selected, on which OnSelected stores the tab, moves the bar's choice,
 * calls the handler and then hides the other pages. The handler therefore runs before the old page
 * is hidden. At least one Add must come before SelectFirstTab.
 */
namespace Brindlex.Events;

/// <summary>A bar of tabs, 56 high, each of which shows its content and hides that of the others.</summary>
public sealed class Tabs : Node
{
    readonly List<Tab> tabs = [];
    ToggleBar? bar;
    Action<Tab>? onSelect;

    public Tab? Selected { get; private set; }

    public void Add(ITabContent content)
    {
        var tab = new Tab(content);
        tab.Selected += OnSelected;
        tabs.Add(tab);
        BuildBar();
    }

    public void AddOnSelectHandler(Action<Tab> handler) => onSelect = handler;

    public void SelectFirstTab() => tabs[0].Select();

    /// <summary>A single tab cannot be clicked.</summary>
    public void Optimize() => bar?.IgnoresTouches = tabs.Count == 1;

    public void Reset()
    {
        bar?.Destroy();
        bar = null;
        tabs.Clear();
        onSelect = null;
        Selected = null;
    }

    protected override void Update()
    {
        // The bar exists as soon as a tab does, since Add builds it; with no tabs the loop is not
        // entered.
        for (var i = 0; i < tabs.Count; i++)
            bar!.Badge(i).Active = tabs[i].Content.HasNotification;
    }

    void BuildBar()
    {
        bar?.Destroy();
        bar = base.Add(new ToggleBar([.. tabs.Select(tab => tab.Content.Name.Translate())]));
        foreach (var (tab, toggle) in tabs.Zip(bar.Toggles))
        {
            toggle.Clicked += tab.Select;
            if (tab.Content.Icon is { } icon)
                toggle.Add(new Picture(icon) { Place = LeftMiddle(8, 30, 30) });
        }
        // The bar is new, so an earlier choice has to be set on it again.
        if (Selected != null)
            bar.Choice = tabs.IndexOf(Selected);
    }

    void OnSelected(Tab selected)
    {
        Selected = selected;
        bar!.Choice = tabs.IndexOf(selected);
        onSelect?.Invoke(selected);
        foreach (var other in tabs.Where(tab => tab != selected))
            other.HideContent();
    }
}
