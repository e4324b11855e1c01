using System.Security.Cryptography;
using System.Text;

namespace Brindlex.Server;

/// <summary>The four words with which a person signs in elsewhere. Only a slow hash of them is kept.</summary>
static class Passes
{
    const int Words = 4;
    const int HashRounds = 100_000;
    const int FreeTries = 3;

    static readonly TimeSpan WrongTriesCount = TimeSpan.FromMinutes(15);
    static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(5);

    public static string Make(ServerContent content) =>
        string.Join(' ', RandomNumberGenerator.GetItems<string>(content.File<string[]>("data/pass_words.json"), Words));

    /// <summary>A pass is all there is to find its owner by, so the salt is the world's and not the person's.</summary>
    public static string Hash(string pass, long salt)
    {
        var words = pass.ToLowerInvariant().Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var bytes = Encoding.UTF8.GetBytes(string.Join(' ', words));
        return Convert.ToHexString(
            Rfc2898DeriveBytes.Pbkdf2(bytes, BitConverter.GetBytes(salt), HashRounds, HashAlgorithmName.SHA256, 32)
        );
    }

    /// <summary>After a few wrong passes from one address, each further one doubles the pause before the next.</summary>
    public static bool MustWait(Db db, string address)
    {
        db.Run("DELETE FROM wrong_passes WHERE at < $1 OR at > $2", db.Now - WrongTriesCount, db.Now);
        var tries = db.Rows(row => Db.Time(row.GetInt64(0)), "SELECT at FROM wrong_passes WHERE address = $1", address);
        if (tries.Count < FreeTries)
            return false;
        var pause = Math.Min(Math.Pow(2, tries.Count - FreeTries + 1), LongestPause.TotalSeconds);
        return db.Now < tries.Max().AddSeconds(pause);
    }

    public static void NoteWrong(Db db, string address) =>
        db.Run("INSERT INTO wrong_passes VALUES ($1, $2)", address, db.Now);
}
