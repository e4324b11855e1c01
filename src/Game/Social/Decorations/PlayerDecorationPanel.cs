/*
 * Fills one tab with the player's decorations of a type and keeps their marks up to date.
 * InstantiateRows builds the grid, and RefreshAll compares each item with what is equipped. A tap
 * on an item ends in Changed, which refreshes this grid and then the modal's preview and tab
 * notifications.
 */
namespace Brindlex.Social;

/// <summary>The owned decorations of one type, in a grid that is filled up with empty slots.</summary>
public sealed class PlayerDecorationPanel : NavigationPanel
{
    const int MIN_ROWS = 5;

    readonly PlayerDecorationModal panelController;
    readonly string itemType;
    readonly Grid grid;
    readonly ScrollArea area;

    public PlayerDecorationPanel(PlayerDecorationModal panelController, string itemType)
    {
        this.panelController = panelController;
        this.itemType = itemType;
        // Boards and titles get wide cells in two columns, the other types square ones in four.
        var isWide = itemType is ItemType.Board or ItemType.Title;
        grid = new(isWide ? 284 : 136, isWide ? 108 : 136, 14, columns: isWide ? 2 : 4) { FitContent = true };
        grid.Padding = new(0, 16, 8, 20);
        area = Add(new ScrollArea(grid) { Place = Fill(right: 4), Thumb = Kit.ScrollThumb });
    }

    public override string PanelName => TranslationStore.GetTranslation("aesthetic_rewards.tab." + itemType);

    public override string UnselectedIcon =>
        itemType switch
        {
            ItemType.Frame => "painting",
            ItemType.Board => "palette",
            ItemType.Stamp => "decorations/stamp_star",
            _ => "medal",
        };

    public override NotificationStatus Notification
    {
        get
        {
            var unseen = PlayerDecorationHelper.CountUnseenDecorations(itemType);
            return new(unseen > 0, unseen);
        }
    }

    public override void OnShowing() =>
        panelController.UpdatePanelInfoText(TranslationStore.GetTranslation("item_type." + itemType));

    public void InstantiateRows()
    {
        var owned = PlayerDecorationHelper.GetOwnedDecorations(itemType);
        // Rounds up to whole rows. With four columns, 9 owned need 3 rows, but the minimum of 5
        // gives 20 slots, 11 of them empty. With 21 owned there are 6 rows and 3 empty slots.
        var rows = Math.Max(MIN_ROWS, (owned.Count + grid.Columns - 1) / grid.Columns);
        DestroyObjects();
        grid.Children =
        [
            .. owned.Select(item => new PlayerDecorationItem(item, Changed)),
            .. Make(rows * grid.Columns - owned.Count, _ => new Box { Skin = Kit.EmptySlot }),
        ];
        area.Scrolled = 0;
        RefreshAll();
    }

    public void RefreshAll()
    {
        var equipped = PlayerDecorationHelper.GetActiveDecoration(itemType);
        // The filter passes over the empty slots, which are plain boxes.
        foreach (var slot in grid.Children.OfType<PlayerDecorationItem>())
            slot.Refresh(slot.Item.Reference == equipped);
    }

    public void DestroyObjects() => grid.DestroyChildren();

    /// <summary>
    /// All items are refreshed, because putting one on also takes the mark off another.
    /// </summary>
    void Changed()
    {
        RefreshAll();
        panelController.UpdateDecorations();
        panelController.PopPreview();
    }
}
