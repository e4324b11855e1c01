/*
 * Moves events from a queue to the collector and to disk, frame by frame. QueueLog hands an event
 * to the queue and asks for a save; Update then renews an idle session, tries to send a batch and
 * saves when that is due. A batch travels in a coroutine on the host that ends in OnSuccess or
 * OnFailure, which settle it in the queue and reset or raise the backoff. Initialize must come
 * first, since loading, queueing and updating do nothing without it.
 */
using System.Collections;
using static Brindlex.Analytics.Constants;

namespace Brindlex.Analytics;

/// <summary>
/// Drives one track: when to upload, how long to back off, when to save, and when the session has been idle too long.
/// All but the last count the time of frames, and so stand still while the game is paused.
/// </summary>
public sealed class CormetController<T>(IEventQueue<T> eventQueue, Behaviour host, CormetTime clock) : VornController
{
    /// <summary>
    /// Above zero, so that a save counts as scheduled. A frame of .016 s uses it up at once, while
    /// frames of .004 s need three.
    /// </summary>
    const float NextFrame = .01f;
    /// <summary>
    /// Keeps the doubling from overflowing: the multiplier goes 1, 2, 4 and on to 8192, then stays
    /// at 10,000.
    /// </summary>
    const int MaxBackoffMultiplier = 10_000;

    /// <summary>
    /// Copied into a request as that is made, so a change here reaches later uploads and not those
    /// under way.
    /// </summary>
    readonly Dictionary<string, string> requestHeaders = [];
    readonly List<CormetRequest> underWay = [];
    string? serverEndpoint;
    DateTime timeOfLastSessionExtension;
    float adjustFetchStopwatchTime;
    float thirdPartyFetchTimeout = SYNC_DELAY;
    int dispatchBackoffMultiplier = 1;
    float timeSinceDiskSave;
    float minimumTimeBetweenSaves;

    /// <summary>
    /// Grows in frames that find events queued and an endpoint set, and starts over with each batch
    /// sent.
    /// </summary>
    public float TimeSinceFirstQueuedLog { get; private set; }
    public float DispatchBackoff { get; private set; }

    /// <summary>0 or less while no save is due.</summary>
    public float TimeUntilNextSaveAttempt { get; private set; }

    /// <summary>Told before the session is renewed.</summary>
    public Action? SessionRefreshCB { get; set; }

    // In universal time, or the change to summer time would end a session.
    public double TimeSinceSessionExtendedSeconds =>
        (clock.GetDateTime().ToUniversalTime() - timeOfLastSessionExtension.ToUniversalTime()).TotalSeconds;

    /// <summary>Without one the track keeps its events and never tries to upload.</summary>
    public void SetServerEndpoint(string? url) => serverEndpoint = url;

    public void SetApiKey(string? key) => requestHeaders[API_KEY_HEADER] = key ?? "";

    public string GetApiKey() => Initialized ? requestHeaders.GetValueOrDefault(API_KEY_HEADER, "") : "";

    public void SetContentType(string type) => requestHeaders[CONTENT_TYPE_HEADER] = type;

    public void SetBatchContentLength(int length) => requestHeaders[CONTENT_LENGTH_HEADER] = $"{length}";

    public void SetMaxEventQueueSize(int size) => eventQueue.SetMaxEventQueueSize(size);

    public void SetMinimumSaveInterval(float seconds) => minimumTimeBetweenSaves = seconds;

    public void SetThirdPartyFetchTimeout(float seconds) => thirdPartyFetchTimeout = seconds;

    public void SetTimeOfLastSessionExtension(DateTime time) => timeOfLastSessionExtension = time;

    public void SetLogLevel(VornLogger.LogLevel level) => Logger.SetLogLevel(level);

    public override void Initialize()
    {
        base.Initialize();
        TimeSinceFirstQueuedLog = 0;
        TimeUntilNextSaveAttempt = 0;
        // Without this the last extension would be the default date, and the first update would
        // end the session at once.
        ExtendSession();
        ResetExponentialDispatchBackoff();
    }

    public override bool LoadContent()
    {
        if (Initialized)
            eventQueue.LoadFromDisk();
        else
            Logger.Error("CormetController#LoadContent called before being initialized.");
        return Initialized;
    }

    public void QueueLog(T item)
    {
        if (!Initialized)
            return;
        eventQueue.Queue(item);
        ScheduleSaveToDiskOnNextFrame();
        // Counts as activity even if the queue was full and dropped the event.
        ExtendSession();
        Logger.Debug($"Queued Logs: {eventQueue.NumLogsQueued}");
        Logger.Debug($"In FLight Logs: {eventQueue.NumLogsInFlight}");
    }

    public override void Update(float deltaTime)
    {
        if (!Initialized)
            return;
        if (adjustFetchStopwatchTime <= thirdPartyFetchTimeout)
            adjustFetchStopwatchTime += deltaTime;
        if (TimeSinceSessionExtendedSeconds >= SESSION_ID_TIMEOUT)
        {
            // Runs while the old session id is still in place. The extension that follows keeps
            // the next frame from renewing the session again.
            SessionRefreshCB?.Invoke();
            ExtendSession();
            SessionIdManager.SetNewSessionId();
        }
        TryToDispatch(deltaTime);
        SaveWhenDue(deltaTime);
    }

    /// <summary>For when no further frame may come.</summary>
    public void Flush() => eventQueue.Flush();

    public override void Cleanup()
    {
        base.Cleanup();
        foreach (var request in underWay)
            request.Transfer.Dispose();
        // The queue saves before it clears, so events whose transfers were just cut off are kept
        // for the next run.
        eventQueue.Cleanup();
        SessionRefreshCB = null;
    }

