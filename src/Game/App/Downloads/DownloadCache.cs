using System.Security.Cryptography;
using System.Text;

namespace Brindlex.App;

/// <summary>
/// Downloads kept as files in a folder of their own. A key may come from the server, so only its hash names a file.
/// What cannot be read or written is merely not cached.
/// </summary>
sealed class DownloadCache(string folderName)
{
    string Folder => DataFolder.File(Path.Combine("cache", folderName));

    public bool Has(string key) => QueuedFiles.Exists(FileOf(key));

    public byte[]? Read(string key)
    {
        byte[]? bytes = null;
        var file = FileOf(key);
        IgnoringFileErrors(() => bytes = QueuedFiles.Read(file));
        if (bytes != null)
            QueuedFiles.Run(() => File.SetLastWriteTimeUtc(file, DateTime.UtcNow));
        return bytes;
    }

    public void Write(string key, byte[] bytes) => QueuedFiles.Write(FileOf(key), bytes);

    public void Delete(string key)
    {
        if (Has(key))
            QueuedFiles.Delete(FileOf(key));
    }

    /// <summary>Drops what has not been used for so long, and the longest unused until the rest fits. Negative is no limit.</summary>
    public void Trim(int seconds, long bytes) =>
        IgnoringFileErrors(() =>
        {
            if (!Directory.Exists(Folder))
                return;
            var files = new DirectoryInfo(Folder).GetFiles();
            Array.Sort(files, (a, b) => b.LastWriteTimeUtc.CompareTo(a.LastWriteTimeUtc));
            long total = 0;
            foreach (var file in files)
            {
                total += file.Length;
                if (
                    bytes >= 0 && total > bytes
                    || seconds >= 0 && file.LastWriteTimeUtc.AddSeconds(seconds) < DateTime.UtcNow
                )
                    file.Delete();
            }
        });

    string FileOf(string key) =>
        Path.Combine(Folder, Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(key))));

    static void IgnoringFileErrors(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Download cache: {error.Message}");
        }
    }
}
