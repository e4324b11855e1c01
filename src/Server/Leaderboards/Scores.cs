/*
 * Keeps one row for each board and account, which Add sums up and KeepBest raises to the maximum.
 * Ranks are not stored but worked out by Ranked on each read.
 */
namespace Brindlex.Server;

sealed record Standing(long Account, long Score, int Rank, string? Data);

/// <summary>Boards of scores, for leaderboards and league seasons alike.</summary>
static class Scores
{
    /// <summary>
    /// SQLite turns an overflowing sum into a float, and the cast brings it back to an integer. Old
    /// data is replaced, even by null.
    /// </summary>
    public static void Add(Db db, string board, long account, long score, string? data = null) =>
        db.Run(
            "INSERT INTO scores VALUES ($1, $2, $3, $4) ON CONFLICT DO UPDATE SET score = CAST(score + $3 AS INTEGER), data = $4",
            board,
            account,
            score,
            data
        );

    public static void KeepBest(Db db, string board, long account, long score) =>
        db.Run(
            "INSERT INTO scores VALUES ($1, $2, $3, NULL) ON CONFLICT DO UPDATE SET score = max(score, $3)",
            board,
            account,
            score
        );

    public static long Of(Db db, string board, long account) =>
        db.Number("SELECT score FROM scores WHERE board = $1 AND account = $2", board, account) ?? 0;

    /// <summary>
    /// Ties go to the lower account and still differ in rank: 50, 50, 20 become 1, 2, 3.
    /// </summary>
    public static List<Standing> Ranked(Db db, string board) =>
        db.Rows(
            row => new Standing(
                row.GetInt64(0),
                row.GetInt64(1),
                row.GetInt32(2),
                row.IsDBNull(3) ? null : row.GetString(3)
            ),
            "SELECT account, score, row_number() OVER (ORDER BY score DESC, account), data FROM scores WHERE board = $1 ORDER BY 3",
            board
        );
}
