/*
 * Serves leaderboard pages, takes in the scores of matches and creates the tables for both. Map
 * binds the handlers. Both load routes end in Load, which gets a page from a loader registered
 * through Serve or else from OwnPage, ranks it and replies. AdjustScores finds a board for each
 * reported score, vets the score and hands it to Adjust, which seats the player, writes the score
 * and shows the neighbourhood before and after. Find picks the board by type for loading, and for
 * scoring too except on tournaments.
 */
namespace Brindlex.Server;

/// <summary>Loading boards and reporting scores. A feature with boards of its own has them loaded by <see cref="Serve"/>.</summary>
sealed class LeaderboardFeature() : Feature("leaderboards")
{
    sealed record Wanted(int NumEntries);

    sealed record Adjustment(long Score, int NumPlayersAbove = 0, int NumPlayersBelow = 0);

    public const int MostRows = 200;

    const int MostBoardsOfAMatch = 10;

    /// <summary>
    /// Filled by Serve and asked first by Load, so an entry here wins over OwnPage. Serving one
    /// type twice throws, as Add takes no duplicate key.
    /// </summary>
    readonly Dictionary<string, Func<Request, BoardPage?>> otherKinds = [];
    Action<string> log = null!;

    /// <summary>
    /// The order matters: the second step copies the all_time rows out of scores, raising negative
    /// ones to 0, before it drops that table. Rows of other boards are not carried over.
    /// </summary>
    public override string[] Migrations =>
        [
            """
                CREATE TABLE IF NOT EXISTS scores (
                    board TEXT, account INTEGER, score INTEGER NOT NULL, data TEXT, PRIMARY KEY (board, account)) WITHOUT ROWID;
                """,
            """
                CREATE TABLE boards (
                    id INTEGER PRIMARY KEY, type TEXT NOT NULL, reference TEXT NOT NULL, division TEXT NOT NULL,
                    start_at INTEGER NOT NULL, end_at INTEGER NOT NULL, group_number INTEGER NOT NULL,
                    stake INTEGER NOT NULL, residents TEXT NOT NULL, is_settled INTEGER NOT NULL DEFAULT 0,
                    UNIQUE (type, reference, start_at, division, group_number));
                CREATE TABLE seats (
                    board INTEGER, account INTEGER, score INTEGER, final_rank INTEGER, PRIMARY KEY (board, account)) WITHOUT ROWID;
                INSERT INTO boards VALUES (1, 'all_time', '', '', 0, 0, 1, 0, '', 0);
                INSERT INTO seats SELECT 1, account, max(score, 0), NULL FROM scores WHERE board = 'all_time';
                DROP TABLE scores;
                """,
            MatchPace.Table,
        ];

    /// <summary>What a single match can bring to a board is a setting.</summary>
    public static bool IsPossible(Db db, Board board, long score)
    {
        // The unit completes the name of the setting, so a tournament reads
        // leaderboards.most_points_a_match. The speed stage counts coins, unlike other stages, and
        // so does the league, whose posts are checked here too.
        var unit =
            board.Type == Board.Tournament ? "points"
            : board.Type == Board.Stage && board.Reference != StageBoards.SpeedStage ? "event_points"
            : "coins";
        return score >= 0 && score <= db.Content.Number($"leaderboards.most_{unit}_a_match");
    }

    /// <param name="load">Gives null for a board that does not exist, or is not for this player to see.</param>
    public void Serve(string leaderboardType, Func<Request, BoardPage?> load) => otherKinds.Add(leaderboardType, load);

    public override void Map(Routes routes)
    {
        log = routes.Options.Log;
        routes.Reads<BoardName>("leaderboard_load", (request, name) => Load(request, name, amongFriends: false));
        routes.Reads<BoardName>(
            "leaderboard_load_facebook",
            (request, name) => Load(request, name, amongFriends: true)
        );
        routes.Changes("leaderboard_adjust_scores", AdjustScores);
        routes.Settles(Boards.EndKind, Prizes.Settle);
    }

    void Load(Request request, BoardName name, bool amongFriends)
    {
        // Asking for 0 rows gives 1, and asking for 500 gives 200.
        var count = Math.Clamp(request.Payload.As<Wanted>().NumEntries, 1, MostRows);
        var eventName = amongFriends ? "LeaderboardLoadFacebook" : "LeaderboardLoad";
        var page = otherKinds.TryGetValue(name.LeaderboardType, out var load) ? load(request) : OwnPage(request, name);
        if (page == null)
            throw new Refusal(eventName + "Error");

        var rows = new BoardRows(request.Db);
        var ownId = page.OwnId ?? request.Account;
        // Ranks are set over the whole page before any narrowing to friends, so a loader given to
        // Serve need not rank its rows.
        var all = Standing.Ranked(page.Standings);
        var shown = amongFriends ? rows.AmongFriends(all, ownId, name.FacebookIds ?? []) : all;
        // Looked up in the full board even for the friends' view, so the tier shown rests on the
        // rank among everyone. A score of 0 earns no tier.
        var earning = all.Find(row => row.Id == ownId && row.Score > 0);
        request.Reply(
            eventName,
            new
            {
                leaderboard = name.Describe(page),
                top_entries = shown.Take(count).Select(rows.Entry),
                individual_entry = shown.Where(row => row.Id == ownId).Select(rows.Entry).FirstOrDefault(),
                player_tier = earning == null
                    ? null
                    : Prizes.TierOf(request.Db, name.LeaderboardType, page.Rewards, earning.Rank, all.Count),
            }
        );
    }

