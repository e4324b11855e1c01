/*
 * Builds a lobby tab with both of its looks at once and switches between them in Select and
 * Deselect. The plate, the plain picture, the enter key and the bubble's place change together
 * there, and IsSelected reads the plate. The constructor finishes by putting the cell in its
 * unselected state and then hiding it if its panel has no tab.
 */
namespace Brindlex.Ui;

/// <summary>One tab: a picture, and when it is chosen a rose plate with its name.</summary>
public sealed class NavBarCell : ZButton
{
    readonly Picture unselectedIcon;
    readonly Box plate;
    readonly NotificationBubble notification = new();
    /// <summary>
    /// Enabled only while the tab is selected, so that the cells of one bar do not all answer the
    /// same key.
    /// </summary>
    readonly Shortcut enterKey = new(Key.Enter) { Fallback = true };
    ExpandableTextBubble? infoBubble;

    public NavBarCell(int parentIndex, LobbyPanelName panelName, Action onClick)
    {
        ParentIndex = parentIndex;
        PanelName = panelName;
        // The name is also the translation key of the caption below, so it has to be set before
        // the children are made; Store gives "Store".
        Name = $"{panelName}";
        Place = Centre(128, 110);
        Flex = 1;
        Children =
        [
            unselectedIcon = new Picture(IconOf(panelName)) { Place = TopCentre(22, 66, 66) },
            plate = new Box
            {
                Skin = Kit.ChosenTab,
                Place = TopCentre(-18, 128, 120),
                Children =
                [
                    new Picture(IconOf(panelName)) { Place = TopCentre(4, 72, 72) },
                    new ZText(TranslationStore.GetTranslation(Name), 20) { Place = Across(76, 28, 6), Wrap = false },
                ],
            },
            notification,
        ];
        AddComponent(enterKey);
        SetAction(onClick);
        // Sets the first place of the bubble, which is created without one.
        Deselect();
        UpdateVisibility();
    }

    public int ParentIndex { get; }
    public LobbyPanelName PanelName { get; }
    public bool IsSelected => plate.Active;

    public void Select()
    {
        plate.Active = enterKey.Enabled = true;
        unselectedIcon.Active = false;
        notification.Place = Centre(36, 36, x: 44, y: 66);
        // There is no check for a tab that is already selected, so a repeated call plays the slide
        // and the gleam again.
        plate.SlideFrom((0, -24), .28f, Ease.OutBack).Then(() => plate.Gleam());
    }

    public void Deselect()
    {
        plate.Active = enterKey.Enabled = false;
        unselectedIcon.Active = true;
        notification.Place = Centre(36, 36, x: 32, y: 27);
    }

    /// <summary>Events are reached from the home panel, and so are clubs unless a collection has taken their tile.</summary>
    public void UpdateVisibility()
    {
        // This only hides. A cell that does not match keeps the Active it had, so a later call
        // does not bring back a hidden tab.
        if (
            PanelName == LobbyPanelName.Events
            || (PanelName == LobbyPanelName.Clubs && Feature.Disabled(Feature.OrnamentLobbyPanel))
        )
            Active = false;
    }

    public void SetNotificationBubble(string text) => notification.SetNotification(text);

    public void HideNotificationBubble() => notification.HideNotification();

    /// <summary>
    /// The bubble is made on the first call and kept, so later calls only give it a new text.
    /// </summary>
    public void ShowInfoBubble(string text)
    {
        // Under the modals: it comes as an offer closes, and the next pop-up may be on its way.
        infoBubble ??= Add(new ExpandableTextBubble { Layer = SortingLayer.Default });
        infoBubble.Initialize(text, null);
    }

    /// <summary>
    /// A panel without a case of its own, such as Home, gets the clapper.
    /// </summary>
    static string IconOf(LobbyPanelName name) =>
        name switch
        {
            LobbyPanelName.Store => "bags",
            LobbyPanelName.Rewards => "gift",
            LobbyPanelName.Clubs => "tent",
            LobbyPanelName.SocialChallenges => "glove",
            LobbyPanelName.Events => "trophy",
            _ => "clapper",
        };
}
