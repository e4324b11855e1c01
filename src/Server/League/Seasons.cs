namespace Brindlex.Server;

/// <summary>The league's rules: a season a week, in groups of one tier, whose best move up and whose last move down.</summary>
static class Seasons
{
    public sealed record Seat(long Score, int? FinalRank);

    public const int TierCount = 14;

    /// <summary>The score is coins won, so people share a group only if their stages' fees are within this factor.</summary>
    const int WidestStakeRatio = 2;

    public static int TierOf(Board board) => int.Parse(board.Division);

    public static int Capacity(Db db) => (int)db.Content.Number("league.bucket_capacity");

    public static long PercentPromoted(Db db) => db.Content.Number("league.percent_promoted");

    public static long PercentDemoted(Db db) => db.Content.Number("league.percent_demoted");

    public static string LeagueId(Db db) => db.Content.Setting("league.id")!;

    /// <summary>The last season that the person sat in, however long ago.</summary>
    public static Board? Previous(Db db, long account) =>
        Boards.LastSatOn(db, account, Board.League, LeagueId(db), Period.Week(db.Now).Start);

    /// <summary>Seats a person who has none this week, in the tier that their last season has led to.</summary>
    public static Board Current(Db db, long account, long level)
    {
        var week = Period.Week(db.Now);
        if (Boards.SatOn(db, account, Board.League, LeagueId(db), week) is { } seated)
            return seated;

        var tier = Previous(db, account) is { } previous ? NextTier(db, previous, account) : 0;
        var stake = Journey.StageAt(db, level).BaseCost;
        var group = Boards.WithFreeSeat(
            db,
            new(Board.League, LeagueId(db), $"{tier}", week.Start, week.End),
            entered => Math.Max(stake, entered.Stake) <= WidestStakeRatio * Math.Min(stake, entered.Stake)
        );
        var board = Boards.Find(db, group) ?? group with { Stake = stake, Residents = Residents(db, group, tier) };
        board = Boards.Enter(db, board, account, settledAfter: TimeSpan.Zero);
        Boards.Score(db, board, account, 0);
        return board;
    }

    public static Seat SeatOf(Db db, Board board, long account) =>
        db.Row(
            row => new Seat(row.GetInt64(0), row.IsDBNull(1) ? null : row.GetInt32(1)),
            "SELECT score, final_rank FROM seats WHERE board = $1 AND account = $2",
            board.Id,
            account
        )!;

    // The game draws its zones by the same sums, in single precision.
    static int NextTier(Db db, Board season, long account)
    {
        var seat = SeatOf(db, season, account);
        var count = season.Residents.Count + (int)db.Number("SELECT count(*) FROM seats WHERE board = $1", season.Id)!;
        var isEligible = seat.Score >= db.Content.Number("league.min_eligible_score");
        var move =
            isEligible && seat.FinalRank <= Share(PercentPromoted(db)) ? 1
            : seat.FinalRank > count - Share(PercentDemoted(db)) ? -1
            : 0;
        return Math.Clamp(TierOf(season) + move, 0, TierCount - 1);

        int Share(float percent) => (int)MathF.Ceiling(percent / 100 * count);
    }

    /// <summary>Those who are at home in the tier, and some of the tiers next to it.</summary>
    static List<long> Residents(Db db, Board board, int tier)
    {
        var chance = db.Chance(board.Key);
        return
        [
            .. db
                .Residents.All.OrderBy(resident => Math.Abs(resident.League - tier) + chance.Between(0, 2))
                .Take(Capacity(db) - Board.SeatsForPeople)
                .Select(resident => resident.Account),
        ];
    }
}
