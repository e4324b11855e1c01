/*
 * Works out which prize tier a rank earns, and settles boards when they end. Settle is registered
 * as the handler for a board's end; it marks the board settled, ranks everyone, stores the
 * people's final ranks and has Pay queue a command for each winner. TierOf is shared with the
 * loading of boards, so a player is shown a tier by the same rules that later pay it.
 */
namespace Brindlex.Server;

/// <summary>The catalogue's tables of prizes. The server only names a player's tier; the game knows what it pays.</summary>
static class Prizes
{
    public sealed record Tier(string Reference, string RangeType, float Min = 0, float Max = 0)
    {
        /// <summary>
        /// Rank limits are inclusive. A share is cut down to whole places: .25 of 10 entries covers
        /// ranks 1 and 2, and .25 of 3 covers nobody.
        /// </summary>
        public bool Fits(int rank, int entries) =>
            RangeType == "Rank" ? Min <= rank && rank <= Max : rank <= (long)(Max * entries);
    }

    sealed record Prize(string LeaderboardType, string RewardTier, string? StageReference = null);

    /// <summary>The best that fits: ranks before shares, and the narrowest share first.</summary>
    public static Tier? TierOf(Db db, string type, string? reference, int rank, int entries)
    {
        // A prize without a stage reference counts for any reference.
        var paying = db
            .Content.Records<Prize>("stage_leaderboard_reward")
            .Where(prize => prize.LeaderboardType == type && (prize.StageReference ?? reference) == reference)
            .Select(prize => prize.RewardTier)
            .ToHashSet();
        // False sorts before true, so "Rank" tiers come first and the smaller Max decides among
        // equals. The result is null when nothing fits.
        return db
            .Content.Records<Tier>("reward_tier")
            .Where(tier => paying.Contains(tier.Reference) && tier.Fits(rank, entries))
            .MinBy(tier => (tier.RangeType != "Rank", tier.Max));
    }

    /// <summary>Fixes the people's ranks, and sends each who has scored the prize of theirs.</summary>
    public static void Settle(Db db, Due due)
    {
        var board = Boards.ById(db, long.Parse(due.Key));
        db.Run("UPDATE boards SET is_settled = 1 WHERE id = $1", board.Id);
        var standings = Boards.Standings(db, board);
        // Residents are left out only after ranking, so they still take up places and count
        // towards the shares.
        foreach (var person in standings.Where(row => db.Residents.ByAccount(row.Id) == null))
        {
            db.Run(
                "UPDATE seats SET final_rank = $3 WHERE board = $1 AND account = $2",
                board.Id,
                person.Id,
                person.Rank
            );
            // The game pays the league's prizes itself.
            if (person.Score == 0 || board.Type == Board.League)
                continue;
            if (TierOf(db, board.Type, board.Reference, person.Rank, standings.Count) is { } tier)
                Pay(db, board, person, tier);
        }
    }

    static void Pay(Db db, Board board, Standing person, Tier tier)
    {
        Dictionary<string, object?> result = new()
        {
            ["leaderboard_id"] = board.Id,
            ["leaderboard_type"] = board.Type,
            ["reward_tier_reference"] = tier.Reference,
            ["final_rank"] = person.Rank,
            ["start_date"] = board.Start,
            ["end_date"] = board.End,
        };
        // Stages have a command of their own; what else gets here is sent as a tournament's prize,
        // with its division and day number.
        if (board.Type == Board.Stage)
        {
            result["stage_reference"] = board.Reference;
            Commands.Add(db, person.Id, "leaderboard_reward", result);
            return;
        }
        result["tournament_reference"] = board.Reference;
        result["tournament_bucket_reference"] = board.Division;
        result["tournament_iteration"] = Period.Day(board.Start).Number;
        Commands.Add(db, person.Id, "tournament_leaderboard_reward", result);
    }
}
