/*
 * Plays the residents' matches between the club's PlayedUntil and a later moment, in order of
 * time, and books each one as goal progress. A resident's first match of a day also leads to a
 * visit, in which it may donate, wish for an item or act as leader, and tries the open boards.
 * PlayResidents is the way in, and Matches and ProgressOf also serve the forecast from which a new
 * week's goals are set. Every step reads its time from PlayedUntil, which therefore moves to a
 * match before that match has any effect.
 */
namespace Brindlex.Server;

// The residents' part. All that one does hangs on one of their matches, so it is the same however often anybody looks.
sealed partial class ClubLife
{
    const double DonatesToday = .35,
        ChangesWish = .3;

    /// <summary>Residents together try about so many clues of a board a day, and leave the last ones to the people.</summary>
    const double TriesOfAll = 18;
    /// <summary>
    /// Compared with the takers of all kinds, not just residents: on a board that needs 20 clues,
    /// residents stop once 16 are taken.
    /// </summary>
    const int CluesLeftToPeople = 4;

    /// <summary>What earns a person the rank of co-leader.</summary>
    const int PointsForPromotion = 300;
    static readonly TimeSpan TimeForPromotion = TimeSpan.FromDays(5);

    /// <summary>
    /// A moment that is not later than PlayedUntil changes nothing, so looking again does not play
    /// the same stretch twice.
    /// </summary>
    void PlayResidents(DateTime until)
    {
        if (until <= club.PlayedUntil)
            return;
        // Matches builds its whole list first, so moving PlayedUntil inside the loop does not
        // shift the range being played.
        foreach (var (resident, member, match) in Matches(club.PlayedUntil, until))
        {
            club.PlayedUntil = match.At;
            // The negation matters: with SeenAt null the comparison is false, so a resident never
            // seen counts as first today. It has to be read before SeenAt is overwritten.
            var firstToday = !(member.SeenAt >= club.Today.Start);
            member.SeenAt = match.At;
            // Progress comes before the visit, so a board that this match opens can already be
            // tried in it.
            foreach (var (goal, amount) in ProgressOf(resident, match))
                AddProgress(member, goal, amount);
            if (firstToday)
                Visit(resident, member);
        }
        // Covers the time after the last match too, or all of it when nobody played.
        club.PlayedUntil = until;
    }

    /// <summary>
    /// Members without a resident record drop out. Matches at the same moment are ordered by
    /// account, which keeps the replay the same each time.
    /// </summary>
    List<(Resident Resident, ClubMember Member, ResidentMatch Match)> Matches(DateTime start, DateTime end) =>
        [
            .. (
                from member in club.Members
                let resident = db.Residents.ByAccount(member.Account)
                where resident != null
                from match in db.Residents.Matches(resident, start, end)
                orderby match.At, member.Account
                select (resident, member, match)
            ),
        ];

    (string Goal, long Amount)[] ProgressOf(Resident resident, ResidentMatch match) =>
        [
            (ClubGoal.ActivityPoints, PointsAMatch),
            (ClubGoal.Coins, (long)(match.PayPerStake * Journey.StageAt(db, resident.Level).BaseCost)),
            (ClubGoal.Wins, match.Won ? 1 : 0),
            (ClubGoal.Clues, match.RightAnswers),
        ];

    /// <summary>A resident looks in at the clubhouse after the first match of a day.</summary>
    void Visit(Resident resident, ClubMember member)
    {
        var chance = ChanceNow(member).For("visit");
        // Dividing by this spreads a chance over all visitors: with 10 residents each speaks with
        // chance 0.1, so about one line comes of a day when all visit.
        var residents = club.Members.Count(other => other.IsResident);
        if (chance.Happens(DonatesToday) && club.Cash < content.BankCapacity(club))
        {
            Donate(member, content.CashFor(content.LevelOf(club).BankDonationAmountLow));
            if (chance.Happens(1.0 / residents))
                Say("donated", member);
        }
        // The leader buys instead of wishing. Others without a request always wish, and those with
        // one change it in 3 of 10 visits; a wish that finds nothing clears the old one.
        if (member.Role == ClubRole.Leader)
            ActAsLeader(member);
        else if (member.RequestedItem == null || chance.Happens(ChangesWish))
            member.RequestedItem = Wish(chance)?.Reference;

        foreach (var game in club.Week.Games.Where(IsOpen))
            PlayBoard(game, resident, member, TriesOfAll / residents, chance);
        if (chance.Happens(1.0 / residents))
            Say("evening", member);
    }

