using System.Security.Cryptography;
using System.Text;

namespace Brindlex.Core;

/// <summary>
/// Text files under the password in the setting "mystery". Salt and vector are fixed by the file format,
/// so equal texts give equal files: not for anything new.
/// </summary>
public static class FileEncryption
{
    public const string FILE_EXTENSION = ".es2";

    public static void SaveEncrypted(string filePath, string data) => VornFile.WriteAllText(filePath, Encrypt(data));

    public static string? LoadEncrypted(string filePath) =>
        VornFile.ReadAllText(filePath) is { } text ? Decrypt(text) : null;

    public static string PrivatePersistentPath() => DataFolder.Path;

    public static string Encrypt(string text)
    {
        using var cipher = Cipher();
        return Convert.ToBase64String(cipher.EncryptCbc(Encoding.UTF8.GetBytes(text), Vector));
    }

    /// <summary>Empty for anything that was not encrypted with this password.</summary>
    public static string Decrypt(string text)
    {
        using var cipher = Cipher();
        try
        {
            return Encoding.UTF8.GetString(cipher.DecryptCbc(Convert.FromBase64String(text), Vector));
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            return "";
        }
    }

    static ReadOnlySpan<byte> Salt => "Rv4Kq8Wn2Zt6Ym1P"u8;
    static ReadOnlySpan<byte> Vector => "Hd7Jx3Lc9Fb5Ns2G"u8;

    static Aes Cipher()
    {
        var password = Convert.FromBase64String(SettingStore.GetString("mystery"));
        if (password.Length == 0)
            throw new InvalidOperationException("The setting \"mystery\" holds no password.");
        var basis = SHA1.HashData([.. password, .. Salt]);
        byte[] blocks = [.. SHA1.HashData(basis), .. SHA1.HashData([(byte)'1', .. basis])];
        var cipher = Aes.Create();
        cipher.Key = blocks[..32];
        return cipher;
    }
}
