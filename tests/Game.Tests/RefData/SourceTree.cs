namespace Brindlex.Game.Tests;

static class SourceTree
{
    /// <summary>The folder of the solution that the tests were built from.</summary>
    public static string Root { get; } = FindRoot();

    static string FindRoot()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "Brindlex.slnx")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("No source.");
        return folder.FullName;
    }
}