    /// <summary>Boosters and upgrades are requested before perks, which are used up.</summary>
    ClubContent.Item? Wish(Chance chance)
    {
        // Measured against what the bank can hold, not what is in it, so the club may save for a
        // wish.
        var onOffer = content.Items.FindAll(item =>
            !IsLocked(item) && !IsSoldOut(item) && item.Cost <= content.BankCapacity(club)
        );
        var boosters = onOffer.FindAll(item => item.ItemType.EndsWith("_boost", StringComparison.Ordinal));
        // The second pick is from everything, boosters included: with 2 boosters among 8 items, a
        // booster comes out with chance .5 + .5 × 2/8 = .625.
        if (boosters.Count > 0 && chance.Happens(.5))
            return chance.Pick(boosters);
        return onOffer.Count == 0 ? null : chance.Pick(onOffer);
    }

    void ActAsLeader(ClubMember leader)
    {
        // If the most wanted item is too dear for now, nothing else is bought in its place, and
        // the cash stays for it.
        var mostWanted = content
            .Items.Where(item => !IsLocked(item) && !IsSoldOut(item) && item.Cost <= content.BankCapacity(club))
            .MaxBy(item => club.Requests(item.Reference));
        if (mostWanted != null && club.Requests(mostWanted.Reference) > 0 && mostWanted.Cost <= club.Cash)
            Buy(mostWanted);

        var shares = club.Week.Goal(ClubGoal.ActivityPoints)!.Shares;
        // Takes the first match in member order, so one visit promotes at most one person. The
        // points are those of the current week alone.
        var deserving = club.Members.Find(member =>
            !member.IsResident
            && !member.Manages
            && club.PlayedUntil - member.JoinedAt >= TimeForPromotion
            && shares.GetValueOrDefault(member.Account) >= PointsForPromotion
        );
        if (deserving == null)
            return;
        SetRole(deserving, ClubRole.Coleader);
        Say("promotion", leader, about: deserving, insist: true);
    }

    void PlayBoard(ClubGame game, Resident resident, ClubMember member, double usualTries, Chance chance)
    {
        // A club without people waits until the week's last day, so that a newcomer finds clues to play.
        var leavesClues = club.People.Count > 0 || club.Today.End < club.Week.End;
        var most = game.CluesNeeded - (leavesClues ? CluesLeftToPeople : 0);
        // The random part rounds up or down so that the average holds: 12 residents give 18 / 12 =
        // 1.5, which becomes 1 or 2 tries with equal chance.
        var tries = Math.Min(content.TriesADay, (int)(usualTries + chance.NextDouble()));
        for (var tried = 0; tried < tries && game.Takers.Count < most; tried++)
        {
            // Begin caps CluesNeeded at the board's size, so while the takers are fewer than that
            // there is still a free position to pick.
            var position = chance.Pick(
                Enumerable.Range(0, content.BoardSize).Where(free => !game.Takers.ContainsKey(free)).ToList()
            );
            var correct = chance.Happens(resident.Skill);
            AnswerClue(game, member, position, correct);
            if (chance.Happens(.06))
                Say(correct ? "clue_taken" : "clue_missed", member);
        }
    }

    /// <summary>
    /// Seeded by account and club time, so replaying the same match draws the same luck, while
    /// another member or moment draws its own.
    /// </summary>
    Chance ChanceNow(ClubMember member) => db.Chance("club_life").For(member.Account).For(club.PlayedUntil.Ticks);
}
