/*
 * Holds unsent events in two places, a list of queued ones and a map of batches in flight by
 * request id. The controller takes a batch out, stores it under its id and later reports success
 * or failure with that same id. Saving writes both places to one file, and the changed flag spares
 * a write when the set of unsent events is as it was.
 */
namespace Brindlex.Analytics;

/// <summary>
/// The unsent events of one track. An event is queued, then in flight with its batch, and then gone or queued again at the front.
/// </summary>
public abstract class TrackQueue<T>(string fileName) : IEventQueue<T>
{
    public const int DefaultMaxEventQueueSize = 1000;

    readonly UnsentFile file = new(DataFolder.File(fileName));
    readonly List<T> queuedLogs = [];
    readonly OrderedDictionary<string, IEventBatch<T>> inFlightLogs = [];
    int maxEventQueueSize = DefaultMaxEventQueueSize;
    bool changed;
    bool overflowing;

    public int NumLogsQueued => queuedLogs.Count;
    public int NumLogsInFlight => inFlightLogs.Values.Sum(batch => batch.GetEventCount());

    public void SetMaxEventQueueSize(int size) => maxEventQueueSize = size;

    public void Queue(T item)
    {
        // With a limit of 1000, 600 queued and 400 in flight leave no room.
        var full = NumLogsQueued + NumLogsInFlight >= maxEventQueueSize;
        // Warned of once each time the queue fills, or the warnings would fill the log.
        if (full && !overflowing)
            Logger.Warning(" Cormet - Can't queue new logs: Reached the maximum number of queued logs");
        overflowing = full;
        if (full)
            return;
        Announce(item);
        queuedLogs.Add(item);
        changed = true;
    }

    public List<T> GetBatchForDispatch()
    {
        var batch = queuedLogs[..Math.Min(Constants.MAX_BATCH_SIZE, queuedLogs.Count)];
        queuedLogs.RemoveRange(0, batch.Count);
        return batch;
    }

    public byte[] StoreAndSerializeEventBatch(List<T> events, Guid request)
    {
        // Alters the caller's list, and what is removed here is gone for good. A batch left empty
        // is still stored and sent.
        events.RemoveAll(item => !CanBeSent(item));
        var batch = CreateBatch(events);
        StoreInFlightBatch(CormetRequest.FormRequestId(request), batch);
        return batch.Serialize();
    }

    public void StoreInFlightBatch(string requestId, IEventBatch<T> batch)
    {
        // Throws if the id is in flight already.
        inFlightLogs.Add(requestId, batch);
        changed = true;
    }

    public void OnSendFailure(string requestId)
    {
        // Back in front to keep the oldest first: 1, 2, 3 failing before a queued 4 gives 1, 2, 3,
        // 4. The changed flag stays as it is, because a save covers events in flight too.
        if (inFlightLogs.Remove(requestId, out var batch))
            queuedLogs.InsertRange(0, batch.GetEvents());
        else
            Logger.Error("Cormet - Received failure response without any associated logs.");
    }

    public void OnSendSuccess(string requestId)
    {
        if (!inFlightLogs.Remove(requestId))
        {
            Logger.Error("Cormet - Received success response without any associated logs.");
            return;
        }
        Logger.Debug("Cormet - Batch successfully dispatched");
        changed = true;
    }

    public void SaveToDisk()
    {
        if (!changed)
            return;
        changed = false;
        // A copy, since the worker reads it while the game goes on queueing. The events themselves
        // are shared and must not be altered once queued.
        List<T> unsent = [.. inFlightLogs.Values.SelectMany(batch => batch.GetEvents()), .. queuedLogs];
        file.Save(() =>
        {
            var content = SerializeForFile(unsent);
            Logger.Debug($"Cormet - Persisted {unsent.Count} log entries to disk");
            return content;
        });
    }

    public void Flush()
    {
        SaveToDisk();
        file.Flush();
    }

    /// <summary>What an earlier run has left is queued whatever the limit.</summary>
    public void LoadFromDisk()
    {
        // Belongs before the first save, which would replace the file with what is in memory.
        var loaded = file.Load(ParseFile);
        Logger.Debug($"Reusing log stream, found {loaded.Count} entries");
        queuedLogs.AddRange(loaded);
    }

    public void Cleanup()
    {
        // Must precede the clearing. The clearing leaves the changed flag alone, so a later save
        // does not overwrite the file with nothing.
        Flush();
        queuedLogs.Clear();
        inFlightLogs.Clear();
    }

    protected abstract void Announce(T item);

    protected virtual bool CanBeSent(T item) => true;

    protected abstract IEventBatch<T> CreateBatch(List<T> events);

    /// <summary>Runs on a worker.</summary>
    protected abstract byte[] SerializeForFile(List<T> events);

    protected abstract List<T> ParseFile(byte[] content);
}
