/*
 * Lists the lobby's features as new instances, in calling order, without PreviewLobby.
 */
namespace Brindlex.Lobby;

/// <summary>All that plugs into the lobby, in the order in which it is called.</summary>
static class LobbyFeatures
{
    /// <summary>
    /// Code in this namespace that says LobbyFeatures gets this list, while Launcher gets the one
    /// in its own namespace. A feature added to one does not appear in the other.
    /// </summary>
    public static LobbyFeature[] Create() =>
        [
            new ClubsLobby(),
            new ShopLobby(),
            new ProfilesLobby(),
            new ChallengesLobby(),
            new DeepLinkingLobby(),
            new RewardsLobby(),
            new MailboxLobby(),
            new GoalsLobby(),
            new SpinnerLobby(),
            new CalendarLobby(),
            new AdTheatreLobby(),
            new InboxLobby(),
            new RanksLobby(),
            new TournamentsLobby(),
            new RoomsLobby(),
            new StagePacksLobby(),
            new CollectionsLobby(),
            new SweepstakesLobby(),
        ];
}
