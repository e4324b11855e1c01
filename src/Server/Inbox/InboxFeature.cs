/*
 * Serves the game's inbox, which has two sources: messages stored by PlayerMessages, and
 * announcements that PopUps works out from the content and the programme. Fetch reads both for one
 * account and answers in protobuf. Sending and marking as read go through Change, which parses the
 * body, finds the account and applies the change. Claiming ends in the same MarkRead as the read
 * route, which offers each id to both sources.
 */
using Brindlex.Protocol.Inbox;
using Google.Protobuf;

namespace Brindlex.Server;

/// <summary>The inbox service: the show's pop-ups, and messages from player to player.</summary>
sealed class InboxFeature() : Feature("inbox")
{
    const string Root = "/platform/inbox";
    /// <summary>
    /// Holds for marking and claiming alike, as both go through MarkRead.
    /// </summary>
    const int MostIds = 100;

    sealed record Claim(ClaimedMessages Inbox, ClaimedInventory? Inventory = null);

    sealed record ClaimedMessages(string[] MessageIds);

    sealed record ClaimedInventory(Dictionary<string, object>? Updates = null);

    /// <summary>
    /// AUTOINCREMENT never gives an id out twice, even after rows are deleted, so a late request
    /// cannot mark a newer message by an old id. PlayerMessages also relies on a higher id being
    /// the newer message.
    /// </summary>
    public override string[] Migrations =>
        [
            """
                CREATE TABLE inbox_messages (
                    id INTEGER PRIMARY KEY AUTOINCREMENT, recipient INTEGER NOT NULL, sender INTEGER NOT NULL,
                    subject TEXT NOT NULL, body BLOB, created INTEGER NOT NULL, expires INTEGER NOT NULL,
                    read INTEGER NOT NULL DEFAULT 0);
                CREATE INDEX inbox_messages_by_recipient ON inbox_messages (recipient);
                CREATE TABLE read_pop_ups (account INTEGER NOT NULL, id TEXT NOT NULL, PRIMARY KEY (account, id));
                """,
        ];

    public override void Map(Routes routes)
    {
        var store = routes.Store;
        routes.Web.MapGet($"{Root}/api/messages", http => Fetch(store, http));
        routes.Web.MapPost(
            $"{Root}/api/messages",
            http => Change(store, http, MessageRequest.Parser, PlayerMessages.Send)
        );
        routes.Web.MapPut(
            $"{Root}/api/messages/read",
            http =>
                Change(
                    store,
                    http,
                    MarkReadRequest.Parser,
                    (db, account, asked) => MarkRead(db, account, asked.MessageIds)
                )
        );
        routes.Post<Claim>($"{Root}/api/messages/claim", Settle);
        PopUps.MapPictures(routes, $"{Root}/pictures");
    }

    static async Task Fetch(Store store, HttpContext http)
    {
        // Only a value that parses as true shows what has been read. A missing value, or one such
        // as "1", counts as false.
        var showRead = bool.TryParse(http.Request.Query["show_read"], out var asked) && asked;
        // Built from the address by which the game reached this server, so the pictures are asked
        // for there too. The path must be the one given to PopUps.MapPictures.
        var pictures = $"{http.Request.Scheme}://{http.Request.Host}{Root}/pictures";
        var inbox = await store.Read(db =>
        {
            var account = Accounts.Require(db, http);
            return new UserInboxResponse
            {
                UserId = $"{account}",
                Messages = { PlayerMessages.For(db, account).Where(message => showRead || !message.Read) },
                SystemMessages = { PopUps.For(db, account, pictures).Where(message => showRead || !message.Read) },
            };
        });
        http.Response.ContentType = "application/x-protobuf";
        await http.Response.Body.WriteAsync(inbox.ToByteArray());
    }

    /// <summary>
    /// The body is parsed before the change begins, so a malformed one is answered with status 400
    /// and alters nothing. The account is looked up inside the change, together with the work done
    /// for it.
    /// </summary>
    static async Task Change<T>(Store store, HttpContext http, MessageParser<T> parser, Action<Db, long, T> change)
        where T : IMessage<T>
    {
        var body = await Http.Receive(http);
        T asked;
        try
        {
            asked = parser.ParseFrom(body.ToArray());
        }
        catch (InvalidProtocolBufferException error)
        {
            throw Http.Bad(error.Message);
        }
        await store.Change(db =>
        {
            var account = Accounts.Require(db, http);
            // The work is handed over as a callback, so Replies.Once decides whether it runs.
            // Anything put outside the callback would run regardless.
            return Replies.Once(
                db,
                account,
                http,
                () =>
                {
                    change(db, account, asked);
                    return "";
                }
            );
        });
    }

    static void MarkRead(Db db, long account, IList<string> ids)
    {
        // Checked before the first update, so a list that is too long marks nothing. Duplicates
        // count towards the limit.
        if (ids.Count > MostIds)
            throw Http.Bad("Too many messages at once.");
        foreach (var id in ids)
        {
            // An id does not say which source it belongs to, so both are asked. Each passes over
            // an id it does not know, and an unknown one raises no error.
            PlayerMessages.MarkRead(db, account, id);
            PopUps.MarkRead(db, account, id);
        }
    }

    // A player's goods are in their own data, which only the game changes.
    static object Settle(Request request, Claim claim)
    {
        // Messages are marked even if the claim also asks for goods; the reply reports the two
        // results apart. A missing or empty list of updates counts as asking for none, and so as a
        // success.
        MarkRead(request.Db, request.Account, claim.Inbox.MessageIds);
        var asksForGoods = claim.Inventory?.Updates is { Count: > 0 };
        return new
        {
            inventory_update_successful = !asksForGoods,
            inbox_update_successful = true,
            message = asksForGoods ? "This server keeps no inventory." : "",
        };
    }
}
