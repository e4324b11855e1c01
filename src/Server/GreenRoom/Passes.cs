using System.Security.Cryptography;
using System.Text;

namespace Brindlex.Server;

/// <summary>
/// The four words with which a person signs in elsewhere. Only a slow hash of them is kept. Trying out all passes, one after
/// the other as <see cref="Lines"/> has it, takes thousands of years, so nobody is shut out for the wrong tries of others.
/// </summary>
static class Passes
{
    const int Words = 4;
    const int HashRounds = 100_000;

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
}
