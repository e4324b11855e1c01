/*
 * Tests what the server does for a feature plugged into it: running its migrations, reading its
 * payloads, delivering its commands and undoing failed changes. The sample feature Jar has one
 * table and one request, "tip", and is handed to a world through ExtraFeature, which takes effect
 * at the next Restart. Replacing it and restarting on the same data file plays the part of a new
 * release. Coins reads the table directly, so the tests compare replies with what was really
 * stored.
 */
using System.Net;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;

namespace Brindlex.Server.Tests;

public sealed class FeatureTests
{
    /// <summary>
    /// The statements in later follow the CREATE TABLE, so a test gives the jar a longer or shorter
    /// list of migrations by its constructor arguments alone.
    /// </summary>
    sealed class Jar(params string[] later) : Feature("jar")
    {
        sealed record Tip(long CoinCount);

        public override string[] Migrations => ["CREATE TABLE jar (coins INTEGER)", .. later];

        public override void Map(Routes routes) =>
            routes.Changes<Tip>(
                "tip",
                (request, tip) =>
                {
                    request.Db.Run("INSERT INTO jar (coins) VALUES ($1)", tip.CoinCount);
                    Commands.Add(request.Db, request.Account, "thanks", tip);
                    // Comes after both writes, so a tip of 101 has already added its row and its
                    // command when it is refused. Only a rollback can remove them, which is what
                    // the test of refusals looks for.
                    if (tip.CoinCount > 100)
                        throw new Refusal("TooKind");
                }
            );
    }

    /// <summary>
    /// An SQL sum over no rows is NULL, so an empty jar gives null and not 0; the refused cases
    /// below expect that null.
    /// </summary>
    static long? Coins(TestWorld world) => world.Change(db => db.Number("SELECT sum(coins) FROM jar"));

    [Fact]
    public async Task AFileFromBeforeVersionsKeepsItsPlayer()
    {
        await using var world = new TestWorld();
        // Without pooling, disposing the connection really closes the file before the server opens
        // it.
        using (var file = new SqliteConnection($"Data Source={world.DataFile};Pooling=false"))
        {
            file.Open();
            using var fill = file.CreateCommand();
            // The script sets no version number, so the file looks as if migrations had never been
            // counted. In this raw string double braces insert a value, while the single braces of
            // the JSON stay as they are. The token is stored as the hexadecimal SHA-256 hash of
            // "old", which is what lets a client with that token act as account 1.
            fill.CommandText = $$"""
                CREATE TABLE accounts (
                    id INTEGER PRIMARY KEY AUTOINCREMENT, credential_hash TEXT NOT NULL UNIQUE,
                    created_at TEXT NOT NULL, created_by_request TEXT NOT NULL, sync_mark TEXT NOT NULL DEFAULT '');
                CREATE TABLE tokens (hash TEXT PRIMARY KEY, account INTEGER NOT NULL) WITHOUT ROWID;
                CREATE TABLE player_rows (
                    account INTEGER, list TEXT, key TEXT, json TEXT NOT NULL, PRIMARY KEY (account, list, key)) WITHOUT ROWID;
                CREATE TABLE commands (
                    id INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL,
                    name TEXT NOT NULL, data TEXT NOT NULL, updated_at TEXT NOT NULL);
                CREATE INDEX commands_of_account ON commands (account, id);
                CREATE TABLE replies (
                    account INTEGER, request TEXT, json TEXT NOT NULL, at INTEGER NOT NULL, PRIMARY KEY (account, request));
                CREATE INDEX replies_by_age ON replies (at);
                CREATE TABLE scores (
                    board TEXT, account INTEGER, score INTEGER NOT NULL, data TEXT, PRIMARY KEY (board, account)) WITHOUT ROWID;
                CREATE TABLE support_cases (id INTEGER PRIMARY KEY, account INTEGER, json TEXT NOT NULL, at TEXT NOT NULL);
                INSERT INTO accounts VALUES (1, 'guest', '2026-01-01T00:00:00.000Z', '', 'mark');
                INSERT INTO tokens VALUES ('{{Convert.ToHexString(SHA256.HashData("old"u8))}}', 1);
                INSERT INTO player_rows VALUES (1, 'player_items', 'soft_currency', '{"quantity": 5}');
                INSERT INTO scores VALUES ('all_time', 1, 700, NULL);
                """;
            fill.ExecuteNonQuery();
        }
        await world.Restart();

        // Uses the old token without signing in, so the coins and the score can only be found if
        // the old rows survived the upgrade.
        var player = new Client(world.Server.Url) { Token = "old" };
        var board = await player.Send("leaderboard_load", new { leaderboard_type = "all_time", num_entries = 5 });
        Assert.Equal(5, await player.Coins());
        Assert.Equal(700, (long)board.Payload["individual_entry"]!["score"]!);
    }

