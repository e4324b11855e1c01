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

    public static string? Text(string path) => Find(path) is { } file ? File.ReadAllText(file) : null;

    public static byte[]? Bytes(string path) => Find(path) is { } file ? File.ReadAllBytes(file) : null;
}
