namespace Brindlex.Engine;

/// <summary>Files that come with the program, by their path below its content folder. Missing ones give null.</summary>
public static class Shipped
{
    /// <summary>Further folders that are searched first; tests put small content there.</summary>
    public static List<string> Folders { get; } = [Path.Combine(AppContext.BaseDirectory, "content")];

    public static string? Find(string path)
    {
        foreach (var folder in Folders)
        {
            var full = Path.Combine(folder, path);
            if (File.Exists(full))
                return full;
        }
        return null;
    }

    /// <summary>The files of a folder whose names fit the pattern.</summary>
    public static string[] Files(string folder, string pattern) =>
        [
            .. Folders
                .Select(root => Path.Combine(root, folder))
                .Where(Directory.Exists)
                .SelectMany(path => Directory.GetFiles(path, pattern).Order()),
        ];

    /// <summary>
    /// Reads every file once and keeps nothing, for a thread of its own. The system then has them in its cache, and the
    /// frame that first needs a picture does not wait for the disk.
    /// </summary>
    public static void ReadAhead()
    {
        foreach (var file in Directory.EnumerateFiles(Folders[^1], "*", SearchOption.AllDirectories))
        {
            using var stream = File.OpenRead(file);
            stream.CopyTo(Stream.Null);
        }
    }

    public static string? Text(string path) => Find(path) is { } file ? File.ReadAllText(file) : null;

    public static byte[]? Bytes(string path) => Find(path) is { } file ? File.ReadAllBytes(file) : null;
}
