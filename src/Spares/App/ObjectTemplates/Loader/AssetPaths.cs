namespace Brindlex.App.ObjectTemplates;

/// <summary>The tool's paths, whose parts are always separated by "/".</summary>
public static class AssetPaths
{
    public static string GetFileExtension(string path) => path[path.LastIndexOf('.')..];

    public static string GetFileName(string path) => path[(path.LastIndexOf('/') + 1)..];

    public static string GetRelativePath(string path, string subdirectory) =>
        path[path.IndexOf(subdirectory, StringComparison.Ordinal)..];
}
