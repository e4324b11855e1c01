using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Brindlex.Server;

/// <summary>Who is asking. Tokens and guest identifiers both open an account, so only their hashes are kept.</summary>
static class Accounts
{
    public static long? Of(Db db, string token) => db.Number("SELECT account FROM tokens WHERE hash = $1", Hash(token));

    public static long Require(Db db, HttpContext http) =>
        Of(db, Http.Token(http)) ?? throw Http.Bad("Unknown token.", StatusCodes.Status401Unauthorized);

    /// <summary>A repeat of the request that made the account is still told that it is new.</summary>
    public static (long Id, bool IsNew) FindOrCreate(Db db, string credential, string requestId)
    {
        var hash = Hash(credential);
        if (db.Number("SELECT id FROM accounts WHERE credential_hash = $1", hash) is { } known)
            return (known, WasCreatedBy(db, known, requestId));

        db.Run(
            """
            INSERT INTO accounts (id, credential_hash, created_at, created_by_request)
            VALUES (1 + ifnull((SELECT max(id) FROM accounts WHERE id < $1), 0), $2, $3, $4)
            """,
            Resident.FirstAccount,
            hash,
            Http.Time(db.Now),
            requestId
        );
        return (db.Number("SELECT last_insert_rowid()")!.Value, true);
    }

    public static bool WasCreatedBy(Db db, long account, string requestId) =>
        requestId != "" && requestId == db.Text("SELECT created_by_request FROM accounts WHERE id = $1", account);

    /// <summary>An account has one guest credential: the one it had opens it no more.</summary>
    public static void SetCredential(Db db, long account, string credential)
    {
        if (db.Run("UPDATE OR IGNORE accounts SET credential_hash = $1 WHERE id = $2", Hash(credential), account) == 0)
            throw Http.Bad("The credential is taken.", StatusCodes.Status409Conflict);
    }

    public static string IssueToken(Db db, long account)
    {
        var token = RandomNumberGenerator.GetHexString(64, lowercase: true);
        db.Run("INSERT INTO tokens VALUES ($1, $2)", Hash(token), account);
        return token;
    }

    /// <summary>Each device has a token of its own. The one that signed in last plays; two at once would undo each other's progress.</summary>
    public static void PlayWith(Db db, long account, string token) =>
        db.Run("UPDATE accounts SET playing_token = $2 WHERE id = $1", account, Hash(token));

    public static bool PlaysElsewhere(Db db, long account, string token) =>
        db.Text("SELECT playing_token FROM accounts WHERE id = $1", account) is { } playing && playing != Hash(token);

    public static void RevokeToken(Db db, string token) => db.Run("DELETE FROM tokens WHERE hash = $1", Hash(token));

    /// <summary>Null for an account that does not exist.</summary>
    public static DateTime? CreatedAt(Db db, long account) =>
        db.Text("SELECT created_at FROM accounts WHERE id = $1", account) is { } time
            ? DateTimeOffset.Parse(time, CultureInfo.InvariantCulture).UtcDateTime
            : null;

    public static string Hash(string secret) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)));
}
