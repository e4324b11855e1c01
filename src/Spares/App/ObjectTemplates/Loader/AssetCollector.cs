/*
 * Lists the files of one directory that match a pattern, without its subdirectories, and turns
 * each into a T through the converter. The ordinal sort keeps the order independent of the file
 * system and the culture.
 */
namespace Brindlex.App.ObjectTemplates;

/// <param name="extension">A pattern, such as "*.png".</param>
public class AssetCollector<T>(
    string assetsDirectory,
    string finalDirectory,
    string extension,
    AssetCollector<T>.FileConverter fileConverter
)
{
    public delegate T FileConverter(string sourcePath, string finalPath, string relativePath);

    public List<T> Collect() =>
        [.. Directory.GetFiles(assetsDirectory, extension).Order(StringComparer.Ordinal).Select(Convert)];

    T Convert(string source)
    {
        // The path must contain "Assets", or cutting it throws: game/Assets/a.png becomes
        // Assets/a.png.
        var finalPath = $"{finalDirectory}/{Path.GetFileName(source)}";
        return fileConverter(source, finalPath, AssetPaths.GetRelativePath(finalPath, "Assets"));
    }
}
