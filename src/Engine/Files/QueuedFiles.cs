namespace Brindlex.Engine;

/// <summary>
/// Files that are written on another thread, in the order given, so that no frame waits for the disk. A crash can lose
/// the newest writes, but never keeps a later one without an earlier one. Whatever must not get ahead of them, as a
/// row of the database or a request to the server, waits for <see cref="Done"/> on its own thread.
/// </summary>
public static class QueuedFiles
{
    sealed class Change(string file, Action? onFailure)
    {
        public string File { get; } = file;
        public Action? OnFailure { get; } = onFailure;

        /// <summary>Null deletes the file.</summary>
        public byte[]? Bytes { get; set; }
        public bool Begun { get; set; }
    }

    static readonly Lock gate = new();
    static readonly List<Change> waiting = [];
    static Task last = Task.CompletedTask;

    static QueuedFiles() => AppDomain.CurrentDomain.ProcessExit += (_, _) => Flush();

    /// <summary>Ends, never with an error, when all that is queued now has been done.</summary>
    public static Task Done
    {
        get
        {
            lock (gate)
                return last;
        }
    }

    public static void Flush() => Done.Wait();

    /// <summary>As <see cref="DataFolder.Write"/>. A write that fails is logged.</summary>
    /// <param name="onFailure">Called on the world's thread.</param>
    public static void Write(string file, byte[] bytes, Action? onFailure = null) => Add(file, bytes, onFailure);

    public static void Delete(string file) => Add(file, null, null);

    /// <summary>What the file holds once the queue is done; null if there is none then.</summary>
    public static byte[]? Read(string file) =>
        Newest(file) is { } change ? change.Bytes
        : File.Exists(file) ? File.ReadAllBytes(file)
        : null;

    public static bool Exists(string file) => Newest(file) is { } change ? change.Bytes != null : File.Exists(file);

    /// <summary>Any other work on the disk, in its turn.</summary>
    public static void Run(Action work)
    {
        lock (gate)
            last = last.ContinueWith(_ => Try(work), TaskScheduler.Default);
    }

    static Change? Newest(string file)
    {
        lock (gate)
            return waiting.FindLast(change => change.File == file);
    }

    static void Add(string file, byte[]? bytes, Action? onFailure)
    {
        lock (gate)
        {
            // Changes of one file in a row cost one write.
            if (waiting is [.., { Begun: false } newest] && newest.File == file && newest.OnFailure == onFailure)
            {
                newest.Bytes = bytes;
                return;
            }
            var change = new Change(file, onFailure) { Bytes = bytes };
            waiting.Add(change);
            Run(() => Apply(change));
        }
    }

    static void Apply(Change change)
    {
        lock (gate)
            change.Begun = true;
        var done = Try(() =>
        {
            if (change.Bytes == null)
            {
                File.Delete(change.File);
                return;
            }
            Directory.CreateDirectory(Path.GetDirectoryName(change.File)!);
            DataFolder.Write(change.File, change.Bytes);
        });
        lock (gate)
            waiting.Remove(change);
        if (!done && change.OnFailure != null)
            World.Post(change.OnFailure);
    }

    static bool Try(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error)
        {
            Log.Warning($"A file could not be written: {error.Message}");
            return false;
        }
    }
}
