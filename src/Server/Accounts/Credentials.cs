namespace Brindlex.Server;

/// <summary>Which providers' identities lead to which account: one of each type. A guest's own is in <see cref="Accounts"/>.</summary>
static class Credentials
{
    public const string Guest = "unique_identifier";
    public const string GreenRoom = "facebook";

    public static long? Owner(Db db, string type, string identifier) =>
        db.Number("SELECT account FROM credentials WHERE type = $1 AND identifier = $2", type, identifier);

    public static string? Identifier(Db db, long account, string type) =>
        db.Text("SELECT identifier FROM credentials WHERE account = $1 AND type = $2", account, type);

    public static long Count(Db db, long account) =>
        db.Number("SELECT count(*) FROM credentials WHERE account = $1", account)!.Value;

    /// <summary>Takes it from whoever had it, and takes the place of the account's own of that type.</summary>
    public static void Link(Db db, long account, string type, string identifier) =>
        db.Run("INSERT OR REPLACE INTO credentials VALUES ($1, $2, $3)", type, identifier, account);

    public static void Unlink(Db db, long account, string type) =>
        db.Run("DELETE FROM credentials WHERE account = $1 AND type = $2", account, type);

    public static void UnlinkAll(Db db, long account) => db.Run("DELETE FROM credentials WHERE account = $1", account);
}
