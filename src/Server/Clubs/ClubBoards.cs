namespace Brindlex.Server;

/// <summary>The boards within a club: each member's share of a goal, and their clues on a bonus board.</summary>
static class ClubBoards
{
    sealed record Named(string Reference);

    const string BonusGameType = "club_bonus_game_leaderboard";

    public static void Map(Routes routes)
    {
        var leaderboards = routes.Feature<LeaderboardFeature>();
        leaderboards.Serve("club_goal_leaderboard", request => OwnPage(request, GoalPage));
        leaderboards.Serve(BonusGameType, request => OwnPage(request, GamePage));
    }

    /// <summary>Those who took the most clues of a cleared board get a prize of their own.</summary>
    public static void PayTakers(Db db, Club club, ClubGame game)
    {
        var standings = Standing.Ranked(Takers(game));
        foreach (var person in standings.Where(standing => club.People.Contains(standing.Id)))
        {
            if (Prizes.TierOf(db, BonusGameType, game.Reference, person.Rank, standings.Count) is not { } tier)
                continue;
            Commands.Add(
                db,
                person.Id,
                "leaderboard_reward",
                new
                {
                    leaderboard_id = game.Id,
                    leaderboard_type = BonusGameType,
                    stage_reference = game.Reference,
                    reward_tier_reference = tier.Reference,
                    final_rank = person.Rank,
                }
            );
        }
    }

    /// <summary>Whatever club is asked for, a player is only shown their own.</summary>
    static BoardPage? OwnPage(Request request, Func<Club, string, BoardPage?> page)
    {
        if (ClubTable.IdOf(request.Db, request.Account) == null)
            return null;
        BoardPage? found = null;
        ClubRequest.Serve(request, own => found = page(own.Club, request.Payload.As<Named>().Reference));
        return found;
    }

    /// <summary>It doubles as the list of members, so those who have left are not on it.</summary>
    static BoardPage? GoalPage(Club club, string reference) =>
        club.Week.Goal(reference) is { } goal
            ? new BoardPage(
                goal.Shares.Where(share => club.Member(share.Key) != null)
                    .Select(share => new Standing(share.Key, share.Value))
            )
            {
                Id = goal.Id,
                End = club.Week.End,
            }
            : null;

    static BoardPage? GamePage(Club club, string id) =>
        club.Week.Games.Find(game => $"{game.Id}" == id) is { } game
            ? new BoardPage(Takers(game))
            {
                Id = game.Id,
                End = club.Week.End,
                Rewards = game.Reference,
            }
            : null;

    static IEnumerable<Standing> Takers(ClubGame game) =>
        game.Takers.Values.CountBy(account => account).Select(taker => new Standing(taker.Key, taker.Value));
}
