/*
 * Plays the residents' part in challenges through due entries. PlanAnswer and PlanChallenge
 * schedule the work, and Answer and Send do it when the entry falls due, after looking again at
 * whether it still applies. For a challenge of its own, Send picks a resident with Challenger,
 * rehearses a match with Play and draws a board for it. Chances are named after the challenge, or
 * after the person and day.
 */
namespace Brindlex.Server;

/// <summary>The residents' side of challenges: they answer each one, and now and then one of them sends one.</summary>
static class ResidentChallenges
{
    /// <summary>
    /// Keyed by the challenge's id.
    /// </summary>
    public const string Answering = "challenge_answer";
    /// <summary>
    /// Keyed by person and date with a slash between, which Send splits again.
    /// </summary>
    public const string Sending = "challenge_from_resident";

    const double ShareOfDays = .7;
    const int Step = 200;
    const int LeastScoreWorthSending = 1200;
    const int Rehearsals = 60;

    public static void PlanAnswer(Db db, long challenge) =>
        Due.Add(
            db,
            Answering,
            $"{challenge}",
            db.Now.AddMinutes(db.Chance($"challenge/{challenge}/wait").Between(1, 20))
        );

    public static void Answer(Db db, Due due)
    {
        // The challenge may have been closed since it was planned, or its receiver may not be a
        // resident; then nothing happens.
        if (Challenges.OpenById(db, due.Key) is { } open && db.Residents.BySocialId(open.Receiver) is { } resident)
            Challenges.Answer(db, open, db.Residents.Play(resident, db.Chance($"challenge/{open.Id}")).Points);
    }

    /// <summary>Whenever a person looks at their challenges; it takes effect once a day.</summary>
    public static void PlanChallenge(Db db, string person)
    {
        // The date is part of both the chance's name and the due entry's key, so every look on one
        // day shares them and the next day brings a new draw.
        var key = $"{person}/{db.Now:yyyy-MM-dd}";
        var chance = db.Chance($"{Sending}/{key}/plan");
        if (chance.Happens(ShareOfDays))
            Due.Add(db, Sending, key, db.Now.AddMinutes(chance.Between(4, 40)));
    }

    public static void Send(Db db, Due due)
    {
        var person = due.Key.Split('/')[0];
        // Counts a challenge from any resident, open or not, and goes by the day of sending rather
        // than the day in the key.
        var sentToday = Challenges
            .All(db, person)
            .Any(challenge =>
                challenge.SentAt.Date == db.Now.Date && db.Residents.BySocialId(challenge.Sender) != null
            );
        var chance = db.Chance($"{Sending}/{due.Key}");
        if (
            sentToday
            || GreenRoom.Account(db, person) is not { } account
            || Challenger(db, person, chance) is not { } resident
        )
            return;

        var moves = Play(db, resident, chance);
        var stage = Journey.StageAt(db, new PlayerCopy(db, account).NumberValue("level")).Reference;
        var board = ChallengeBoards.Draw(db.Content, chance);
        Challenges.Send(db, resident.SocialId, person, new(board, moves, Score(moves), stage, HasFinalBrindlex: true));
    }

    /// <summary>As often as not the last opponent, who wants a rematch; otherwise any friend.</summary>
    static Resident? Challenger(Db db, string person, Chance chance)
    {
        var lastOpponent = Challenges
            .Answered(db, person)
            .Take(chance.Happens(.5) ? 1 : 0)
            .Select(last => last.Other(person));
        // A last opponent who is a person, or who already has an open challenge with this one, is
        // passed over and the shuffled friends follow. Friends who are people give null and are
        // skipped.
        return lastOpponent
            .Concat(chance.Shuffled(Friendships.Of(db, person)))
            .Except(Challenges.Open(db, person).Select(open => open.Other(person)))
            .Select(db.Residents.BySocialId)
            .FirstOrDefault(resident => resident != null);
    }

    /// <summary>Of some matches played clue by clue, the one that ends nearest to a score of the resident's usual kind.</summary>
    static List<Recording.Move> Play(Db db, Resident resident, Chance chance)
    {
        // With an aim of 5000 and rehearsals that end at 4400, 5200 and 6000, the one at 5200 is
        // chosen. A weak result is raised to the least score worth sending before the search.
        var aim = Math.Max(LeastScoreWorthSending, db.Residents.Play(resident, chance).Points);
        return Enumerable
            .Range(0, Rehearsals)
            .Select(_ => PlayOnce(db.Content, resident.Skill, chance))
            .MinBy(moves => Math.Abs(Score(moves) - aim))!;
    }

    static List<Recording.Move> PlayOnce(ServerContent content, double skill, Chance chance)
    {
        List<Recording.Move> moves = [];
        for (var round = 1; round <= content.Number("rounds_per_game"); round++)
        {
            for (var clue = 0; clue < content.Number("questions_per_round"); clue++)
            {
                var value = Step * round * chance.Next(1, 4);
                // What the clue costs if it is not won: at skill .6 that makes 60% gains, 16% no
                // change and 24% losses.
                var missed = chance.Happens(.4) ? 0 : -value;
                moves.Add(new(chance.Happens(skill) ? value : missed));
            }
        }
        // The final adds a move only when there is something to wager. Scores are multiples of
        // Step, so 5000 makes 25 steps and the wager is a whole number of them.
        if (Score(moves) > 0)
        {
            var wager = Step * chance.Next(1, Score(moves) / Step + 1);
            moves.Add(new(chance.Happens(skill) ? wager : -wager));
        }
        return moves;
    }

    static int Score(List<Recording.Move> moves) => moves.Sum(move => move.PointDelta);
}
