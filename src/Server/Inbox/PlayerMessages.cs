/*
 * Keeps the messages between players in one table, with a row for each recipient. Send checks the
 * request, then inserts a row and trims that recipient's inbox. For lists what has not expired,
 * and MarkRead flags single rows. An expired row is only hidden, and goes when newer messages push
 * it out.
 */
using Brindlex.Protocol.Inbox;
using Google.Protobuf;
using Google.Protobuf.WellKnownTypes;

namespace Brindlex.Server;

/// <summary>What players send each other. A message lasts as long as its sender asks, within limits.</summary>
static class PlayerMessages
{
    const int MostRecipients = 50;
    /// <summary>
    /// For each recipient, over all senders, with read and expired messages counted in.
    /// </summary>
    const int MostKept = 100;
    const int LargestMessage = 16 * 1024;
    const int LongestLifeSeconds = 30 * 24 * 60 * 60;

    public static void Send(Db db, long sender, MessageRequest asked)
    {
        if (asked.UserIdsTo.Count > MostRecipients || asked.CalculateSize() > LargestMessage)
            throw Http.Bad("The message is too large, or for too many.");
        // A life of zero or less ends at once, and For never shows such a message. One of
        // 3,000,000 seconds is cut to 2,592,000, which is 30 days.
        var expires = db.Now.AddSeconds(Math.Clamp(asked.Ttl, 0, LongestLifeSeconds));
        foreach (var id in asked.UserIdsTo)
        {
            if (!long.TryParse(id, out var recipient) || Accounts.CreatedAt(db, recipient) == null)
                throw Http.Bad("There is no such recipient.", StatusCodes.Status404NotFound);
            db.Run(
                "INSERT INTO inbox_messages (recipient, sender, subject, body, created, expires) VALUES ($1, $2, $3, $4, $5, $6)",
                recipient,
                sender,
                asked.Subject,
                asked.Body?.ToByteArray(),
                db.Now,
                expires
            );
            // Runs after the insert so that the new row counts: with 100 kept it is the 101st, and
            // the row with the lowest id goes.
            db.Run(
                """
                DELETE FROM inbox_messages WHERE recipient = $1 AND id NOT IN (
                    SELECT id FROM inbox_messages WHERE recipient = $1 ORDER BY id DESC LIMIT $2)
                """,
                recipient,
                MostKept
            );
        }
    }

    /// <summary>
    /// Ttl is the whole life granted after clamping, not the time left; the stored times are in
    /// milliseconds, hence the division.
    /// </summary>
    public static List<UserMessageResponse> For(Db db, long account) =>
        db.Rows(
            row => new UserMessageResponse
            {
                Id = $"{row.GetInt64(0)}",
                UserFrom = new() { Id = $"{row.GetInt64(1)}", UserId = $"{row.GetInt64(1)}" },
                Subject = row.GetString(2),
                Body = row.IsDBNull(3) ? null : Any.Parser.ParseFrom(row.GetFieldValue<byte[]>(3)),
                CreatedAt = Http.Time(Db.Time(row.GetInt64(4))),
                ExpiresAt = Http.Time(Db.Time(row.GetInt64(5))),
                Ttl = (int)((row.GetInt64(5) - row.GetInt64(4)) / 1000),
                Read = row.GetBoolean(6),
            },
            "SELECT id, sender, subject, body, created, expires, read FROM inbox_messages WHERE recipient = $1 AND expires > $2 ORDER BY id",
            account,
            db.Now
        );

    /// <summary>
    /// An id that is no number is passed over, as it may be a pop-up's. The recipient in the
    /// condition keeps players from marking each other's messages.
    /// </summary>
    public static void MarkRead(Db db, long account, string id)
    {
        if (long.TryParse(id, out var number))
            db.Run("UPDATE inbox_messages SET read = 1 WHERE id = $1 AND recipient = $2", number, account);
    }
}
