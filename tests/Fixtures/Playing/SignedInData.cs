namespace Brindlex.Fixtures;

/// <summary>
/// The folders of a device and its server just after a guest's first sign-in. They are made once a process for each
/// starting time, and copied: migrating, signing in and the first downloads are most of a short test.
/// </summary>
static class SignedInData
{
    static readonly Dictionary<DateTime, string> folders = [];

    public static void CopyTo(string target, DateTime signedInAt)
    {
        if (!folders.TryGetValue(signedInAt, out var source))
            folders[signedInAt] = source = Make(signedInAt);
        Copy(source, target);
    }

    static string Make(DateTime signedInAt)
    {
        var kept = Directory.CreateTempSubdirectory("brindlex-signed-in-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) => Directory.Delete(kept, recursive: true);
        using var game = new PlayedGame(at: signedInAt);
        game.SignInAsGuest();
        game.Close();
        game.StopServer();
        Copy(game.Folder, kept);
        return kept;
    }

    public static void Copy(string source, string target)
    {
        foreach (var file in Directory.EnumerateFiles(source, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(target, Path.GetRelativePath(source, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
    }
}
