/*
 * Fixes the formats that the older framework reads and writes: stored credentials, encrypted text,
 * loosely typed JSON values and hex colours. Tests that touch files or settings start a TestGame
 * first; the others call the helpers directly.
 */
using System.Security.Cryptography;
using Brindlex.Core;
using Brindlex.RefData;

namespace Brindlex.Game.Tests;

public sealed class OlderFrameworkTests
{
    [Fact]
    public void ACredentialIsStoredWithItsTokenProtectedAndAnOldPlainOneIsStillRead()
    {
        using var game = new TestGame();
        new VornCredential { Token = "secret", UserId = "7" }.Save();
        Assert.DoesNotContain("secret", File.ReadAllText(VornCredential.FilePath()));
        Assert.Equal("secret", VornCredential.Load().Token);

        // A file with an unprotected token must still load, so the reader has to accept both
        // forms. Without a UserId, as in the next file, the result is null.
        VornFile.WriteAllText(VornCredential.FilePath(), """{"Token": "plain", "UserId": "7"}""");
        Assert.Equal("plain", VornCredential.Load().Token);
        VornFile.WriteAllText(VornCredential.FilePath(), """{"Token": "plain"}""");
        Assert.Null(VornCredential.LoadFromJson());
    }

    [Fact]
    public void EncryptedFilesKeepTheirFormat()
    {
        using var game = new TestGame();
        var password = Convert.FromBase64String(SettingStore.GetString("mystery"));
        var encrypted = FileEncryption.Encrypt("text");
        var unreadable = FileEncryption.Decrypt("not Base64");

        // The expected text is built independently with the platform's AES in CBC mode: a 32-byte
        // key derived from the stored password, a fixed IV and Base64 output. Changing any of
        // these in FileEncryption would make files already written unreadable.
        using var cipher = Aes.Create();
        using var derived = new PasswordDeriveBytes(password, "Rv3Ou2Mt9Rf8Uv3S"u8.ToArray(), "SHA1", 2);
        cipher.Key = derived.GetBytes(32);
        Assert.Equal(
            (Convert.ToBase64String(cipher.EncryptCbc("text"u8, "Hd7Jx3Lc9Fb5Ns2G"u8)), ""),
            (encrypted, unreadable)
        );
    }

    [Fact]
    public void ParsedValuesAreReadByTheirText()
    {
        var values = JSONHelper.Parse<Dictionary<string, object?>>(
            """{"big": 5000000000, "bad": "abc", "one": 1, "inner": {"on": true}}"""
        );
        // 5,000,000,000 does not fit an int and is clamped to int.MaxValue. Text that is no number
        // and a key that is absent both give the fallback, 7.
        Assert.Equal((int.MaxValue, 0, 7), (values.AsInt("big"), values.AsInt("bad", 7), values.AsInt("absent", 7)));
        Assert.Equal(
            (true, true, null),
            (values.AsBool("one"), values.AsDictionary("inner").AsBool("on"), values.AsList("bad"))
        );
        Assert.Null(JSONHelper.ParseLegacy("{x"));
    }

    /// <summary>
    /// Eight digits are read as opacity, red, green, blue: hex 33 is 51, and 51/255 is .2. In the
    /// three-digit form each digit is doubled, so 3 becomes 33, again .2, and opacity is 1.
    /// </summary>
    [Fact]
    public void ColoursHaveTheirOpacityInFront() =>
        Assert.Equal(((1, 0, 0, .2f), (1, .2f, 0, 1)), ("33FF0000".ColorFromHexString(), "#F30".ColorFromHexString()));
}
