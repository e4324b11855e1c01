namespace Brindlex.Server;

sealed class LeaderboardFeature() : Feature("leaderboards")
{
    sealed record TournamentRecord(string Reference);

    public const string AllTime = "all_time",
        Daily = "daily_cumulative_earned",
        Tournament = "tournament_highest_score_leaderboard";

    public override string[] Migrations =>
        [
            """
                CREATE TABLE IF NOT EXISTS scores (
                    board TEXT, account INTEGER, score INTEGER NOT NULL, data TEXT, PRIMARY KEY (board, account)) WITHOUT ROWID;
                """,
        ];

    static IEnumerable<object> Schedule(Db db) =>
        from tournament in db.Content.Records<TournamentRecord>("tournament")
        from day in new[] { Period.Day(db.Now), Period.Day(db.Now, 1) }
        select new
        {
            tournament_reference = tournament.Reference,
            leaderboard_type = tournament.Reference == "daily_leaderboard_tournament" ? Daily : Tournament,
            start_date = day.Start,
            end_date = day.End,
            iteration = day.Number,
        };

    public override void Map(Routes routes)
    {
        routes.Before(
            "ab_test_load",
            request =>
                request.Reply("TournamentLeaderboardsLoad", new { tournament_leaderboards = Schedule(request.Db) })
        );
        routes.Reads("leaderboard_load", request => Load(request, "LeaderboardLoad", _ => true));
        routes.Reads(
            "leaderboard_load_facebook",
            request => Load(request, "LeaderboardLoadFacebook", row => row.Account == request.Account)
        );
        routes.Changes("leaderboard_adjust_scores", Adjust);
        routes.Reads(
            "tournaments_bucket_number",
            request =>
                request.Reply(
                    "TournamentsBucketNumber",
                    new
                    {
                        tournament_reference = request.Payload["tournament_reference"].Text,
                        tournament_iteration = request.Payload["tournament_iteration"].As<long>(),
                        tournament_bucket_reference = request.Payload["tournament_bucket_reference"].Text,
                        tournament_bucket_number = 1,
                    }
                )
        );
    }

    static void Adjust(Request request)
    {
        foreach (var change in request.Payload["leaderboard_types"].Items)
        {
            var board = Board(change, request.Db.Now);
            var score = change["score"].As<long>();
            if (Type(change).Contains("highest_score"))
                Scores.KeepBest(request.Db, board, request.Account, score);
            else
                Scores.Add(request.Db, board, request.Account, score);
        }
    }

    static void Load(Request request, string reply, Func<Standing, bool> isShown)
    {
        var asked = request.Payload;
        var now = request.Db.Now;
        var standings = Scores
            .Ranked(request.Db, Board(asked, now))
            .Where(isShown)
            .Select((row, i) => row with { Rank = i + 1 })
            .ToList();
        var day = Day(asked, now);
        request.Reply(
            reply,
            new
            {
                // The game files the board under exactly what it asked for.
                leaderboard = new
                {
                    leaderboard_type = Type(asked),
                    stage_reference = asked["stage_reference"].Text,
                    tournament_reference = asked["tournament_reference"].Text,
                    reference = asked["reference"].Text,
                    start_date = day == null ? null : Http.Time(day.Value.Start),
                    end_date = day == null ? null : Http.Time(day.Value.End),
                    active = IsActive(asked),
                },
                top_entries = standings.Take((int)Math.Clamp(asked["num_entries"].As<long>(), 1, 200)).Select(Entry),
                individual_entry = standings
                    .Where(row => row.Account == request.Account)
                    .Select(Entry)
                    .FirstOrDefault(),
            }
        );

        object Entry(Standing row)
        {
            var player = new PlayerCopy(request.Db, row.Account).Card();
            return new
            {
                entry_id = row.Account,
                entry_type = "User",
                rank = row.Rank,
                level = player.Level,
                name = player.Name,
                equipped_decorations = player.Decorations,
                score = row.Score,
            };
        }
    }

    static string Type(Payload asked) => asked["leaderboard_type"].Text ?? throw Http.Bad("No leaderboard type.");

    static bool IsActive(Payload asked) => asked["active"].IsAbsent || asked["active"].As<bool>();

    static Period? Day(Payload asked, DateTime now) =>
        asked["tournament_reference"].IsAbsent ? null : Period.Day(now, IsActive(asked) ? 0 : -1);

    static string Board(Payload asked, DateTime now) =>
        string.Join(
                '|',
                Type(asked),
                asked["stage_reference"].Text,
                asked["reference"].Text,
                asked["tournament_reference"].Text,
                asked["tournament_bucket_reference"].Text,
                Day(asked, now)?.Number
            )
            .TrimEnd('|');
}
