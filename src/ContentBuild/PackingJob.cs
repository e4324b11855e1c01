using System.Text.Json;

namespace Brindlex.ContentBuild;

/// <summary>
/// One run over the authored content. Each kind of content takes its files and writes what it makes of them;
/// what nobody takes ships as it is. Sources are full paths, targets are paths below the packed folder.
/// </summary>
sealed class PackingJob : IDisposable
{
    public static readonly string[] PictureEndings = [".svg", ".webp", ".png", ".jpg"];

    readonly string authored,
        packed;
    readonly HashSet<string> taken = [],
        written = [];
    readonly Dictionary<string, Change> changes = [];
    readonly Dictionary<string, Change> formerChanges;
    readonly HashSet<(string Source, long Line)> told = [];
    readonly FileStream turn;

    /// <summary>When a file was written, and when it came to be what it is now: one copied over another may be older.</summary>
    readonly record struct Change(DateTime Written, DateTime Noticed);

    public PackingJob(string authored, string packed)
    {
        this.authored = Path.GetFullPath(authored);
        this.packed = Path.GetFullPath(packed);
        Directory.CreateDirectory(packed);
        turn = WaitForTurn(this.packed + ".lock");
        formerChanges = File.Exists(ChangesFile)
            ? JsonSerializer.Deserialize<Dictionary<string, Change>>(File.ReadAllText(ChangesFile))!
            : [];
    }

    public bool Failed => told.Count > 0;

    string ChangesFile => packed + ".changes";

    /// <summary>The authored files below a folder, in the order of their names.</summary>
    public string[] Find(string folder, string pattern = "*")
    {
        var root = Path.Combine(authored, folder);
        return Directory.Exists(root)
            ? [.. Directory.GetFiles(root, pattern, SearchOption.AllDirectories).Order(StringComparer.Ordinal)]
            : [];
    }

    /// <summary>As <see cref="Find"/>, but these files are not copied to the packed folder as they are.</summary>
    public string[] Take(string folder, string pattern = "*")
    {
        var files = Find(folder, pattern);
        taken.UnionWith(files);
        return files;
    }

    public string Authored(string relative) => Path.Combine(authored, relative);

    public string Relative(string source) => Path.GetRelativePath(authored, source);

    DateTime ChangedAt(string source)
    {
        var written = File.GetLastWriteTimeUtc(source);
        if (!changes.TryGetValue(source, out var change))
        {
            change =
                !formerChanges.TryGetValue(source, out var former) ? new(written, written)
                : former.Written == written ? former
                : new(written, DateTime.UtcNow);
            changes.Add(source, change);
        }
        return change.Noticed;
    }

    /// <summary>Makes a target unless it is newer than all its sources. A maker that has reported a mistake returns null.</summary>
    public void Write(string target, IEnumerable<string> sources, Func<byte[]?> make)
    {
        var file = Path.GetFullPath(Path.Combine(packed, target));
        written.Add(file);
        var made = File.GetLastWriteTimeUtc(file);
        if (File.Exists(file) && sources.All(source => Path.Exists(source) && ChangedAt(source) <= made))
            return;
        if (make() is { } bytes)
            Replace(file, bytes);
    }

    /// <summary>For a target that is made on every run, from many files or by the game's code: it is touched only if it differs.</summary>
    public void Write(string target, byte[] bytes)
    {
        var file = Path.GetFullPath(Path.Combine(packed, target));
        written.Add(file);
        if (!File.Exists(file) || !File.ReadAllBytes(file).AsSpan().SequenceEqual(bytes))
            Replace(file, bytes);
    }

    /// <summary>Fails the build, in the form that compilers use so that editors jump to the place.</summary>
    public void Mistake(string source, long line, string message)
    {
        told.Add((source, line));
        Console.Error.WriteLine($"{source}({line}): error CONTENT: {message}");
    }

    /// <summary>Whether there was a mistake on that line, from which another may only follow.</summary>
    public bool HasTold(AuthoredRecord record) => told.Contains((record.File, record.Line));

    /// <summary>Whether there was a mistake in a file of that folder.</summary>
    public bool HasTold(string folder) =>
        told.Any(mistake => Relative(mistake.Source).StartsWith(folder + Path.DirectorySeparatorChar));

    /// <summary>For a file that is not JSON, or an entry on that line in which a field stands twice.</summary>
    public void Mistake(string source, int line, JsonException mistake)
    {
        if (mistake.LineNumber is not { } linesBefore)
            Mistake(source, line, $"{mistake.Message} Remove one of the two.");
        else
            Mistake(
                source,
                linesBefore + 1,
                "The file cannot be read from here on. Look for a comma, quote or bracket that is missing or one too many, here or on the line above."
            );
    }

    /// <summary>A picture by its name below images, or in its folder of icons; null if there is none.</summary>
    public string? FindImage(string picture) =>
        PictureEndings
            .SelectMany(ending => new[] { $"images/{picture}{ending}", $"images/icons/{picture}{ending}" })
            .Select(Authored)
            .FirstOrDefault(File.Exists);

    public void CopyTheRest()
    {
        foreach (var source in Find("").Except(taken))
            Write(Relative(source), [source], () => Readable(source));
    }

    public void RemoveLeftovers()
    {
        foreach (var file in Directory.GetFiles(packed, "*", SearchOption.AllDirectories).Except(written))
            File.Delete(file);
    }

    public void Dispose()
    {
        Replace(ChangesFile, JsonSerializer.SerializeToUtf8Bytes(changes));
        turn.Dispose();
    }

    byte[]? Readable(string source)
    {
        var bytes = File.ReadAllBytes(source);
        try
        {
            if (Path.GetExtension(source) == ".json" && !told.Any(mistake => mistake.Source == source))
                JsonDocument.Parse(bytes).Dispose();
            return bytes;
        }
        catch (JsonException mistake)
        {
            Mistake(source, 1, mistake);
            return null;
        }
    }

    void Replace(string file, byte[] bytes)
    {
        var draft = packed + ".draft";
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(draft, bytes);
        File.Move(draft, file, overwrite: true);
    }

    static FileStream WaitForTurn(string lockFile)
    {
        for (var tries = 0; ; tries++)
        {
            try
            {
                return new FileStream(lockFile, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (tries < 1200)
            {
                Thread.Sleep(100);
            }
        }
    }
}
