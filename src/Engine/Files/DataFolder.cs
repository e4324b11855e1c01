namespace Brindlex.Engine;

/// <summary>The folder for what the program keeps about its user, where the operating system wants such data.</summary>
public static class DataFolder
{
    static string? path;

    /// <summary>
    /// Set before the first read to keep everything elsewhere; tests do. Where the folder cannot be made, that throws, and
    /// a later read still names it.
    /// </summary>
    public static string Path
    {
        get => path ?? (Path = Default());
        set => Directory.CreateDirectory(path = value);
    }

    public static string File(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Writes beside the file and renames, so that a reader finds the old content or the new, never half.</summary>
    /// <param name="secret">No other user of the machine may read it.</param>
    /// <param name="durable">Waits for the disk, so that it also outlives a loss of power.</param>
    public static void Write(string file, ReadOnlySpan<byte> bytes, bool secret = false, bool durable = true)
    {
        var beside = file + ".new";
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (secret && !OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(beside, options))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: durable);
        }
        System.IO.File.Move(beside, file, overwrite: true);
    }

    static string Default() =>
        Environment.GetEnvironmentVariable("BRINDLEX_DATA") is { Length: > 0 } named
            ? named
            : System.IO.Path.Combine(
                Environment.GetFolderPath(
                    Environment.SpecialFolder.LocalApplicationData,
                    Environment.SpecialFolderOption.DoNotVerify
                ),
                "Brindlex"
            );
}
