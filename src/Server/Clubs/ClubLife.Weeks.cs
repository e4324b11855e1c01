namespace Brindlex.Server;

// A club's time is played forward when somebody looks at it. Weeks in which nobody looked are skipped.
sealed partial class ClubLife
{
    /// <summary>What a person is thought to play in a week, and how it goes.</summary>
    const double PersonsMatches = 42,
        PersonsWinRate = .5,
        PersonsRightAnswers = 7;

    /// <summary>A goal asks for these shares of what the residents will add this week, and of a person's usual week.</summary>
    readonly record struct Demand(double OfResidents, double OfPeople);

    static readonly Demand Easy = new(.75, .2);

    /// <summary>The residents reach one of them alone; the others need the people.</summary>
    static readonly Demand[] Demands = [Easy, new(1, .3), new(1, .7)];

    /// <param name="week">The week that the moment belongs to, or that ends with it.</param>
    public void PlayUntil(DateTime until, Period week)
    {
        if (week.Number > club.Week.Number)
        {
            PlayResidents(club.Week.End);
            Begin(week);
        }
        PlayResidents(until);
    }

    /// <summary>After an evening with the clock far ahead, the club would otherwise stand still until that date.</summary>
    void ReturnFromTheFuture()
    {
        var now = db.ClockTime;
        if (club.PlayedUntil <= now + Club.LongestLead)
            return;
        club.PlayedUntil = now;
        club.Said.Clear();
        foreach (var member in club.Members)
        {
            member.SeenAt = member.SeenAt > now ? now : member.SeenAt;
            member.DonatedAt = member.DonatedAt > now ? null : member.DonatedAt;
        }
        if (club.Week.Number > Period.Week(now).Number)
            club.Week = new();
    }

    void Begin(Period week)
    {
        if (club.PlayedUntil < week.Start)
            club.PlayedUntil = week.Start;
        var byResidents = new Dictionary<string, long>();
        foreach (var (resident, _, match) in Matches(club.PlayedUntil, week.End))
        foreach (var (goal, amount) in ProgressOf(resident, match))
            byResidents[goal] = byResidents.GetValueOrDefault(goal) + amount;

        var weekLeft = Math.Max(.3, (week.End - club.PlayedUntil) / TimeSpan.FromDays(7));
        var demands = new Queue<Demand>(db.Chance("club_week").For(club.Id).For(week.Number).Shuffled(Demands));
        var firstId = (int)((club.Id * 1000 + week.Number % 1000) * 10);
        club.Week = new ClubWeek { Number = week.Number, End = week.End };

        foreach (var goal in content.Authored.Goals)
        {
            // Coins grow a thousandfold over the journey, so a newcomer's could never decide that goal.
            var demand = goal.Reference == ClubGoal.Coins ? Easy : demands.Dequeue();
            club.Week.Goals.Add(
                new()
                {
                    Id = firstId + club.Week.Goals.Count,
                    Reference = goal.Reference,
                    Requirement = Ask(goal.Reference, demand),
                }
            );
        }
        foreach (var game in content.Authored.Games)
            club.Week.Games.Add(
                new()
                {
                    Id = firstId + club.Week.Games.Count,
                    Reference = game.Reference,
                    UnlockedBy = Ask(ClubGoal.ActivityPoints, new(game.UnlockShare, game.UnlockShare)),
                    CluesNeeded = Math.Min(content.BoardSize, 6 + 2 * club.Members.Count),
                }
            );
        SomebodySays("new_week");

        long Ask(string goal, Demand demand) =>
            RoundUp(
                goal,
                byResidents.GetValueOrDefault(goal) * demand.OfResidents
                    + UsualWeekOfPeople(goal) * weekLeft * demand.OfPeople
            );
    }

    /// <summary>A club without people reckons with one, who may yet come.</summary>
    double UsualWeekOfPeople(string goal)
    {
        var levels = club
            .People.Select(account => new PlayerCopy(db, account).NumberValue("level"))
            .DefaultIfEmpty(db.Content.Number("clubs_min_level_to_unlock"));
        return PersonsMatches
            * levels.Sum(level =>
                goal switch
                {
                    ClubGoal.ActivityPoints => PointsAMatch,
                    ClubGoal.Wins => PersonsWinRate,
                    ClubGoal.Clues => PersonsRightAnswers,
                    _ => Journey.StageAt(db, level).BaseCost,
                }
            );
    }

    long PointsAMatch => db.Content.Number("clubs_activity_pts_per_hus_soft_currency_spent");

    static long RoundUp(string goal, double amount)
    {
        var step = goal switch
        {
            ClubGoal.Coins => Math.Max(100, Math.Pow(10, Math.Floor(Math.Log10(amount)) - 1)),
            ClubGoal.Wins => amount < 50 ? 1 : 5,
            _ => 10,
        };
        return (long)(Math.Ceiling(amount / step) * step);
    }
}
