namespace Brindlex.Server;

/// <summary>Clubs of people and residents alike. Every rule is checked here, whatever the game has checked before.</summary>
sealed class ClubFeature() : Feature("clubs")
{
    public override string[] Migrations => [ClubTable.Schema, ClubTable.RankingColumns];

    public override void Map(Routes routes)
    {
        ClubJoining.Map(routes);
        ClubManagement.Map(routes);
        ClubEconomy.Map(routes);
        ResidentClubs.Map(routes);
        ClubRanking.Map(routes);
        ClubBoards.Map(routes);
    }

    public override void Start(Db db) => ResidentClubs.Found(db);
}
