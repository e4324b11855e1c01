/*
 * Stores the boards that people have entered and the seats on them, and reads their standings. A
 * Board is first worked out by the caller and gets an id only when it is stored. Enter has to come
 * before Score, which updates an existing seat and does nothing without one. Standings joins the
 * stored scores of people with those of residents, which ResidentScores works out on each call.
 */
namespace Brindlex.Server;

/// <summary>The boards that people have entered, and their scores on them.</summary>
static class Boards
{
    public const string EndKind = "board_end";

    /// <summary>
    /// Query reads these by position, so the order here and the indexes there must change together.
    /// </summary>
    const string Columns =
        "type, reference, division, start_at, end_at, group_number, id, stake, residents, is_settled FROM boards";

    /// <summary>
    /// Null while nobody has entered the board. The end, stake and residents of the wanted board
    /// play no part in the match.
    /// </summary>
    public static Board? Find(Db db, Board wanted) =>
        Query(
            db,
            "WHERE type = $1 AND reference = $2 AND start_at = $3 AND division = $4 AND group_number = $5",
            wanted.Type,
            wanted.Reference,
            wanted.Start,
            wanted.Division,
            wanted.Group
        );

    /// <summary>
    /// Expects the id of a stored board, since the mark at the end checks nothing at run time.
    /// </summary>
    public static Board ById(Db db, long id) => Query(db, "WHERE id = $1", id)!;

    /// <summary>The last board of a kind on which a person sat, among those that began before a time.</summary>
    public static Board? LastSatOn(Db db, long account, string type, string reference, DateTime before) =>
        Query(
            db,
            """
            WHERE type = $1 AND reference = $2 AND start_at < $3
            AND EXISTS (SELECT 1 FROM seats WHERE board = id AND account = $4) ORDER BY start_at DESC LIMIT 1
            """,
            type,
            reference,
            before,
            account
        );

    /// <summary>
    /// Taking the period's end as the limit lets its own board be found. The last board may still
    /// be from an earlier period, so its start is compared, and then the result is null.
    /// </summary>
    public static Board? SatOn(Db db, long account, string type, string reference, Period period) =>
        LastSatOn(db, account, type, reference, period.End) is { } last && last.Start == period.Start ? last : null;

    /// <summary>The first group that has a seat for one more person.</summary>
    /// <param name="suits">Whether a group that people have already entered may be taken.</param>
    public static Board WithFreeSeat(Db db, Board first, Func<Board, bool>? suits = null)
    {
        for (var group = first; ; group = group with { Group = group.Group + 1 })
        {
            // A group without a row has no people in it, so the search ends here at the latest.
            if (Find(db, group) is not { } entered)
                return group;
            // Counts seats that have no score yet, too. With four people there is room for one
            // more; with five the search moves on. Without a suits function any group with room
            // will do.
            var people = db.Number("SELECT count(*) FROM seats WHERE board = $1", entered.Id);
            if (people < Board.SeatsForPeople && suits?.Invoke(entered) != false)
                return group;
        }
    }

    /// <summary>Gives a person a seat, as yet without a score. The first one opens the board.</summary>
    public static Board Enter(Db db, Board board, long account, TimeSpan settledAfter)
    {
        // The row and its due entry are made together, so a board gets one settling entry however
        // many people enter it later.
        if (board.Id == null)
        {
            var id = db.Number(
                """
                INSERT INTO boards (type, reference, division, start_at, end_at, group_number, stake, residents)
                VALUES ($1, $2, $3, $4, $5, $6, $7, $8) RETURNING id
                """,
                board.Type,
                board.Reference,
                board.Division,
                board.Start,
                board.End,
                board.Group,
                board.Stake,
                string.Join(' ', board.Residents)
            );
            // The record passed in is not altered, so the caller has to go on with the returned
            // board, which has the id that Score needs.
            board = board with { Id = id };
            Due.Add(db, EndKind, $"{id}", board.End + settledAfter);
        }
        // A seat that would break the table's key is passed over and not replaced, so a score
        // already on it stays.
        db.Run("INSERT OR IGNORE INTO seats (board, account) VALUES ($1, $2)", board.Id, account);
        return board;
    }

    /// <summary>A tournament keeps the best score; every other board adds up, as far as a number goes.</summary>
    public static void Score(Db db, Board board, long account, long score)
    {
        // A seat without a score counts as 0. After 300, a score of 200 leaves 300 in a tournament
        // and makes 500 elsewhere. The sum is taken in 128 bits, so it stops at the largest long
        // and does not wrap round to a negative number.
        var before = db.Number("SELECT score FROM seats WHERE board = $1 AND account = $2", board.Id, account) ?? 0;
        var after =
            board.Type == Board.Tournament ? Math.Max(before, score) : long.CreateSaturating((Int128)before + score);
        db.Run("UPDATE seats SET score = $3 WHERE board = $1 AND account = $2", board.Id, account, after);
    }

    /// <summary>
    /// A person who has a seat but no score yet is left out.
    /// </summary>
    public static List<Standing> Standings(Db db, Board board)
    {
        var people = db.Rows(
            row => new Standing(row.GetInt64(0), row.GetInt64(1)),
            "SELECT account, score FROM seats WHERE board = $1 AND score IS NOT NULL",
            board.Id
        );
        // The all-time board takes in every resident; others have only those listed when the board
        // was stored, less any account that no longer belongs to a resident.
        var residents =
            board.Type == Board.AllTime
                ? db.Residents.All
                : board.Residents.Select(db.Residents.ByAccount).OfType<Resident>();
        return Standing.Ranked([
            .. people,
            .. residents.Select(resident => new Standing(resident.Account, ResidentScores.Of(db, board, resident))),
        ]);
    }

    /// <summary>
    /// Found by its type alone, so its row must already be there.
    /// </summary>
    public static Board AllTime(Db db) => Query(db, "WHERE type = $1", Board.AllTime)!;

    /// <summary>
    /// A resident's score is worked out; a person's comes from their seat, and is 0 without a seat
    /// or a score.
    /// </summary>
    public static long AllTimeScore(Db db, long account)
    {
        var board = AllTime(db);
        return db.Residents.ByAccount(account) is { } resident
            ? ResidentScores.Of(db, board, resident)
            : db.Number("SELECT score FROM seats WHERE board = $1 AND account = $2", board.Id, account) ?? 0;
    }

    /// <summary>
    /// The condition becomes part of the SQL text, so it should only ever be fixed text; values
    /// belong in the parameters, in the order of their numbers.
    /// </summary>
    static Board? Query(Db db, string condition, params object?[] values) =>
        db.Row(
            row => new Board(
                row.GetString(0),
                row.GetString(1),
                row.GetString(2),
                Db.Time(row.GetInt64(3)),
                Db.Time(row.GetInt64(4)),
                row.GetInt32(5)
            )
            {
                // Residents are stored as account numbers with spaces between them, as Enter joins
                // them. Dropping empty pieces lets a board without residents give an empty list,
                // where long.Parse would otherwise throw.
                Id = row.GetInt64(6),
                Stake = row.GetInt64(7),
                Residents = [.. row.GetString(8).Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(long.Parse)],
                IsSettled = row.GetBoolean(9),
            },
            $"SELECT {Columns} {condition}",
            values
        );
}
