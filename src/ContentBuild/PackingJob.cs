namespace Brindlex.ContentBuild;

/// <summary>
/// One run over the authored content. Each kind of content takes its files and writes what it makes of them;
/// what nobody takes ships as it is. Sources are full paths, targets are paths below the packed folder.
/// </summary>
sealed class PackingJob : IDisposable
{
    readonly string authored,
        packed;
    readonly HashSet<string> taken = [],
        written = [];
    readonly FileStream turn;

    public PackingJob(string authored, string packed)
    {
        this.authored = Path.GetFullPath(authored);
        this.packed = Path.GetFullPath(packed);
        Directory.CreateDirectory(packed);
        turn = WaitForTurn(this.packed + ".lock");
    }

    public bool Failed { get; private set; }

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

    /// <summary>Makes a target unless it is newer than all its sources. A maker that has reported a mistake returns null.</summary>
    public void Write(string target, IEnumerable<string> sources, Func<byte[]?> make)
    {
        var file = Path.GetFullPath(Path.Combine(packed, target));
        written.Add(file);
        var made = File.GetLastWriteTimeUtc(file);
        if (File.Exists(file) && sources.All(source => Path.Exists(source) && File.GetLastWriteTimeUtc(source) <= made))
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
        Failed = true;
        Console.Error.WriteLine($"{source}({line}): error CONTENT: {message}");
    }

    public void CopyTheRest()
    {
        foreach (var source in Find("").Except(taken))
            Write(Relative(source), [source], () => File.ReadAllBytes(source));
    }

    public void RemoveLeftovers()
    {
        foreach (var file in Directory.GetFiles(packed, "*", SearchOption.AllDirectories).Except(written))
            File.Delete(file);
    }

    public void Dispose() => turn.Dispose();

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
