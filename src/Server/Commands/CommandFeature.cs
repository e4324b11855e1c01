/*
 * Creates the table in which commands for players are queued, and answers a game that asks for its
 * own.
 */
namespace Brindlex.Server;

sealed class CommandFeature() : Feature("commands")
{
    public override string[] Migrations =>
        [
            """
                CREATE TABLE IF NOT EXISTS commands (
                    id INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL,
                    name TEXT NOT NULL, data TEXT NOT NULL, updated_at TEXT NOT NULL);
                CREATE INDEX IF NOT EXISTS commands_of_account ON commands (account, id);
                """,
        ];

    /// <summary>
    /// Reading removes nothing: the same commands are sent again until last_command_id in the
    /// player's data has reached them.
    /// </summary>
    public override void Map(Routes routes) =>
        routes.Reads(
            "get_commands",
            request => request.Reply(Commands.EventName, Commands.Waiting(request.Db, request.Account))
        );
}
