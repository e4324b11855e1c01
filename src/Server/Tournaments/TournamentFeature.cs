/*
 * Announces the daily rounds and answers a request to join one. AnnounceRounds adds its reply
 * before ab_test_load is handled; the iteration number it gives there is what Join expects in an
 * entry and compares with today's round. TournamentBoards then finds or fills the group.
 */
namespace Brindlex.Server;

/// <summary>Tells the game of the tournaments' rounds, and puts a player into a group.</summary>
sealed class TournamentFeature() : Feature("tournaments")
{
    sealed record Entry(string TournamentReference, int TournamentIteration, string TournamentBucketReference);

    public override void Map(Routes routes)
    {
        routes.Before("ab_test_load", AnnounceRounds);
        routes.Changes<Entry>("tournaments_bucket_number", Join);
    }

    static void AnnounceRounds(Request request)
    {
        // Offset 0 is today, so each tournament gets today's round and DaysAhead more.
        var rounds =
            from tournament in TournamentBoards.All(request.Db)
            from ahead in Enumerable.Range(0, Programme.DaysAhead + 1)
            let round = Period.Day(request.Db.Now, ahead)
            select new
            {
                tournament_reference = tournament.Reference,
                leaderboard_type = tournament.BoardType,
                start_date = round.Start,
                end_date = round.End,
                iteration = round.Number,
            };
        request.Reply("TournamentLeaderboardsLoad", new { tournament_leaderboards = rounds });
    }

    static void Join(Request request, Entry entry)
    {
        var round = Period.Day(request.Db.Now);
        // An entry for a round other than today's is refused, such as one sent after midnight with
        // yesterday's iteration, and so is one for which TournamentBoards gives no board.
        var board =
            entry.TournamentIteration == round.Number
                ? TournamentBoards.Join(request, entry.TournamentReference, entry.TournamentBucketReference, round)
                : null;
        if (board == null)
            throw new Refusal("TournamentsBucketNumberError");
        // The bucket and group come from the board, not the entry: who joined this round before
        // gets that group back, whatever bucket they now name.
        request.Reply(
            "TournamentsBucketNumber",
            new
            {
                tournament_reference = board.Reference,
                tournament_iteration = round.Number,
                tournament_bucket_reference = board.Division,
                tournament_bucket_number = board.Group,
            }
        );
        // A game that has stayed open overnight gets the command for last night's prize with this reply.
        request.ReplyWithCommands();
    }
}
