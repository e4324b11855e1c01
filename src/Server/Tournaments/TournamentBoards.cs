namespace Brindlex.Server;

/// <summary>
/// Every tournament has a round a day. People join a group of their bucket; the daily board is a tournament whose buckets
/// go by level and have one group each, which a score joins.
/// </summary>
static class TournamentBoards
{
    public sealed record Tournament(string Reference, int MaxBucketSize)
    {
        public string BoardType => Reference == "daily_leaderboard_tournament" ? Board.Daily : Board.Tournament;
    }

    sealed record Bucket(string Reference, string Tournament, int MaxScore);

    const int MatchesForAnAverage = 40;

    public static List<Tournament> All(Db db) => db.Content.Records<Tournament>("tournament");

    /// <summary>Also a group that no person has entered, which its residents then have to themselves.</summary>
    public static Board? Find(Request request, BoardName name)
    {
        var round = Period.Day(request.Db.Now, name.Active ? 0 : -1);
        var group = name.TournamentBucketNumber ?? 0;
        if (name.TournamentReference == null || group < 1 || name.LeaderboardType == Board.Daily && group > 1)
            return null;
        return Boards.SatOn(request.Db, request.Account, name.LeaderboardType, name.TournamentReference, round)
            ?? Filled(
                request,
                new(
                    name.LeaderboardType,
                    name.TournamentReference,
                    name.TournamentBucketReference ?? "",
                    round.Start,
                    round.End,
                    group
                )
            );
    }

    /// <summary>A score does not name its round. Just after midnight it is for the one in which the match began.</summary>
    public static Board? Joined(Request request, BoardName name)
    {
        var db = request.Db;
        var board = Boards.LastSatOn(
            db,
            request.Account,
            Board.Tournament,
            name.TournamentReference ?? "",
            Period.Day(db.Now).End
        );
        var isNamed = board?.Division == name.TournamentBucketReference && board?.Group == name.TournamentBucketNumber;
        return isNamed ? board : null;
    }

    /// <summary>Who has joined a round stays in their group.</summary>
    public static Board? Join(Request request, string tournament, string bucket, Period round)
    {
        var db = request.Db;
        if (Boards.SatOn(db, request.Account, Board.Tournament, tournament, round) is { } joined)
            return joined;
        var board = Filled(
            request,
            Boards.WithFreeSeat(db, new(Board.Tournament, tournament, bucket, round.Start, round.End))
        );
        return board is { IsSettled: false } ? Boards.Enter(db, board, request.Account, Board.LongestMatch) : null;
    }

    static Board? Filled(Request request, Board board)
    {
        var db = request.Db;
        var tournament = All(db).Find(each => each.Reference == board.Reference && each.BoardType == board.Type);
        var bucket = db
            .Content.Records<Bucket>("tournament_bucket")
            .Find(each => each.Reference == board.Division && each.Tournament == board.Reference);
        if (tournament == null || bucket == null)
            return null;
        if (Boards.Find(db, board) is { } opened)
            return opened;

        var residents = db.Residents.Draw(
            db.Chance(board.Key),
            tournament.MaxBucketSize - Board.SeatsForPeople,
            resident => board.Type == Board.Daily || AverageScores(db)[resident.Number] <= bucket.MaxScore
        );
        return board with
        {
            Stake = Journey.StageAt(db, request.Copy.NumberValue("level")).BaseCost,
            Residents = residents.ConvertAll(resident => resident.Account),
        };
    }

    static double[] AverageScores(Db db) =>
        db.Content.Keep(
            "average_scores",
            () =>
                db
                    .Residents.All.Select(resident =>
                    {
                        var chance = db.Chance("average_score").For(resident.Number);
                        return Enumerable
                            .Range(0, MatchesForAnAverage)
                            .Average(_ => db.Residents.Play(resident, chance).Points);
                    })
                    .ToArray()
        );
}
