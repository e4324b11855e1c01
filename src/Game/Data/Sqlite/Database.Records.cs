/*
 * Reads and writes whole objects through TableMap, which gives the table, the columns and the
 * conversion for a class. The reading methods build a statement and end in ReadAll, which fills
 * one object per row; Save and SaveAll go the other way. Long identifier lists are cut into chunks
 * to stay within SQLite's parameter limit. Table, column and operator names become part of the SQL
 * text, while values are bound as parameters.
 */
namespace Brindlex.Data;

/// <summary>Whole records, by the table and the columns that their class declares.</summary>
public static partial class Database
{
    /// <summary>SQLite's limit for the parameters of one statement is 999 by default; one may be a value.</summary>
    const int MaxIdentifiers = 998;

    public static string GetTableName(Type type) => TableMap.Of(type).Table;

    public static List<T> Query<T>(string query, params object?[] paramList)
        where T : new() => ReadAll<T>(Statement.Numbered(query, paramList));

    public static List<T> All<T>()
        where T : new() => ReadAll<T>(new Statement($"SELECT * FROM {GetTableName(typeof(T))};"));

    /// <summary>
    /// Only the identifier is bound; its name and operator go into the SQL as they are and must
    /// come from the program. A limit of zero or less means no limit.
    /// </summary>
    public static List<T> Where<T>(string identifierName, object? identifier, string identifierOp = "=", int limit = -1)
        where T : new() =>
        ReadAll<T>(
            new Statement(
                $"SELECT * FROM {GetTableName(typeof(T))} WHERE {identifierName} {identifierOp} @identifier {(limit > 0 ? $" LIMIT {limit}" : "")};",
                ["@identifier"],
                [identifier]
            )
        );

    /// <summary>
    /// In SQL a comparison with NULL is not true, so rows with NULL in this column are left out.
    /// </summary>
    public static List<T> WhereNot<T>(string identifierName, object? identifier)
        where T : new() => Where<T>(identifierName, identifier, "!=");

    /// <summary>
    /// Runs one query per chunk: 2000 identifiers make chunks of 998, 998 and 4. Rows come in chunk
    /// order, and an empty list runs no query.
    /// </summary>
    public static List<T> WhereIn<T>(string identifierName, IEnumerable<object?> identifiers)
        where T : new()
    {
        var found = new List<T>();
        foreach (var chunk in Chunks(identifiers))
            found.AddRange(
                ReadAll<T>(
                    Statement.Numbered(
                        $"SELECT * FROM {GetTableName(typeof(T))} WHERE {identifierName} IN {CreateRange(chunk.Length)};",
                        chunk
                    )
                )
            );
        return found;
    }

    /// <summary>
    /// Names, values and operators belong together by index, and all conditions must hold. Without
    /// operators each comparison is an equality.
    /// </summary>
    public static int CountWhere<T>(
        IReadOnlyList<string> identifierNames,
        object?[] identifiers,
        IReadOnlyList<string>? identifierOps = null
    ) => RowCountWhereIdentifierEquals(GetTableName(typeof(T)), identifierNames, identifiers, identifierOps);

    public static bool Exists<T>(string identifierName, object? identifier) =>
        Exists(GetTableName(typeof(T)), identifierName, identifier);

    public static void Delete<T>(string identifierName, object? identifier) =>
        DeleteRecord(GetTableName(typeof(T)), identifierName, identifier);

    /// <summary>
    /// Deletes the rows and keeps the table.
    /// </summary>
    public static void DeleteAll<T>() => TruncateTable(GetTableName(typeof(T)));

    /// <summary>Sets one column in every row whose identifier is listed.</summary>
    public static void UpdateAll<T>(
        string identifierName,
        IEnumerable<object?> identifiers,
        string valueName,
        object? value
    )
    {
        foreach (var chunk in Chunks(identifiers))
            RunCommand(
                new Statement(
                    $"UPDATE {GetTableName(typeof(T))} SET {valueName} = @value WHERE {identifierName} IN {CreateRange(chunk.Length)};",
                    ["@value", .. Statement.Numbers(chunk.Length)],
                    [value, .. chunk]
                )
            );
    }

    /// <summary>Inserts the record, or replaces the row with its key as a whole.</summary>
    public static void Save<T>(T record, string? primaryKeyName = null, ICollection<string>? preservedColumns = null)
        where T : notnull
    {
        var map = TableMap.Of(typeof(T));
        var values = map.Values(record);
        // Columns are preserved only when both the key name and the column list are given.
        // Otherwise the prepared insert replaces the whole row.
        if (primaryKeyName != null && preservedColumns != null)
            CreateRecordPreserveColumnValues(map.Table, map.Columns, values, primaryKeyName, preservedColumns);
        else
            NonQuery(map.Insert, values);
    }

    public static void SaveAll<T>(
        IEnumerable<T> records,
        string? primaryKeyName = null,
        ICollection<string>? preservedColumns = null
    )
        where T : notnull
    {
        // One transaction spans all records. Commit is reached only after the last one, so an
        // exception in between leaves without it.
        using var transaction = new Transaction();
        foreach (var record in records)
            Save(record, primaryKeyName, preservedColumns);
        transaction.Commit();
    }

    static List<T> ReadAll<T>(Statement statement)
        where T : new()
    {
        var map = TableMap.Of(typeof(T));
        // The rows must be closed before the next read, which would throw otherwise. The write in
        // the catch below is allowed meanwhile, as only reads check for an open reader.
        using var rows = RunReadCommand(statement);
        var records = new List<T>(rows.Count);
        while (rows.Read())
        {
            // Held as object so that a struct is boxed once: Fill changes that box, and the cast
            // below copies the filled values out.
            object record = new T();
            // Only a failed cast skips a row; any other exception ends the whole read.
            try
            {
                map.Fill(record, rows);
                // Added after Fill has succeeded, so no half-filled record gets into the list.
                records.Add((T)record);
            }
            catch (InvalidCastException error)
            {
                // One bad row must not cost the player the others. It is copied, as the next save under its key replaces it.
                NonQuery("INSERT OR IGNORE INTO unreadable_rows VALUES (@0, @1);", map.Table, rows.AsJson());
                Log.Exception("UnreadableRow", $"A row of {map.Table} was left out: {error.Message}");
            }
        }
        return records;
    }

    /// <summary>
    /// Reads the whole input before the first statement runs. The last chunk may be shorter, and an
    /// empty input gives no chunks.
    /// </summary>
    static List<object?[]> Chunks(IEnumerable<object?> identifiers) => [.. identifiers.Chunk(MaxIdentifiers)];
}
