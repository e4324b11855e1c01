/*
 * Queues commands for an account and lists those that its game has yet to apply. Add stores a
 * command, and Waiting selects by the last_command_id in the player's copy. Nothing is deleted
 * here: a command drops out of the list once that number reaches its id, so until then it is sent
 * again.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brindlex.Server;

/// <summary>Commands wait until the player's uploaded data shows that the game has applied them.</summary>
static class CommandRoutes
{
    public static void Map(EventChannel channel) =>
        channel.Reads("get_commands", request => request.Reply("GetCommands", Waiting(request)));

    public static List<object> Waiting(Request request) =>
        request.Db.Rows<object>(
            row => new
            {
                id = row.GetInt64(0),
                name = row.GetString(1),
                data = JsonNode.Parse(row.GetString(2)),
                updated_at = row.GetString(3),
            },
            "SELECT id, name, data, updated_at FROM commands WHERE account = $1 AND id > $2 ORDER BY id",
            request.Account,
            request.Copy.NumberValue("last_command_id")
        );

    public static long Add(Db db, long account, string name, object data)
    {
        // The game's mailbox takes equal messages of one instant for a single one.
        var latest = db.Text("SELECT max(updated_at) FROM commands WHERE account = $1", account);
        // One millisecond past the newest stamp: after 12:00:00.500, a second command in that
        // instant gets .501. With no earlier command the default lies far in the past, so db.Now
        // wins. The maximum is taken over text, so stamps must sort as their times do.
        var earliest =
            latest == null
                ? default
                : DateTimeOffset.Parse(latest, CultureInfo.InvariantCulture).UtcDateTime.AddMilliseconds(1);
        return db.Number(
            "INSERT INTO commands (account, name, data, updated_at) VALUES ($1, $2, $3, $4) RETURNING id",
            account,
            name,
            JsonSerializer.Serialize(data),
            Http.Time(earliest > db.Now ? earliest : db.Now)
        )!.Value;
    }
}