    [Fact]
    public async Task EachMigrationRunsOnceAndAFailedOneLeavesTheFileAsItWas()
    {
        const string gift = "INSERT INTO jar VALUES (3)";
        await using var world = await new TestWorld { ExtraFeature = new Jar() }.Restart();

        // The gift runs before the broken statement makes the start fail. Had it stayed in the
        // file, the next start would add it again and the sum would be 6. The total of 3 after two
        // more restarts shows that the failed attempt was undone and that the gift ran exactly
        // once.
        world.ExtraFeature = new Jar(gift, "not a statement");
        await Assert.ThrowsAsync<SqliteException>(world.Restart);
        world.ExtraFeature = new Jar(gift);
        await world.Restart();
        await world.Restart();
        Assert.Equal(3, Coins(world));

        // The file has now been through two migrations and this jar knows only one, so the server
        // must refuse to start on it.
        world.ExtraFeature = new Jar();
        await Assert.ThrowsAsync<InvalidOperationException>(world.Restart);
    }

    /// <summary>
    /// A member name is accepted in snake case or as declared, and a number may come as a string. A
    /// misspelt name, a null count or a null payload gives 400, and an unknown request gives 404;
    /// in these cases the jar stays empty.
    /// </summary>
    [Theory]
    [InlineData("tip", """{"coin_count": 7}""", 200, 7L)]
    [InlineData("tip", """{"CoinCount": "7"}""", 200, 7L)]
    [InlineData("tip", """{"coin_cuont": 7}""", 400, null)]
    [InlineData("tip", """{"coin_count": null}""", 400, null)]
    [InlineData("tip", "null", 400, null)]
    [InlineData("tap", """{"coin_count": 7}""", 404, null)]
    public async Task ARequestIsReadWholeOrRefusedAndLogged(string name, string payload, int status, long? coins)
    {
        await using var world = await new TestWorld { ExtraFeature = new Jar() }.Restart();
        var reply = await (await world.SignIn()).Post($"/api/client_event/{name}", $$"""{"payload": {{payload}}}""");

        Assert.Equal((status, coins), ((int)reply.StatusCode, Coins(world)));
        // Holds in both directions: a refusal must leave a log line naming the request, and a
        // success must leave none.
        Assert.Equal(status != 200, world.Log.Any(line => line.Contains(name)));
    }

    [Fact]
    public async Task AllWaitingCommandsRideOnTheRequestThatQueuedOneAndARefusalUndoesIt()
    {
        await using var world = await new TestWorld { ExtraFeature = new Jar() }.Restart();
        var player = await world.SignIn();
        // Queued outside any request, so it waits until a reply carries it.
        world.Server.SendCommand(player.Id, "earlier", new { });

        // The refusal must also take back its own "thanks", or the list below would hold that name
        // twice.
        Assert.Equal("TooKind", (await player.Send("tip", new { coin_count = 101 })).Name);
        // Both rounds use the same request id, so the second must repeat the first reply without
        // running the tip again. A second run would bring the jar to 2 coins instead of 1.
        for (var i = 0; i < 2; i++)
        {
            var commands = (await player.Send("tip", new { coin_count = 1 }, "same id")).Payload.AsArray();
            Assert.Equal(["earlier", "thanks"], commands.Select(command => (string?)command!["name"]));
        }
        Assert.Equal(1, Coins(world));
    }

    /// <summary>
    /// RAISE(ROLLBACK) ends the transaction inside SQLite, so a rollback attempted afterwards finds
    /// none open and could fail in its turn. The single log line must carry the trigger's message
    /// and not such a follow-up error.
    /// </summary>
    [Fact]
    public async Task AChangeThatSqliteRollsBackReportsItsOwnError()
    {
        var jar = new Jar(
            "CREATE TRIGGER full BEFORE INSERT ON jar BEGIN SELECT RAISE(ROLLBACK, 'the jar is full'); END"
        );
        await using var world = await new TestWorld { ExtraFeature = jar }.Restart();
        var reply = await (await world.SignIn()).Post("/api/client_event/tip", """{"payload": {"coin_count": 1}}""");

        Assert.Equal(HttpStatusCode.InternalServerError, reply.StatusCode);
        Assert.Contains("the jar is full", Assert.Single(world.Log));
    }
}
