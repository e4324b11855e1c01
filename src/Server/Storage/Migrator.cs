/*
 * Runs the migrations that a file still lacks, feature by feature, and records how many each has
 * had. The count is stored under the feature's name, so a renamed feature would start again from
 * its first migration.
 */
namespace Brindlex.Server;

/// <summary>Brings a file's tables up to date. Each feature counts its own versions.</summary>
static class Migrator
{
    public static void Migrate(Db db, IEnumerable<Feature> features)
    {
        db.Run(
            "CREATE TABLE IF NOT EXISTS versions (feature TEXT PRIMARY KEY, version INTEGER NOT NULL) WITHOUT ROWID"
        );
        foreach (var feature in features)
        {
            var migrations = feature.Migrations;
            var version = (int)(db.Number("SELECT version FROM versions WHERE feature = $1", feature.Name) ?? 0);
            if (version > migrations.Length)
                throw new InvalidOperationException($"The tables of {feature.Name} were made by a newer server.");
            if (version == migrations.Length)
                continue;

            // A stored version of 2 out of 5 runs indexes 2 to 4, so new migrations belong at the
            // end.
            foreach (var migration in migrations[version..])
                db.Run(migration);
            db.Run("INSERT OR REPLACE INTO versions VALUES ($1, $2)", feature.Name, migrations.Length);
        }
    }
}
