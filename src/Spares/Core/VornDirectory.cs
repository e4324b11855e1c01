/*
 * Passes folder calls on to System.IO, whose exceptions reach the caller.
 */
namespace Brindlex.Core;

/// <summary>Folders, for the older framework.</summary>
public static class VornDirectory
{
    public static void CreateDirectory(string path) => Directory.CreateDirectory(path);

    public static bool Exists(string path) => Directory.Exists(path);

    /// <summary>
    /// A missing folder gives an empty array here, while GetDirectories throws for it.
    /// </summary>
    public static string[] GetFiles(string path) => Exists(path) ? Directory.GetFiles(path) : [];

    public static string[] GetDirectories(string path) => Directory.GetDirectories(path);

    public static string GetParent(string path) => VornFile.GetParent(path);

    /// <summary>
    /// Takes the files and subfolders along; without the recursive flag a folder with contents
    /// would throw.
    /// </summary>
    public static void DeleteDirectory(string path) => Directory.Delete(path, recursive: true);
}
