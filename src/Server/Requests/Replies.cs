namespace Brindlex.Server;

/// <summary>The newest replies, for a game that did not hear the first one and asks again.</summary>
static class Replies
{
    const int KeptOfAnAccount = 100,
        LargestKept = 256 * 1024;

    static readonly TimeSpan Kept = TimeSpan.FromDays(1);

    /// <summary>A repeated request changes nothing again: it gets the first reply.</summary>
    public static string Once(Db db, long account, HttpContext http, Func<string> answer)
    {
        if (Http.RequestId(http) is not { Length: > 0 } id)
            return answer();
        var request = $"{http.Request.Path} {id}";
        var earlier = db.Text("SELECT json FROM replies WHERE account = $1 AND request = $2", account, request);
        if (earlier != null)
            return earlier;

        var reply = answer();
        if (reply.Length > LargestKept)
            return reply;
        db.Run("DELETE FROM replies WHERE at < $1", db.Now - Kept);
        var row = db.Number(
            "INSERT INTO replies VALUES ($1, $2, $3, $4) RETURNING rowid",
            account,
            request,
            reply,
            db.Now
        );
        // Not every time, since it takes as long as the rest.
        if (row % 10 == 0)
            db.Run(
                """
                DELETE FROM replies WHERE account = $1 AND rowid <= (
                    SELECT rowid FROM replies WHERE account = $1 ORDER BY rowid DESC LIMIT 1 OFFSET $2)
                """,
                account,
                KeptOfAnAccount
            );
        return reply;
    }
}
