namespace Brindlex.Analytics;

/// <summary>The unsent events of one track, as its controller drives them.</summary>
public interface IEventQueue<T>
{
    int NumLogsQueued { get; }
    int NumLogsInFlight { get; }

    /// <summary>The limit counts queued events and those in flight; beyond it new ones are dropped.</summary>
    void SetMaxEventQueueSize(int size);
    void Queue(T item);

    /// <summary>Takes the oldest events out of the queue.</summary>
    List<T> GetBatchForDispatch();

    /// <summary>Keeps the events in flight until their request succeeds or fails.</summary>
    /// <returns>The body of the request.</returns>
    byte[] StoreAndSerializeEventBatch(List<T> events, Guid request);
    void OnSendFailure(string requestId);
    void OnSendSuccess(string requestId);
    void SaveToDisk();

    /// <summary>Saves, and waits for the disk.</summary>
    void Flush();
    void LoadFromDisk();
    void Cleanup();
}
