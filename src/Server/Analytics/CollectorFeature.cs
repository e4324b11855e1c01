/*
 * Takes in batches of analytics events by POST and keeps them as JSON rows in a table that is
 * trimmed as it grows. The content type decides whether Batch reads the body as protobuf or as
 * JSON; both ways end in the same Collected records, which Keep then inserts in one store change.
 * An entry that cannot be read is dropped alone and the rest of its batch goes on, so the sender
 * still gets its empty JSON object. A Batch serves one request, for it holds the time of receipt
 * and whether it has complained yet.
 */
using System.Text.Json;
using Brindlex.Protocol.Cormet;
using Brindlex.Protocol.Ingestion;
using Google.Protobuf;
using Microsoft.AspNetCore.Mvc;

namespace Brindlex.Server;

/// <summary>
/// Where the game's analytics end: each event once, as JSON, the newest of them. To read along:
/// <c>SELECT json FROM analytics_events ORDER BY at, id</c>.
/// </summary>
sealed class CollectorFeature() : Feature("collector")
{
    /// <summary>Several times what a game sends. With <see cref="ServerOptions.AnalyticsKept"/> it bounds the table.</summary>
    const int LargestEvent = 8 * 1024;

    /// <summary>
    /// The first is in bytes and is enforced by the web server's request limit; the second counts
    /// entries, and those beyond it are left out without a log line.
    /// </summary>
    const int LargestBatch = 256 * 1024,
        MostOfABatch = 1000;

    /// <summary>
    /// Track and EventId together are the table's unique key, so one id on both tracks makes two
    /// rows. At is in ticks.
    /// </summary>
    sealed record Collected(string Track, string EventId, long At, string Json);

    public override string[] Migrations =>
        [
            """
                CREATE TABLE analytics_events (
                    id INTEGER PRIMARY KEY, track TEXT NOT NULL, event_id TEXT NOT NULL, at INTEGER NOT NULL,
                    json TEXT NOT NULL, UNIQUE (track, event_id));
                """,
        ];

    public override void Map(Routes routes) =>
        routes
            .Web.MapPost(
                "/collector",
                async http =>
                {
                    var body = (await Http.Receive(http)).ToArray();
                    var typed = http.Request.ContentType == "application/octet-stream";
                    // The body is read to a finished list before the store change begins, so no
                    // parsing happens inside it.
                    var batch = new Batch(routes.Options.Log, routes.Store.Now);
                    var events = typed ? batch.ReadTyped(body) : batch.ReadJson(body);
                    await routes.Store.Change(db => Keep(db, events, routes.Options.AnalyticsKept));
                    await Http.Send(http, "{}");
                }
            )
            .WithMetadata(new RequestSizeLimitAttribute(LargestBatch));

    // A batch whose answer was lost comes again.
    static int Keep(Db db, List<Collected> events, int most)
    {
        foreach (var (track, eventId, at, json) in events)
            db.Run("INSERT OR IGNORE INTO analytics_events VALUES (NULL, $1, $2, $3, $4)", track, eventId, at, json);
        // Goes by id, thus by order of arrival and not by the event's own time: with a highest id
        // of 1500 and a limit of 1000, ids up to 500 go. On an empty table max is NULL and nothing
        // is deleted.
        return db.Run("DELETE FROM analytics_events WHERE id <= (SELECT max(id) FROM analytics_events) - $1", most);
    }

    /// <summary>The game sends a refused batch for ever, and all behind it waits. So what cannot be read is logged and let go.</summary>
    sealed class Batch(Action<string> log, DateTime received)
    {
        /// <summary>
        /// One log line for a batch, however many of its events are bad.
        /// </summary>
        bool hasComplained;

        /// <summary>
        /// A missing property, a wrong kind of value and a malformed id or time each throw
        /// something that Try catches. The id goes through Guid so that a repeat in other letter
        /// case has the same key.
        /// </summary>
        public List<Collected> ReadJson(byte[] body) =>
            Readable(
                () => JsonElement.Parse(body).GetProperty("events").EnumerateArray(),
                record =>
                    new(
                        "json",
                        record.GetProperty("event_id").GetGuid().ToString(),
                        record.GetProperty("event_time").GetDateTimeOffset().UtcTicks,
                        record.GetRawText()
                    )
            );

        public List<Collected> ReadTyped(byte[] body) =>
            Readable(
                () => EventBatch.Parser.ParseFrom(body).Events,
                envelope =>
                {
                    var record = BaseEvent.Parser.ParseFrom(envelope.Value);
                    record.ServerReceivedTime = Google.Protobuf.WellKnownTypes.Timestamp.FromDateTime(received);
                    // An event without a time of its own is filed under the time of receipt.
                    var at = record.EventTime?.ToDateTime() ?? received;
                    return new(
                        "typed",
                        Guid.Parse(record.EventId).ToString(),
                        at.Ticks,
                        JsonFormatter.Default.Format(record)
                    );
                }
            );

        /// <summary>
        /// The outer Try covers the list as a whole, and its null becomes an empty list; the inner
        /// one covers a single event, whose null OfType drops.
        /// </summary>
        List<Collected> Readable<T>(Func<IEnumerable<T>> records, Func<T, Collected> read) =>
            [
                .. (Try(records) ?? [])
                    .Take(MostOfABatch)
                    .Select(record => Try(() => Checked(read(record))))
                    .OfType<Collected>(),
            ];

        static Collected Checked(Collected record) =>
            record.Json.Length <= LargestEvent ? record : throw new FormatException("An event is too large.");

        /// <summary>
        /// The kinds of exception listed here stand for unreadable input. Any other passes on to
        /// the caller and fails the request, so a new check in a reader has to throw one of these,
        /// as Checked does.
        /// </summary>
        T? Try<T>(Func<T> read)
            where T : class
        {
            try
            {
                return read();
            }
            catch (Exception error)
                when (error
                        is JsonException
                            or InvalidProtocolBufferException
                            or InvalidOperationException
                            or KeyNotFoundException
                            or FormatException
                )
            {
                if (!hasComplained)
                    log($"The collector could not read what it was sent: {error.Message}");
                hasComplained = true;
                return null;
            }
        }
    }
}
