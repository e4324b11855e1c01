namespace Brindlex.Server;

/// <summary>The entry fees of the journey, by which the winnings of residents are measured.</summary>
static class Stakes
{
    sealed record Stage(int UnlockLevel = 0, long BaseCost = 0, bool Special = false);

    const int HighestLevel = 100;

    /// <summary>The fee of the furthest stage that is open at a player's level.</summary>
    public static long AtLevel(Db db, long level)
    {
        var journey = Journey(db);
        return (journey.FindLast(stage => stage.UnlockLevel <= level) ?? journey[0]).BaseCost;
    }

    /// <summary>On a board that everyone shares, the residents are spread over all stages in the order of their levels.</summary>
    public static long OwnOf(Db db, Resident resident)
    {
        var journey = Journey(db);
        return journey[Math.Min(journey.Count - 1, resident.Level * journey.Count / HighestLevel)].BaseCost;
    }

    static List<Stage> Journey(Db db) =>
        db.Content.Keep(
            "journey",
            () =>
                db
                    .Content.Records<Stage>("stage")
                    .Where(stage => !stage.Special)
                    .OrderBy(stage => stage.UnlockLevel)
                    .ToList()
        );
}
