namespace Brindlex.Server;

/// <summary>The replies of the last day, for a game that did not hear the first one and asks again.</summary>
static class Replies
{
    static readonly TimeSpan Kept = TimeSpan.FromDays(1);

    /// <summary>A repeated request changes nothing again: it gets the first reply.</summary>
    public static string Once(Db db, long account, HttpContext http, Func<string> answer)
    {
        var request = Http.RequestId(http);
        if (request == "")
            return answer();
        var earlier = db.Text("SELECT json FROM replies WHERE account = $1 AND request = $2", account, request);
        if (earlier != null)
            return earlier;

        var reply = answer();
        db.Run("DELETE FROM replies WHERE at < $1", db.Now - Kept);
        db.Run("INSERT INTO replies VALUES ($1, $2, $3, $4)", account, request, reply, db.Now);
        return reply;
    }
}
