namespace Brindlex.Lobby;

/// <summary>
/// A feature's share of the lobby, kept in the feature's own folder and named in <see cref="LobbyFeatures"/>. It lives as
/// long as the scene and is called in the order below; a call that throws is reported and costs only itself. What it
/// subscribes to it leaves in <see cref="Behaviour.Destroyed"/>.
/// </summary>
public abstract class LobbyFeature : Component
{
    protected static User User => Vesker.User;

    /// <summary>Leads to panels, stages and matches, and by <see cref="LobbyController.Get"/> to the other features.</summary>
    protected LobbyController Lobby => (LobbyController)Node;

    protected LobbyModals Modals => Lobby.Modals;
    protected HomePanel Home => Lobby.HomePanel;
    protected LobbyPopUps PopUps => Lobby.PopUps;
    protected PopUpAllowance Allowance => Lobby.Allowance;

    /// <summary>Its page behind one of the tabs, if it has one.</summary>
    public virtual Panel? CreatePanel() => null;

    /// <summary>The scene starts: for wiring its panel, subscribing, and <see cref="LobbyPopUps.Handle(ActionType, Action)"/>.</summary>
    public virtual void Enter() { }

    /// <summary>A moment later, behind the curtain: for bringing the player's state up to date, and for its buttons.</summary>
    public virtual void SetUp() { }

    /// <summary>Every feature is set up: for the checks that lead to <see cref="PopUpAllowance.Ask"/>.</summary>
    public virtual void QueueEntryPopUps() { }

    /// <summary>An event, a tournament or a limited-time stage was announced, has started or has ended.</summary>
    public virtual void TimedFeaturesChanged() { }
}
