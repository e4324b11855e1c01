/*
 * Holds the lobby's tabs and the animator that slides the bar. AddCell gives each panel the
 * animator and, if it has a name, a tab; SelectCell then marks the tab with the given index.
 */
namespace Brindlex.Lobby;

/// <summary>The tabs at the bottom of the lobby, in the order of <see cref="LobbyPanelName"/>.</summary>
public sealed class NavBar : Node, INavBar
{
    readonly Row row = new() { Place = Across(0, 110) };
    readonly List<NavBarCell> cells = [];
    readonly NavBarAnimator animator;

    public NavBar()
    {
        Place = AcrossBottom(0, 110);
        Touchable = true;
        Children = [new Box { Skin = Kit.TabBar }, row];
        animator = AddComponent(new NavBarAnimator());
    }

    public void AddCell(int parentIndex, int totalCells, Panel panel, Action onClick)
    {
        // Set even for a panel without a name, which gets no tab but can still move the bar.
        panel.NavigationBarAnimator = animator;
        if (panel.PanelName is { } name)
            panel.NavCell = Insert(new(parentIndex, name, onClick));
    }

    public void SelectCell(int cellToBeSelected)
    {
        foreach (var cell in cells)
        {
            if (cell.ParentIndex == cellToBeSelected)
                cell.Select();
            else
                cell.Deselect();
        }
    }

    NavBarCell Insert(NavBarCell cell)
    {
        // Counting the tabs with a lower name gives the position, so panels may be added in any
        // order: between two tabs already there, a new one gets index 1.
        row.Add(cell).SiblingIndex = cells.Count(other => other.PanelName < cell.PanelName);
        cells.Add(cell);
        return cell;
    }
}
