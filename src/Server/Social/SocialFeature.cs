namespace Brindlex.Server;

/// <summary>Other players. All accounts here are guests: they have profiles, but no friends, ghosts, challenges or clubs.</summary>
sealed class SocialFeature() : Feature("social")
{
    sealed record ProfileRequest(long? UserId = null);

    static readonly object[] None = [];

    public override void Map(Routes routes)
    {
        routes.Reads<ProfileRequest>("player_profile", Profile);
        Always("challenges_fetch_ghosts", "FetchGhostsSuccess", new { opponent_fb_ids = None, clubs = None });
        Always(
            "challenges_load",
            "ChallengesLoad",
            new
            {
                challenge_histories = None,
                completed_challenges = None,
                pending_outbound_challenges = None,
                pending_inbound_challenges = None,
            }
        );
        Always("challenges_create", "ChallengesCreateFailNotAuthorizedWithFacebook");
        Always("challenges_respond", "ChallengesRespondFailNotAuthorizedWithFacebook");
        Always("challenges_friend_activity", "ChallengesFriendActivity", new { friend_activity = new { } });
        Always("find_and_send_random_challenge", "RandomChallengeNoOpponent");
        Always("player_decorations", "PlayerDecorationsLoadFailure");
        Always("link_credential", "LinkCredentialFailure");
        Always("clubs_details", "ClubsErrorNotInClub");
        Always("clubs_add_progress", "ClubsErrorNotInClub");

        void Always(string name, string reply, object? content = null) =>
            routes.Reads(name, request => request.Reply(reply, content));
    }

    static void Profile(Request request, ProfileRequest asked)
    {
        if (asked.UserId is not { } id || Accounts.CreatedAt(request.Db, id) == null)
        {
            request.Reply("PlayerProfileLoadFailure");
            return;
        }

        var player = new PlayerCopy(request.Db, id);
        var card = player.Card();
        request.Reply(
            "PlayerProfileLoadSuccess",
            new
            {
                id,
                name = card.Name,
                level = player.Value("level") ?? "1",
                number_of_games_completed = player.Value("number_of_games_completed") ?? "0",
                longest_win_streak = player.Value("longest_win_streak") ?? "0",
                best_score = player.Value("best_score") ?? "0",
                soft_currency_best_score = player.Value("soft_currency_best_score") ?? "0",
                equipped_decorations = card.Decorations,
                all_time_leaderboard_score = Scores.Of(request.Db, LeaderboardFeature.AllTime, id),
                subject_stats = player.SubjectStats(),
            }
        );
    }
}
