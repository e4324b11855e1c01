/*
 * Names the features that a server has unless it is started with a list of its own. GameServer
 * maps their routes in its constructor and then hands the same list to Store.Open. Each call
 * creates new objects, so two servers share none.
 */
namespace Brindlex.Server;

/// <summary>
/// A feature missing from the list gets no routes in such a server.
/// </summary>
static class Features
{
    /// <summary>They are migrated, mapped and started in this order.</summary>
    public static List<Feature> Create() =>
        [
            new WorldFeature(),
            new AccountFeature(),
            new ResidentFeature(),
            new PlayerDataFeature(),
            new CommandFeature(),
            new ReferenceDataFeature(),
            new BundleFeature(),
            new PackFeature(),
            new GreenRoomFeature(),
            new ProfileFeature(),
            new ChallengeFeature(),
            new LeaderboardFeature(),
            new TournamentFeature(),
            new LeagueFeature(),
            new ClubFeature(),
            new ChatFeature(),
            new TillFeature(),
            new SweepstakesFeature(),
            new InboxFeature(),
            new PlatformFeature(),
            new CollectorFeature(),
            new PushFeature(),
            new PageFeature(),
        ];
}
