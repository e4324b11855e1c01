using System.Threading.Tasks;

namespace Brindlex.Data;

/// <summary>Statements on tables by name. Names and operators come from the program; values are always bound.</summary>
public static partial class Database
{
    public static void RunCommand(Statement command)
    {
        // A row never gets to the disk ahead of a preference that was set before it, such as the crash record.
        Worker.Write(command, after: QueuedFiles.Done);
        copy!.Write(command);
    }

    public static Rows RunReadCommand(Statement command)
    {
        CheckReader();
        lastRead = command;
        return reader = (Worker.HasFailed || copy!.HasFailed ? Worker : copy).Read(command);
    }

    static void CheckReader()
    {
        if (reader is { IsClosed: false })
            throw new DatabaseReadException(
                $"Reader was not closed for query: '{lastRead?.Sql}'. "
                    + "You must close the reader before you can issue any more queries"
            );
    }

    /// <summary>Waits until the writes so far are on the disk; false when a write has failed since the last flush.</summary>
    /// <remarks>After a failure the stores have read their tables anew by the time it returns.</remarks>
    public static bool Flush()
    {
        if (Worker.Flush())
            return true;
        aborted = true;
        TellOfAbort();
        return false;
    }

    /// <summary>As <see cref="Flush"/>, without waiting. After a failure the stores read their tables anew in a later frame.</summary>
    public static async Task<bool> WhenStored()
    {
        var asked = Worker;
        if (await asked.Commit().ConfigureAwait(false))
            return true;
        World.Post(() =>
        {
            if (worker == asked)
                Flush();
        });
        return false;
    }

    public static void StartTransaction()
    {
        RunCommand(DatabaseSession.Savepoint);
        openTransactions++;
    }

    public static void CommitTransaction()
    {
        RunCommand(DatabaseSession.Release);
        openTransactions--;
        TellOfAbort();
    }

    public static void AbortTransaction()
    {
        RunCommand(DatabaseSession.Rollback);
        aborted = true;
        CommitTransaction();
    }

    // OnTransactionAborted waits for the outermost transaction to end: its code still holds records, and it may yet be
    // undone itself.
    static void TellOfAbort()
    {
        if (!aborted || openTransactions > 0)
            return;
        aborted = false;
        OnTransactionAborted?.Invoke();
    }

    public static void NonQuery(string query, params object?[] paramList) =>
        RunCommand(Statement.Numbered(query, paramList));

    public static int CountQuery(string query, params object?[] paramList) =>
        Count(Statement.Numbered(query, paramList));

    public static Rows ReadTable(string table) => RunReadCommand(new Statement($"SELECT * FROM {table};"));

    public static int RowCountWhereIdentifierEquals(
        string table,
        string identifierName,
        object? identifier,
        string identifierOp = "="
    ) =>
        Count(
            new Statement(
                $"SELECT COUNT(*) FROM {table} WHERE {identifierName} {identifierOp} @identifier;",
                ["@identifier"],
                [identifier]
            )
        );

    public static int RowCountWhereIdentifierEquals(
        string table,
        IReadOnlyList<string> identifierNames,
        object?[] identifiers,
        IReadOnlyList<string>? identifierOps = null
    ) =>
        Count(
            Statement.Numbered(
                $"SELECT COUNT(*) FROM {table} WHERE {CreateAndCondition(identifierNames, identifierOps)};",
                identifiers
            )
        );

    public static bool Exists(string table, string identifierName, object? identifier) =>
        RowCountWhereIdentifierEquals(table, identifierName, identifier) > 0;

    public static void TruncateTable(string table) => RunCommand(new Statement($"DELETE FROM {table};"));

    public static void DeleteRecord(string table, string identifierName, object? identifier) =>
        RunCommand(
            new Statement($"DELETE FROM {table} WHERE {identifierName} = @identifier;", ["@identifier"], [identifier])
        );

    public static void CreateRecord(string table, IReadOnlyList<string> names, object?[] values) =>
        NonQuery(InsertInto(table, names, Statement.Numbers(values.Length)), values);

    /// <summary>As <see cref="CreateRecord"/>, but a row that exists keeps what it has in the preserved columns.</summary>
    public static void CreateRecordPreserveColumnValues(
        string table,
        IReadOnlyList<string> names,
        object?[] values,
        string primaryKeyName,
        ICollection<string> preservedColumns
    )
    {
        object? key = null;
        for (var i = names.Count - 1; i >= 0; i--)
            if (names[i] == primaryKeyName)
                key = values[i];
        if (key == null)
            throw new DatabaseWriteException("CreateRecordPreserve: Failed to find specified primaryKey value.");

        var placeholders = new List<string>();
        var bound = new List<object?>();
        for (var i = 0; i < names.Count; i++)
        {
            if (preservedColumns.Contains(names[i]))
            {
                placeholders.Add(
                    $"COALESCE((SELECT {names[i]} FROM {table} WHERE {primaryKeyName} = @{bound.Count}), @{bound.Count + 1})"
                );
                bound.Add(key);
            }
            else
                placeholders.Add("@" + bound.Count);
            bound.Add(values[i]);
        }
        NonQuery(InsertInto(table, names, placeholders), bound.ToArray());
    }

    internal static string InsertInto(string table, IEnumerable<string> names, IEnumerable<string> placeholders) =>
        $"INSERT OR REPLACE INTO {table} ({string.Join(", ", names)}) VALUES ({string.Join(", ", placeholders)});";

    static string CreateRange(int count) => $"({string.Join(", ", Statement.Numbers(count))})";

    static string CreateAndCondition(IReadOnlyList<string> names, IReadOnlyList<string>? operators)
    {
        var parts = new string[names.Count];
        for (var i = 0; i < parts.Length; i++)
            parts[i] = $"{names[i]} {operators?[i] ?? "="} @{i}";
        return string.Join(" AND ", parts);
    }

    static int Count(Statement statement)
    {
        using var rows = RunReadCommand(statement);
        rows.Read();
        return rows.GetInt(0);
    }
}
