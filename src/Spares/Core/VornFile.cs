/*
 * Passes file calls on to System.IO, except that whole-file writes go through DataFolder.Write.
 * WriteAllText makes bytes of its text and hands them to WriteAllBytes. ReadAllText answers a
 * missing file with null and a log line, where OpenRead and GetFileLength throw.
 */
namespace Brindlex.Core;

/// <summary>Files, for the older framework.</summary>
public static class VornFile
{
    public static bool Exists(string path) => File.Exists(path);

    /// <summary>
    /// A missing file does not throw but gives a time in the year 1601.
    /// </summary>
    public static DateTime GetCreationTime(string path) => File.GetCreationTimeUtc(path);

    public static long GetFileLength(string path) => new FileInfo(path).Length;

    /// <summary>
    /// A root folder has no parent and gives empty text.
    /// </summary>
    public static string GetParent(string path) => Directory.GetParent(path)?.FullName ?? "";

    public static Stream OpenRead(string path) => File.OpenRead(path);

    /// <summary>At the first byte; what the file held is not cut off.</summary>
    public static Stream OpenWrite(string path) => File.OpenWrite(path);

    public static Stream Create(string path) => File.Create(path);

    public static void Delete(string path) => File.Delete(path);

    /// <summary>
    /// Throws IOException when the destination exists, as Copy does too.
    /// </summary>
    public static void Move(string source, string destination) => File.Move(source, destination);

    public static void Copy(string source, string destination) => File.Copy(source, destination);

    public static void WriteAllBytes(string path, byte[] bytes) => DataFolder.Write(path, bytes);

    /// <summary>
    /// Windows line ends become plain line feeds, so such a text reads back shorter than it was
    /// passed in.
    /// </summary>
    public static void WriteAllText(string path, string text) =>
        WriteAllBytes(path, HTTP.ToByteArray(text.Replace("\r\n", "\n")));

    public static string? ReadAllText(string path)
    {
        if (Exists(path))
            return File.ReadAllText(path);
        Log.Info("No file at " + path);
        return null;
    }
}
