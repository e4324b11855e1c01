namespace Brindlex.Server;

/// <summary>The stages that everybody plays one after the other. A resident's winnings go by their entry fees.</summary>
static class Journey
{
    public sealed record Stage(string Reference, int UnlockLevel = 0, long BaseCost = 0, bool Special = false);

    const int HighestLevel = 100;

    /// <summary>The furthest that is open at a player's level.</summary>
    public static Stage StageAt(Db db, long level)
    {
        var stages = Stages(db);
        return stages.FindLast(stage => stage.UnlockLevel <= level) ?? stages[0];
    }

    /// <summary>On a board that everyone shares, the residents are spread over all stages in the order of their levels.</summary>
    public static Stage HomeOf(Db db, Resident resident)
    {
        var stages = Stages(db);
        return stages[Math.Min(stages.Count - 1, resident.Level * stages.Count / HighestLevel)];
    }

    static List<Stage> Stages(Db db) =>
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
