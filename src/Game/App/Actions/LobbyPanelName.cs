namespace Brindlex.App;

/// <summary>The tabs of the lobby. Each name is also the text key of its label.</summary>
public enum LobbyPanelName
{
    Store = 1,
    Rewards,
    Clubs,
    Home,
    SocialChallenges,
    Events,
}
