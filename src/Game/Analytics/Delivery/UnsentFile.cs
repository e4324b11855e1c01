using System.Threading.Tasks;

namespace Brindlex.Analytics;

/// <summary>A file that is rewritten on a worker, so that no frame waits for the disk. Only the newest content is written.</summary>
sealed class UnsentFile(string path)
{
    readonly Lock turn = new();
    Func<byte[]>? waiting;
    Task writing = Task.CompletedTask;

    /// <param name="content">Asked on the worker.</param>
    public void Save(Func<byte[]> content)
    {
        if (Interlocked.Exchange(ref waiting, content) == null)
            writing = Task.Run(WriteWaiting);
    }

    /// <summary>Returns when all that was to be saved is in the file.</summary>
    public void Flush() => writing.Wait();

    /// <summary>A file that cannot be read is put aside under another name, for diagnosis.</summary>
    public List<T> Load<T>(Func<byte[], List<T>> parse)
    {
        if (!File.Exists(path))
            return [];
        try
        {
            return parse(File.ReadAllBytes(path));
        }
        catch (Exception error)
        {
            Logger.Error("Error creating log stream. " + error.Message);
            Guarded(() => File.Move(path, path + ".damaged", overwrite: true));
            return [];
        }
    }

    static void Guarded(Action write)
    {
        try
        {
            write();
        }
        catch (Exception error)
        {
            Logger.Warning("Failed to save local logs:" + error.Message);
        }
    }

    void WriteWaiting()
    {
        lock (turn)
        {
            var content = Interlocked.Exchange(ref waiting, null)!;
            Guarded(() => DataFolder.Write(path, content(), durable: false));
        }
    }
}
