/*
 * Builds the replies in which the game receives clubs, members, goals and boards. Summary is the
 * common base: List sends one for each club, and Details adds to it what only members see. Person
 * is likewise the base for members, for those waiting to join and for the invitation page. Nothing
 * is changed here, so the club should be played up to date by the caller first. The keys are read
 * by the game and have to keep their spelling.
 */
namespace Brindlex.Server;

/// <summary>Clubs as the game reads them.</summary>
static class ClubReplies
{
    const int SecondsADay = 24 * 60 * 60;

    /// <summary>What anybody may know of a club.</summary>
    public static Dictionary<string, object?> Summary(Db db, Club club, long viewer, List<long> viewersFriends)
    {
        var content = ClubContent.Of(db);
        // A new dictionary each time, so that Details can add its own entries to it.
        return new()
        {
            ["id"] = club.Id,
            ["name"] = club.Name,
            ["icon"] = club.Icon,
            ["description"] = club.Description,
            ["join_type"] = club.InviteOnly ? "invite_only" : "open",
            ["xp"] = club.Xp,
            ["level"] = content.LevelOf(club).Reference,
            ["level_progress_percentage"] = content.LevelProgress(club),
            ["member_count"] = club.Members.Count,
            ["capacity"] = content.Seats(club),
            ["applied"] = ClubWaitingList.Applicants.Has(db, club, viewer),
            ["invited"] = ClubWaitingList.Invited.Has(db, club, viewer),
            ["facebook_friend_ids"] = viewersFriends
                .Where(friend => club.Member(friend) != null)
                .Select(friend => GreenRoom.SocialId(db, friend))
                .ToList(),
        };
    }

    /// <summary>
    /// The viewer's friends are fetched once and shared by all the summaries, not looked up again
    /// for each club.
    /// </summary>
    public static object List(Db db, IEnumerable<Club> clubs, long viewer)
    {
        var friends = GreenRoom.Friends(db, viewer);
        return new { clubs = clubs.Select(club => Summary(db, club, viewer, friends)).ToList() };
    }

    /// <summary>All of it, for a member. Who waits to join is told to the leaders only.</summary>
    public static object Details(Db db, Club club, long viewer)
    {
        var content = ClubContent.Of(db);
        // The viewer has to be a member; for anybody else this fails on null.
        var manages = club.Member(viewer)!.Manages;
        var details = Summary(db, club, viewer, GreenRoom.Friends(db, viewer));
        details["bank"] = new { cash = club.Cash, capacity = content.BankCapacity(club) };
        details["league_info"] = new { };
        // Goes with the next entry: the daily reset comes at the end of the club's day, and then
        // every 86,400 seconds.
        details["seconds_between_resets"] = SecondsADay;
        details["next_reset_time"] = club.Today.End;
        details["members"] = club.Members.ConvertAll(member => Member(db, member));
        // Sent as a list of pairs, although the club keeps its purchases by reference.
        details["purchases"] = club
            .Purchases.Select(bought => new { club_item_reference = bought.Key, purchases = bought.Value })
            .ToList();
        details["goal_progresses"] = club.Week.Goals.ConvertAll(goal => Goal(content, club, goal));
        details["bonus_game_progresses"] = club.Week.Games.ConvertAll(game => Game(content, club, game));
        // Other members get an empty list, so the entry is there for everybody and does not show
        // who is waiting.
        details["join_requests"] = manages ? Waiting(db, club, ClubWaitingList.Applicants) : [];
        details["invite_requests"] = manages ? Waiting(db, club, ClubWaitingList.Invited) : [];
        return new { club = details };
    }

    /// <summary>
    /// Works for any account, in a club or not. Callers add their own entries to the result, such
    /// as a role or the mark for an invitation.
    /// </summary>
    public static Dictionary<string, object?> Person(Db db, long account)
    {
        var card = new PlayerCopy(db, account).Card();
        return new()
        {
            ["user_id"] = account,
            ["name"] = card.Name,
            ["level"] = card.Level,
            ["facebook_id"] = card.SocialId,
            ["equipped_decorations"] = card.Decorations,
        };
    }

    /// <summary>
    /// Progress here is towards opening the board, not clues taken: with 800 points needed and
    /// 1,200 reached, 800 of 800 is sent. Whether the clues are done is told by "complete" alone.
    /// </summary>
    public static Dictionary<string, object?> Game(ClubContent content, Club club, ClubGame game)
    {
        // Stops with an exception if the content no longer has a game of this reference, so one
        // must not be dropped while a running week uses it.
        var authored = content.Authored.Games.First(other => other.Reference == game.Reference);
        return new()
        {
            ["id"] = game.Id,
            ["club_bonus_game_reference"] = game.Reference,
            ["progress"] = Math.Min(club.Week.Activity, game.UnlockedBy),
            ["progress_requirement"] = game.UnlockedBy,
            ["reward_reference"] = authored.Reward,
            ["club_cash_reward"] = authored.Cash,
            ["complete"] = game.Complete,
        };
    }

    /// <summary>
    /// Goals go on counting after they are reached, but the game is never shown more than was
    /// asked: 530 of 500 is sent as 500.
    /// </summary>
    static object Goal(ClubContent content, Club club, ClubGoal goal)
    {
        var authored = content.Authored.Goals.First(other => other.Reference == goal.Reference);
        return new
        {
            id = goal.Id,
            club_goal_reference = goal.Reference,
            iteration = club.Week.Number,
            end_time = club.Week.End,
            progress = Math.Min(goal.Progress, goal.Requirement),
            progress_requirement = goal.Requirement,
            reward_reference = authored.Reward,
            club_xp_reward = authored.Xp,
        };
    }

    static Dictionary<string, object?> Member(Db db, ClubMember member)
    {
        var person = Person(db, member.Account);
        person["role"] = member.RoleName;
        // For a resident this is the last match played, so residents look as if they had been
        // online then.
        person["last_online_time"] = member.SeenAt;
        person["last_donation_time"] = member.DonatedAt;
        person["requested_club_item_reference"] = member.RequestedItem;
        return person;
    }

    /// <summary>
    /// Serves applicants and invited alike, whichever list is passed.
    /// </summary>
    static List<Dictionary<string, object?>> Waiting(Db db, Club club, ClubWaitingList list) =>
        list.Of(db, club)
            .ConvertAll(waiting =>
            {
                var person = Person(db, waiting.Account);
                // These accounts have no member record in the club, so the time since which they
                // have been waiting is sent under this key.
                person["last_online_time"] = waiting.Since;
                return person;
            });
}
