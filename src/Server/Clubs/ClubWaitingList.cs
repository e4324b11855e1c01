namespace Brindlex.Server;

/// <summary>Those who have asked to join a club, or those whom it has invited.</summary>
sealed class ClubWaitingList(string kind)
{
    public static ClubWaitingList Applicants { get; } = new("applicant");
    public static ClubWaitingList Invited { get; } = new("invited");

    /// <summary>Whoever takes a seat waits nowhere any more.</summary>
    public static void RemoveEverywhere(Db db, long account) =>
        db.Run("DELETE FROM club_waiting WHERE account = $1", account);

    /// <returns>Whether the account is new on the list.</returns>
    public bool Add(Db db, Club club, long account) =>
        db.Run("INSERT OR IGNORE INTO club_waiting VALUES ($1, $2, $3, $4)", club.Id, account, kind, db.Now) > 0;

    /// <returns>Whether the account was on the list.</returns>
    public bool Remove(Db db, Club club, long account) =>
        db.Run("DELETE FROM club_waiting WHERE club = $1 AND account = $2 AND kind = $3", club.Id, account, kind) > 0;

    public bool Has(Db db, Club club, long account) => Of(db, club).Exists(waiting => waiting.Account == account);

    public List<(long Account, DateTime Since)> Of(Db db, Club club) =>
        db.Rows(
            row => (row.GetInt64(0), Db.Time(row.GetInt64(1))),
            "SELECT account, at FROM club_waiting WHERE club = $1 AND kind = $2 ORDER BY at, account",
            club.Id,
            kind
        );
}
