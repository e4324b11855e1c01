/*
 * Builds the lobby's screen and plugs in its components. Creation order matters: the navigation
 * bar goes into the panels, the panels into the modals, and the modals into the pop-ups.
 */
namespace Brindlex.Lobby;

public sealed partial class LobbyController
{
    public LobbyController(LobbyFeature[] features)
    {
        this.features = features;
        navBar = new NavBar();
        Children =
        [
            new Backdrop(),
            panels = new PanelView(navBar)
            {
                Children = [HomePanel = new HomePanel(), eventsPanel = new EventsPanel()],
            },
            navBar,
            TopBar = new TopBarPro(),
            Modals = new LobbyModals { Panels = panels },
        ];
        Components = [PopUps = new LobbyPopUps(Modals), .. features];
    }
}
