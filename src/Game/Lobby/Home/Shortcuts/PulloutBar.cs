/*
 * Moves its buttons between a drawer and the bar's own parent, depending on how many are active.
 * RefreshButtons updates the buttons and then the bar, whose UpdateDisplay rearranges them.
 * Between those passes, each button's NotificationUpdateEvent keeps the summed badge up to date.
 */
namespace Brindlex.Lobby;

/// <summary>
/// "More": a drawer for the buttons that come and go, with the sum of their badges. A single one takes its place.
/// </summary>
public sealed class PulloutBar : LobbyNotificationButton
{
    const int MostShown = 99;

    readonly LobbyNotificationButton[] notificationButtonList;
    readonly Column itemContent;
    /// <summary>
    /// Lies behind the drawer and closes it when pressed outside; its Active flag is also the open
    /// state.
    /// </summary>
    readonly Pressable overlayButton = new() { Place = Centre(4000, 4000), Active = false };

    public PulloutBar(params LobbyNotificationButton[] buttons)
        : base(Glyph.Up, TranslationStore.GetTranslation("home.more"))
    {
        notificationButtonList = buttons;
        itemContent = new Column(12)
        {
            Skin = Kit.Panel,
            Padding = 20,
            FitContent = true,
            Pivot = (1, 0),
            Active = false,
            Touchable = true,
        };
        itemContent.Place = FromBottomRight(0, 116, 150, 0);
        itemContent.Children = buttons;
        Children = [overlayButton, itemContent];
        overlayButton.Clicked += CloseMenu;
        foreach (var button in buttons)
            button.NotificationUpdateEvent += UpdateNotifications;
        // Must follow the setup above, since it refreshes at once and UpdateDisplay uses the list
        // and the drawer.
        Initialize(ToggleMenu);
    }

    public bool IsOpen => overlayButton.Active;

    public void ToggleMenu()
    {
        var open = !IsOpen;
        overlayButton.Active = open;
        Icon.Path = open ? Glyph.Down : Glyph.Up;
        // Stops a fade still under way from working against the new movement when the menu is
        // toggled quickly.
        itemContent.CancelTweens();
        if (open)
            itemContent.RiseIn();
        else
            itemContent.FadeOut(.12f);
    }

    public void CloseMenu()
    {
        if (IsOpen)
            ToggleMenu();
    }

    /// <summary>To be called once a second: a button that is hidden cannot watch for its own event.</summary>
    public void RefreshButtons()
    {
        // Buttons go first, because the bar counts which of them are active.
        foreach (var button in notificationButtonList)
            button.Refresh();
        Refresh();
    }

    protected override void UpdateDisplay()
    {
        var shown = notificationButtonList.Where(button => button.Active).ToList();
        Active = shown.Count > 1;
        foreach (var button in notificationButtonList)
        {
            // With exactly one active, that button moves out beside the bar, which hides; hidden
            // ones stay in the drawer. With two or more, all are in the drawer.
            var place = shown is [var alone] && button == alone ? Parent! : itemContent;
            if (button.Parent != place)
                place.Add(button);
        }
        UpdateNotifications();
    }

    /// <summary>
    /// Otherwise a bar hidden while open would come back with its overlay still active.
    /// </summary>
    protected override void Deactivated() => CloseMenu();

    void UpdateNotifications() =>
        SetNotification(notificationButtonList.Sum(button => button.GetNotificationCount()), MostShown);
}
