using System.Security.Cryptography;
using System.Text;

namespace Brindlex.Core;

/// <summary>Keeps a secret out of files and preferences: it is stored encrypted, under a key that only this user of the device can read.</summary>
public static class ProtectedText
{
    const string Mark = "protected:";
    const int KeySize = 32,
        NonceSize = 12,
        TagSize = 16;

    public static string Protect(string text)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var nonce = RandomNumberGenerator.GetBytes(NonceSize);
        var tag = new byte[TagSize];
        var sealedText = new byte[plain.Length];
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Encrypt(nonce, plain, sealedText, tag);
        return Mark + Convert.ToBase64String([.. nonce, .. tag, .. sealedText]);
    }

    /// <summary>A text that was never protected is its own value. Null when it was protected elsewhere or is damaged.</summary>
    public static string? Reveal(string? stored)
    {
        if (stored == null || !stored.StartsWith(Mark, StringComparison.Ordinal))
            return stored;
        try
        {
            var bytes = Convert.FromBase64String(stored[Mark.Length..]).AsSpan();
            var sealedText = bytes[(NonceSize + TagSize)..];
            var plain = new byte[sealedText.Length];
            using var cipher = new AesGcm(Key(), TagSize);
            cipher.Decrypt(bytes[..NonceSize], sealedText, bytes.Slice(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception error) when (error is FormatException or ArgumentException or CryptographicException)
        {
            Log.Warning("A protected value could not be read: " + error.Message);
            return null;
        }
    }

    static byte[] Key()
    {
        var path = DataFolder.File("device-key");
        if (File.Exists(path) && File.ReadAllBytes(path) is { Length: KeySize } kept)
            return kept;
        var key = RandomNumberGenerator.GetBytes(KeySize);
        DataFolder.Write(path, key, secret: true);
        return key;
    }
}
