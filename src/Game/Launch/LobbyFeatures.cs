/*
 * Lists the features that Launcher gives to the LobbyController, with PreviewLobby and its console
 * commands at the end.
 */
namespace Brindlex.Launch;

/// <summary>All that plugs into the lobby, in the order in which it is called.</summary>
public static class LobbyFeatures
{
    /// <summary>
    /// Makes new instances at each call, since a feature lives only as long as its scene. Moving an
    /// entry changes when its feature is called.
    /// </summary>
    public static LobbyFeature[] Create() =>
        [
            new CalendarLobby(),
            new ClubsLobby(),
            new ShopLobby(),
            new ProfilesLobby(),
            new ChallengesLobby(),
            new DeepLinkingLobby(),
            new RewardsLobby(),
            new MailboxLobby(),
            new GoalsLobby(),
            new SpinnerLobby(),
            new AdTheatreLobby(),
            new RanksLobby(),
            new TournamentsLobby(),
            new RoomsLobby(),
            new StagePacksLobby(),
            new CollectionsLobby(),
            new SweepstakesLobby(),
            new InboxLobby(),
            new PreviewLobby(),
        ];
}
