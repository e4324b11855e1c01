namespace Brindlex.Data;

/// <summary>
/// A command that ended in an error. It is kept on this device, since a later command's success would make the game
/// skip its id for good.
/// </summary>
[SQLiteTableName("failed_commands")]
sealed class FailedCommand
{
    [SQLiteColumnName("id")]
    public int Id { get; set; }

    [SQLiteColumnName("command")]
    public string Text { get; set; } = "";

    [SQLiteColumnName("retries")]
    public int Retries { get; set; }

    public static List<FailedCommand> All() =>
        Database.Query<FailedCommand>("SELECT * FROM failed_commands ORDER BY id;");

    public static bool Exists(int id) => Database.Exists<FailedCommand>("id", id);

    public static void Keep(Command command) =>
        Database.Save(new FailedCommand { Id = command.Id, Text = Json.Write(command) });

    public static void Forget(int id) => Database.Delete<FailedCommand>("id", id);

    public static void ForgetAll() => Database.DeleteAll<FailedCommand>();

    /// <summary>The server still offers those, also to other devices, and sends them again unless one has applied them.</summary>
    public static void ForgetThoseAfter(int? lastAppliedId) =>
        Database.NonQuery("DELETE FROM failed_commands WHERE id > @0;", lastAppliedId ?? int.MinValue);
}