    public void TestOnSuccess(string requestId) => OnSuccess(requestId);

    public bool TestIsTimeForSaveToDisk(float deltaTime) => IsTimeForSaveToDisk(deltaTime);

    void ExtendSession() => SetTimeOfLastSessionExtension(clock.GetDateTime());

    void TryToDispatch(float deltaTime)
    {
        // With nothing to send, or nowhere to send it, both the wait and the backoff stand still.
        if (eventQueue.NumLogsQueued == 0 || string.IsNullOrEmpty(serverEndpoint))
            return;
        TimeSinceFirstQueuedLog += deltaTime;
        if (DispatchBackoff > 0)
            DispatchBackoff -= deltaTime;
        // A full batch need not wait; a smaller one is held until SYNC_DELAY has passed, so that
        // more events can join it.
        var due = TimeSinceFirstQueuedLog >= SYNC_DELAY || eventQueue.NumLogsQueued >= MAX_BATCH_SIZE;
        var attributed = AdjustFetcher.ValidAdjustIdPresent || adjustFetchStopwatchTime >= thirdPartyFetchTimeout;
        if (DispatchBackoff > 0 || !due || !attributed)
            return;
        DispatchBatch(serverEndpoint);
        // Events beyond the batch start a new wait, unless they fill another batch by themselves.
        TimeSinceFirstQueuedLog = 0;
    }

    void DispatchBatch(string endpoint)
    {
        Logger.Debug("Cormet - Sending batch to server.");
        // Queue and request both form their key from this id, which is how a result finds its
        // batch again.
        var id = Guid.NewGuid();
        var body = eventQueue.StoreAndSerializeEventBatch(eventQueue.GetBatchForDispatch(), id);
        host.Run(Dispatch(new CormetRequest(endpoint, body, requestHeaders, id)));
    }

    // An unreachable collector is no fault of the game's, so failures are logged as warnings.
    IEnumerator Dispatch(CormetRequest request)
    {
        using var transfer = request.Transfer;
        underWay.Add(request);
        var timer = 0f;
        // A finished transfer ends the loop before more time is added, so the timer reaches the
        // limit only while the transfer is still running.
        while (!transfer.IsDone && (timer += World.Delta) < REQUEST_TIMEOUT)
            yield return null;
        underWay.Remove(request);
        // After Cleanup the queue no longer holds this batch, so the result is ignored.
        if (!Initialized)
            yield break;

        if (timer >= REQUEST_TIMEOUT)
        {
            Logger.Warning("Cormet - Request timeout while sending a batch to our servers - will retry shortly.");
            OnFailure(request.RequestId);
        }
        else if (transfer.Error != null || transfer.Text.Contains("Status Code: 400", StringComparison.Ordinal))
        {
            // A reply with the 400 text counts as a failure even when the transfer itself reports
            // no error.
            Logger.Warning($"Cormet - Error sending batch to server: {transfer.Error}\n{transfer.Text}");
            OnFailure(request.RequestId);
        }
        else
            OnSuccess(request.RequestId);
    }

    void OnSuccess(string requestId)
    {
        eventQueue.OnSendSuccess(requestId);
        // While other batches are in flight the save is put off, even one that was nearer, so that
        // their results can share one write.
        if (eventQueue.NumLogsInFlight > 0)
            ScheduleSaveToDiskAfterTimeout();
        else
            ScheduleSaveToDiskOnNextFrame();
        ResetExponentialDispatchBackoff();
    }

    void OnFailure(string requestId)
    {
        eventQueue.OnSendFailure(requestId);
        BumpExponentialDispatchBackoff();
    }

    void BumpExponentialDispatchBackoff()
    {
        // Several batches that fail during one backoff raise it by a single step.
        if (DispatchBackoff > 0)
            return;
        // Failures in a row wait 1, 2, 4 and 8 times the initial backoff, up to the maximum; a
        // success starts again at 1.
        DispatchBackoff = Math.Min(INITIAL_DISPATCH_BACKOFF * dispatchBackoffMultiplier, MAX_DISPATCH_BACKOFF);
        dispatchBackoffMultiplier = Math.Min(dispatchBackoffMultiplier * 2, MaxBackoffMultiplier);
        Logger.Debug($"Cormet - bumping the exponential backoff to {DispatchBackoff}");
    }

    void ResetExponentialDispatchBackoff()
    {
        DispatchBackoff = 0;
        dispatchBackoffMultiplier = 1;
        Logger.Debug("resetting the exponential backoff");
    }

    void ScheduleSaveToDiskOnNextFrame()
    {
        // A pending save keeps its time, even the longer one set after an upload.
        if (TimeUntilNextSaveAttempt <= 0)
            TimeUntilNextSaveAttempt = NextFrame;
    }

    void ScheduleSaveToDiskAfterTimeout() => TimeUntilNextSaveAttempt = SAVE_TO_DISK_DELAY;

    void CancelSaveToDiskRequest() => TimeUntilNextSaveAttempt = 0;

    bool IsTimeForSaveToDisk(float deltaTime)
    {
        if (TimeUntilNextSaveAttempt <= 0)
            return false;
        TimeUntilNextSaveAttempt -= deltaTime;
        return TimeUntilNextSaveAttempt <= 0;
    }

    void SaveWhenDue(float deltaTime)
    {
        timeSinceDiskSave += deltaTime;
        // The second test is what lowers the countdown, so the countdown does not begin until the
        // minimum interval has passed.
        if (timeSinceDiskSave < minimumTimeBetweenSaves || !IsTimeForSaveToDisk(deltaTime))
            return;
        timeSinceDiskSave = 0;
        CancelSaveToDiskRequest();
        eventQueue.SaveToDisk();
    }
}
