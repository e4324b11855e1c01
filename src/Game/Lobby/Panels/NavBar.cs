namespace Brindlex.Lobby;

/// <summary>The tabs at the bottom of the lobby, in the order of <see cref="LobbyPanelName"/>.</summary>
public sealed class NavBar : Node, INavBar
{
    const int NoPanel = -1;

    readonly Row row = new();
    readonly List<NavBarCell> cells = [];
    readonly NavBarAnimator animator;

    public NavBar()
    {
        Place = AcrossBottom(0, 110);
        Touchable = true;
        Children = [new Box { Skin = Kit.TabBar }, row];
        animator = AddComponent(new NavBarAnimator());
    }

    /// <summary>The level that opens a tab, as the settings have it.</summary>
    public static int UnlockLevelOf(LobbyPanelName name) =>
        name switch
        {
            LobbyPanelName.Clubs => ClubManager.ClubMinLevelToUnlock,
            LobbyPanelName.Events => SettingStore.GetInt(GridTournamentsAndEventsButton.MinimumLevelToUnlockKey),
            _ => 0,
        };

    public void AddCell(int parentIndex, int totalCells, Panel panel, Action onClick)
    {
        panel.NavigationBarAnimator = animator;
        if (panel.PanelName is { } name)
            panel.NavCell = Insert(new(parentIndex, name, onClick));
    }

    /// <summary>Gives every tab that has no panel a locked cell, which says at which level it opens.</summary>
    public void AddLockedCells(Action<LobbyPanelName, int> showLocked)
    {
        foreach (var name in Enum.GetValues<LobbyPanelName>())
        {
            if (cells.Exists(cell => cell.PanelName == name))
                continue;
            var level = UnlockLevelOf(name);
            Insert(new(NoPanel, name, () => showLocked(name, level))).Lock(level);
        }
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
        row.Add(cell).SiblingIndex = cells.Count(other => other.PanelName < cell.PanelName);
        cells.Add(cell);
        return cell;
    }
}
