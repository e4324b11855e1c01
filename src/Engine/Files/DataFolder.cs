namespace Brindlex.Engine;

/// <summary>The folder for what the program keeps about its user, where the operating system wants such data.</summary>
public static class DataFolder
{
    static string? path;

    /// <summary>Set before the first read to keep everything elsewhere; tests do.</summary>
    public static string Path
    {
        get => path ??= Prepare(Default());
        set => path = Prepare(value);
    }

    public static string File(string name) => System.IO.Path.Combine(Path, name);

    /// <summary>Writes beside the file and renames, so that a reader finds the old content or the new, never half.</summary>
    public static void Write(string file, ReadOnlySpan<byte> bytes)
    {
        var beside = file + ".new";
        using (var stream = new FileStream(beside, FileMode.Create, FileAccess.Write))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        System.IO.File.Move(beside, file, overwrite: true);
    }

    static string Prepare(string folder)
    {
        Directory.CreateDirectory(folder);
        return folder;
    }

    static string Default() => Environment.GetEnvironmentVariable("BRINDLEX_DATA") is { Length: > 0 } named
        ? named
        : System.IO.Path.Combine(Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Brindlex");
}
