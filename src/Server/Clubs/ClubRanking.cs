namespace Brindlex.Server;

/// <summary>All clubs by the week's activity points. Its prize is club cash, booked here; the letter only tells of it.</summary>
static class ClubRanking
{
    sealed record Prize(string LeaderboardType, string RewardTier, string RewardReference, int RewardQuantity);

    const string Type = "club_activity_leaderboard";
    const string WeeksEnd = "club_ranking";

    /// <summary>Of the residents' points on the page. Playing every club forward for every look would be most of the server's work.</summary>
    static readonly TimeSpan LongestLag = TimeSpan.FromMinutes(1);

    public static void Map(Routes routes)
    {
        routes.Settles(WeeksEnd, Settle);
        routes.Feature<LeaderboardFeature>().Serve(Type, Page);
    }

    /// <summary>Only a week in which a person was in a club is ranked.</summary>
    public static void TakePart(Db db, Club club) => Due.Add(db, WeeksEnd, $"{club.Week.Number}", club.Week.End);

    static BoardPage Page(Request request)
    {
        var db = request.Db;
        var week = Period.Week(db.Now);
        var outdated = db.Now - LongestLag < week.Start ? week.Start : db.Now - LongestLag;
        db.Atomically(() => ClubTable.NotPlayedAfter(db, outdated).ForEach(club => ClubLife.Now(db, club).Save()));
        return new BoardPage(ClubTable.Standings(db))
        {
            Id = week.Number,
            Start = week.Start,
            End = week.End,
            OwnId = ClubTable.IdOf(db, request.Account) ?? 0,
        };
    }

    static void Settle(Db db, Due due)
    {
        var week = Period.Week(due.At, fromNow: -1);
        var clubs = ClubTable
            .All(db)
            .Where(club => club.Week.Number <= week.Number)
            .Select(club => new ClubLife(db, club))
            .ToList();
        clubs.ForEach(life => life.PlayUntil(week.End, week));
        var standings = clubs.Select(life => new Standing(life.Club.Id, life.Club.Week.Activity));
        foreach (var standing in Standing.Ranked(standings))
        {
            var life = clubs.First(other => other.Club.Id == standing.Id);
            var tier = standing.Score == 0 ? null : Prizes.TierOf(db, Type, null, standing.Rank, clubs.Count);
            var prize = db
                .Content.Records<Prize>("stage_leaderboard_reward")
                .Find(other => other.LeaderboardType == Type && other.RewardTier == tier?.Reference);
            life.AddCash(prize?.RewardQuantity ?? 0);
            life.TellPeople(
                "club_activity_leaderboard_result",
                new
                {
                    club_name = life.Club.Name,
                    club_icon = life.Club.Icon,
                    rank = standing.Rank,
                    reward_model = "Item",
                    reward_reference = prize?.RewardReference,
                    reward_quantity = prize?.RewardQuantity ?? 0,
                }
            );
            life.Save();
        }
    }
}
