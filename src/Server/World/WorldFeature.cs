namespace Brindlex.Server;

/// <summary>What every feature stands on: the seed, the things that fall due, and the replies kept for repeats.</summary>
sealed class WorldFeature() : Feature("world")
{
    long? chosenSeed;

    public override string[] Migrations =>
        [
            // The first files had no versions, so the tables of that time may be there already.
            """
                CREATE TABLE IF NOT EXISTS replies (
                    account INTEGER, request TEXT, json TEXT NOT NULL, at INTEGER NOT NULL, PRIMARY KEY (account, request));
                CREATE INDEX IF NOT EXISTS replies_by_age ON replies (at);
                CREATE TABLE world (seed INTEGER NOT NULL);
                CREATE TABLE due (
                    id INTEGER PRIMARY KEY, kind TEXT NOT NULL, key TEXT NOT NULL, at INTEGER NOT NULL, uploader INTEGER,
                    retry_at INTEGER NOT NULL DEFAULT 0, done INTEGER NOT NULL DEFAULT 0, UNIQUE (kind, key));
                CREATE INDEX due_in_order ON due (uploader, at, id) WHERE NOT done;
                """,
        ];

    public override void Map(Routes routes) => chosenSeed = routes.Options.Seed;

    public override void Start(Db db) =>
        db.Seed =
            db.Number("SELECT seed FROM world")
            ?? db.Number(
                "INSERT INTO world VALUES ($1) RETURNING seed",
                chosenSeed ?? Random.Shared.NextInt64()
            )!.Value;
}
