/*
 * Works out what a resident's uploaded data would say, without storing it. Value takes some
 * answers straight from the resident and computes the rest, while SubjectStats spreads the matches
 * played so far over the subjects. Draws come from a chance keyed by the resident's number and a
 * purpose, so repeated questions get the same answer and counts move only with db.Now.
 */
namespace Brindlex.Server;

/// <summary>What a resident's game would have uploaded, under the keys that a person's does.</summary>
static class ResidentData
{
    sealed record Subject(string Reference);

    const double FavouriteBonus = .1;

    public static string? Value(Db db, Resident resident, string key) =>
        key switch
        {
            "unique_identifier_player_name" => resident.Name,
            "level" => $"{resident.Level}",
            "equipped_title" => resident.Title,
            "equipped_frame" => resident.Frame,
            "equipped_board" => resident.Board,
            "equipped_stamp" => resident.Stamp,
            "league_badge" => $"{resident.League}",
            "number_of_games_completed" => $"{db.Residents.MatchesEver(resident, db.Now)}",
            "longest_win_streak" => $"{LongestWinStreak(db, resident)}",
            "best_score" => $"{BestScore(db, resident)}",
            _ => null,
        };

    public static Dictionary<string, string> SubjectStats(Db db, Resident resident)
    {
        var subjects = db.Content.Records<Subject>("collectible");
        // Whole division: 200 matches of 11 clues over 6 subjects give 2200 / 6 = 366, which a
        // favourite raises to 549.
        var usualCount = db.Residents.MatchesEver(resident, db.Now) * ResidentMatch.Clues / subjects.Count;
        Dictionary<string, string> stats = [];
        foreach (var subject in subjects.Select(subject => subject.Reference))
        {
            var chance = ChanceOf(db, resident).For(subject);
            var isFavourite = resident.Subjects.Contains(subject);
            var answered = (long)(usualCount * (isFavourite ? 1.5 : chance.Between(.7, 1.05)));
            var rate = resident.Skill + (isFavourite ? FavouriteBonus : chance.Between(-.12, .06));
            stats[$"number_of_{subject}_questions_answered"] = $"{answered}";
            // The cap keeps even the best below a perfect record: skill .9 plus the bonus makes
            // 1.0, so 549 answers count 538 right.
            stats[$"number_of_{subject}_questions_answered_correctly"] = $"{(long)(answered * Math.Min(rate, .98))}";
        }
        return stats;
    }

    /// <summary>
    /// Chance sways only the part above 3: skill .5 gives 3 + 3 * (.7 to 1.3), cut to 5 or 6.
    /// </summary>
    static int LongestWinStreak(Db db, Resident resident) =>
        (int)(3 + 24 * Math.Pow(resident.Skill, 3) * ChanceOf(db, resident).For("streak").Between(.7, 1.3));

    static int BestScore(Db db, Resident resident)
    {
        var chance = ChanceOf(db, resident).For("best");
        // Level must be at least 1, because Max throws on an empty range.
        return Enumerable.Range(0, 5 * resident.Level).Max(_ => db.Residents.Play(resident, chance).Points);
    }

    static Chance ChanceOf(Db db, Resident resident) => db.Chance("resident_data").For(resident.Number);
}
