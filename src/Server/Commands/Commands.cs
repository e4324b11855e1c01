using System.Globalization;
using System.Text.Json;

namespace Brindlex.Server;

/// <summary>Commands wait until the player's uploaded data shows that the game has applied them.</summary>
static class Commands
{
    public sealed record Command(long Id, string Name, JsonElement Data, string UpdatedAt);

    public const string EventName = "GetCommands";

    public static long Add(Db db, long account, string name, object data)
    {
        // The game's mailbox takes equal messages of one instant for a single one, and counts their expiry from it.
        var latest = db.Text("SELECT updated_at FROM commands WHERE account = $1 ORDER BY id DESC LIMIT 1", account);
        var earliest =
            latest == null
                ? default
                : DateTimeOffset.Parse(latest, CultureInfo.InvariantCulture).UtcDateTime.AddMilliseconds(1);
        return db.Number(
            "INSERT INTO commands (account, name, data, updated_at) VALUES ($1, $2, $3, $4) RETURNING id",
            account,
            name,
            Wire.Write(data),
            Http.Time(earliest > db.ClockTime ? earliest : db.ClockTime)
        )!.Value;
    }

    public static List<Command> Waiting(Db db, long account) =>
        db.Rows(
            row => new Command(
                row.GetInt64(0),
                row.GetString(1),
                JsonElement.Parse(row.GetString(2)),
                row.GetString(3)
            ),
            "SELECT id, name, data, updated_at FROM commands WHERE account = $1 AND id > $2 ORDER BY id",
            account,
            new PlayerCopy(db, account).NumberValue("last_command_id")
        );

    public static long? NewestId(Db db, long account) =>
        db.Number("SELECT max(id) FROM commands WHERE account = $1", account);
}
