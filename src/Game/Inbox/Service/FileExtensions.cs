namespace Brindlex.Inbox;

public static class FileExtensions
{
    /// <summary>Creates the file if it is missing, and does not cut one that is there.</summary>
    public static FileStream SafeOpenWrite(string path) => File.OpenWrite(path);

    /// <summary>Does nothing: a desktop has no flag that keeps a file out of its backups.</summary>
    public static void SetNoBackupFlag(string path) { }
}
