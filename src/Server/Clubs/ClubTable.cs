/*
 * Keeps each club as one JSON text and repeats in columns and in club_seats what queries filter,
 * join or sort by. Whole clubs are read from the JSON alone, while cards, standings and name
 * checks use the columns and never build a club. The copies are written from the object in Save,
 * so a change to a club shows up nowhere until it is saved. A new club needs Add first, for its
 * id, and then Save, since the row has an empty JSON text in between, which Read cannot turn into
 * a club.
 */
using System.Text.Json;

namespace Brindlex.Server;

/// <summary>Where clubs are kept. The seats repeat each club's members, so that an account's club is found at once.</summary>
static class ClubTable
{
    /// <summary>
    /// The keys carry rules: name_key makes names unique, and account as the key of club_seats
    /// holds an account to one club. In club_waiting the kind is part of the key, so an account can
    /// be both applicant and invited at one club.
    /// </summary>
    public const string Schema = """
        CREATE TABLE clubs (
            id INTEGER PRIMARY KEY AUTOINCREMENT, name_key TEXT NOT NULL UNIQUE, name TEXT NOT NULL, icon TEXT NOT NULL,
            json TEXT NOT NULL);
        CREATE TABLE club_seats (account INTEGER PRIMARY KEY, club INTEGER NOT NULL, role TEXT NOT NULL);
        CREATE INDEX club_seats_by_club ON club_seats (club);
        CREATE TABLE club_waiting (
            club INTEGER NOT NULL, account INTEGER NOT NULL, kind TEXT NOT NULL, at INTEGER NOT NULL,
            PRIMARY KEY (club, kind, account));
        CREATE INDEX club_waiting_by_account ON club_waiting (account);
        """;

    /// <summary>What the ranking asks of every club. A club has them from the next time that it is played forward.</summary>
    public const string RankingColumns = """
        ALTER TABLE clubs ADD COLUMN xp INTEGER NOT NULL DEFAULT 0;
        ALTER TABLE clubs ADD COLUMN activity INTEGER NOT NULL DEFAULT 0;
        ALTER TABLE clubs ADD COLUMN played_until INTEGER NOT NULL DEFAULT 0;
        """;

    public static long? IdOf(Db db, long account) =>
        db.Number("SELECT club FROM club_seats WHERE account = $1", account);

    /// <summary>
    /// The role comes from the seat and the rest from the club, so an account without a seat gets
    /// null.
    /// </summary>
    public static ClubCard? Card(Db db, long account) =>
        db.Row(
            row => new ClubCard(row.GetInt64(0), row.GetString(1), row.GetString(2), row.GetString(3)),
            "SELECT id, name, icon, role FROM club_seats JOIN clubs ON id = club WHERE account = $1",
            account
        );

    public static Club? Load(Db db, long id) => db.Row(Read, "SELECT json FROM clubs WHERE id = $1", id);

    public static List<Club> All(Db db) => db.Rows(Read, "SELECT json FROM clubs ORDER BY id");

    /// <summary>Those too that were played on a day that is yet to come.</summary>
    public static List<Club> NotPlayedAfter(Db db, DateTime time) =>
        db.Rows(
            Read,
            "SELECT json FROM clubs WHERE played_until <= $1 OR played_until > $2 ORDER BY id",
            time,
            db.ClockTime + Club.LongestLead
        );

    /// <summary>
    /// Throws for an id that has no row. A club that was added but not yet saved has the column's
    /// default of 0.
    /// </summary>
    public static DateTime PlayedUntil(Db db, long id) =>
        Db.Time(db.Number("SELECT played_until FROM clubs WHERE id = $1", id)!.Value);

    /// <summary>Every club with its <see cref="ClubWeek.Activity"/>, as last stored.</summary>
    public static List<Standing> Standings(Db db) =>
        db.Rows(
            row => new Standing(row.GetInt64(0), row.GetInt64(4))
            {
                Club = (row.GetString(1), row.GetString(2), ClubContent.Of(db).LevelAt(row.GetInt64(3)).Reference),
            },
            "SELECT id, name, icon, xp, activity FROM clubs"
        );

    /// <summary>Names that begin with the text come first.</summary>
    public static List<Club> Search(Db db, string text, int count) =>
        db.Rows(
            Read,
            "SELECT json FROM clubs WHERE instr(name_key, $1) ORDER BY instr(name_key, $1), name_key LIMIT $2",
            Key(text),
            count
        );

    /// <summary>
    /// Compares keys rather than names, so "Owls" is taken once " owls " exists.
    /// </summary>
    public static bool IsNameTaken(Db db, string name) =>
        db.Number("SELECT 1 FROM clubs WHERE name_key = $1", Key(name)) != null;

    /// <summary>Gives the club its id. It is whole only once it is saved.</summary>
    public static void Add(Db db, Club club) =>
        club.Id = db.Number(
            "INSERT INTO clubs (name_key, name, icon, json) VALUES ($1, $2, $3, '') RETURNING id",
            Key(club.Name),
            club.Name,
            club.Icon
        )!.Value;

    /// <summary>A club without members is gone.</summary>
    public static void Save(Db db, Club club)
    {
        // This comes before the check for an empty club, because it also clears the seats of the
        // last members; the deletions below leave club_seats alone.
        SaveSeats(db, club);
        if (club.Members.Count == 0)
        {
            db.Run("DELETE FROM clubs WHERE id = $1", club.Id);
            db.Run("DELETE FROM club_waiting WHERE club = $1", club.Id);
            ChatLog.Clear(db, club.Id);
            return;
        }
        // The columns name and name_key keep what Add wrote.
        db.Run(
            "UPDATE clubs SET icon = $2, json = $3, xp = $4, activity = $5, played_until = $6 WHERE id = $1",
            club.Id,
            club.Icon,
            JsonSerializer.Serialize(club),
            club.Xp,
            club.Week.Activity,
            club.PlayedUntil
        );
    }

    static void SaveSeats(Db db, Club club)
    {
        var seats = db.Rows(
            row => (row.GetInt64(0), row.GetString(1)),
            "SELECT account, role FROM club_seats WHERE club = $1",
            club.Id
        );
        // Compares pairs of account and role, so a promotion counts as a change although the
        // accounts are the same. The order of members does not matter.
        if (seats.ToHashSet().SetEquals(club.Members.Select(member => (member.Account, member.RoleName))))
            return;
        // All old rows go first, since account is the primary key. For the same reason a member
        // who comes from another club must have lost the seat there before this runs, or the
        // insert fails.
        db.Run("DELETE FROM club_seats WHERE club = $1", club.Id);
        foreach (var member in club.Members)
            db.Run("INSERT INTO club_seats VALUES ($1, $2, $3)", member.Account, club.Id, member.RoleName);
        LiveChannel.WakeListeners(db, club.Id);
    }

    /// <summary>
    /// Expects the JSON as the first column of the query.
    /// </summary>
    static Club Read(Microsoft.Data.Sqlite.SqliteDataReader row) => JsonSerializer.Deserialize<Club>(row.GetString(0))!;

    static string Key(string name) => name.Trim().ToLowerInvariant();
}
