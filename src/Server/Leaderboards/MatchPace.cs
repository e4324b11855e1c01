namespace Brindlex.Server;

/// <summary>Nobody ends a match more often than every half minute, over the last few minutes. A clock may be put right meanwhile.</summary>
static class MatchPace
{
    public const string Table = """
        CREATE TABLE match_pace (
            account INTEGER, counted_for TEXT, played_until INTEGER NOT NULL, PRIMARY KEY (account, counted_for)) WITHOUT ROWID
        """;

    const int Leeway = 15;
    static readonly TimeSpan ShortestMatch = TimeSpan.FromSeconds(30);

    /// <returns>Whether the account can have ended one more match for this board or club. If so, it is counted.</returns>
    public static bool Allows(Db db, long account, string countedFor)
    {
        var earliest = db.Now - Leeway * ShortestMatch;
        var playedUntil = db.Number(
            "SELECT played_until FROM match_pace WHERE account = $1 AND counted_for = $2",
            account,
            countedFor
        );
        var start = Db.Time(playedUntil ?? 0);
        if (start < earliest || start > db.Now)
            start = earliest;
        if (start + ShortestMatch > db.Now)
            return false;
        db.Run("INSERT OR REPLACE INTO match_pace VALUES ($1, $2, $3)", account, countedFor, start + ShortestMatch);
        return true;
    }
}
