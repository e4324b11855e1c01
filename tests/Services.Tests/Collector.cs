/*
 * Opens a test server's SQLite file and returns its rows as text or parsed JSON. Watch notes the
 * file's path while the server is being set up, so it must be called before any query. At then
 * picks single values out of an event.
 */
using System.Text.Json;
using Brindlex.Server;
using Microsoft.Data.Sqlite;

namespace Brindlex.Services.Tests;

/// <summary>Reads what a server has kept.</summary>
public sealed class Collector
{
    string file = "";

    /// <summary>Give this the server's options.</summary>
    public ServerOptions Watch(ServerOptions options)
    {
        file = options.DataFile;
        return options;
    }

    /// <summary>
    /// The id settles the order of events with equal times, so tests can compare whole sequences.
    /// </summary>
    public List<JsonElement> Events(string track = "json") =>
        [
            .. Texts($"SELECT json FROM analytics_events WHERE track = '{track}' ORDER BY at, id")
                .Select(json => JsonElement.Parse(json)),
        ];

    public List<string> Texts(string query)
    {
        // Read-only access leaves the server's data alone, and without pooling the file is let go
        // on disposal, so its folder can be deleted.
        using var connection = new SqliteConnection($"Data Source={file};Mode=ReadOnly;Pooling=False");
        connection.Open();
        using var command = new SqliteCommand(query, connection);
        using var rows = command.ExecuteReader();
        var texts = new List<string>();
        while (rows.Read())
            texts.Add(rows.GetString(0));
        return texts;
    }
}

/// <summary>
/// A missing key throws, which fails the test. Values come back as text, and a JSON true becomes
/// "True" with a capital.
/// </summary>
public static class CollectedEvent
{
    /// <param name="path">Keys, joined by dots.</param>
    public static string At(this JsonElement record, string path) =>
        path.Split('.').Aggregate(record, (within, key) => within.GetProperty(key)).ToString();
}
