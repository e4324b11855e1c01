/*
 * Stores challenges and moves them from open to answered or expired. Send inserts a row and
 * schedules its expiry; then either Answer records a score and cancels that expiry, or Expire
 * closes the row without one. The queries all go through Where, which turns rows into Challenge
 * records. The recording column doubles as the mark of an open challenge.
 */
namespace Brindlex.Server;

/// <summary>The challenges' table. One is open from its sending until it is answered or expires; two members have one at most.</summary>
static class Challenges
{
    public const string Expiry = "challenge_expiry";
    /// <summary>
    /// A row with a recording is open, one with an answer is answered, and one with neither has
    /// expired.
    /// </summary>
    public const string Table = """
        CREATE TABLE challenges (
            id INTEGER PRIMARY KEY AUTOINCREMENT, sender TEXT NOT NULL, receiver TEXT NOT NULL, score INTEGER NOT NULL,
            stage TEXT NOT NULL, sent_at INTEGER NOT NULL, answer INTEGER, answered_at INTEGER, recording TEXT);
        CREATE INDEX challenges_by_sender ON challenges (sender);
        CREATE INDEX challenges_by_receiver ON challenges (receiver);
        """;

    /// <summary>
    /// Serves both the scheduled expiry and the expiration that the game is shown, so the two
    /// agree.
    /// </summary>
    public static readonly TimeSpan OpenFor = TimeSpan.FromDays(3);

    // Only an open challenge keeps its recording.
    public static List<Challenge> Open(Db db, string member) =>
        Where(db, "(sender = $1 OR receiver = $1) AND recording IS NOT NULL ORDER BY id", member);

    /// <summary>
    /// The id comes as text because it is the key of a due entry. Null means that the challenge was
    /// closed in the meantime.
    /// </summary>
    public static Challenge? OpenById(Db db, string id) =>
        Where(db, "id = $1 AND recording IS NOT NULL", long.Parse(id)).SingleOrDefault();

    /// <summary>Newest first.</summary>
    public static List<Challenge> Answered(Db db, string member) =>
        Where(db, "(sender = $1 OR receiver = $1) AND answer IS NOT NULL ORDER BY answered_at DESC, id DESC", member);

    /// <summary>
    /// Expired challenges are included, unlike in Open and Answered.
    /// </summary>
    public static List<Challenge> All(Db db, string member) =>
        Where(db, "sender = $1 OR receiver = $1 ORDER BY id", member);

    /// <summary>
    /// A resident's starting crowns are cut to a whole number: level 12 at skill .55 gives 6.6,
    /// thus 6.
    /// </summary>
    public static long Crowns(Db db, string member) =>
        Answered(db, member).Count(challenge => challenge.Winner == member)
        + (db.Residents.BySocialId(member) is { } resident ? StartingCrowns(resident) : 0);

    /// <summary>The crowns that a resident is said to have won before this world began.</summary>
    static long StartingCrowns(Resident resident) => (long)(resident.Level * resident.Skill);

    public static Recording RecordingOf(Db db, Challenge open) =>
        Wire.Read<Recording>(db.Text("SELECT recording FROM challenges WHERE id = $1", open.Id)!);

    /// <summary>
    /// Does not look for an open challenge between the two; callers must rule that out first, as
    /// Create and Challenger do.
    /// </summary>
    public static long Send(Db db, string sender, string receiver, Recording recording)
    {
        var id = db.Number(
            "INSERT INTO challenges (sender, receiver, score, stage, sent_at, recording) VALUES ($1, $2, $3, $4, $5, $6) RETURNING id",
            sender,
            receiver,
            recording.FinalScore,
            recording.StageReference,
            db.Now,
            Wire.Write(recording)
        )!.Value;
        Due.Add(db, Expiry, $"{id}", db.Now + OpenFor);
        return id;
    }

    public static Challenge Answer(Db db, Challenge open, int score)
    {
        // Clearing the recording is what closes the challenge, so it belongs in the same statement
        // as the answer.
        db.Run(
            "UPDATE challenges SET answer = $2, answered_at = $3, recording = NULL WHERE id = $1",
            open.Id,
            score,
            db.Now
        );
        Due.Cancel(db, Expiry, $"{open.Id}");
        return open with { Answer = score, AnsweredAt = db.Now };
    }

    /// <summary>Nobody wins one that was never played.</summary>
    public static void Expire(Db db, Due due) =>
        db.Run("UPDATE challenges SET recording = NULL WHERE id = $1", long.Parse(due.Key));

    /// <summary>
    /// The condition becomes part of the SQL text, so it must be a constant and anything variable
    /// must go in as $1. The reader's indexes follow the order of the selected columns.
    /// </summary>
    static List<Challenge> Where(Db db, string condition, object value) =>
        db.Rows(
            row => new Challenge(
                row.GetInt64(0),
                row.GetString(1),
                row.GetString(2),
                row.GetInt32(3),
                row.GetString(4),
                Db.Time(row.GetInt64(5)),
                row.IsDBNull(6) ? null : row.GetInt32(6),
                row.IsDBNull(7) ? null : Db.Time(row.GetInt64(7))
            ),
            "SELECT id, sender, receiver, score, stage, sent_at, answer, answered_at FROM challenges WHERE "
                + condition,
            value
        );
}
