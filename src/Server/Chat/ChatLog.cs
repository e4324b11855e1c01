namespace Brindlex.Server;

/// <summary>What was said in each club's chat, as far back as anybody asks.</summary>
static class ChatLog
{
    /// <param name="Data">The author's name and Green Room id as JSON. It is the server's word, never the sender's.</param>
    /// <param name="CreatedAt">Milliseconds since 1970: thirteen digits, so that they sort as text.</param>
    public sealed record Message(
        string Id,
        string Type,
        string UserId,
        string Text,
        string Data,
        Dictionary<string, string> User,
        string CreatedAt
    );

    public const string UserLine = "User",
        InfoLine = "Info";
    public const int LinesKept = 100;

    public const string Schema = """
        CREATE TABLE chat_lines (
            club INTEGER NOT NULL, at INTEGER NOT NULL, account INTEGER NOT NULL, type TEXT NOT NULL, text TEXT NOT NULL,
            PRIMARY KEY (club, at));
        CREATE TABLE chat_ignored (account INTEGER NOT NULL, ignored INTEGER NOT NULL, PRIMARY KEY (account, ignored));
        """;

    /// <summary>Each line is later than the one before, since the game takes equal lines of one instant for one.</summary>
    public static void Add(Db db, long club, long account, string type, string text, DateTime at)
    {
        db.Run(
            "INSERT INTO chat_lines VALUES ($1, max($2, $3), $4, $5, $6)",
            club,
            at,
            Newest(db, club) + 1,
            account,
            type,
            text
        );
        db.Run(
            "DELETE FROM chat_lines WHERE club = $1 AND at <= (SELECT at FROM chat_lines WHERE club = $1 ORDER BY at DESC LIMIT 1 OFFSET $2)",
            club,
            LinesKept
        );
        LiveChannel.WakeListeners(db, club);
    }

    public static void Clear(Db db, long club) => db.Run("DELETE FROM chat_lines WHERE club = $1", club);

    /// <summary>The time of the newest line, as <see cref="After"/> takes it.</summary>
    public static long Newest(Db db, long club) =>
        db.Number("SELECT max(at) FROM chat_lines WHERE club = $1", club) ?? 0;

    /// <summary>The newest lines after a time, oldest first.</summary>
    public static List<Message> After(Db db, long club, long after, int count = LinesKept)
    {
        var lines = db.Rows(
            row => (At: row.GetInt64(0), Account: row.GetInt64(1), Type: row.GetString(2), Text: row.GetString(3)),
            "SELECT * FROM (SELECT at, account, type, text FROM chat_lines WHERE club = $1 AND at > $2 ORDER BY at DESC LIMIT $3) ORDER BY at",
            club,
            after,
            count
        );
        var authors = lines.Select(line => line.Account).Distinct().ToDictionary(id => id, id => Author(db, id));
        return lines.ConvertAll(line => new Message(
            $"{club}-{line.At}",
            line.Type,
            $"{line.Account}",
            line.Text,
            authors[line.Account],
            [],
            $"{line.At:D13}"
        ));
    }

    static string Author(Db db, long account)
    {
        var card = new PlayerCopy(db, account).Card();
        return Wire.Write(new { name = card.Name, facebookId = card.SocialId });
    }
}
