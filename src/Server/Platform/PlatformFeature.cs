/*
 * Tells the time and files support cases, both as plain web routes. A case is stored whole as raw
 * JSON in its own table, and each insert also trims the oldest, so the table stays bounded without
 * any cleaning job.
 */
namespace Brindlex.Server;

/// <summary>The clock and support cases.</summary>
sealed class PlatformFeature() : Feature("platform")
{
    const int CasesKept = 100;

    public override string[] Migrations =>
        [
            """
                CREATE TABLE IF NOT EXISTS support_cases (
                    id INTEGER PRIMARY KEY, account INTEGER, json TEXT NOT NULL, at TEXT NOT NULL);
                """,
        ];

    public override void Map(Routes routes)
    {
        var app = routes.Web;
        var store = routes.Store;
        app.MapGet("/services/v1/time", http => http.Response.WriteAsync(Http.Time(store.Now)));

        app.MapPost(
            "/platform/aid/api/opencase",
            async http =>
            {
                // The body is read before the change begins, so that waiting for the client does
                // not happen inside it.
                var form = await Http.Read(http);
                await Http.Send(http, await store.Change(db => OpenCase(db, http, form)));
            }
        );
    }

    static string OpenCase(Db db, HttpContext http, Payload form)
    {
        // May be null: the case is then stored without an account, and Replies.Once gets 0 in its
        // place.
        var account = Accounts.Of(db, Http.Token(http));
        return Replies.Once(
            db,
            account ?? 0,
            http,
            () =>
            {
                db.Run(
                    "INSERT INTO support_cases (account, json, at) VALUES ($1, $2, $3)",
                    account,
                    form.Raw,
                    Http.Time(db.Now)
                );
                // With 250 as the newest id, all up to 150 go and 151 to 250 stay.
                db.Run("DELETE FROM support_cases WHERE id <= (SELECT max(id) FROM support_cases) - $1", CasesKept);
                return "{}";
            }
        );
    }
}
