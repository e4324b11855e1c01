namespace Brindlex.Lobby;

public sealed partial class LobbyController
{
    public LobbyController()
    {
        navBar = new NavBar();
        Children =
        [
            new Backdrop(),
            panels = new PanelView(navBar)
            {
                Children = [homePanel = new HomePanel(), eventsPanel = new EventsPanel()],
            },
            navBar,
            topBar = new TopBarPro(),
            modals = new LobbyModals { Panels = panels },
        ];
    }
}
