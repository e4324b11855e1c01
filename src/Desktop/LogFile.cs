using Brindlex.Engine;

namespace Brindlex.Desktop;

/// <summary>
/// Writes the log of this run, and keeps that of the run before. It also holds a lock on its folder: two games on one
/// data folder would overwrite each other's saves.
/// </summary>
sealed class LogFile : IDisposable
{
    // How each system numbers the refusal of a file that another program has locked.
    static readonly int InUse =
        OperatingSystem.IsWindows() ? unchecked((int)0x80070020)
        : OperatingSystem.IsLinux() ? 11
        : 35;

    readonly FileStream folderLock;
    readonly TextWriter writer;

    LogFile(FileStream folderLock, string path)
    {
        this.folderLock = folderLock;
        if (File.Exists(path))
            File.Move(path, path + ".old", overwrite: true);
        // Without a buffer, so that what a full disk has refused is not tried again on closing.
        var stream = new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
        writer = TextWriter.Synchronized(new StreamWriter(stream) { AutoFlush = true });
        Engine.Log.Written += Write;
        AppDomain.CurrentDomain.UnhandledException += WriteCrash;
    }

    /// <param name="folder">In place of the usual data folder.</param>
    /// <param name="refusal">If there is none, the texts that tell the player why.</param>
    public static LogFile? TryOpen(string? folder, out string? refusal)
    {
        refusal = null;
        try
        {
            if (folder != null)
                DataFolder.Path = folder;
            var path = DataFolder.File("brindlex.log");
            return new(new FileStream(path + ".lock", FileMode.OpenOrCreate, FileAccess.Write, FileShare.None), path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            refusal = error.HResult == InUse ? NoShow.FolderInUse : NoShow.FolderNotWritable;
            return null;
        }
    }

    public void Dispose()
    {
        Engine.Log.Written -= Write;
        AppDomain.CurrentDomain.UnhandledException -= WriteCrash;
        QueuedFiles.Flush();
        writer.Dispose();
        folderLock.Dispose();
    }

    void Write(LogLevel level, string text, Exception? error)
    {
        var line = $"{DateTime.Now:HH:mm:ss.fff} {level}: {error?.ToString() ?? text}";
        QueuedFiles.Run(() =>
        {
            // The line is lost: logging that would only queue another.
            try
            {
                writer.WriteLine(line);
            }
            catch (IOException) { }
        });
    }

    void WriteCrash(object sender, UnhandledExceptionEventArgs crash)
    {
        Write(LogLevel.Error, $"{crash.ExceptionObject}", null);
        QueuedFiles.Flush();
    }
}