    // One score that is refused, such as one that comes too late, does not cost the others of its match.
    void AdjustScores(Request request)
    {
        if (request.Payload["leaderboard_types"].IsAbsent)
            throw Http.Bad("No scores.");
        List<object> changes = [];
        HashSet<string> scored = [];
        // Reports beyond the limit are passed over without a reply.
        foreach (var report in request.Payload["leaderboard_types"].Items.Take(MostBoardsOfAMatch))
        {
            var name = report.As<BoardName>();
            var adjustment = report.As<Adjustment>();
            // The checks below run from left to right, and the order counts. A second score for
            // the same board is refused by the set before it reaches MatchPace.Allows, which uses
            // up a match whenever it says yes. After a long rest that allows 15 matches at once
            // (15 times 30 seconds), and refuses the 16th.
            var board = BoardToScoreOn(request, name);
            if (
                board is { IsSettled: false }
                && IsPossible(request.Db, board, adjustment.Score)
                && scored.Add(board.Key)
                && MatchPace.Allows(request.Db, request.Account, board.Type)
            )
                changes.Add(Adjust(request, name, board, adjustment));
            else
            {
                log(
                    $"Refused a score of {adjustment.Score} by account {request.Account} on {board?.Key ?? "no open board"}."
                );
                request.Reply("LeaderboardAdjustScoreError");
            }
        }
        if (changes.Count > 0)
            request.Reply("LeaderboardAdjustScoreRankChanges", new { rank_changes = changes });
    }

    static object Adjust(Request request, BoardName name, Board board, Adjustment adjustment)
    {
        var db = request.Db;
        var account = request.Account;
        // Must be read before Enter and Score, or both surroundings would show the new score.
        var before = Boards.Standings(db, board);
        // Go on with the board that Enter returns: the one passed in may have been made up by Find
        // and have no Id yet. Stage boards settle later, to let in matches that end after the
        // showing.
        board = Boards.Enter(
            db,
            board,
            account,
            board.Type == Board.Stage ? StageBoards.SettledAfter(db) : TimeSpan.Zero
        );
        Boards.Score(db, board, account, adjustment.Score);
        var after = Boards.Standings(db, board);

        var rows = new BoardRows(db);
        var friends = name.FacebookIds;
        return new
        {
            leaderboard = name.Describe(PageOf(board, after)),
            surrounding_before = Around(before),
            surrounding_after = Around(after),
            surrounding_before_facebook = friends == null ? null : Around(rows.AmongFriends(before, account, friends)),
            surrounding_after_facebook = friends == null ? null : Around(rows.AmongFriends(after, account, friends)),
        };

        // At least one row is asked for on either side, even when the report leaves the numbers
        // out and they default to 0.
        List<object> Around(List<Standing> ranked) =>
            rows.Around(
                ranked,
                account,
                Math.Clamp(adjustment.NumPlayersAbove, 1, MostRows),
                Math.Clamp(adjustment.NumPlayersBelow, 1, MostRows)
            );
    }

    static BoardPage? OwnPage(Request request, BoardName name) =>
        Find(request, name) is { } board ? PageOf(board, Boards.Standings(request.Db, board)) : null;

    /// <summary>
    /// A board without an Id is shown as 0, and the all-time board has no dates. Rewards carries
    /// the reference by which Prizes.TierOf picks its prizes.
    /// </summary>
    static BoardPage PageOf(Board board, List<Standing> standings) =>
        new(standings)
        {
            Id = board.Id ?? 0,
            Start = board.Type == Board.AllTime ? null : board.Start,
            End = board.Type == Board.AllTime ? null : board.End,
            Rewards = board.Reference,
        };

    static Board? Find(Request request, BoardName name) =>
        name switch
        {
            { LeaderboardType: Board.AllTime } => Boards.AllTime(request.Db),
            { LeaderboardType: Board.Stage, StageReference: { } stage } => StageBoards.Find(
                request.Db,
                request.Account,
                stage
            ),
            { LeaderboardType: Board.Daily or Board.Tournament } => TournamentBoards.Find(request, name),
            _ => null,
        };

    static Board? BoardToScoreOn(Request request, BoardName name)
    {
        var db = request.Db;
        if (name.LeaderboardType == Board.Tournament)
            return TournamentBoards.Joined(request, name);
        var board = Find(request, name with { Active = true });
        // For a stage, Find also gives a coming or a past showing to look at, so both ends are
        // checked here. Without a board both comparisons are false, and null is returned.
        var isOver = board?.Type == Board.Stage && db.Now >= board.End + StageBoards.SettledAfter(db);
        return isOver || board?.Start > db.Now ? null : board;
    }
}
