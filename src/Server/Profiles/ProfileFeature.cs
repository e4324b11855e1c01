/*
 * Answers three read-only requests about other players. Profile and Decorations first turn the
 * request into an account through AccountOf, reply with a failure if there is none, and otherwise
 * build on the card from PlayerCopy. Ghosts picks residents as opponents for a list of scores, and
 * replies with success even when it picks nobody.
 */
namespace Brindlex.Server;

/// <summary>What players see of each other: profiles, decorations, and whose faces the opponents of a match wear.</summary>
sealed class ProfileFeature() : Feature("profiles")
{
    /// <summary>
    /// One of the two is enough; if both are given, UserId decides.
    /// </summary>
    sealed record Who(long? UserId = null, string? FacebookId = null);

    sealed record Seats(List<int> Scores);

    /// <summary>The results offer to challenge ghosts, which would pall after every match.</summary>
    const double ShareOfMatchesWithGhosts = .3;
    /// <summary>
    /// Below this level the reply has no ghosts, whatever the chance says.
    /// </summary>
    const int LeastLevelForGhosts = 6;
    const int MostGhosts = 4;
    const int CandidatesForASeat = 6;

    public override void Map(Routes routes)
    {
        routes.Reads<Who>("player_profile", Profile);
        routes.Reads<Who>("player_decorations", Decorations);
        routes.Reads<Seats>("challenges_fetch_ghosts", Ghosts);
    }

    static void Profile(Request request, Who who)
    {
        var db = request.Db;
        if (AccountOf(db, who) is not { } account)
        {
            request.Reply("PlayerProfileLoadFailure");
            return;
        }

        var player = new PlayerCopy(db, account);
        var card = player.Card();
        // Null for a player without a club, who is then sent club id -1 and null for the rest.
        var club = ClubTable.Card(db, account);
        // Level and the game counts go out as text, the leaderboard score and crowns as numbers.
        request.Reply(
            "PlayerProfileLoadSuccess",
            new
            {
                id = account,
                facebook_id = card.SocialId,
                name = card.Name,
                level = $"{card.Level}",
                number_of_games_completed = $"{player.NumberValue("number_of_games_completed")}",
                longest_win_streak = $"{player.NumberValue("longest_win_streak")}",
                best_score = $"{player.NumberValue("best_score")}",
                soft_currency_best_score = $"{player.NumberValue("soft_currency_best_score")}",
                equipped_decorations = card.Decorations,
                all_time_leaderboard_score = Boards.AllTimeScore(db, account),
                num_challenges_won = card.SocialId == null ? 0 : Challenges.Crowns(db, card.SocialId),
                club_id = club?.Id ?? -1,
                club_name = club?.Name,
                club_icon = club?.Icon,
                club_role = club?.Role,
                subject_stats = player.SubjectStats(),
            }
        );
    }

    static void Decorations(Request request, Who who)
    {
        if (AccountOf(request.Db, who) is not { } account)
        {
            request.Reply("PlayerDecorationsLoadFailure");
            return;
        }
        var decorations = new PlayerCopy(request.Db, account).Card().Decorations;
        request.Reply(
            "PlayerDecorationsLoadSuccess",
            new
            {
                facebook_id = who.FacebookId,
                user_id = account,
                decorations,
            }
        );
    }

    /// <summary>Each seat goes to the resident, of a few drawn, whose match came nearest to the seat's score.</summary>
    static void Ghosts(Request request, Seats seats)
    {
        var db = request.Db;
        // Account, scores and the present tick all go into the chance, and the same one then
        // serves every draw below.
        var chance = db.Chance($"ghosts/{request.Account}/{string.Join(',', seats.Scores)}").For(db.Now.Ticks);
        List<Resident> ghosts = [];
        if (request.Copy.NumberValue("level") >= LeastLevelForGhosts && chance.Happens(ShareOfMatchesWithGhosts))
        {
            // Scores beyond the fourth get no ghost.
            foreach (var score in seats.Scores.Take(MostGhosts))
            {
                // The condition looks at the list as it grows, so each seat leaves out the
                // portraits already seated and no face appears twice.
                var candidates = db.Residents.Draw(
                    chance,
                    CandidatesForASeat,
                    resident => ghosts.All(seated => seated.Portrait != resident.Portrait)
                );
                // For a score of 3000, a match of 3100 points beats one of 2800. The difference is
                // taken as a long, so extreme scores cannot overflow it. On a tie the first drawn
                // wins.
                ghosts.Add(
                    candidates.MinBy(resident => Math.Abs((long)db.Residents.Play(resident, chance).Points - score))!
                );
            }
        }
        // Both lists follow the order of the seats, so entry n of one belongs to entry n of the
        // other.
        request.Reply(
            "FetchGhostsSuccess",
            new { opponent_fb_ids = ghosts.ConvertAll(ghost => ghost.SocialId), clubs = ghosts.ConvertAll(ClubInfo) }
        );

        // An array without names: the order name, icon, account is the format. Without a club the
        // first two are null, but the account is still sent.
        object?[] ClubInfo(Resident ghost)
        {
            var club = ClubTable.Card(db, ghost.Account);
            return [club?.Name, club?.Icon, ghost.Account];
        }
    }

    /// <summary>
    /// A user id must belong to an existing account, or the answer is null. A request with neither
    /// id also gives null.
    /// </summary>
    static long? AccountOf(Db db, Who who) =>
        who switch
        {
            { UserId: { } id } => Accounts.CreatedAt(db, id) == null ? null : id,
            { FacebookId: { } socialId } => GreenRoom.Account(db, socialId),
            _ => null,
        };
}
